namespace Pip.Engine;

/// <summary>Cells of one size, row by row from the upper left. The alignment moves the grid as a whole.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize = new(100);
    public Vector2 Gap;

    /// <summary>At 0, as many as fit.</summary>
    public int Columns;

    /// <summary>A last row that isn't full is aligned by itself, instead of beginning under the first column.</summary>
    public bool AlignsEachRow;

    // The small surplus keeps rounding from costing a column that fits exactly.
    int ColumnCount => Columns > 0 ? Columns : Math.Max((int)((Room(0) + Gap.X + .01f) / Math.Max(CellSize.X + Gap.X, 1)), 1);

    internal override float Measure(int axis) => Extent(Members().Count, axis) + Padding.Total[axis];

    internal override void Arrange(int axis)
    {
        var (members, columns) = (Members(), ColumnCount);
        var start = AlignedStart(axis, Extent(members.Count, axis));
        for (var i = 0; i < members.Count; i++)
        {
            if (axis == 0 && AlignsEachRow && i % columns == 0) start = AlignedStart(axis, Extent(members.Count - i, axis));
            Place(members[i], axis, start + (axis == 0 ? i % columns : i / columns) * (CellSize + Gap)[axis], CellSize[axis]);
        }
    }

    private protected override void NoteOwnInputs()
    {
        base.NoteOwnInputs();
        Note(CellSize);
        Note(Gap);
        Note(Columns);
        Note(AlignsEachRow);
    }

    float Extent(int count, int axis)
    {
        if (count == 0) return 0;
        var cells = axis == 0 ? Math.Min(count, ColumnCount) : (count - 1) / ColumnCount + 1;
        return cells * (CellSize + Gap)[axis] - Gap[axis];
    }
}
