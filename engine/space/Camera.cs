namespace Pip.Engine;

/// <summary>An orthographic view along its transform's z axis that fills the surface.</summary>
public sealed class Camera : Component
{
    /// <summary>The running camera tagged "MainCamera", which sees the screen elements.</summary>
    public static Camera? Main => World.Current.Cameras.Find(static camera => camera.SceneObject.Tag == "MainCamera");

    /// <summary>Half the view's width in world units. At the default, a canvas unit is a hundredth of a world unit.</summary>
    public float HalfWidth { get; set; } = 5.4f;

    /// <summary>Cameras of greater depth are drawn later; what those of one depth see is sorted together.</summary>
    public int Depth
    {
        get;
        set
        {
            field = value;
            if (IsRunning) World.Current.OrderVersion++;
        }
    }

    /// <summary>Bit n is set when the camera sees the objects of layer n. Of several that see a layer, the frontmost draws it.</summary>
    public int LayerMask
    {
        get;
        set
        {
            field = value;
            if (IsRunning) World.Current.OrderVersion++;
        }
    } = -1;

    public float PixelsPerUnit => Screen.Width / (2 * HalfWidth);

    /// <summary>Takes world points to screen points; the depth stays in z.</summary>
    internal Matrix4x4 WorldToScreen
    {
        get
        {
            Matrix4x4.Invert(Transform.LocalToWorld, out var view);
            return view * Matrix4x4.CreateScale(PixelsPerUnit) * Matrix4x4.CreateTranslation(new Vector3(Screen.Size / 2, 0));
        }
    }

    /// <summary>The one camera that draws an object, if any does.</summary>
    public static Camera? Seeing(SceneObject target) => Seeing(target.Layer);

    public Vector2 WorldToScreenPoint(Vector3 world) =>
        Transform.InverseTransformPoint(world).AsVector2() * PixelsPerUnit + Screen.Size / 2;

    /// <param name="screen">The point on the surface.</param>
    /// <param name="depth">How far before the camera the answer lies.</param>
    public Vector3 ScreenToWorldPoint(Vector2 screen, float depth = 0) =>
        Transform.TransformPoint(new Vector3((screen - Screen.Size / 2) / PixelsPerUnit, depth));

    /// <summary>The point in a rectangle's own space that lies under a screen point.</summary>
    public Vector2 ScreenToLocalPoint(Transform rectangle, Vector2 screen)
    {
        var depth = Transform.InverseTransformPoint(rectangle.Position).Z;
        return rectangle.InverseTransformPoint(ScreenToWorldPoint(screen, depth)).AsVector2();
    }

    public bool RectContains(Transform rectangle, Vector2 screen) => rectangle.Rect.Contains(ScreenToLocalPoint(rectangle, screen));

    internal static Camera? Seeing(int layer)
    {
        Camera? front = null;
        foreach (var camera in World.Current.Cameras)
            if ((camera.LayerMask >> layer & 1) != 0 && (front is null || camera.Depth > front.Depth)) front = camera;
        return front;
    }

    protected override void OnEnable() => World.Current.Cameras.Add(this);

    protected override void OnDisable() => World.Current.Cameras.Remove(this);
}
