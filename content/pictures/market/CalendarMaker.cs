/*
 * Builds the sign-in calendar from separate pictures: one large backing sheet, leaves that are cut
 * in nine, and a paw print to sign with. Recipes names each picture and its size, and hands over
 * the method or lambda that paints it. Each painter works from back to front, so the order of its
 * calls decides what covers what.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>The calendar of the sign-in, its leaves, and the paw print that signs one.</summary>
sealed class CalendarMaker : MarketMaker
{
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Sheet("calendar", 1020, 1440, Calendar),
        Leaf("leaf", Tone.White, Tone.Teal),
        Leaf("leaf-golden", Tone.Gold.Light(.45f), Tone.Gold.Dark(.22f)),
        Sliced("leaf-today", 160, 160, 40, (c, body) =>
        {
            // Both strokes follow the same line. Gold 12 wide over ink 22 wide leaves 5 of ink on
            // either side.
            c.StrokeBox(body.Grow(6), 28, Tone.Ink, 22);
            c.StrokeBox(body.Grow(6), 28, Tone.Gold, 12);
        }),
        Sliced("leaf-veil", 160, 160, 30, (c, body) => c.FillBox(body, 22, Tone.Parchment.Fade(.62f))),
        Centred("paw", 220, 220, Paw),
    ];

    static void Calendar(SKCanvas c)
    {
        c.Rod("M250 190 L510 34 L770 190", Tone.Sand, 8, 5);
        c.Ball(510, 34, 24, 24, Tone.Steel, 6);

        // Two older sheets, tilted 1.2 and -.8 degrees about the middle, peep out from behind the
        // page that is drawn next.
        c.At(510, 800, c => c.Box(new(-466, -560, 466, 614), 30, Tone.Sand.Dark(.1f), 7), turn: 1.2f);
        c.At(510, 800, c => c.Box(new(-468, -560, 468, 602), 30, Tone.Sand, 7), turn: -.8f);
        // The outline cuts off the lower right corner, from 1290 down to 884 across, and the white
        // curl below fills that gap.
        using var page = Brush.Outline("M40 240 H980 V1290 L884 1386 H70 Q40 1386 40 1356Z");
        c.Solid(page, Tone.Parchment, 7, 6);
        c.Grain(page, .012f, .05f, Tone.Wood, .3f);
        c.Shape("M980 1290 Q930 1310 892 1296 Q904 1340 884 1386Z", Tone.White, 6, 4);

        c.Leather(new(26, 180, 994, 380), 40, Tone.Red);
        for (var x = 250; x <= 770; x += 130)
        {
            c.Dot(x, 222, 17, 15, Tone.Ink);
            c.Box(new(x - 11, 152, x + 11, 226), 11, Tone.Gold);
        }
    }

    static Recipe Leaf(string name, SKColor paper, SKColor head) => Sliced(name, 272, 272, 66, (c, body) =>
    {
        c.FillBox(body.Grow(5).Shift(0, 8), 26, Tone.Ink.Fade(.22f));
        c.Marked(Draw.Round(body, 22), paper, () =>
        {
            // The head has square corners and the full width of the body, so it relies on Marked
            // to keep it within the rounded sheet.
            c.FillBox(body with { Bottom = body.Top + 58 }, 0, head);
            c.Line($"M{body.Left} {body.Top + 58} H{body.Right}", Tone.Ink, 5);
        }, 5, 4);
    });

    static void Paw(SKCanvas c)
    {
        // The ink is slightly see-through, so shapes that overlap would show a darker patch.
        var ink = Tone.Green.Dark(.25f).Fade(.92f);
        using var ring = Draw.Oval(0, 0, 100, 100);
        using var pad = Brush.Even(0, -8, 22, 2, 46, 38, 32, 60, 0, 54);
        c.StrokeShape(ring, ink, 10);
        c.FillShape(pad, ink);
        c.BothSides(() =>
        {
            c.At(21, -44, c => c.Dot(0, 0, 17, 24, ink), turn: 10);
            c.At(56, -10, c => c.Dot(0, 0, 15, 21, ink), turn: 32);
        });
    }
}
