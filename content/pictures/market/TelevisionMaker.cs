/*
 * Paints the television and what goes with it: a cabinet with a transparent screen, two pictures
 * to lie behind that screen, a lamp in two states and an hourglass. Cabinet builds up the casing,
 * cuts the glass out of it and only then adds reflections and controls. Lamp is shared by the dark
 * and lit pictures, which differ in glass colour and glow.
 */
using Pip.Content.Figures;
using Pip.Content.Places;
using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>The wooden television on which adverts are watched. Its screen is a hole, behind which a programme lies.</summary>
sealed class TelevisionMaker : MarketMaker
{
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Sheet("television", 1000, 1180, Cabinet),
        Sheet("programme", 700, 520, Programme),
        Sheet("test-card", 700, 520, TestCard),
        Centred("lamp", 110, 110, c => Lamp(c, Tone.Hide.Light(.2f))),
        Centred("lamp-lit", 170, 170, c =>
        {
            c.Glow(0, 0, 84, Hue.Lamp);
            Lamp(c, Hue.Lamp);
        }),
        Centred("hourglass", 200, 260, Hourglass),
    ];

    static void Cabinet(SKCanvas c)
    {
        // Moving the origin to the middle of the sheet lets BothSides mirror the legs. Aerial and
        // legs come before the casing, which hides their inner ends: the legs start at 1040 and
        // the casing ends at 1070.
        c.At(500, 0, c =>
        {
            c.Rod("M0 190 L-170 44 M0 190 L120 90 L214 34", Tone.Steel, 10, 6);
            foreach (var (x, y) in new[] { (-176, 38), (220, 30) }) c.Ball(x, y, 20, 20, Tone.Red, 6);
            c.Ball(0, 204, 84, 54, Tone.Gold, 7);
            c.BothSides(() => c.Shape(Draw.Poly(12, 300, 1040, 390, 1040, 420, 1166, 372, 1166), Tone.Leather, 7));
        });
        Board(c, new(24, 210, 976, 1070), 70, Tone.Wood, 8);

        // Frame, ink edge and glass all derive from this one rectangle. It is 672 by 490, so a
        // programme of 700 by 520 covers it with a margin.
        var screen = new SKRect(84, 310, 756, 800);
        c.SolidBox(screen.Grow(24), 104, Tone.Parchment, 6, 7);
        c.FillBox(screen.Grow(7), 88, Tone.Ink);
        using var glass = Draw.Round(screen, 82);
        // Clear erases what is already painted, to full transparency, whatever the paint's colour.
        // It must come after frame and ink, or they would fill the hole again, and before the
        // shade and gleam, or they would be lost.
        using var cut = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Clear };
        c.DrawPath(glass, cut);
        c.Crescent(glass, 8, 12, Tone.Ink.Fade(.25f));
        c.Line("M122 430 Q122 350 204 346", Tone.White.Fade(.6f), 14);

        foreach (var (y, turn) in new[] { (380, -30), (510, 50) })
        {
            c.Ball(868, y, 48, 48, Tone.Gold, 6);
            c.At(868, y, c => c.Box(new(-10, -38, 10, 38), 9, Tone.Parchment), turn: turn);
        }
        // Five slots, from 610 to 770, each 14 high.
        for (var y = 610; y < 800; y += 40) c.Groove(new(818, y, 918, y + 14), 7);
        c.Groove(new(64, 856, 936, 1030), 44);
    }

    static void Programme(SKCanvas c)
    {
        c.Clear(Hue.Water);
        c.Rays(350, 190, 560, Tone.White, .55f);
        c.At(90, 130, c => c.Cloud(Tone.White.Fade(.7f)), .7f);
        c.At(620, 100, c => c.Cloud(Tone.White.Fade(.7f)), .6f);
        // The hill reaches past both sides and the bottom, so its ink outline shows only along the
        // top.
        c.Shape("M-20 430 Q160 370 350 410 T720 400 V540 H-20Z", Hue.Grass, 6, 8);
        c.Flowers(Hue.Pink, 240, 470, 350, 450, 450, 480);
    }

    static void TestCard(SKCanvas c)
    {
        SKColor[] bars = [Tone.Steel, Tone.Gold, Tone.Teal, Tone.Green, Tone.Purple, Tone.Red, Tone.Blue];
        // Seven bars of 100 fill the 700 across. Each is 101 wide, so the next overlaps it and no
        // hairline shows between them.
        foreach (var (i, colour) in bars.Index()) c.FillBox(new(i * 100, 0, i * 100 + 101, 520), 0, colour.Mix(Hue.Navy, .62f));
        c.FillBox(new(0, 340, 700, 520), 0, Hue.Navy.Dark(.4f));
    }

    /// <summary>
    /// Gold rim, glass and gleam about the origin. The rim's radius is 46, so the glow of 84 behind
    /// the lit lamp spreads well beyond it.
    /// </summary>
    static void Lamp(SKCanvas c, SKColor glass)
    {
        c.Ball(0, 0, 46, 46, Tone.Gold.Dark(.15f));
        c.Ball(0, 0, 33, 33, glass, 4);
        c.Dot(-11, -13, 9, 7, Tone.White.Fade(.7f));
    }

    static void Hourglass(SKCanvas c)
    {
        c.Marked(Brush.Outline("M-62 -98 Q-66 -30 -12 0 Q-66 30 -62 98 H62 Q66 30 12 0 Q66 -30 62 -98Z"), Hue.Snow, () =>
        {
            // One path makes the upper sand, a stream 8 wide and the heap below. It is wider than
            // the glass, which trims it through Marked.
            c.Area("M-70 -48 H70 L4 4 V60 L70 104 H-70 L-4 60 V4Z", Tone.Gold);
        }, 7, 6);
        // The caps reach 4 over each end of the glass and hide its edges.
        foreach (var y in new[] { -118, 94 }) c.Box(new(-84, y, 84, y + 24), 10, Tone.Wood, 7);
    }
}
