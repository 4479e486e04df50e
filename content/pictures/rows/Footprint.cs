/*
 * Turns the cells that the game reckons for an item at angle 0 into measures for pictures and
 * templates. The constructor fills the cells and the size once, and the boxes and the outline are
 * worked out from them at each call.
 */
using System.Numerics;
using ScriptsGame.Util;
using SkiaSharp;

namespace Pip.Content;

/// <summary>The cells that a backpack item covers, as columns and rows from its upper left corner.</summary>
sealed class Footprint
{
    public const int CellSize = 200;

    public Footprint(BackpackItemConf item)
    {
        List<Vector2> offsets = [];
        BackpackItemConfUtil.CalculateItemTakeUpGeZiXYList(offsets, item, angle: 0);
        // The offsets count y upwards and rows count downwards, so y is negated: (1, -2) becomes
        // column 1, row 2.
        Cells = [.. offsets.Select(offset => ((int)offset.X, (int)-offset.Y))];
        Width = BackpackItemConfUtil.GetSpriteWidth(item) * CellSize;
        Height = BackpackItemConfUtil.GetSpriteHeight(item) * CellSize;
    }

    public IReadOnlyList<(int Column, int Row)> Cells { get; }

    public int Width { get; }

    public int Height { get; }

    public SKRect UpperLeft => BoxOf(Cells.MinBy(cell => (cell.Row, cell.Column)));

    /// <summary>
    /// The negated row puts the lowest one first, then the column picks its leftmost cell. MinBy
    /// needs at least one cell, or it throws.
    /// </summary>
    public SKRect LowerLeft => BoxOf(Cells.MinBy(cell => (-cell.Row, cell.Column)));

    /// <summary>The line round all cells, drawn in and rounded at every corner.</summary>
    public SKPath Outline(float inset, float radius)
    {
        using var boxes = Draw.Path(path =>
        {
            foreach (var (column, row) in Cells)
            {
                var box = BoxOf((column, row)).Grow(-inset);
                var (right, below) = (Cells.Contains((column + 1, row)), Cells.Contains((column, row + 1)));
                Reach(right ? CellSize : 0, 0);
                if (below) Reach(0, CellSize);
                // Boxes that are drawn in leave gaps, which the longer rectangles bridge. Where
                // four cells meet, a hole would still remain in the middle; this rectangle covers
                // it.
                if (right && below && Cells.Contains((column + 1, row + 1))) Reach(CellSize, CellSize);

                void Reach(float across, float down) =>
                    path.AddRect(new SKRect(box.Left, box.Top, box.Right + across, box.Bottom + down), SKPathDirection.Clockwise);
            }
        });
        using var outline = boxes.Simplify();
        return outline.Rounded(radius);
    }

    static SKRect BoxOf((int Column, int Row) cell) => SKRect.Create(cell.Column * CellSize, cell.Row * CellSize, CellSize, CellSize);
}
