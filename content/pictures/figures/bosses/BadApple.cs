/*
 * Draws an apple boss and gives its parts to a rig. Build pairs joint positions with drawing
 * callbacks, and the static methods paint the larger parts. Y grows downward, so heights are
 * negative. Fruit and Worm work in figure coordinates, while StrawHat and Pitchfork draw around a
 * local origin that At moves into place.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The boss of the orchard: an apple with a lodger, under the farmer's straw hat.</summary>
sealed class BadApple() : Figure("bad-apple", Gait.Hop, shadow: 150)
{
    static readonly SKColor Peel = new(0xFFE23F4B), Straw = new(0xFFF3CE6B);

    public override Portrait Portrait => new(-190, 330, Hue.Leaf);

    protected override void Build(Rig rig)
    {
        rig.Chest(-44);
        rig.Feet(56, c =>
        {
            c.Rod("M52 -50 V-16", Hue.Bark, 16, 6);
            c.Shape("M30 4 V-26 H72 Q104 -24 104 4Z", Hue.Needle, 7, 5);
        });
        rig.Arms(130, -140, c =>
        {
            c.Rod("M126 -140 Q166 -112 192 -134", Hue.Bark, 15, 6);
            c.At(194, -134, Pitchfork, turn: 8);
            // The hand shares the pitchfork's origin and is painted after it, so it closes over
            // the shaft; move both together.
            c.Ball(194, -134, 21, 20, Hue.Leaf, 6);
        }, left: c =>
        {
            c.Rod("M126 -130 Q176 -120 172 -80", Hue.Bark, 15, 6);
            c.Ball(170, -72, 21, 20, Hue.Leaf, 6);
        });
        rig.Body(Fruit);
        rig.Add(Joint.Tail, -112, -192, Worm);
        rig.AngryEyes(46, -178, 26, .5f);
        rig.Hat(-262, c => c.At(16, -258, StrawHat, turn: 9));
    }

    static void Fruit(SKCanvas c)
    {
        c.Marked(Brush.Even(0, -258, 62, -276, 132, -232, 146, -146, 104, -54, 48, -28, 0, -38), Peel, () =>
        {
            c.Dot(-70, -236, 30, 14, Tone.White.Fade(.6f));
            c.Dot(-92, -84, 30, 24, Peel.Dark(.25f));
            // These x, y, radius triples form a bite: the first reaches x 166 (136 + 30), beyond
            // the outline's 146, and counts on Marked to trim it.
            c.Shape(Brush.Puffs(136, -96, 30, 112, -66, 28, 92, -36, 26), Hue.Cream, 5, 0);
        }, 8, 13);
        // Worm's path starts two units from this hole's centre and its joint in Build lies four
        // away, so shift the three together.
        c.Shape(Draw.Oval(-108, -192, 19, 22), Tone.Deep, 4, 0);
        c.Fangs(-128, 2.3f);
    }

    static void Worm(SKCanvas c)
    {
        c.Rod("M-110 -192 Q-170 -190 -168 -240", Hue.Moss, 26, 6);
        c.Line("M-134 -207 l-5 24 M-148 -216 l-18 16", Hue.Moss.Dark(.3f), 4);
        c.Ball(-168, -258, 28, 26, Hue.Moss, 6);
        c.At(-168, -260, c => c.Glare(11, 0, 9, .5f));
        c.Line("M-175 -243 q7 4 14 -2", Tone.Ink, 4);
    }

    static void StrawHat(SKCanvas c)
    {
        c.Shape(Draw.Oval(0, 0, 128, 26), Straw, 7);
        c.Marked(Brush.Outline("M-66 -2 Q-66 -76 0 -76 Q66 -76 66 -2 Q0 16 -66 -2Z"), Straw, () =>
        {
            // The band ends at ±70, past the crown's ±66, so it meets both edges.
            c.Line("M-70 -14 Q0 4 70 -14", Tone.Teal, 20);
            c.Line("M-34 -50 h18 M4 -58 h18 M22 -38 h18 M-14 -34 h16", Straw.Dark(.25f), 4);
        });
        c.Shape(Draw.Blob(54, -18, 70, -62, 108, -74, 98, -34), Hue.Leaf);
    }

    static void Pitchfork(SKCanvas c)
    {
        c.Rod("M0 110 V-96", Tone.Wood, 11, 5.5f);
        c.Rod("M-28 -164 Q-32 -100 0 -100 Q32 -100 28 -164 M0 -100 V-172", Tone.Steel, 9, 5.5f);
    }
}
