/*
 * Draws a rolling snowball whose whole shape, apart from the eyes, is a single body part, so that
 * the things stuck in it move with it. Fir paints the tree around its own origin, and Build places
 * and turns it like the ski and the crystals.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A snowball that has rolled a long way, and brought along a fir, a ski and some ice.</summary>
sealed class Avalanche() : Figure("avalanche", Gait.Hop, shadow: 84)
{
    static readonly SKColor Packed = new(0xFFA9D8F7);

    public override Portrait Portrait => new(-92, 200, Hue.Navy);

    protected override void Build(Rig rig)
    {
        rig.Body(c =>
        {
            // The fir, ski and crystals have their origins inside the ball, whose top is at about
            // y -152, and are drawn before it so that the snow hides their feet.
            c.At(-50, -124, Fir, turn: -32);
            c.At(66, -110, c => c.Marked(Brush.Outline("M-8 10 V-44 Q-8 -62 8 -66 V10Z"), Tone.Red,
                () => c.Line("M-10 -30 H10", Tone.White, 6), 4, 2), turn: 48);
            c.At(6, -136, c => c.Crystal(Tone.Blue), .52f, -4);
            c.At(30, -132, c => c.Crystal(Hue.Ice), .42f, 24);
            c.Marked(Brush.Spiky(0, -74, 86, 78, 11, .07f, 14), Packed, () =>
                c.Shape(Brush.Puffs(-58, -128, 26, -24, -138, 26, 14, -142, 26, 52, -130, 26), Hue.Snow, 0, 0), 5);
            c.Marked(Brush.Outline("M-36 -50 Q0 -60 36 -50 Q32 -18 0 -18 Q-32 -18 -36 -50Z"), Hue.Navy.Dark(.3f),
                () => c.Area("M-32 -60 L-22 -36 L-12 -54 L0 -30 L12 -54 L22 -36 L32 -60Z", Tone.White), 4, 0);
        });
        rig.AngryEyes(27, -84, 15, .6f);
    }

    static void Fir(SKCanvas c) =>
        c.Shape(Draw.Poly(3, 0, -62, 16, -36, 8, -36, 24, -8, 5, -8, 5, 10, -5, 10, -5, -8, -24, -8, -8, -36, -16, -36), Hue.Needle, 4, 3);
}
