namespace Pip.Engine;

/// <summary>What an object asks of the group that lays it out.</summary>
public sealed class LayoutElement : Component
{
    /// <summary>The group leaves the object alone, as it should a background or a badge.</summary>
    public bool Ignore;

    public float? Width;
    public float? Height;

    /// <summary>The object's part of the room that is left over along a row or a column.</summary>
    public float Share;

    internal float? Preferred(int axis) => axis == 0 ? Width : Height;
}
