/*
 * Adds plant painters to the canvas as extension methods, in units that callers scale to fit.
 * Stalks and back parts come first, and the parts that hide their joints come later. Feet lie near
 * zero and heights are negative, but Flower and Apple are centred near the origin, so a caller
 * puts those where their middle should be.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>What grows near the ground. Each stands on the origin.</summary>
static class Plants
{
    public static void Bush(this SKCanvas c, SKColor leaf)
    {
        c.Shape("M-58 2 A24 24 0 0 1 -40 -38 A32 32 0 0 1 20 -48 A24 24 0 0 1 48 -28 A18 18 0 0 1 56 2 Q0 10 -58 2Z", leaf, 6, 9);
        c.Line("M-32 -22 q8 8 18 3 M8 -28 q8 8 18 3", leaf.Dark(.3f), 5);
    }

    public static void Tuft(this SKCanvas c, SKColor colour) =>
        c.Area("M-16 2 Q-18 -12 -22 -20 Q-8 -14 -6 -2 Q-4 -20 2 -30 Q8 -16 6 -2 Q12 -14 22 -18 Q16 -8 16 2Z", colour);

    public static void Flower(this SKCanvas c, SKColor colour)
    {
        // Each petal has a radius of 6 and lies 7.5 out, so it ends 1.5 short of the middle; the
        // gold dot covers that gap.
        for (var petal = 0; petal < 5; petal++) c.At(0, 0, c => c.Dot(0, -7.5f, 6, 6, colour), turn: petal * 72);
        c.Dot(0, 0, 4.5f, 4.5f, Tone.Gold);
    }

    /// <summary>White and coloured flowers in turn, at points given as x, y, x, y ...</summary>
    public static void Flowers(this SKCanvas c, SKColor colour, params float[] points)
    {
        // The step is 2, so i % 4 picks every other flower: i = 0 is white, 2 coloured, 4 white.
        // An odd count of numbers fails at points[i + 1].
        for (var i = 0; i < points.Length; i += 2) c.At(points[i], points[i + 1], c => c.Flower(i % 4 == 0 ? Tone.White : colour), .8f);
    }

    public static void Sunflower(this SKCanvas c)
    {
        c.Rod("M0 0 V-90", Hue.Leaf.Dark(.1f), 6);
        c.BothSides(() => c.Shape("M2 -26 Q8 -52 34 -48 Q30 -22 2 -26Z", Hue.Leaf, 4, 3));
        // The head is centred at -98 and hides the end of the stem at -90.
        c.Shape(Brush.Spiky(0, -98, 38, 38, 11, .34f, 7), Tone.Gold, 4.5f, 3);
        c.Ball(0, -98, 15, 15, Tone.Leather, 4);
    }

    public static void Apple(this SKCanvas c, SKColor colour)
    {
        c.Shape(Draw.Blob(0, -13, 12, -17, 19, -2, 10, 16, 0, 15, -10, 16, -19, -2, -12, -17), colour, 4.5f, 4);
        c.Line("M0 -11 Q0 -20 4 -25", Tone.Ink, 4.5f);
        c.Dot(-8, -6, 3.5f, 4.5f, SKColors.White.Fade(.7f));
    }

    /// <summary>A pumpkin, 130 wide.</summary>
    public static void Pumpkin(this SKCanvas c, SKColor rind, float ink = 6)
    {
        // The stalk goes down to -80, behind the body's top at about -86, so it comes first.
        c.Shape("M-10 -80 Q-12 -104 2 -114 L15 -106 Q8 -98 12 -80Z", Hue.Cactus.Dark(.15f), ink, 3);
        c.Marked(Brush.Outline("M-20 -86 Q0 -94 20 -86 C80 -100 82 8 22 1 Q0 7 -22 1 C-82 8 -80 -100 -20 -86Z"), rind,
            () => c.BothSides(() => c.Line("M20 -86 Q40 -44 22 1 M40 -84 Q64 -44 42 -2", rind.Dark(.22f), ink * .6f)), ink, 5);
    }

    public static void PricklyPear(this SKCanvas c)
    {
        // Both side pads start inside the main pad, which is painted over their feet.
        c.At(-24, -52, c => c.Ball(0, -12, 16, 22, Hue.Cactus), turn: -30);
        c.At(22, -56, c => c.Ball(0, -14, 18, 25, Hue.Cactus), turn: 26);
        c.Ball(0, -30, 28, 33, Hue.Cactus, 6);
        // The fruit sits on the tip of the right pad: 14 + 25 = 39 up from (22, -56) at 26 degrees
        // comes to about (39, -91).
        c.Ball(38, -94, 9, 9, Hue.Pink, 4);
        c.Line("M-10 -40 l-3 -5 M10 -34 l4 -4 M-4 -18 l-2 -5", Tone.Ink, 3);
    }
}
