namespace Zolm.Logic.Ui;

/// <summary>A board as wide as the backpack and without a bottom, on which each item takes the first place that it fits.</summary>
public sealed class CatalogueGrid
{
    const int MostCells = 10_000;
    const int MostAnchors = 301;

    readonly Dictionary<int, BackpackItemConf> taken = [];
    readonly List<Vector2> shape = [];

    /// <summary>The indexes of all cells that an item covers.</summary>
    public IEnumerable<int> TakenCells => taken.Keys;

    public int RowCount { get; private set; }

    /// <summary>A cell's upper left corner, seen from the board's.</summary>
    public static Vector2 CornerOf(int cell) =>
        new Vector2(BackPackGeZiManager.GetBagX(cell), BackPackGeZiManager.GetBagY(cell)) * BackPackItemGeZiCtrl.GeZiSize;

    public static bool IsInBound(int x) => x is >= 0 and < BackPackGeZiManager.bagWidth;

    public bool hasGeZiAllocated(int index) => taken.ContainsKey(index);

    /// <summary>Gives the item its cells and answers with the upper left one, which must be free even if the shape leaves it out.</summary>
    public int? CalculateInVirtualGeZi(BackpackItemConf item)
    {
        BackpackItemConfUtil.CalculateItemTakeUpGeZiXYList(shape, item, angle: 0);
        var anchor = -1;
        for (var tries = 0; tries < MostAnchors; tries++)
        {
            anchor = FindNextAvailableToTryGeZiIndex(anchor);
            if (anchor < 0)
            {
                LogUtil.Error("Need to end allocate for no space gezi left now");
                return null;
            }
            if (!IsAbleToPut(shape, anchor)) continue;
            allocateAllGeZi(shape, anchor, item);
            RowCount = Math.Max(RowCount, BackpackItemConfUtil.GetSpriteHeight(item) - BackPackGeZiManager.GetBagY(anchor));
            return anchor;
        }
        LogUtil.Error($"Try too much but not found left gezi to put: {item.Template}");
        return null;
    }

    /// <summary>The first free cell behind the one that was tried last, or -1.</summary>
    public int FindNextAvailableToTryGeZiIndex(int lastTried = -1)
    {
        for (var index = lastTried + 1; index < MostCells; index++)
            if (!hasGeZiAllocated(index)) return index;
        return -1;
    }

    public bool IsAbleToPut(List<Vector2> offsets, int index) => offsets.TrueForAll(offset =>
        IsInBound(BackPackGeZiManager.GetBagX(index) + (int)MathF.Round(offset.X)) && !hasGeZiAllocated(CellAt(index, offset)));

    public void allocateAllGeZi(List<Vector2> offsets, int index, BackpackItemConf item)
    {
        foreach (var offset in offsets) taken[CellAt(index, offset)] = item;
    }

    static int CellAt(int anchor, Vector2 offset) => BackPackGeZiManager.CalculatePosIndex(
        BackPackGeZiManager.GetBagX(anchor) + (int)MathF.Round(offset.X), BackPackGeZiManager.GetBagY(anchor) + (int)MathF.Round(offset.Y));
}
