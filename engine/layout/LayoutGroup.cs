namespace Pip.Engine;

/// <summary>Places the active children in their order, anchored to its upper left corner. Their scale takes no room.</summary>
public abstract class LayoutGroup : LayoutRule
{
    public Insets Padding;

    /// <summary>Where the children gather when there is room to spare.</summary>
    public Alignment Align;

    readonly List<Transform> members = [];

    private protected virtual bool MeasuresLabels => false;

    /// <summary>The size that would just hold the children.</summary>
    internal abstract float Measure(int axis);

    internal abstract void Arrange(int axis);

    private protected List<Transform> Members()
    {
        members.Clear();
        foreach (var child in Transform.ChildList)
            if (Layout.TakesPart(child)) members.Add(child);
        return members;
    }

    private protected float Room(int axis) => Transform.Size[axis] - Padding.Total[axis];

    /// <summary>Where something of a size begins, from the left or from the top.</summary>
    private protected float AlignedStart(int axis, float size) =>
        Padding.Start[axis] + (Room(axis) - size) * (axis == 0 ? (int)Align % 3 : (int)Align / 3) / 2;

    private protected static void Place(Transform child, int axis, float start, float size)
    {
        var whole = child.Size.WithElement(axis, size);
        child.AnchorMin = child.AnchorMax = new Vector2(0, 1);
        child.SizeDelta = whole;
        var position = axis == 0 ? start + size * child.Pivot.X : -start - size * (1 - child.Pivot.Y);
        child.AnchoredPosition = child.AnchoredPosition.WithElement(axis, position);
    }

    private protected override void NoteOwnInputs()
    {
        Note(Padding.Start);
        Note(Padding.Total);
        Note((int)Align);
        foreach (var child in Transform.ChildList)
        {
            if (!child.SceneObject.ActiveSelf) continue;
            var element = Layout.EnabledOn<LayoutElement>(child);
            if (element is { Ignore: true }) continue;
            Note(child.InstanceId);
            Note(child.SizeDelta);
            if (MeasuresLabels || element is { Share: > 0 }) NoteLabelOf(child);
            if (element is null) continue;
            Note(new Vector2(element.Width ?? -1, element.Height ?? -1));
            Note(element.Share);
        }
    }
}
