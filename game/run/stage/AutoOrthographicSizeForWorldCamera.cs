namespace Velk.Util;

/// <summary>Keeps a camera's view equally wide on every screen, and tells by how much a picture of the design size fills it.</summary>
public sealed class AutoOrthographicSizeForWorldCamera : Component
{
    /// <summary>Without one, that on the same object.</summary>
    public Camera? mcamera;

    public float devWidth = 6.4f;
    public float devHeight = 9.6f;
    public float cameraHalfWidthShouldBe = 9;

    public float scale { get; private set; } = 1;

    protected override void OnWake()
    {
        mcamera ??= GetComponent<Camera>();
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var aspect = Screen.Width / Screen.Height;
        scale = 2 * cameraHalfWidthShouldBe / Math.Min(devHeight * aspect, devWidth);
        mcamera?.HalfWidth = cameraHalfWidthShouldBe;
    }
}
