namespace Zolm.Logic.Ui;

/// <summary>A grid as wide as the backpack and endless downwards, on which each item takes the first place where it fits.</summary>
public sealed class ItemShelf
{
    const int Width = BackPackGeZiManager.bagWidth;
    const int MostTries = 301;

    readonly HashSet<(int Column, int Row)> taken = [];

    public int RowsUsed { get; private set; }

    /// <summary>The item's upper left cell, with rows counted downwards; none for an item that fits nowhere.</summary>
    public (int Column, int Row)? Put(BackpackItemConf item)
    {
        List<Vector2> offsets = [];
        BackpackItemConfUtil.CalculateItemTakeUpGeZiXYList(offsets, item, angle: 0);
        foreach (var corner in FreeCells().Take(MostTries))
        {
            var cells = offsets.ConvertAll(
                at => (Column: corner.Column + (int)MathF.Round(at.X), Row: corner.Row - (int)MathF.Round(at.Y)));
            if (cells.Exists(cell => cell.Column is < 0 or >= Width || taken.Contains(cell))) continue;
            taken.UnionWith(cells);
            RowsUsed = Math.Max(RowsUsed, corner.Row + BackpackItemConfUtil.GetSpriteHeight(item));
            return corner;
        }
        return null;
    }

    IEnumerable<(int Column, int Row)> FreeCells() =>
        Enumerable.Range(0, int.MaxValue).Select(index => (index % Width, index / Width)).Where(cell => !taken.Contains(cell));
}
