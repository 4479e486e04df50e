/*
 * Builds a blob from one body part and a pair of eyes, with its name and colour taken from the
 * constructor.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>A blob that is crosser than it looks able to be.</summary>
class Jelly(string name, SKColor colour) : Figure(name, Gait.Hop, shadow: 90)
{
    public Jelly() : this("jelly", Tone.Blue) { }

    public override Portrait Portrait => new(-76, 176, Hue.Grass);

    protected override void Build(Rig rig)
    {
        rig.Body(c =>
        {
            // The points give the right half from top to bottom. The last ones swing between y 3
            // and -4, which makes the wavy lower edge.
            c.Shape(Brush.Even(0, -148, 50, -136, 82, -92, 94, -40, 88, -6, 58, 3, 28, -4, 0, 3), colour, 6, 10);
            c.Dot(-38, -114, 17, 10, SKColors.White.Fade(.74f));
            c.Dot(-62, -88, 6, 7, SKColors.White.Fade(.66f));
            c.Dot(52, -30, 9, 9, colour.Light(.45f));
            c.Dot(66, -50, 5, 5, colour.Light(.45f));
            c.Fangs(-42);
        });
        // Without a head, the eyes hang on the body.
        rig.AngryEyes(30, -72, 19, .28f);
    }
}
