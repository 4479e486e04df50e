/*
 * Lists the recipes for windows, paper, ribbons, rows and tips, with a method for each of the more
 * involved ones. A window and its grain are separate pictures that must line up, so Window and
 * WindowGrain take their radii and widths from the same constants. WindowGrain reuses PaperGrain
 * for its middle, and MarkedRow builds on Row.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>
/// Windows and what lies in them. Stitches and grain would smear when stretched, so they are pictures of their own ("name-grain")
/// that are tiled over the smooth ones.
/// </summary>
sealed class FrameMaker : KitMaker
{
    const int WindowRadius = 48;
    const int LeatherWidth = 34;
    const int PaperRadius = 28;
    /// <summary>
    /// Half of LeatherWidth, so the seam runs along the middle of the leather.
    /// </summary>
    const int SeamInset = 17;
    const int Corner = 64;
    /// <summary>
    /// A whole number of stitches, so the straight seam meets itself when the middle is tiled.
    /// </summary>
    const int GrainPeriod = 10 * Materials.StitchSpacing;
    /// <summary>
    /// Two corners with exactly one period between them: the part that repeats is one full round of
    /// the grain.
    /// </summary>
    const int GrainSize = Corner + GrainPeriod + Corner;
    const int TailLength = 62;

    /// <summary>
    /// An overhang leaves room for what is drawn outside the body, such as the window's shadow or
    /// the ribbon's tails. The menu bar's leather is larger than its picture, so its rounded
    /// corners and lower edge fall outside.
    /// </summary>
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Sliced("window", 480, 520, Corner, Window, overhang: 72),
        Sliced("window-grain", GrainSize, GrainSize, Corner, WindowGrain, overhang: 0),
        Sliced("paper", 400, 300, 40, (canvas, body) => canvas.Paper(body, PaperRadius)),
        Sliced("paper-grain", GrainSize, GrainSize, Corner, PaperGrain, overhang: 0),
        Whole("paper-fade", 8, 64, PaperFade),
        Sliced("ribbon", 340, 96, 40, Ribbon, overhang: TailLength + 10),
        Sliced("notice", 400, 200, 28, (canvas, body) => canvas.SolidBox(body, 18, Tone.White, ink: 5)),
        Sliced("row", 96, 56, 26, (canvas, body) => Row(canvas, body, new(0xFFF3DFB4))),
        Sliced("row-marked", 96, 56, 26, MarkedRow),
        Sliced("tip", 400, 176, 32, Tip),
        Whole("menu-bar", 1080, 170, (canvas, body) => canvas.Leather(new(-40, body.Top, 1152, 300), 20, Tone.Leather), InkRoom),
    ];

    static void Window(SKCanvas canvas, SKRect body)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 18);
        using var shadow = new SKPaint { Color = Tone.Ink.Fade(.45f), MaskFilter = blur };
        canvas.DrawRoundRect(body.Shift(0, 22), WindowRadius, WindowRadius, shadow);
        canvas.SolidBox(body, WindowRadius, Tone.Leather, ink: 7, relief: 9);
        canvas.Paper(body.Grow(-LeatherWidth), PaperRadius);
    }

    static void WindowGrain(SKCanvas canvas, SKRect body)
    {
        using var whole = Draw.Round(body, WindowRadius);
        // Grows by 4 - 34 = -30, so the hole is 4 larger on each side than the paper, and the
        // leather's grain stays clear of the paper's rim.
        using var inkedPaper = Draw.Round(body.Grow(4 - LeatherWidth), PaperRadius + 4);
        using var leather = whole.Op(inkedPaper, SKPathOp.Difference)!;
        canvas.LeatherGrain(leather, Tone.Leather, GrainPeriod);
        PaperGrain(canvas, body.Grow(-LeatherWidth));

        // Corners and sides are stitched one by one, so that every cut of the picture falls between two stitches.
        for (var side = 0; side < 4; side++)
        {
            // The seam is written once, for the upper left corner and the top, and turned about
            // the middle for the rest. Its coordinates count from the canvas origin, so this
            // relies on a square body that starts there.
            var turn = SKMatrix.CreateRotationDegrees(90 * side, body.MidX, body.MidY);
            const int Bend = WindowRadius - SeamInset;
            // Goes up the left side from the cut at 64, round an arc of radius 48 - 17 = 31, and
            // along the top to the other cut.
            Stitch($"M{SeamInset} {Corner} V{WindowRadius} A{Bend} {Bend} 0 0 1 {WindowRadius} {SeamInset} H{Corner}", turn);
            Stitch($"M{Corner} {SeamInset} h{GrainPeriod}", turn);
        }

        void Stitch(string line, SKMatrix turn)
        {
            using var upright = SKPath.ParseSvgPathData(line);
            canvas.Seam(Draw.Path(path => path.AddPath(upright, turn, SKPathAddMode.Append)), Tone.Leather);
        }
    }

    static void PaperGrain(SKCanvas canvas, SKRect body)
    {
        using var paper = Draw.Round(body, PaperRadius);
        canvas.Grain(paper, .012f, .05f, Tone.Wood, .3f, GrainPeriod);
    }

    static void PaperFade(SKCanvas canvas, SKRect body)
    {
        // Both ends are parchment and only the alpha changes, so the fade brings in no other hue.
        using var fade = Draw.Down(body.Top, body.Bottom, Tone.Parchment.Fade(0), Tone.Parchment);
        canvas.DrawRect(body, fade);
    }

    static void Ribbon(SKCanvas canvas, SKRect front)
    {
        var tail = front.Shift(0, 24);
        foreach (var (edge, outwards) in new[] { (front.Left, -1), (front.Right, 1) })
        {
            // Outwards is -1 or 1, so one set of sums serves both ends. For a left edge at 100 the
            // root is 130, the tip 38 and the notch 64.
            var root = edge - outwards * 30;
            var tip = edge + outwards * TailLength;
            var notch = tip - outwards * 26;
            using var end = Draw.Poly(4, root, tail.Top, tip, tail.Top, notch, tail.MidY, tip, tail.Bottom, root, tail.Bottom);
            // The dark triangle between the front's lower edge and the lower-lying tail makes the
            // ribbon look folded back.
            using var fold = Draw.Poly(1, edge, front.Bottom - 2, root, front.Bottom - 2, root, tail.Bottom);
            canvas.Solid(end, Tone.Teal.Dark(.18f), 6, 5);
            canvas.Solid(fold, Tone.Teal.Dark(.55f), 3, 0);
        }
        // Drawn after the tails, to cover their roots, which reach 30 in behind the front.
        canvas.SolidBox(front, 12, Tone.Teal, relief: 7);
        using var gold = Draw.Pen(Tone.Gold, 4);
        foreach (var y in new[] { front.Top + 12, front.Bottom - 12 }) canvas.DrawLine(front.Left + 14, y, front.Right - 14, y, gold);
    }

    static void Row(SKCanvas canvas, SKRect body, SKColor colour)
    {
        using var shape = Draw.Round(body, 22);
        canvas.FillShape(shape, colour);
        canvas.Crescent(shape, 0, -4, Tone.Wood.Fade(.4f));
    }

    static void MarkedRow(SKCanvas canvas, SKRect body)
    {
        Row(canvas, body, new(0xFFFFE6A0));
        // Comes after Row, so the gold outline lies over the crescent along the edge.
        canvas.StrokeBox(body, 22, Tone.Gold.Dark(.1f), 5);
    }

    static void Tip(SKCanvas canvas, SKRect body)
    {
        canvas.SolidBox(body, 26, Tone.Deep, relief: 4);
        canvas.StrokeBox(body.Grow(-10), 18, Tone.Gold.Fade(.7f), 3);
    }
}
