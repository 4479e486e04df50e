namespace Pip.Engine;

/// <summary>
/// Takes the pointer without drawing anything, for as long as it is enabled: in the object's rectangle, or, where that has no size,
/// on the object's sprite. However small it looks, it reacts on <see cref="SmallestSize"/> in each direction.
/// </summary>
public class TouchArea : Component, ITouchArea
{
    /// <summary>In canvas units.</summary>
    public const float SmallestSize = 88;

    /// <summary>In the object's own space.</summary>
    public Rect Area => AreaOf(Transform);

    public virtual bool TakesPointer => true;

    public bool Contains(Vector2 local) => Area.Contains(local);

    internal static Rect AreaOf(Transform target) => target.Size == default && target.GetComponent<SpriteRenderer>()?.Sprite is { } sprite
        ? sprite.Rect.Transformed(Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit))
        : target.Rect;

    /// <summary>The area with the margin that brings it to the smallest size; none if it is large enough.</summary>
    internal Rect? Widened(in Matrix3x2 toScreen)
    {
        var area = Area;
        var smallest = SmallestSize * Screen.PixelsPerCanvasUnit * Vector2.One / new Vector2(toScreen.X.Length(), toScreen.Y.Length());
        var size = Vector2.Max(area.Size, smallest);
        return size == area.Size ? null : new Rect(area.Center - size / 2, size);
    }
}
