using Cell = Zolm.Logic.Ui.BackPackBackGroundGeZiCtrl;

namespace Zolm.Logic.Ui;

/// <summary>Finds the cells of a board that an item fits on. Items are always tried unturned.</summary>
sealed class PlacementSearch(BackPackGeZiManager board)
{
    public bool Fits(IEnumerable<Vector2> offsets, Vector2 corner, List<Cell> cells, bool onlyGreen)
    {
        board.ShareRowCount();
        return offsets.All(offset => BackPackGeZiManager.hasGeZiInList(cells, IndexAt(corner + offset), onlyGreen));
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

    /// <summary>Of several places, the one whose first cell is nearest to the middle of the given cells.</summary>
    public Cell? AmongCells(BackPackItemGeZiCtrl item, List<Cell> cells, bool onlyGreen)
    {
        var candidates = cells.Where(cell => cell.IsGreen || !onlyGreen).OrderBy(cell => (cell.X, -cell.Y)).ToList();
        if (candidates.Count == 0) return null;

        // A bent item may have no cell in its upper left corner, so it is tried by the first one that it has.
        var first = item.Footprint.MinBy(offset => (offset.X, -offset.Y));
        var points = candidates.ConvertAll(cell => cell.Point);
        var middle = (points.Aggregate(Vector2.Min) + points.Aggregate(Vector2.Max)) / 2;
        var match = candidates
            .Where(cell => Fits(item.Footprint, cell.Point - first, candidates, onlyGreen: false))
            .MinBy(cell => Vector2.DistanceSquared(cell.Point, middle));
        return match == null ? null : OpenCellAt(match.Point - first);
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
