/*
 * Draws a toadstool boss dressed in skirt and pearls. Build hands the rig its feet, arms, body,
 * eyes and hat; the body callback layers stalk, skirt, necklace and face in that order. Teacup and
 * Fan paint around local origins and reach the hands through At.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The boss of the wood: a toadstool of good family, with somebody's pearls and somebody's best cup.</summary>
sealed class MadamMorel() : Figure("madam-morel", Gait.Stomp, shadow: 150)
{
    public override Portrait Portrait => new(-226, 330, Tone.Teal);

    protected override void Build(Rig rig)
    {
        rig.Chest(-70);
        rig.Feet(46, c => c.Ball(50, -10, 36, 18, Tone.Red, 6));
        rig.Arms(76, -130, c =>
        {
            c.Rod("M76 -130 Q120 -96 152 -122", Hue.Cream, 22, 6);
            c.At(166, -134, Teacup);
        }, left: c =>
        {
            // The fan goes down before the arm here, so the arm covers its handle end; the cup on
            // the other side is painted over its arm.
            c.At(150, -126, Fan, turn: 24);
            c.Rod("M76 -130 Q120 -96 148 -124", Hue.Cream, 22, 6);
        });
        rig.Body(c =>
        {
            c.Shape(Brush.Even(0, -262, 72, -250, 90, -170, 88, -90, 0, -60), Hue.Cream, 8, 11);
            c.Marked(Brush.Outline("M-88 -100 Q0 -74 88 -100 Q126 -66 134 -26 Q110 -4 84 -20 Q56 4 28 -14 Q0 6 -28 -14 Q-56 4 -84 -20 " +
                "Q-110 -4 -134 -26 Q-126 -66 -88 -100Z"), Hue.Pink,
                () => c.BothSides(() => c.Line("M22 -80 L28 -14 M62 -86 L84 -20", Hue.Pink.Dark(.2f), 5)), 7);
            // Nine pearls hang in a parabola: i = 0 sits at (0, -88) and i = ±4 at (±80, -115.2),
            // because 16 × 1.7 = 27.2 is taken off.
            for (var i = -4; i <= 4; i++) c.Ball(i * 20, -88 - i * i * 1.7f, 11, 11, Tone.White, 4);
            c.Ball(0, -70, 13, 16, Tone.Jade, 4.5f);
            c.BothSides(() => c.Dot(62, -152, 14, 9, Hue.Blush));
            c.Shape("M-26 -130 Q-12 -156 0 -145 Q12 -156 26 -130 Q0 -116 -26 -130Z", Tone.Red, 4, 2);
            c.Line("M-24 -130 Q0 -139 24 -130 M44 -130 v.1", Tone.Ink, 4.5f);
        });
        rig.AngryEyes(36, -188, 21, .45f);
        rig.Hat(-236, c =>
        {
            c.At(0, -234, c => c.ToadstoolCap(Tone.Purple, 5), 1.45f, -4);
            c.At(112, -326, c => c.ToadstoolCap(Tone.Gold, 14), .34f, 32);
        });
    }

    static void Teacup(SKCanvas c)
    {
        // The puffs go first because their lowest edge, -58 + 15 = -43, dips below the rim at -48
        // and the cup must hide it.
        c.Shape(Brush.Puffs(-6, -58, 15, 12, -72, 11, 0, -92, 7), Hue.Moss, 4, 3);
        c.Rod("M28 -38 Q58 -40 50 -20 Q44 -10 24 -12", Tone.White, 6, 4);
        c.Marked(Brush.Outline("M-36 -48 H36 Q36 0 0 0 Q-36 0 -36 -48Z"), Tone.White, () => c.Line("M-40 -32 H40", Tone.Blue, 9), 5, 5);
        c.Box(new(-44, -4, 44, 8), 6, Tone.White);
    }

    static void Fan(SKCanvas c) => c.Marked(Brush.Outline("M0 0 L-58 -66 Q0 -116 58 -66Z"), Tone.Teal, () =>
    {
        // The band overruns the outline, ±62 against ±58, so that it reaches both edges.
        c.Line("M-62 -62 Q0 -108 62 -62", Tone.Gold, 14);
        c.Line("M0 0 L-30 -88 M0 0 V-94 M0 0 L30 -88", Tone.TealInk, 3);
    }, 5.5f, 4);
}
