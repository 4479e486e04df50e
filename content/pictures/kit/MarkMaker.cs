/*
 * Makes the pictures that mark things: dots, tags, headings, plates, gems, stars and a sleeping
 * jelly. Families that differ in colour or quality come from one helper each, and the numbered
 * plates and gems from ranges: plates 1 to 6, gems 2 to 6. Plates, gems and stars are drawn by
 * shared canvas methods, so a change there alters these pictures as well.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>What marks a thing: red dot, tags, headings, quality plates, gems and stars.</summary>
sealed class MarkMaker : KitMaker
{
    const int PlateSize = 256;

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Whole("red-dot", 80, 80, RedDot),
        Whole("ticket-dot", 128, 128, TicketDot),
        Whole("pin", 88, 88, (canvas, body) => canvas.Picture("bead gold", body, ink: 10)),
        Tag("red", Tone.Red),
        Tag("teal", Tone.Teal),
        Tag("gold", Tone.Gold),
        Sliced("plaque", 300, 70, 24, (canvas, body) => canvas.SolidBox(body, 18, Tone.Gold, ink: 5, relief: 4)),
        Heading("leather", Tone.Leather),
        Heading("red", Tone.Red),
        Heading("blue", Tone.Blue.Dark(.12f)),
        Heading("teal", Tone.Teal),
        Capsule("rule", 4, (canvas, body, radius) => canvas.FillBox(body, radius, Tone.Wood.Fade(.6f)), overhang: 2),
        Plate("plate-0", Tone.Sand),
        Plate("plate-unknown", Tone.Wood),
        .. Enumerable.Range(1, 6).Select(quality => Plate($"plate-{quality}", Tone.Quality(quality))),
        .. Enumerable.Range(2, 5).Select(Gem),
        Whole("star", 96, 96, (canvas, body) => canvas.Stars(0, 0, count: 1, body.Width)),
        Whole("star-empty", 96, 96, (canvas, body) => canvas.Stars(0, 0, count: 0, body.Width, of: 1)),
        Whole("empty", 280, 260, SleepingJelly),
    ];

    static Recipe Tag(string name, SKColor colour) =>
        Sliced($"tag-{name}", 96, 40, 14, (canvas, body) => canvas.SolidBox(body, 10, colour, ink: 5, relief: 3));

    static Recipe Heading(string name, SKColor colour) =>
        Capsule($"heading-{name}", 56, (canvas, body, radius) => canvas.SolidBox(body, radius, colour, ink: 5, relief: 4));

    // Not cut in nine: its radius and its ink grow with it.
    static Recipe Plate(string name, SKColor colour) => Whole(name, PlateSize, PlateSize, (canvas, body) =>
    {
        // The recipe has no overhang, so the shape draws back by 8 to keep its ink of 7 inside the
        // picture. The radius is 256 * .16, about 41.
        using var shape = Draw.Round(body.Grow(-8), PlateSize * .16f);
        canvas.Plate(shape, colour, ink: 7);
    });

    /// <summary>
    /// Asked for from quality 2 up, as Kit.Gem draws nothing below that.
    /// </summary>
    static Recipe Gem(int quality) =>
        Whole($"gem-{quality}", 80, 80, (canvas, body) => canvas.Gem(body.MidX, body.MidY, body.Width, quality));

    static void RedDot(SKCanvas canvas, SKRect body)
    {
        // A radius of 29 in a body of 80 leaves 11 on each side for the ink, as there is no
        // overhang.
        using var ball = Draw.Oval(body.MidX, body.MidY, 29, 29);
        using var glint = Draw.Oval(body.MidX - 9, body.MidY - 11, 8, 6);
        canvas.Solid(ball, Tone.Red, ink: 10, relief: 8);
        canvas.FillShape(glint, Tone.White.Fade(.8f));
    }

    static void TicketDot(SKCanvas canvas, SKRect body)
    {
        using var ball = Draw.Oval(body.MidX, body.MidY, 56, 56);
        canvas.Solid(ball, Tone.White, ink: 10, relief: 8);
        // 17 off each side leaves 128 - 34 = 94, well within the ball's width of 112.
        canvas.Picture("ticket", body.Grow(-17), ink: 6);
    }

    static void SleepingJelly(SKCanvas canvas, SKRect body)
    {
        // Puts the origin at the middle of the jelly's base, so heights above it are negative. The
        // shift of 14 to the left leaves more room for the letters on the right.
        canvas.Translate(body.MidX - 14, body.Bottom - 30);
        using var shadow = Draw.Oval(4, 2, 112, 22);
        // The points mirror each other about x = 0, so move them in pairs. The heights of -4 and 3
        // in turn make the wavy base.
        using var jelly = Draw.Blob(0, -136, 58, -124, 94, -82, 108, -34, 98, -4, 62, 3, 30, -4, 0, 3, -30, -4, -62, 3, -98, -4, -108, -34,
            -94, -82, -58, -124);
        using var glint = Draw.Oval(-44, -102, 18, 10);
        // Each curve sags between two points of equal height, which reads as a closed eye.
        using var eyes = SKPath.ParseSvgPathData("M-56 -64 q18 18 36 0 M20 -64 q18 18 36 0");
        using var mouth = Draw.Oval(0, -34, 8, 10);
        canvas.FillShape(shadow, Tone.Ink.Fade(.2f));
        canvas.Solid(jelly, Tone.Steel, relief: 10);
        canvas.FillShape(glint, Tone.White.Fade(.75f));
        canvas.StrokeShape(eyes, Tone.Ink, 6);
        canvas.FillShape(mouth, Tone.Ink);
        foreach (var x in new[] { -62, 62 })
        {
            using var cheek = Draw.Oval(x, -40, 14, 8);
            canvas.FillShape(cheek, Tone.Red.Fade(.3f));
        }
        canvas.Text("z", 88, -152, 44, Tone.White, Tone.Ink, thick: .22f);
        canvas.Text("Z", 124, -192, 52, Tone.White, Tone.Ink, thick: .2f);
    }
}
