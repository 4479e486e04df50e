/*
 * Builds a hare with a slingshot from feet, body, ears, head, eyes and arms, in that order, with a
 * single view. The ears are a part of their own, so they can move apart from the head that carries
 * them.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A hare with a slingshot, one ear always listening.</summary>
sealed class Scout() : Adventurer("scout")
{
    static readonly SKColor Pelt = new(0xFFF3E3D0);

    public override Portrait Portrait => new(-172, 190, Tone.Jade);

    protected override void Build(Rig rig)
    {
        rig.Feet(24, c => c.Ball(27, -10, 24, 13, Pelt));
        rig.Body(c =>
        {
            c.Shape(Coat(), Hue.Navy.Light(.2f), 6, 8);
            Belt(c, Tone.Leather);
            c.Box(new(-48, -54, -22, -26), 8, Tone.Wood, 4);
        });
        // The ears end at y -190, below the top of the head at -208, so the head, added next,
        // covers their roots. They are written out one by one because they differ: the second is
        // shorter and has a folded tip.
        rig.Add(Joint.Ears, 0, -190, c =>
        {
            c.Shape(Draw.Blob(-14, -190, -12, -250, -32, -292, -52, -250, -42, -190), Pelt, 6);
            c.Shape(Draw.Blob(-28, -200, -23, -244, -32, -270, -40, -244), Hue.Pink, 0, 0);
            c.Shape(Draw.Blob(14, -190, 16, -240, 38, -264, 52, -236, 42, -190), Pelt, 6);
            c.Shape(Draw.Blob(28, -200, 26, -230, 36, -246, 39, -226), Hue.Pink, 0, 0);
            c.Shape(Draw.Blob(28, -260, 54, -268, 84, -232, 56, -232), Pelt, 5, 4);
        });
        rig.Head(NeckY, c =>
        {
            c.Shape(Draw.Poly(8, -42, -116, 42, -116, 0, -74), Tone.Red, 5, 4);
            c.Marked(Brush.Even(0, -208, 42, -198, 60, -156, 58, -122, 0, -105), Pelt,
                () => c.Rod("M-64 -180 Q0 -196 64 -180", Tone.Red, 13, 4), 6, 6);
            c.Cheeks(39, -133);
            // The tooth is painted before the muzzle, so the muzzle's lines stay on top.
            c.Box(new(-6, -126, 6, -114), 2, Tone.White, 3);
            c.Muzzle(-140, Hue.Blush, .85f);
        });
        rig.KindEyes(25, -154);
        rig.Arms(ShoulderX, ShoulderY, c => HoldingArm(c, Pelt, Pelt, 16, Slingshot), left: c => Arm(c, Pelt, Pelt));
    }

    static void Slingshot(SKCanvas c)
    {
        // The band goes down first, and the fork's prongs then cover its ends near x ±18.
        c.Rod("M-18 -62 Q0 -46 18 -62", Tone.Red, 4, 3);
        c.Rod("M0 18 V-24 M-19 -68 Q-20 -30 0 -24 Q20 -30 19 -68", Tone.Wood, 8);
    }
}
