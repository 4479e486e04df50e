/*
 * Paints the snowy mountain on Skia canvases. Build stacks its still layer from back to front,
 * with peaks, a snow bank over their feet, then the pond, pines, cabin and snowman, and lets seven
 * flakes drift over it. Horizon repeats the peaks and hides their feet in the same way with flat
 * ovals of snow. Peak and Flake are shared: Peak by both views, Flake by the falling snow and by
 * Litter.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>Snowcap mountain.</summary>
sealed class SnowcapMountain() : Place("snow")
{
    static readonly SKColor Crag = new(0xFF8497CC);

    public override SKColor Ground => new(0xFFDDEEFB);

    public override SKColor Soil => new(0xFF7FB4DC);

    public override SKColor Trodden => new(0xFFBBD6EE);

    public override SKColor Distance => new(0xFF6FA6D8);

    public override Action<SKCanvas>[] Wayside =>
    [
        c => c.At(0, 0, c => c.Pine(Hue.Needle, snowy: true), .75f), c => c.Rock(Crag.Light(.3f)), c => c.Crystal(Hue.Ice),
    ];

    public override void Build(Diorama diorama)
    {
        diorama.Still(c =>
        {
            c.At(-150, -118, Peak, .72f);
            c.At(50, -112, Peak, 1.12f);
            // The bank hides the feet of both peaks. It has no ink of its own; the next line
            // traces just its upper edge, 3 or 4 higher, so a change to one curve must be made to
            // the other.
            c.Shape("M-290 -98 Q-200 -146 -90 -124 Q40 -152 150 -126 Q230 -140 290 -100 Q0 -60 -290 -98Z", Ground.Light(.2f), 0, 0);
            c.Line("M-292 -102 Q-200 -149 -90 -127 Q40 -155 150 -129 Q230 -143 292 -104", Tone.Ink, 6);
            c.Footpath("M-70 70 Q-40 0 30 -16 Q100 -36 130 -60", Trodden.Light(.2f), 50);
            c.Shape(Draw.Blob(-290, -30, -246, -56, -170, -52, -140, -22, -184, 4, -256, -4), Hue.Ice, 5, 4);
            c.Line("M-250 -18 l26 -22 M-226 -14 l16 -14 M-186 -14 l18 -16", Tone.White, 5);
            c.Put(-262, -84, 1.15f, 44, c => c.Pine(Hue.Needle, snowy: true));
            c.Put(-320, -52, .72f, 40, c => c.Pine(Hue.Needle, snowy: true));
            c.Put(288, -78, 1.2f, 44, c => c.Pine(Hue.Needle, snowy: true));
            c.Put(140, -66, 1, 110, Cabin);
            c.Put(-140, -72, .7f, 44, Snowman);
        });
        (float X, float Y)[] flakes = [(-290, -430), (-170, -490), (-60, -330), (190, -500), (290, -420), (-210, -300), (230, -330)];
        for (var i = 0; i < flakes.Length; i++)
            diorama.Moving($"flake {i}", flakes[i].X, flakes[i].Y, Flake, Diorama.Drift(2, i * .3f % 1, -24, -150));
    }

    public override void Pattern(SKCanvas c)
    {
        c.Dappled(Hue.Snow, 120, seed: 2);
        c.At(550, 840, c => c.Pool(Hue.Ice, Hue.Snow));
    }

    public override void Horizon(SKCanvas c)
    {
        c.Row(70, 236, -10, 1, (c, i) => c.At(0, 0, Peak, i % 2 == 0 ? .8f : .62f));
        // Ovals in the ground colour, laid closer together than the peaks, cover the line where
        // these meet the ground.
        c.Row(0, 180, 4, 1, (c, _) => c.Dot(0, 0, 130, 34, Ground));
        c.Row(10, 118, 18, 1, (c, i) => c.Put(0, 0, i % 3 == 0 ? .95f : .72f, 48, c => c.Pine(Hue.Needle, snowy: true)));
    }

    public override void Litter(SKCanvas c, int index)
    {
        if (index % 3 == 0) Flake(c);
        else c.Line("M-26 0 q14 -16 30 -6 q12 -4 22 6", Trodden, 5);
    }

    /// <summary>
    /// The first number stands apart; the rest are x and y in pairs, seven corners. The foot lies
    /// on y = 0 and the tip at -380, the height that callers scale.
    /// </summary>
    static SKPath PeakOutline() => Draw.Poly(30, -214, 0, -110, -190, -84, -196, 0, -380, 92, -214, 116, -206, 214, 0);

    static void Peak(SKCanvas c) => c.Marked(PeakOutline(), Crag, () =>
    {
        c.Area("M0 -380 L20 -200 L-10 -120 L40 0 H230 V-380Z", Crag.Dark(.14f));
        // Shade and snow run past the outline, to x = 230 and y = -400, so the drawing counts on
        // Marked to keep them within the peak.
        c.Shape("M-130 -400 V-214 Q-84 -240 -66 -206 Q-48 -184 -32 -224 Q-10 -170 14 -216 Q32 -246 50 -216 Q70 -196 82 -240 H130 V-400Z",
            Hue.Snow, 4, 0);
        c.Line("M-110 -110 l22 -24 l14 14 M90 -130 l18 20 l16 -8", Crag.Dark(.35f), 5);
    }, 7, 11);

    static void Cabin(SKCanvas c)
    {
        // The order hides the joins: the chimney first, then the walls over its foot, and the snow
        // on the roof last, over both.
        c.Box(new(42, -186, 70, -120), 3, Tone.Red.Dark(.15f), 6);
        c.Box(new(35, -198, 77, -180), 9, Hue.Snow);
        c.Marked(Draw.Poly(6, -86, 2, -86, -96, 0, -166, 86, -96, 86, 2), Tone.Leather.Light(.1f),
            () => c.Line("M-90 -22 H90 M-90 -46 H90 M-90 -70 H90 M-90 -94 H90 M-90 -118 H90", Tone.Hide, 4), 7, 7);
        c.At(-34, 2, c => c.Door(Tone.Red), .88f);
        c.At(40, -50, Props.Window);
        c.Shape("M0 -190 Q12 -190 112 -104 Q122 -82 98 -80 Q84 -80 76 -98 Q56 -96 48 -120 Q24 -120 0 -148 Q-24 -120 -48 -120 " +
            "Q-56 -96 -76 -98 Q-84 -80 -98 -80 Q-122 -82 -112 -104 Q-12 -190 0 -190Z", Hue.Snow, 6, 6);
    }

    static void Snowman(SKCanvas c)
    {
        c.Ball(0, -34, 42, 38, Hue.Snow, 7);
        c.Rod("M-24 -68 Q0 -56 24 -68 M16 -62 L24 -40", Tone.Teal, 10, 5);
        // The head comes after the scarf so that the chin overlaps it, and the hat and face come
        // after the head.
        c.Ball(0, -94, 30, 28, Hue.Snow, 7);
        c.Shape(Draw.Poly(4, -24, -112, -14, -146, 20, -142, 26, -112), Tone.Red, 6, 4);
        // Strokes of hardly any length leave a spot about as wide as the line: two eyes and two
        // buttons.
        c.Line("M-10 -98 v1 M10 -98 v1 M-2 -38 v.1 M-2 -22 v.1", Tone.Ink, 8);
        c.Area("M-3 -92 L20 -84 L-3 -82Z", Hue.Lava);
    }

    /// <summary>
    /// Three strokes cross at the origin and make six arms, each about 13 long and some 60 degrees
    /// apart.
    /// </summary>
    static void Flake(SKCanvas c) => c.Line("M0 -13 V13 M-11 -6.5 L11 6.5 M-11 6.5 L11 -6.5", SKColors.White, 5);
}
