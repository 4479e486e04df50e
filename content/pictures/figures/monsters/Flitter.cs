/*
 * Builds a bat from a pair of wings, a round body and eyes. The wings go in first, and the body
 * then covers their inner edges, which start at x 34 while the body is up to 62 wide on each side.
 */
namespace Pip.Content.Figures;

/// <summary>A round bat.</summary>
sealed class Flitter() : Figure("flitter", Gait.Fly, shadow: 58)
{
    public override Portrait Portrait => new(-116, 164, Hue.Lamp);

    protected override void Build(Rig rig)
    {
        rig.Wings(44, -88, c =>
        {
            c.Shape("M34 -96 Q70 -150 132 -158 Q122 -136 148 -104 Q122 -106 116 -78 Q96 -94 80 -64 Q64 -78 40 -60Z",
                Tone.Purple.Dark(.22f), 6);
            c.Line("M60 -102 Q90 -122 118 -140 M62 -92 Q88 -98 112 -100", Tone.Purple.Dark(.45f), 4);
        });
        rig.Body(c =>
        {
            // The ears reach down to y -120, well inside the body, which is painted over their
            // bases.
            c.BothSides(() => c.Shape(Draw.Poly(8, 14, -142, 46, -188, 54, -120), Tone.Purple, 6, 5));
            c.Shape(Brush.Even(0, -156, 44, -146, 62, -102, 48, -58, 0, -46), Tone.Purple, 6, 9);
            c.Shape(Brush.Even(0, -92, 26, -86, 32, -66, 0, -52), Tone.Purple.Light(.45f), 0, 0);
            c.Fangs(-82, .85f);
        });
        rig.AngryEyes(24, -110, 17, .3f);
    }
}
