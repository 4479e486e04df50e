/*
 * Builds a badger with a loaded pack, a waving arm and a hat, and extends the motions he inherits.
 * Animations keeps the inherited list and appends a copy of "walk" named "move", so both names
 * work. Single throws if the inherited list has no "walk" or more than one. Carpet, WavingArm and
 * Head are static drawings that Build hands to the rig.
 */
using Pip.Engine;
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The badger who sells skills and food on the road.</summary>
sealed class Trader() : Figure("trader", Gait.Step, shadow: 92)
{
    public override float Sharpness => 1.7f;

    public override Portrait Portrait => new(-192, 204, Hue.Lamp);

    /// <summary>On the battlefield his walk is called "move".</summary>
    public override SkeletonAnimation[] Animations =>
        [.. base.Animations, base.Animations.Single(motion => motion.Name == "walk") with { Name = "move" }];

    protected override void Build(Rig rig)
    {
        rig.Add(Joint.Pack, 0, -100, c =>
        {
            // The rolls go in before the bag, which covers their lower ends. Each is drawn upright
            // about its own origin, then moved and tilted outwards.
            c.At(-58, -100, c => Carpet(c, 150, Tone.Red), turn: -16);
            c.At(62, -100, c => Carpet(c, 136, Tone.Teal), turn: 18);
            c.Shape(Brush.Even(0, -150, 62, -142, 96, -70, 84, -20, 0, -14), Tone.Leather.Dark(.1f), 6, 9);
        });
        rig.Feet(30, c => c.Ball(30, -8, 24, 13, Tone.Hide));
        rig.Body(c =>
        {
            c.Shape(Brush.Even(0, -128, 50, -120, 74, -52, 62, -18, 0, -12), Tone.Purple, 6, 9);
            c.Line("M0 -96 V-16", Tone.Purple.Dark(.35f), 5);
            c.Ball(13, -74, 6, 6, Tone.Gold, 3.5f);
            c.Ball(13, -44, 6, 6, Tone.Gold, 3.5f);
        });
        // The first drawing is the raised arm, and the left argument replaces it on the other side
        // with a hanging one.
        rig.Arms(50, -96, WavingArm, left: c =>
        {
            c.Shape(Draw.Blob(46, -106, 66, -92, 84, -54, 66, -46, 42, -66), Tone.Purple, 6);
            c.Ball(76, -46, 15, 15, Hue.Fur);
        });
        rig.Head(-112, Head);
        rig.Hat(-232, c =>
        {
            c.Ball(0, -232, 78, 15, Tone.Teal.Dark(.12f), 6);
            c.Shape(Brush.Even(0, -300, 34, -294, 44, -236, 0, -228), Tone.Teal, 6, 8);
            // The band goes last, over the join between brim and crown.
            c.Box(new(-44, -250, 44, -234), 3, Tone.Gold, 4);
        });
    }

    static void Carpet(SKCanvas c, float length, SKColor colour)
    {
        c.Box(new(-22, -length, 22, 40), 12, colour, 6);
        // The paler oval is the open end of the roll, placed 8 below its top: for a length of 150
        // its centre is at y -142.
        c.Shape(Draw.Oval(0, 8 - length, 22, 13), colour.Light(.35f), 5, 0);
        c.At(0, 8 - length, c => c.Line("M-8 2 q8 -8 16 0", colour.Dark(.35f), 4));
    }

    static void WavingArm(SKCanvas c)
    {
        c.Shape(Draw.Blob(40, -108, 68, -112, 104, -142, 118, -128, 86, -84, 52, -74), Tone.Purple, 6);
        c.Ball(116, -142, 17, 16, Hue.Fur);
    }

    static void Head(SKCanvas c)
    {
        c.Shape(Brush.Even(0, -132, 46, -126, 56, -106, 0, -92), Tone.Gold, 5, 5);
        c.BothSides(() => c.Ball(60, -212, 17, 17, Hue.Fur, 6));
        c.Marked(Brush.Even(0, -244, 40, -238, 72, -196, 74, -162, 44, -122, 0, -112), Hue.Cream,
            () => c.BothSides(() => c.Area("M14 -250 L52 -250 Q74 -196 60 -150 Q50 -128 34 -140 Q20 -190 14 -250Z", Hue.Fur)));
        // The eyes are fixed white arcs, painted over the dark stripes. Build adds no eye part for
        // him, so they move with the head.
        c.BothSides(() => c.Line("M30 -176 Q42 -192 54 -176", Tone.White, 7));
        c.Muzzle(-152, Tone.Ink, 1.3f);
    }
}
