/*
 * Draws a walking heap of stones from painters for its feet, pack, body, eyes and arms. Rock and
 * its shades colour the stones, while Gleam ties together the crystals, the chest stone and the
 * eyes. The face is split between two parts: the body holds the dark hollow and the mouth, and the
 * eyes are painted separately.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>An elite: a heap of stones that got up, moss and all.</summary>
sealed class Pebbler() : Figure("pebbler", Gait.Stomp, shadow: 122)
{
    static readonly SKColor Rock = new(0xFF9FA8BF), Gleam = new(0xFF7FF0FF);

    public override Portrait Portrait => new(-160, 220, Tone.Teal);

    protected override void Build(Rig rig)
    {
        rig.Chest(-62);
        rig.Feet(44, c => c.Shape(Draw.Poly(12, 14, 2, 20, -52, 66, -52, 80, 2), Rock.Dark(.15f), 6, 7));
        rig.Add(Joint.Pack, 0, -200, c =>
        {
            c.At(40, -212, c => c.Crystal(Gleam), .7f, 20);
            c.At(66, -196, c => c.Crystal(Gleam), .5f, 48);
        });
        rig.Body(c =>
        {
            c.Marked(Draw.Poly(22, -50, -234, 36, -230, 90, -178, 84, -84, 52, -36, -52, -36, -86, -88, -90, -186), Rock, () =>
            {
                c.Shape(Brush.Puffs(-74, -204, 26, -44, -218, 24, -14, -230, 22, -60, -236, 30), Hue.Moss, 4, 3);
                c.Line("M86 -110 L60 -96 L56 -74 M60 -96 L48 -104 M-84 -100 L-60 -86 L-62 -68", Rock.Dark(.4f), 4.5f);
            }, 7, 11);
            // This hollow must stay larger than the eyes: it spans y -186 to -140, and they span
            // -172 to -148. Move both together.
            c.Shape(Draw.Poly(10, -62, -186, 0, -168, 62, -186, 56, -140, -56, -140), Tone.Ink, 2, 0);
            c.Line("M-36 -110 L-22 -120 H22 L36 -110", Tone.Ink, 7);
            c.Shape(Draw.Poly(3, 0, -96, 15, -76, 0, -56, -15, -76), Gleam, 4, 3);
        });
        rig.Eyes(-156, c => c.BothSides(() => c.Shape(Draw.Poly(6, 14, -162, 48, -172, 45, -148, 16, -148), Gleam, 0, 0)));
        rig.Arms(92, -164, c =>
        {
            // The elbow fills the gap between the two stones, from about y -134 to -110, and is
            // drawn first so that they cover its ends.
            c.Ball(114, -118, 19, 24, Rock.Dark(.2f), 6);
            c.Shape(Draw.Poly(14, 80, -184, 116, -192, 138, -160, 122, -134, 86, -140), Rock, 6, 7);
            c.Shape(Draw.Poly(16, 96, -100, 138, -110, 158, -70, 142, -34, 98, -38, 88, -70), Rock, 6, 8);
            c.Line("M114 -56 V-38 M132 -56 L131 -36", Rock.Dark(.45f), 4.5f);
        });
    }
}
