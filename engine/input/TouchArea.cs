namespace Pip.Engine;

/// <summary>
/// Takes the pointer without drawing anything, for as long as it is enabled: in the object's rectangle, or, where that has no size,
/// on the object's sprite. However small it looks, it reacts on <see cref="SmallestSize"/> in each direction.
/// </summary>
public class TouchArea : Component
{
    /// <summary>In canvas units.</summary>
    public const float SmallestSize = 88;

    /// <summary>In the object's own space.</summary>
    public Rect Area => Transform.Rect;

    internal virtual bool TakesPointer => true;
}
