namespace Pip.Engine;

/// <summary>Gives an object the size that its group or its label asks for.</summary>
public sealed class SizeFitter : LayoutRule
{
    public bool Horizontal;
    public bool Vertical;
    public Vector2 MinSize;

    /// <summary>Where a fitted label begins to wrap.</summary>
    public float MaxWidth = float.MaxValue;

    internal float? FittedSize(int axis)
    {
        if (!(axis == 0 ? Horizontal : Vertical) || Layout.ContentSize(Transform, axis) is not { } size) return null;
        return Math.Max(axis == 0 ? Math.Min(size, MaxWidth) : size, MinSize[axis]);
    }

    private protected override void NoteOwnInputs()
    {
        Note(Horizontal);
        Note(Vertical);
        Note(MinSize);
        Note(MaxWidth);
        NoteLabelOf(Transform);
    }
}
