/*
 * Builds a boar from a bramble mane, feet, body and eyes, with hide and thorn colours from the
 * constructor. The thorn colour also fills the fringe on the brow.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A boar with a bramble for a mane.</summary>
class Thornhog(string name, SKColor hide, SKColor thorns) : Figure(name, Gait.Step, shadow: 88)
{
    public Thornhog() : this("thornhog", new(0xFFD9825B), new(0xFF7A4468)) { }

    public override Portrait Portrait => new(-88, 190, Hue.Grass);

    protected override void Build(Rig rig)
    {
        // The mane reaches x ±108 against the body's ±76. Added first, it shows as a ring of
        // thorns around the body.
        rig.Add(Joint.Pack, 0, -80, c => c.Shape(Brush.Spiky(0, -108, 108, 86, 14, .27f, 5), thorns, 6, 8));
        rig.Feet(36, c =>
        {
            c.Box(new(20, -30, 54, 2), 9, Hue.Fur);
            // The cleft lies halfway across the hoof: (20 + 54) / 2 = 37.
            c.Line("M37 -8 V2", Tone.Ink, 4);
        });
        rig.Body(c =>
        {
            c.BothSides(() =>
            {
                c.Shape(Draw.Poly(10, 36, -130, 84, -150, 72, -96), hide, 5, 4);
                c.Area("M56 -126 L74 -135 L69 -112Z", Hue.Pink);
            });
            c.Marked(Brush.Even(0, -142, 50, -130, 76, -78, 64, -28, 0, -14), hide,
                () => c.Area("M-30 -146 L-18 -118 L-9 -130 L0 -110 L9 -130 L18 -118 L30 -146Z", thorns));
            c.BothSides(() => c.Shape("M26 -32 Q62 -30 60 -76 Q48 -54 28 -52Z", Tone.White, 4.5f, 3));
            // The snout is painted after the tusks, to cover their inner edges.
            c.Ball(0, -48, 30, 21, Hue.Pink);
            c.BothSides(() => c.Dot(11, -48, 5, 8, Tone.Ink));
        });
        rig.AngryEyes(29, -88, 15, .5f);
    }
}
