/*
 * Draws the pictures under board/ from shapes, tones and named pictures. Recipes pairs each name
 * and size with a drawing method, mostly through three helpers: Around for things whose outline
 * needs room about them, CellLook for pictures of exactly one cell, and Star for small marks that
 * differ only in picture and colour. The drawing methods share no state but constants and colours,
 * and paint from back to front, so the order of their calls decides what stays visible.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>What the backpack lies among between two battles, and the looks of its cells.</summary>
sealed class BoardMaker : PictureMaker
{
    const int Cell = Footprint.CellSize;
    /// <summary>
    /// Room for what sticks out of a body, such as ink, relief or the straps of the roll, which end
    /// 12 below it.
    /// </summary>
    const int InkRoom = 20;

    static readonly SKColor Cloth = new(0xFF33809A);
    /// <summary>
    /// One green for the fitting cell, the link and the twin mark, so that they read as one sign.
    /// </summary>
    static readonly SKColor Merging = Tone.Green.Light(.15f);

    /// <summary>
    /// Footprint.cs is named too because Cell comes from it.
    /// </summary>
    protected override IEnumerable<string> OwnInputs => ["pictures/backpack/BoardMaker.cs", "pictures/rows/Footprint.cs"];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Around("blanket", 1080, 1480, DrawBlanket),
        Around("roll", 1000, 88, DrawRoll),
        Around("box", 1000, 306, DrawBox),
        Around("stud", 18, 18, (canvas, body) => canvas.SolidBox(body, 9, Tone.Gold, ink: 4, relief: 3)),
        CellLook("cell", DrawCell),
        CellLook("cell-taken", (canvas, cell) => canvas.StrokeBox(cell.Grow(-9), 22, Tone.Sand.Fade(.55f), 4)),
        CellLook("cell-fits", (canvas, cell) => DrawVerdict(canvas, cell, Merging.Fade(.88f), turn: 0)),
        CellLook("cell-blocked", (canvas, cell) => DrawVerdict(canvas, cell, Tone.Red.Fade(.78f), turn: 45)),
        CellLook("cell-offer", DrawOffer),
        CellLook("unknown", DrawUnknownItem),
        new("board/link.png", 64, 64, DrawChevron),
        Around("twin", 56, 60, DrawTwinMark),
        Star("star-dark", "round-star #A5815C"),
        Star("star-lit", "round-star gold"),
        Star("rect-dark", "rhomb #A5815C"),
        Star("rect-lit", "rhomb gold"),
    ];

    static Recipe Around(string name, int width, int height, Action<SKCanvas, SKRect> draw) =>
        Recipe.Around($"board/{name}.png", width, height, InkRoom, draw);

    /// <summary>
    /// There is no room round the cell here, so each look has to keep its own distance from the
    /// edge by a negative Grow.
    /// </summary>
    static Recipe CellLook(string name, Action<SKCanvas, SKRect> draw) =>
        new($"board/{name}.png", Cell, Cell, canvas => draw(canvas, SKRect.Create(Cell, Cell)));

    static Recipe Star(string name, string picture) =>
        new($"board/{name}.png", 64, 64, canvas => canvas.Picture(picture, SKRect.Create(2, 2, 60, 60), ink: 5));

    static void DrawBlanket(SKCanvas canvas, SKRect body)
    {
        // Stripes 64 wide repeat at this distance. The first starts 22 from the body's left, so
        // the fourth runs from 508 to 572 and its middle, 540, is that of the 1080 wide body. Keep
        // that in mind when changing either number.
        const int Check = 162;
        var area = new SKRect(body.Left - 30, body.Top, body.Right + 30, body.Bottom + 100);
        using var shape = Draw.Round(area, 56);
        canvas.Solid(shape, Cloth, ink: 7, relief: 9);
        using (new SKAutoCanvasRestore(canvas))
        {
            canvas.ClipPath(shape, antialias: true);
            // One count serves both directions and follows the height, the longer side. Upright
            // stripes that land beyond the right edge are cut off by the clip. Where two stripes
            // cross, both thin whites add up and make the lighter squares of the check.
            for (var at = 0; at < area.Height; at += Check)
            {
                canvas.FillBox(SKRect.Create(body.Left + 22 + at, 0, 64, area.Bottom), 0, Tone.White.Fade(.07f));
                canvas.FillBox(SKRect.Create(0, body.Top + 114 + at, area.Right, 64), 0, Tone.White.Fade(.07f));
            }
            canvas.Glow(body.MidX, body.Top + 480, 720, Tone.Sunlight.Fade(.26f));
        }
        canvas.Seam(Draw.Round(area.Grow(-17), 42), Cloth);
    }

    static void DrawRoll(SKCanvas canvas, SKRect body)
    {
        using var roll = Draw.Round(body, body.Height / 2);
        canvas.Solid(roll, Tone.Teal, ink: 7, relief: 10);
        using (new SKAutoCanvasRestore(canvas))
        {
            canvas.ClipPath(roll, antialias: true);
            // Each band is 14 wide, so starting 44 before the right end leaves the same 30 as on
            // the left. They start at the picture's top, and the clip gives them the roll's
            // outline.
            foreach (var x in (float[])[body.Left + 30, body.Right - 44])
                canvas.FillBox(SKRect.Create(x, 0, 14, body.Bottom), 0, Tone.Gold);
        }
        // The straps come after the clip is lifted, as they reach 10 above and 12 below the roll.
        // Each buckle is wider than its strap, 54 against 38, and lies over it.
        foreach (var x in (float[])[body.Left + body.Width * .42f, body.Left + body.Width * .7f])
        {
            canvas.SolidBox(new(x - 19, body.Top - 10, x + 19, body.Bottom + 12), 9, Tone.Wood, ink: 6, relief: 5);
            canvas.SolidBox(new(x - 27, body.MidY - 18, x + 27, body.MidY + 18), 8, Tone.Gold, ink: 5, relief: 4);
        }
    }

    static void DrawBox(SKCanvas canvas, SKRect body)
    {
        using var box = Draw.Round(body, 28);
        using var inside = Draw.Round(body.Grow(-22), 16);
        canvas.FillBox(body.Grow(7).Shift(0, 9), 34, Tone.Ink.Fade(.25f));
        canvas.Solid(box, Tone.Wood, ink: 7, relief: 9);
        canvas.Grain(box, .004f, .07f, Tone.Leather.Dark(.25f), .9f);
        canvas.Groove(body.Grow(-22), 16, Tone.Hide);
        canvas.Grain(inside, .004f, .07f, Tone.Ink, .6f);
        // The signs point from each corner into the box, so that one list of points serves all
        // four.
        foreach (var (x, across) in ((float, float)[])[(body.Left, 1), (body.Right, -1)])
        {
            foreach (var (y, down) in ((float, float)[])[(body.Top, 1), (body.Bottom, -1)])
            {
                // Pairs of x and y, counted inwards from the corner, form an L with arms 24 wide
                // that laps 4 over the edge. At the bottom right, the pair 62, 20 becomes Right -
                // 62, Bottom - 20.
                float[] angle = [-4, -4, 62, -4, 62, 20, 20, 20, 20, 62, -4, 62];
                using var brass = Draw.Poly(10, [.. angle.Select((by, index) => index % 2 == 0 ? x + by * across : y + by * down)]);
                canvas.Solid(brass, Tone.Gold, ink: 5, relief: 4);
            }
        }
    }

    static void DrawCell(SKCanvas canvas, SKRect cell)
    {
        using var hollow = Draw.Round(cell.Grow(-9), 24);
        // Has the size of the hollow but lies 3 lower, so once the hollow is filled only a thin
        // lit rim is left below it.
        canvas.FillBox(cell.Grow(-9).Shift(0, 3), 24, Tone.Leather.Fade(.7f));
        canvas.FillShape(hollow, Tone.Deep);
        canvas.Crescent(hollow, 3, 8, Tone.Ink.Fade(.7f));
        canvas.StrokeBox(cell.Grow(-26), 14, Tone.Hide.Fade(.55f), 3);
    }

    // It is laid over the items, and lets them show through.
    static void DrawVerdict(SKCanvas canvas, SKRect cell, SKColor colour, float turn)
    {
        canvas.FillBox(cell.Grow(-6), 26, colour);
        canvas.StrokeBox(cell.Grow(-7), 26, colour.Fade(1), 8);
        canvas.StrokeBox(cell.Grow(-14), 20, Tone.White.Fade(.9f), 5);
        // The same plus serves both answers: upright it says that the item fits, turned by 45
        // degrees it is a cross.
        canvas.Picture("plus white", cell.Grow(-66), ink: 5, angle: turn);
    }

    static void DrawOffer(SKCanvas canvas, SKRect cell)
    {
        var patch = cell.Grow(-12);
        canvas.SolidBox(patch, 30, Tone.Deep, ink: 6, relief: 5);
        canvas.Seam(Draw.Round(patch.Grow(-13), 20), Tone.Deep);
        canvas.Picture("tv", patch.Grow(-40), ink: 5);
        // Painted last, so that it lies over the lower right of the picture before it.
        canvas.Picture("plus white", SKRect.Create(patch.MidX + 18, patch.MidY + 14, 52, 52), ink: 5);
    }

    static void DrawChevron(SKCanvas canvas)
    {
        // Points right, with its notch at x = 30, and is the same above and below y = 32. It has
        // no body to count from, so the points themselves leave room for the ink.
        using var chevron = Draw.Poly(5, 11, 10, 32, 10, 54, 32, 32, 54, 11, 54, 30, 32);
        canvas.Solid(chevron, Merging, ink: 5, relief: 3);
    }

    static void DrawTwinMark(SKCanvas canvas, SKRect body)
    {
        // Lets the points count from the body's corner. They run from -4 to 60 across a width of
        // 56, with the tip at 28, the middle.
        canvas.Translate(body.Left, body.Top);
        using var arrow = Draw.Poly(6, 28, -2, 60, 34, 42, 34, 42, 60, 14, 60, 14, 34, -4, 34);
        // Has to come before the arrow, which covers the inner half of this wide line and leaves a
        // white rim outside.
        canvas.StrokeShape(arrow, Tone.White, 20);
        canvas.Solid(arrow, Merging, ink: 5, relief: 5);
    }

    static void DrawUnknownItem(SKCanvas canvas, SKRect cell)
    {
        using var plate = Draw.Round(cell.Grow(-14), 28);
        canvas.Plate(plate, Tone.Grey);
        canvas.Picture("question", cell.Grow(-36), ink: 6);
    }
}
