/*
 * Draws a fox archer as the parts of a rig, once from the front in Build and once from behind in
 * BuildBack. Both views share the tunic colour and the Skull, Ear, Cap, Tail and Bow drawings, so
 * a change to one of these shows in both. Parts are added from back to front, which is why the
 * tail comes first in Build but after the body, head and hat in BuildBack. The static methods
 * paint on the canvas they are given and keep no state.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>Fennel the fox, an archer with a feather in his cap.</summary>
sealed class HeroFennel() : Hero("fennel")
{
    static readonly SKColor Tunic = Hue.Cactus.Dark(.08f);

    public override Portrait Portrait => new(-172, 196, Hue.Grass);

    protected override void Build(Rig rig)
    {
        rig.Add(Joint.Tail, -36, -36, Tail);
        Boots(rig, Hue.Fur);
        rig.Body(c =>
        {
            c.Shape(Coat(), Tunic, 6, 8);
            c.Rod("M-28 -102 L36 -56", Tone.Leather, 9, 4);
            Belt(c, Tone.Hide);
        });
        rig.Head(NeckY, Head);
        rig.KindEyes(25, -158);
        rig.Hat(-200, Cap);
        // The bow goes to one arm, and the named left argument gives the other an empty hand.
        rig.Arms(ShoulderX, ShoulderY, c => HoldingArm(c, Tunic, Hue.Fur, 8, Bow), left: c => Arm(c, Tunic, Hue.Fur));
    }

    protected override void BuildBack(Rig rig)
    {
        Boots(rig, Hue.Fur);
        rig.Arms(ShoulderX, ShoulderY, c => HoldingArm(c, Tunic, Hue.Fur, 8, Bow), left: c => Arm(c, Tunic, Hue.Fur));
        rig.Body(c => c.Shape(Coat(), Tunic, 6, 8));
        rig.Head(NeckY, c =>
        {
            c.BothSides(() => Ear(c));
            c.Shape(Skull(), Hue.Rust, 6, 8);
        });
        rig.Hat(-200, Cap);
        // Joint and drawing shift together: -36 + 16 = -20 and -36 + 6 = -30. The tail still turns
        // about the same point of its own shape, so change both pairs at once.
        rig.Add(Joint.Tail, -20, -30, c => c.At(16, 6, Tail));
        Knapsack(rig, Tone.Gold);
    }

    static SKPath Skull() => Brush.Outline("M0 -210 Q62 -210 68 -164 L84 -146 L72 -140 L78 -128 Q44 -104 0 -104 Q-44 -104 -78 -128 " +
        "L-72 -140 L-84 -146 L-68 -164 Q-62 -210 0 -210Z");

    /// <summary>
    /// The white tip runs out to x -140, past the outline, and relies on Marked to keep it inside
    /// the tail.
    /// </summary>
    static void Tail(SKCanvas c) => c.Marked(
        Brush.Outline("M-36 -24 Q-112 -10 -128 -70 Q-136 -110 -116 -146 Q-108 -122 -88 -108 Q-60 -88 -36 -56Z"), Hue.Rust,
        () => c.Area("M-140 -84 L-120 -96 L-114 -82 L-102 -100 L-88 -92 L-80 -150 H-140Z", Tone.White));

    static void Cap(SKCanvas c)
    {
        c.Shape("M8 -216 Q-4 -268 30 -290 Q42 -250 18 -214Z", Tone.Red, 4.5f, 4);
        c.Shape(Draw.Poly(12, -38, -200, -8, -250, 38, -200), Tunic, 5, 5);
        c.Shape("M-44 -208 Q0 -216 44 -204 Q40 -190 0 -188 Q-34 -190 -44 -208Z", Tunic.Light(.2f), 5, 3);
    }

    static void Ear(SKCanvas c) =>
        c.Marked(Draw.Poly(10, 18, -196, 68, -264, 70, -170), Hue.Rust, () => c.Area("M30 -246 L80 -226 V-270 H30Z", Hue.Fur), 6, 4);

    static void Head(SKCanvas c)
    {
        // The ears go down before the skull, which then covers their roots.
        c.BothSides(() =>
        {
            Ear(c);
            c.Area("M38 -198 L59 -226 L60 -186Z", Hue.Cream);
        });
        c.Shape(Draw.Poly(8, -40, -116, 40, -116, 0, -82), Tone.Gold, 5, 4);
        c.Marked(Skull(), Hue.Rust, () => c.Area("M-90 -148 Q-30 -156 0 -134 Q30 -156 90 -148 V-100 H-90Z", Tone.White), 6, 6);
        c.Line("M-36 -177 L-18 -175 M18 -178 Q28 -186 38 -180", Tone.Ink, 4);
        c.Cheeks(46, -134);
        c.Muzzle(-137, Tone.Ink);
    }

    static void Bow(SKCanvas c)
    {
        c.Line("M28 -78 V62", Tone.Ink, 3.5f);
        c.Rod("M32 -84 Q-4 -56 0 -8 Q-4 40 32 66", Tone.Wood, 9);
        // The two knobs sit on the ends of the wooden curve, (32, -84) and (32, 66), and must move
        // with them.
        c.Ball(32, -84, 6, 6, Tone.Gold, 3.5f);
        c.Ball(32, 66, 6, 6, Tone.Gold, 3.5f);
    }
}
