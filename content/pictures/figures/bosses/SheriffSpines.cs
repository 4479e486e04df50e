/*
 * Draws a cactus boss by handing the rig separate painters for its feet, arms, body and hat, and
 * plain numbers for its eyes. Trunk works in the figure's own coordinates, with the ground near y
 * 0 and up negative. Hat works around its own origin, and Build sets it in place. Within a painter
 * later shapes cover earlier ones, so the order of the calls matters.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The boss of the dunes: a cactus who took the sheriff's star, and his boots as well.</summary>
sealed class SheriffSpines() : Figure("sheriff-spines", Gait.Stomp, shadow: 140)
{
    public override Portrait Portrait => new(-240, 290, Hue.Rust);

    protected override void Build(Rig rig)
    {
        rig.Chest(-76);
        rig.Feet(50, c =>
        {
            c.Shape("M22 4 V-56 H74 V-30 Q112 -28 120 -4 L116 4Z", Tone.Leather, 7, 5);
            c.Shape(Brush.Spiky(48, -26, 12, 12, 5, .5f, 2), Tone.Gold, 2.5f, 0);
        });
        rig.Arms(84, -140, c =>
        {
            // The spines start on the arm's edge, such as x 198, and come first so that the arm
            // covers their roots.
            c.Line("M198 -226 l20 -8 M196 -168 l20 6 M170 -118 l12 16 M176 -262 l4 -20 M142 -232 l-16 -10", Tone.Ink, 6);
            c.Marked(Brush.Outline("M80 -166 H128 Q140 -166 140 -180 V-232 A29 29 0 0 1 198 -232 V-172 Q198 -112 136 -112 H80Z"),
                Hue.Cactus, () => c.Line("M169 -236 V-174 Q169 -140 132 -140", Hue.Cactus.Dark(.25f), 5), 7, 8);
        });
        rig.Body(Trunk);
        rig.AngryEyes(36, -226, 21, .55f);
        rig.Hat(-276, c => c.At(0, -276, Hat, turn: -5));
    }

    static void Trunk(SKCanvas c)
    {
        c.Marked(Brush.Even(0, -312, 68, -288, 96, -200, 94, -90, 70, -48, 0, -42), Hue.Cactus, () =>
        {
            c.BothSides(() => c.Line("M24 -140 V-80 M66 -260 Q78 -170 66 -80", Hue.Cactus.Dark(.25f), 5));
            c.Rod("M-100 -76 Q0 -54 100 -76", Tone.Hide, 22, 5);
        }, 8, 12);
        // The belt curves from y -76 by way of a control point at -54, so its middle lies at -65,
        // which is this buckle's middle too.
        c.Box(new(-22, -82, 22, -48), 8, Tone.Gold);
        c.Shape("M-96 -166 Q0 -138 96 -166 Q70 -120 10 -94 Q-60 -120 -96 -166Z", Tone.Red, 6);
        // The dots keep to the right because the star, drawn next, covers x -94 to -26.
        foreach (var (x, y) in new[] { (-20, -130), (12, -114), (26, -138), (58, -140) }) c.Dot(x, y, 5, 5, Tone.White);
        c.Shape(Brush.Spiky(-60, -118, 34, 34, 6, .45f, 3), Tone.Gold, 5, 4);
        c.Shape(Draw.Round(new(-24, -182, 24, -158), 8), Tone.White, 4.5f, 0);
        // Lines at x -8 and 8 cut the 48-wide box into three teeth of 16.
        c.Line("M-8 -180 V-158 M8 -180 V-158", Tone.Ink, 3.5f);
        c.BothSides(() => c.Shape("M0 -194 Q26 -208 48 -188 Q66 -178 80 -198 Q80 -160 46 -166 Q14 -170 0 -184Z", Tone.Hide, 4.5f, 3));
    }

    static void Hat(SKCanvas c)
    {
        c.Marked(Brush.Outline("M-68 -6 Q-70 -92 -36 -96 Q0 -78 36 -96 Q70 -92 68 -6Z"), Tone.Wood,
            () => c.Line("M-72 -28 Q0 -14 72 -28", Tone.Teal, 18), 7, 8);
        c.Shape("M-156 -46 Q-120 -8 0 -12 Q120 -8 156 -46 Q160 18 0 16 Q-160 18 -156 -46Z", Tone.Wood, 7);
        c.Shape(Brush.Spiky(52, -40, 22, 22, 6, .3f, 6), Hue.Pink, 4, 2);
        c.Ball(52, -40, 6, 6, Tone.Gold, 3);
    }
}
