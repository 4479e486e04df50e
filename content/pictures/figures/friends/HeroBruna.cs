/*
 * Draws a knight twice, as two separate rigs: Build for the front, and BuildBack for the view that
 * AssembleFromBehind makes. Both use the same boots and the same arms, with Sword and Shield as
 * painters. The cape is the pack in front, but from behind it takes the body's place and the
 * knapsack becomes the pack. Measures shared with other adventurers come from the base class.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>Bruna the knight: visor up, braids out, sword and shield at the ready.</summary>
sealed class HeroBruna() : Hero("bruna")
{
    public override Portrait Portrait => new(-162, 176, Tone.Blue);

    protected override void Build(Rig rig)
    {
        rig.Add(Joint.Pack, 0, -100, c => c.Shape(Draw.Poly(14, -44, -112, 44, -112, 80, -12, -80, -12), Tone.Red.Dark(.12f), 6));
        Boots(rig, Tone.Steel.Dark(.2f));
        rig.Body(c =>
        {
            c.Shape(Coat(), Tone.Steel, 6, 8);
            c.Shape(Draw.Poly(6, -25, -106, 25, -106, 29, -20, 0, -8, -29, -20), Tone.Blue, 4.5f, 4);
            c.Shape(Brush.Spiky(0, -78, 16, 16, 5, .5f, 2), Tone.Gold, 3, 0);
            Belt(c, Tone.Hide);
        });
        // The plume's foot at y -226 is 10 below the helmet's top at -236, so no gap shows between
        // them.
        rig.Hat(-226, c =>
        {
            c.Shape("M-10 -226 Q-24 -286 28 -290 Q70 -290 84 -246 Q68 -256 60 -250 Q66 -238 62 -226 Q40 -256 12 -226Z", Tone.Red, 6);
            c.Line("M4 -248 Q14 -274 46 -270", Tone.Red.Dark(.3f), 4);
        });
        rig.Head(NeckY, Head);
        rig.KindEyes(21, EyesY);
        rig.Arms(ShoulderX, ShoulderY, c => HoldingArm(c, Tone.Steel, Tone.Leather, 14, Sword), left: Shield);
    }

    protected override void BuildBack(Rig rig)
    {
        Boots(rig, Tone.Steel.Dark(.2f));
        rig.Arms(ShoulderX, ShoulderY, c => HoldingArm(c, Tone.Steel, Tone.Leather, 14, Sword), left: Shield);
        rig.Body(c => c.Shape(Draw.Poly(14, -44, -116, 44, -116, 72, -18, -72, -18), Tone.Red.Dark(.12f), 6));
        rig.Head(NeckY, c =>
        {
            c.BothSides(() => c.Shape(Brush.Puffs(54, -128, 14, 54, -111, 13, 53, -96, 11), Hue.Rust, 4.5f, 4));
            // This is the same outline as the helmet in Head, so change both together or the two
            // views will differ.
            c.Marked(Brush.Even(0, -236, 46, -222, 70, -170, 62, -122, 0, -104), Tone.Steel,
                () => c.Line("M0 -236 V-104 M-70 -150 Q0 -128 70 -150", Tone.Steel.Dark(.3f), 5));
        });
        rig.Hat(-226, c => c.Shape(Draw.Blob(0, -284, 26, -262, 20, -210, 4, -166, -18, -208, -24, -262), Tone.Red, 6));
        Knapsack(rig, Tone.Blue);
    }

    static void Head(SKCanvas c)
    {
        c.Shape(Brush.Even(0, -236, 46, -222, 70, -170, 62, -122, 0, -104), Tone.Steel, 6, 9);
        c.BothSides(() =>
        {
            c.Shape(Draw.Poly(4, 42, -90, 32, -68, 54, -70), Hue.Rust, 4, 2);
            c.Shape(Brush.Puffs(49, -128, 14, 47, -111, 13, 44, -96, 11), Hue.Rust, 4.5f, 4);
        });
        // The hair is a mark on the face, and the raised visor, drawn next, covers its upper part.
        c.Marked(Face(), Hue.Skin, () => c.Area("M-56 -146 V-200 H56 V-146 Q36 -170 0 -180 Q-36 -170 -56 -146Z", Hue.Rust), 5, 0);
        c.Shape("M-68 -172 Q0 -200 68 -172 L64 -198 Q0 -244 -64 -198Z", Tone.Steel.Dark(.16f), 5, 4);
        c.Line("M-30 -207 V-195 M-10 -212 V-198 M10 -212 V-198 M30 -207 V-195", Tone.Ink, 6);
        c.BothSides(() => c.Ball(66, -182, 9, 9, Tone.Gold, 4));
        c.Cheeks(34, -131);
        c.Laugh(-132);
    }

    /// <summary>
    /// HoldingArm needs the grip at the origin. Nothing is painted between the guard at y -12 and
    /// the pommel at 10, because the fist of radius 12 fills that space.
    /// </summary>
    static void Sword(SKCanvas c)
    {
        c.Shape(Draw.Poly(4, -13, -18, -14, -116, 0, -140, 14, -116, 13, -18), Tone.Steel.Light(.4f), 5, 5);
        c.Line("M0 -32 V-110", Tone.Steel.Dark(.2f), 4);
        c.Box(new(-26, -25, 26, -12), 6, Tone.Gold);
        c.Ball(0, 18, 8, 8, Tone.Gold, 4);
    }

    /// <summary>
    /// This is the whole left arm, with no sleeve, so unlike the sword it is drawn in the figure's
    /// coordinates, centred on x 72.
    /// </summary>
    static void Shield(SKCanvas c)
    {
        c.Shape("M36 -98 Q58 -100 72 -110 Q86 -100 108 -98 Q112 -40 72 -18 Q32 -40 36 -98Z", Tone.Gold, 6, 4);
        c.Marked(Brush.Outline("M46 -89 Q62 -91 72 -98 Q82 -91 98 -89 Q100 -48 72 -30 Q44 -48 46 -89Z"), Tone.Blue,
            () => c.Line("M72 -100 V-28 M40 -70 H104", Tone.White, 11), 3, 4);
    }
}
