namespace Pip.Engine;

/// <summary>A row, from the left.</summary>
public sealed class HorizontalLayout : LinearLayout
{
    public HorizontalLayout() : base(along: 0) => Align = Alignment.Left;
}

/// <summary>A column, from the top.</summary>
public sealed class VerticalLayout : LinearLayout
{
    public VerticalLayout() : base(along: 1) => Align = Alignment.Top;
}

/// <summary>Children keep their size, unless they have a fitter or a layout element, or the group says otherwise.</summary>
public abstract class LinearLayout(int along) : LayoutGroup
{
    public float Gap;

    /// <summary>Children are as wide as the column, or as high as the row.</summary>
    public bool Stretch;

    /// <summary>Children that are labels or groups get the size of their content.</summary>
    public bool FitChildren;

    private protected override bool MeasuresLabels => FitChildren || Stretch;

    internal override float Measure(int axis)
    {
        var members = Members();
        var size = axis == along ? Gaps(members) : 0;
        foreach (var child in members) size = axis == along ? size + Wanted(child, axis) : Math.Max(size, Wanted(child, axis));
        return size + Padding.Total[axis];
    }

    internal override void Arrange(int axis)
    {
        if (axis == along) ArrangeAlong(Members());
        else ArrangeAcross(Members(), axis);
    }

    private protected override void NoteOwnInputs()
    {
        base.NoteOwnInputs();
        Note(Gap);
        Note(Stretch);
        Note(FitChildren);
    }

    void ArrangeAlong(List<Transform> members)
    {
        var (needed, shares) = (Gaps(members), 0f);
        foreach (var child in members)
        {
            needed += Basis(child);
            shares += ShareOf(child);
        }

        var spare = shares > 0 ? Math.Max(Room(along) - needed, 0) : 0;
        var start = AlignedStart(along, needed + spare);
        foreach (var child in members)
        {
            var size = Basis(child) + (spare > 0 ? spare * ShareOf(child) / shares : 0);
            Place(child, along, start, size);
            start += size + Gap;
        }
    }

    void ArrangeAcross(List<Transform> members, int axis)
    {
        var room = Math.Max(Room(axis), 0);
        foreach (var child in members)
        {
            var size = Stretch ? room : Wanted(child, axis);
            var mayWrap = axis == 0 && FitChildren && Layout.ContentSize(child, axis) != null;
            if (mayWrap) size = Math.Min(size, room);
            Place(child, axis, AlignedStart(axis, size), size);
        }
    }

    /// <summary>A child with a share starts from nothing, so that a long label in it wraps instead of pushing the others out.</summary>
    float Basis(Transform child) =>
        ShareOf(child) > 0 ? Layout.EnabledOn<LayoutElement>(child)!.Preferred(along) ?? 0 : Wanted(child, along);

    float Wanted(Transform child, int axis)
    {
        // A size that this group has handed out must not count as the child's wish, or the group could never shrink again.
        var isHandedOut = axis == along ? ShareOf(child) > 0 : Stretch;
        return Layout.EnabledOn<LayoutElement>(child)?.Preferred(axis)
            ?? Layout.EnabledOn<SizeFitter>(child)?.FittedSize(axis)
            ?? (FitChildren || isHandedOut ? Layout.ContentSize(child, axis) : null)
            ?? (isHandedOut ? 0 : child.Size[axis]);
    }

    float Gaps(List<Transform> members) => Gap * Math.Max(members.Count - 1, 0);

    static float ShareOf(Transform child) => Layout.EnabledOn<LayoutElement>(child)?.Share ?? 0;
}
