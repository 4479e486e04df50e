/*
 * Builds an imp with a tail, a flame for hair and horns, in colours that the constructor takes.
 * The heat colour is used twice, in the flame and in the eyes, so changing it alters both.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A fire imp with burning hair.</summary>
class Cinder(string name, SKColor skin, SKColor fire, SKColor heat) : Figure(name, Gait.Step, shadow: 64)
{
    public Cinder() : this("cinder", new(0xFFF2553F), Hue.Lava.Light(.1f), Hue.Lamp) { }

    public override Portrait Portrait => new(-108, 190, Hue.Navy);

    protected override void Build(Rig rig)
    {
        rig.Add(Joint.Tail, 40, -34, c =>
        {
            c.Rod("M36 -32 Q94 -20 94 -70", skin.Dark(.15f), 7);
            c.Shape(Draw.Poly(4, 96, -102, 112, -68, 78, -70), Tone.Gold, 4.5f, 3);
        });
        // With no head part, the flame hangs on the body. It is placed at y -118, below the body's
        // top at -134, so the body hides its foot.
        rig.Add(Joint.Flame, 0, -124, c => c.At(0, -118, c => c.Flame(fire, heat, 5.5f), 1.05f));
        rig.Feet(24, c => c.Ball(25, -8, 19, 12, Hue.Fur));
        rig.Arms(50, -62, c => c.Shape(Draw.Blob(46, -72, 68, -66, 78, -46, 64, -38, 46, -50), skin, 5, 4));
        rig.Body(c =>
        {
            c.BothSides(() => c.Shape("M30 -122 Q58 -130 62 -162 Q84 -126 54 -98Z", Hue.Cream, 5, 4));
            c.Marked(Brush.Even(0, -134, 44, -122, 62, -76, 48, -26, 0, -12), skin, () => c.Dot(0, -12, 34, 20, Tone.Gold));
            c.Fangs(-62, 1.1f);
        });
        rig.AngryEyes(24, -88, 16, .55f, heat);
    }
}
