/*
 * Builds a hooded boy with a large pack, from the front in Build and from behind in BuildBack.
 * Both views reuse Hood and Pack and hang the pack on the same joint, but Build adds it first,
 * behind him, and BuildBack adds it last, over his back.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>Pip: a yellow hood, and a pack that is wider than he is.</summary>
sealed class HeroPip() : Hero("pip")
{
    public override float Sharpness => 2.4f;

    public override Portrait Portrait => new(-152, 176, Tone.Teal);

    protected override void Build(Rig rig)
    {
        // Pack is drawn about its own origin, then moved and scaled. Its side pockets reach x 86,
        // so here they reach 86 * 1.05, about 90, on either side.
        rig.Add(Joint.Pack, 0, -100, c => c.At(0, -150, Pack, 1.05f));
        Boots(rig, Tone.Hide);
        rig.Body(c =>
        {
            c.Shape(Coat(), Tone.Gold, 6, 8);
            c.Rod("M-26 -104 Q-32 -70 -28 -40 M26 -104 Q32 -70 28 -40", Tone.Leather, 9, 4);
        });
        rig.Arms(ShoulderX, ShoulderY, c => Arm(c, Tone.Gold, Hue.Skin));
        rig.Head(NeckY, c =>
        {
            c.Shape(Brush.Even(0, -124, 42, -116, 50, -98, 0, -86), Tone.Teal, 5, 5);
            // The hood must come before the face, which is painted over it and leaves it as a
            // frame.
            Hood(c);
            c.Marked(Face(), Hue.Skin,
                () => c.Area("M-56 -160 V-200 H56 V-160 Q30 -186 14 -177 Q4 -171 -8 -183 Q-24 -166 -56 -160Z", Hue.Hair), 5, 0);
            c.Cheeks(34, -131);
            c.Smile(-128);
        });
        rig.KindEyes(21, EyesY);
    }

    protected override void BuildBack(Rig rig)
    {
        Boots(rig, Tone.Hide);
        rig.Body(c => c.Shape(Coat(), Tone.Gold, 6, 8));
        rig.Arms(ShoulderX, ShoulderY, c => c.At(22, -26, c => Arm(c, Tone.Gold, Hue.Skin)));
        rig.Head(NeckY, c =>
        {
            Hood(c);
            c.Line("M-8 -252 Q10 -190 4 -110", Tone.Gold.Dark(.25f), 5);
        });
        rig.Add(Joint.Pack, 0, -100, c => c.At(0, -90, c =>
        {
            // Flap has to follow Pack on the same canvas to lie on top of it.
            Pack(c);
            Flap(c);
        }, .94f));
    }

    static void Hood(SKCanvas c) => c.Shape(
        Draw.Blob(-10, -262, 26, -250, 52, -214, 70, -166, 56, -118, 0, -102, -56, -118, -70, -166, -56, -206, -34, -236), Tone.Gold, 6, 9);

    static void Pack(SKCanvas c)
    {
        // The pockets start at x 50 and the main bag ends at 62, so the bag, drawn next, hides
        // their inner edges.
        c.BothSides(() => c.Box(new(50, -26, 86, 40), 14, Tone.Leather.Dark(.1f), 6));
        c.Box(new(-62, -62, 62, 62), 30, Tone.Leather, 6);
        c.Box(new(-80, -92, 80, -54), 19, Tone.Teal, 6);
        c.Rod("M-44 -91 V-55 M44 -91 V-55", Tone.Wood, 7, 3.5f);
    }
}
