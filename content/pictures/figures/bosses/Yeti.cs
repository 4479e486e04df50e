/*
 * Draws a snow giant boss as a rig of feet, body, two different arms, head and eyes. Head also
 * paints the scarf, so that it goes wherever the head goes. Kettle paints around its own origin
 * and is hung in the right arm's painter. Skin is shared by the hands, feet, face and belly marks,
 * so one change recolours them together.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The boss of the mountain. He has somebody's scarf, and somebody's kettle.</summary>
sealed class Yeti() : Figure("yeti", Gait.Stomp, shadow: 166)
{
    static readonly SKColor Skin = new(0xFF74B4E8);

    public override Portrait Portrait => new(-236, 270, Hue.Navy);

    protected override void Build(Rig rig)
    {
        rig.Chest(-100);
        rig.Feet(62, c =>
        {
            c.Box(new(22, -44, 112, 4), 24, Skin, 7);
            c.Line("M58 -12 V2 M84 -12 V2", Tone.Ink, 5);
        });
        rig.Body(c => c.Marked(Brush.Spiky(0, -142, 138, 124, 17, .11f), Hue.Snow, () =>
        {
            c.Dot(0, -92, 74, 58, Hue.Ice.Fade(.55f));
            c.Line("M-40 -100 l10 12 l10 -12 M-6 -68 l10 12 l10 -12", Skin, 5);
        }, 8, 13));
        rig.Arms(112, -196, c =>
        {
            c.Shape("M104 -224 Q164 -226 200 -168 L184 -166 L186 -146 L168 -152 L158 -136 Q112 -150 104 -224Z", Hue.Snow, 7, 8);
            // The handle's top is 68 above the kettle's origin, so it comes to y -144, inside the
            // hand centred at -146. The hand is drawn after it and so closes over the handle.
            c.At(196, -76, Kettle);
            c.Ball(194, -146, 27, 25, Skin, 7);
        }, left: c =>
        {
            // Here the hand comes first, and the ragged fur falls over it. The left arm is also
            // written with positive x.
            c.Ball(160, -72, 32, 30, Skin, 7);
            c.Shape("M104 -224 Q186 -212 196 -92 L176 -102 L164 -84 L148 -100 L128 -88 Q104 -150 104 -224Z", Hue.Snow, 7, 8);
        });
        rig.Head(-190, Head);
        rig.AngryEyes(29, -262, 18, .55f);
    }

    static void Head(SKCanvas c)
    {
        c.Marked(Draw.Poly(6, -84, -186, -42, -176, -50, -92, -96, -102), Tone.Red,
            () => c.Line("M-100 -150 L-40 -138 M-100 -122 L-40 -110", Tone.White, 11), 6, 5);
        c.Marked(Brush.Even(0, -224, 92, -222, 104, -190, 62, -164, 0, -156), Tone.Red,
            () => c.BothSides(() => c.Line("M20 -200 V-150 M58 -200 L64 -160 M88 -220 L100 -184", Tone.White, 12)), 7, 6);
        c.BothSides(() => c.Shape("M58 -312 Q104 -312 106 -360 Q140 -300 80 -274Z", Tone.Sand, 6, 5));
        // The fur reaches down to about y -178, covering the horns' roots and the top of the
        // scarf, whose lower edge at -156 stays in sight.
        c.Shape(Brush.Spiky(0, -264, 100, 86, 13, .14f), Hue.Snow, 7, 9);
        c.Shape(Brush.Even(0, -286, 40, -298, 66, -264, 58, -212, 0, -194), Skin, 5, 5);
        c.Fangs(-238, 1.45f);
    }

    static void Kettle(SKCanvas c)
    {
        c.Rod("M-28 -24 Q-32 -68 0 -68 Q32 -68 28 -24", Tone.Hide, 7);
        c.Shape("M34 14 Q62 10 70 -28 L54 -28 Q50 -10 32 -10Z", Tone.Teal, 5, 3);
        c.Marked(Brush.Even(0, -34, 30, -26, 44, 10, 34, 34, 0, 36), Tone.Teal, () => c.Line("M-46 -16 Q0 -6 46 -16", Tone.Gold, 7), 6, 6);
        foreach (var (x, y) in new[] { (-22, 10), (0, 18), (22, 10) }) c.Dot(x, y, 6, 6, Tone.White);
    }
}
