using Cell = Zolm.Logic.Ui.BackPackBackGroundGeZiCtrl;

namespace Zolm.Logic.Ui;

/// <summary>Finds the cells of a board that an item fits on. Items are always tried unturned.</summary>
sealed class PlacementSearch(BackPackGeZiManager board)
{
    public bool Fits(IReadOnlyList<Vector2> offsets, Vector2 corner, List<Cell> cells, bool onlyGreen)
    {
        board.ShareRowCount();
        for (var i = 0; i < offsets.Count; i++)
            if (!BackPackGeZiManager.hasGeZiInList(cells, IndexAt(corner + offsets[i]), onlyGreen)) return false;
        return true;
    }

    /// <summary>Cells that are equally far keep their order.</summary>
    public void SortFromMiddle(List<Cell> cells)
    {
        var middle = new Vector2(BackPackGeZiManager.bagWidth / 2, -(board.RowCount / 2));
        var sorted = cells.OrderBy(cell => Vector2.DistanceSquared(cell.Point, middle)).ToList();
        cells.Clear();
        cells.AddRange(sorted);
    }

    /// <summary>The open cells that no other item lies on or flies to.</summary>
    public List<Cell> CellsFreeFor(BackPackItemGeZiCtrl? item)
    {
        board.RefreshCells();
        var ownId = item?.SceneObject.InstanceId ?? 0;
        return [.. board.Cells.Where(cell => cell.IsOpen && !cell.IsReserved && !cell.HasOtherItemOnThisGeZi(ownId))];
    }

    public Cell? FreePlace(BackPackItemGeZiCtrl item)
    {
        var free = CellsFreeFor(item);
        SortFromMiddle(free);
        var corner = free.Find(cell => Fits(item.Footprint, cell.Point, free, onlyGreen: false));
        corner?.putJiaoDuTempVal = 0;
        return corner;
    }

    /// <summary>Of several places, the one whose first cell is nearest to the middle of the given cells. A drag asks every frame.</summary>
    public Cell? AmongCells(BackPackItemGeZiCtrl item, List<Cell> cells, bool onlyGreen)
    {
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var cell in cells)
            if (cell.IsGreen || !onlyGreen) (min, max) = (Vector2.Min(min, cell.Point), Vector2.Max(max, cell.Point));

        // A bent item may have no cell in its upper left corner, so it is tried by the first one that it has.
        var first = item.Footprint.MinBy(static offset => (offset.X, -offset.Y));
        (Cell Cell, (float, int, int) Rank)? best = null;
        foreach (var cell in cells)
        {
            var rank = (Vector2.DistanceSquared(cell.Point, (min + max) / 2), cell.X, -cell.Y);
            if ((cell.IsGreen || !onlyGreen) && (best == null || rank.CompareTo(best.Value.Rank) < 0)
                && Fits(item.Footprint, cell.Point - first, cells, onlyGreen)) best = (cell, rank);
        }
        return best is { Cell.Point: var point } ? OpenCellAt(point - first) : null;
    }

    public Cell? Nearest(Vector3 position, Func<Cell, bool> qualifies) =>
        board.Cells.Where(cell => cell.IsOpen && qualifies(cell)).MinBy(cell => Vector3.DistanceSquared(cell.Root.Position, position));

    /// <summary>The open cells that the item, as it is turned, would cover from a corner.</summary>
    public IEnumerable<Cell> Under(BackPackItemGeZiCtrl item, Cell corner)
    {
        List<Vector2> offsets = [];
        BackpackItemConfUtil.CalculateItemTakeUpGeZiXYList(offsets, item.width, item.height, item.takeUpGeZiXYs, item.Angle);
        board.ShareRowCount();
        return offsets.Select(offset => OpenCellAt(corner.Point + offset)).OfType<Cell>();
    }

    Cell? OpenCellAt(Vector2 point) => board.GetBackGroundGeZiCtrl(IndexAt(point), onlyActiveOne: true);

    static int IndexAt(Vector2 point)
    {
        var (x, y) = ((int)MathF.Round(point.X), (int)MathF.Round(point.Y));
        return BackPackGeZiManager.IsInBound(x, y) ? BackPackGeZiManager.CalculatePosIndex(x, y) : -1;
    }
}
