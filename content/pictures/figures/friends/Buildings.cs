using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>What can be built beside the hero. Buildings don't move, so they are plain pictures.</summary>
static class Buildings
{
    public static (string Name, Action<SKCanvas> Paint)[] All => [("tower", Tower), ("tent", Tent), ("cannon", Cannon)];

    static void Tower(SKCanvas c)
    {
        c.GroundShadow(74);
        c.Shape(Draw.Poly(10, -50, 3, -38, -124, 38, -124, 50, 3), Hue.Stone, 6, 9);
        c.Line("M-44 -40 H-16 M10 -40 H44 M-40 -82 H-6 M18 -82 H40 M-16 -40 V-4 M24 -82 V-42", Hue.Stone.Dark(.35f), 4);
        c.Shape("M-13 -52 V-84 A13 13 0 0 1 13 -84 V-52Z", Tone.Hide, 4.5f, 0);
        c.Shape(Draw.Round(new(-40, -200, 40, -140), 2), Tone.Deep, 4, 0);
        c.BothSides(() => c.Box(new(34, -206, 44, -140), 3, Tone.Wood.Dark(.15f), 4.5f));
        c.Shape("M-17 -161 Q-11 -166 -11 -175 A11 11 0 0 1 11 -175 Q11 -166 17 -161Z", Tone.Gold, 3, 2);
        c.Box(new(-58, -152, 58, -116), 9, Tone.Wood, 6);
        c.Line("M-22 -146 V-122 M20 -146 V-122", Tone.Wood.Dark(.4f), 4);
        c.Shape(Draw.Poly(12, 0, -276, 72, -194, -72, -194), Tone.Teal, 6, 10);
    }

    static void Tent(SKCanvas c)
    {
        var stripe = Tone.White.Mix(Tone.Red, .12f);
        c.GroundShadow(136);
        c.Rod("M0 -196 V-248", Tone.Wood, 5, 4);
        c.Shape(Draw.Poly(3, 2, -248, 48, -234, 2, -218), Tone.Gold, 4.5f, 3);
        c.Marked(Draw.Poly(12, 0, -206, 132, -60, 120, 4, -120, 4, -132, -60), Tone.Red, () =>
        {
            c.BothSides(() => c.Area("M0 -206 L60 -60 L54 10 L92 10 L100 -60Z", stripe));
            c.Area("M-140 -62 H140 V-50 H-140Z", Tone.Red.Dark(.35f).Fade(.5f));
        }, 7, 10);
        c.Shape("M0 -128 Q34 -60 34 4 H-34 Q-34 -60 0 -128Z", Tone.Hide, 6, 0);
        c.Shape("M0 -128 Q6 -60 -34 4 H-46 Q-34 -70 0 -128Z", stripe, 4.5f, 3);
    }

    static void Cannon(SKCanvas c)
    {
        var iron = Hue.Navy.Mix(Hue.Stone, .3f);
        c.GroundShadow(100);
        c.At(-14, -78, c =>
        {
            c.Ball(0, 50, 13, 12, iron);
            c.Marked(Brush.Outline("M-30 -120 H30 L42 0 A42 42 0 0 1 -42 0Z"), iron,
                () => c.Rod("M-44 -50 Q0 -38 44 -50", Tone.Gold, 10, 4));
            c.Box(new(-39, -134, 39, -108), 12, Tone.Gold, 6);
            c.Ball(0, -134, 38, 14, Tone.Gold.Light(.2f));
            c.Dot(0, -134, 26, 8, Tone.Ink);
        }, turn: 32);
        c.Shape(Draw.Poly(10, -92, 0, -84, -24, -26, -76, 26, -70, 44, -14), Tone.Leather, 6);
        c.Ball(0, -42, 44, 44, Tone.Wood, 6);
        c.Shape(Draw.Oval(0, -42, 30, 30), Tone.Hide, 3.5f, 0);
        c.Rod("M0 -70 V-14 M-25 -56 L25 -28 M25 -56 L-25 -28", Tone.Wood, 6, 2.5f);
        c.Ball(0, -42, 10, 10, Tone.Gold, 4);
        foreach (var (x, y) in new[] { (66, -12), (94, -12), (80, -35) }) c.Ball(x, y, 14, 14, iron, 4.5f);
    }
}
