using SkiaSharp;
using Zolm.Logic.Ui;

namespace Pip.Content;

/// <summary>The backpack's leather as the sixteen tiles that <see cref="PackLeather"/> lays round any shape, and its side pocket.</summary>
sealed class LeatherMaker : PictureMaker
{
    const int Cell = Footprint.CellSize;
    const int Pitch = Cell + 2 * PackLeather.TileMargin;
    const int SheetSize = Pitch * PackLeather.TilesInRow;

    // A tile's own space has the corner of the grid at its origin.
    static readonly SKRect Tile = SKRect.Create(-Cell / 2f, -Cell / 2f, Cell, Cell);

    protected override IEnumerable<string> OwnInputs =>
        ["pictures/backpack/LeatherMaker.cs", "pictures/rows/Footprint.cs", "../game/backpack/board/PackLeather.cs"];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        new("board/leather.png", SheetSize, SheetSize, DrawSheet),
        new("board/pocket.png", 96, 276, DrawPocket),
    ];

    static void DrawSheet(SKCanvas canvas)
    {
        for (var tile = 1; tile < PackLeather.TilesInRow * PackLeather.TilesInRow; tile++)
        {
            using var restore = new SKAutoCanvasRestore(canvas);
            canvas.Translate((tile % PackLeather.TilesInRow + .5f) * Pitch, (tile / PackLeather.TilesInRow + .5f) * Pitch);
            canvas.ClipRect(Tile.Grow(PackLeather.TileMargin));
            DrawTile(canvas, tile);
        }
    }

    static void DrawTile(SKCanvas canvas, int tile)
    {
        using var body = Outline(tile, grown: 34, radius: 52);
        using var lining = Outline(tile, grown: 3, radius: 26);
        using var seam = Outline(tile, grown: 19, radius: 40);
        using var below = body.Moved(0, 16);
        using var shade = Draw.Fill(Tone.Ink.Fade(.45f));
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12);
        shade.MaskFilter = blur;
        canvas.DrawPath(below, shade);

        // Flat, as a gradient would not go on in the next tile.
        canvas.StrokeShape(body, Tone.Ink, 14);
        canvas.FillShape(body, Tone.Leather);
        canvas.Crescent(body, -9, -10, Tone.Leather.Dark(.3f).Fade(.75f));
        canvas.Crescent(body, 5, 6, Tone.White.Fade(.4f));
        canvas.LeatherGrain(body, Tone.Leather, period: Cell);
        foreach (var stretch in StretchesInTile(seam)) canvas.Seam(stretch, Tone.Leather);
        canvas.StrokeShape(lining, Tone.Ink, 8);
        canvas.FillShape(lining, Tone.Hide);
    }

    // Each cell is drawn far beyond the tile, so that its edges leave the tile straight.
    static SKPath Outline(int tile, float grown, float radius)
    {
        const float Far = 2 * Cell;
        using var boxes = Draw.Path(path =>
        {
            for (var bit = 0; bit < 4; bit++)
                if ((tile >> bit & 1) != 0)
                    path.AddRect(SKRect.Create((bit % 2 - 1) * Far, (bit / 2 - 1) * Far, Far, Far).Grow(grown), SKPathDirection.Clockwise);
        });
        using var outline = boxes.Simplify();
        return outline.Rounded(radius);
    }

    // Each stretch gets a whole number of stitches, and so meets the next tile's unseen.
    static IEnumerable<SKPath> StretchesInTile(SKPath line)
    {
        using var measure = new SKPathMeasure(line);
        var points = Enumerable.Range(0, (int)measure.Length).Select(along => measure.GetPosition(along)).ToList();
        var outside = points.FindIndex(point => !Tile.Contains(point));
        List<SKPoint> stretch = [];
        foreach (var point in points.Skip(outside).Concat(points.Take(outside + 1)))
        {
            if (Tile.Contains(point)) stretch.Add(point);
            else if (stretch.Count > 0)
            {
                yield return Draw.Path(path => path.AddPoly([.. stretch], false));
                stretch.Clear();
            }
        }
    }

    static void DrawPocket(SKCanvas canvas)
    {
        canvas.Leather(SKRect.Create(14, 22, 68, 240), 28, Tone.Leather.Dark(.12f), seam: 0);
        canvas.Leather(SKRect.Create(10, 12, 76, 66), 22, Tone.Wood, seam: 0);
    }
}
