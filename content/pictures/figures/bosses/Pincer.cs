/*
 * Draws a one-eyed crab boss. Build hands the rig legs, claws, a body with its patch and grin, the
 * eye and the hat. Arm serves both sides, with the claw's size as the difference, and Hat paints
 * around a local origin placed by At. The shell parts take shades of Shell, so changing that field
 * recolours them together.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The boss of the shore: a crab in a captain's hat.</summary>
sealed class Pincer() : Figure("pincer", Gait.Stomp, shadow: 186)
{
    static readonly SKColor Shell = Tone.Red;

    public override Portrait Portrait => new(-190, 320, Hue.Water);

    protected override void Build(Rig rig)
    {
        rig.Chest(-28);
        rig.Feet(100, c =>
        {
            // The legs go from darkest to lightest, each painted over the one before to give
            // depth.
            c.Shape("M110 -104 Q196 -112 196 -22 Q170 -74 112 -72Z", Shell.Dark(.22f), 7);
            c.Shape("M96 -76 Q164 -74 152 -2 Q136 -44 92 -46Z", Shell.Dark(.16f), 7);
            c.Shape("M62 -58 Q116 -48 98 6 Q88 -24 56 -30Z", Shell.Dark(.1f), 7);
        });
        rig.Arms(120, -132, c => Arm(c, 1.9f), left: c => Arm(c, 1.4f));
        rig.Body(c =>
        {
            c.BothSides(() => c.Shape(Draw.Poly(5, 92, -200, 134, -208, 124, -170, 156, -158, 128, -126), Shell.Dark(.1f), 6, 4));
            c.Marked(Brush.Even(0, -236, 84, -218, 138, -140, 110, -58, 0, -30), Shell, () =>
            {
                c.Dot(0, -30, 112, 40, Hue.Cream);
                c.Line("M-50 -62 V-34 M0 -68 V-28 M50 -62 V-34", Tone.Wood, 4);
                c.Line("M-130 -128 L100 -226", Tone.Ink, 8);
            }, 8, 13);
            // The patch is painted over its strap, which crosses it at about y -165 when x is -44.
            c.Shape("M-74 -178 L-16 -182 Q-12 -134 -44 -134 Q-74 -136 -74 -178Z", Hue.Fur, 5, 4);
            c.Shape("M-62 -114 Q0 -102 66 -124 Q58 -72 0 -74 Q-48 -74 -62 -114Z", Tone.White, 6, 0);
            c.Area("M12 -110 L36 -114 V-82 L12 -75Z", Tone.Gold);
            c.Line("M-36 -108 V-82 M-12 -108 V-75 M12 -110 V-75 M36 -114 V-82", Tone.Ink, 4);
            foreach (var (x, y, size) in new[] { (100, -136, 10), (108, -112, 6), (-104, -104, 8) })
                c.Ball(x, y, size, size, Hue.Cream, 3.5f);
        });
        rig.Eyes(-162, c =>
        {
            // This eye is not mirrored, since the patch takes the other side; the shut drawing
            // uses the same centre so the eye stays put.
            c.Shape(Draw.Oval(44, -162, 27, 30), Tone.White, 5, 0);
            c.Dot(39, -158, 14, 17, Tone.Ink);
            c.Dot(35, -166, 5, 6, SKColors.White);
            c.Line("M14 -178 L74 -198", Tone.Ink, 12);
        }, shut: c => c.At(44, -162, Faces.WincingEye, 2.7f));
        rig.Hat(-220, c => c.At(0, -218, Hat, turn: -5));
    }

    static void Arm(SKCanvas c, float clawSize)
    {
        c.Rod("M116 -126 Q176 -130 184 -176", Shell.Dark(.12f), 24, 7);
        // Dividing by the scale cancels it: 7.5 / 1.9 is about 3.95, which At enlarges back to
        // 7.5, so both claws get equal line widths. clawSize must not be zero.
        c.At(186, -168, c => Snapper.Claw(c, Shell, 7.5f / clawSize), clawSize, 10);
    }

    static void Hat(SKCanvas c)
    {
        c.Shape("M30 -84 Q50 -150 112 -138 Q98 -128 100 -118 Q84 -116 84 -102 Q66 -102 56 -72Z", Tone.White, 6, 5);
        // The braid repeats the hat's top edge three or four units lower, so a change to one path
        // needs the same change in the other.
        c.Marked(Brush.Outline("M-134 -28 Q-84 -40 -66 -80 Q0 -132 66 -80 Q84 -40 134 -28 Q110 14 60 4 Q0 -8 -60 4 Q-110 14 -134 -28Z"),
            Hue.Navy, () => c.Line("M-134 -24 Q-82 -36 -64 -77 Q0 -128 64 -77 Q82 -36 134 -24", Tone.Gold, 16), 7, 5);
        c.Line("M0 -68 V-22 M-13 -58 H13 M-22 -40 Q-18 -22 0 -21 Q18 -22 22 -40", Tone.White, 7);
        c.Dot(0, -74, 7, 7, Tone.White);
    }
}
