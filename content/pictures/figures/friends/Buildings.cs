/*
 * Paints the five kinds of building at three levels each and offers them as named paint actions.
 * All joins the lists that Levels makes from each painter, and nothing is drawn until a caller
 * runs an action. The level alone decides colours, sizes and extra parts. Each painter works from
 * back to front, with the ground near y 0, and Turret, Shard, Pennant and Barrel are pieces that
 * the larger painters place.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>
/// What can be built beside the hero. Buildings don't move, so they are plain pictures. Each level is grander than the last,
/// and from the second on wears its stars.
/// </summary>
static class Buildings
{
    public static IEnumerable<(string Name, Action<SKCanvas> Paint)> All =>
        Levels("tower", Tower).Concat(Levels("tent", Tent)).Concat(Levels("cannon", Cannon))
            .Concat(Levels("coil", Coil)).Concat(Levels("icicle", Icicle));

    /// <summary>
    /// Level 1 keeps the plain name and the others get a suffix, as in tower, tower-2 and tower-3.
    /// Each action holds its own level.
    /// </summary>
    static IEnumerable<(string, Action<SKCanvas>)> Levels(string name, Action<SKCanvas, int> paint) =>
        Enumerable.Range(1, 3).Select(level => (level == 1 ? name : $"{name}-{level}", (Action<SKCanvas>)(c =>
        {
            paint(c, level);
            // The stars go on top of the finished building. Their row starts 18 further left for
            // each star: at x -36 for two and -54 for three.
            if (level > 1) c.Stars(-18 * level, -20, level, size: 42);
        })));

    static void Tower(SKCanvas c, int level)
    {
        // In these choices the last case serves level 3, as Levels passes only 1 to 3.
        var roof = level switch { 1 => Tone.Teal, 2 => Tone.Blue, _ => Tone.Gold };
        var gallery = level switch { 1 => Tone.Wood, 2 => Tone.Steel, _ => Tone.Red };
        c.GroundShadow(66 + 8 * level);
        if (level == 3) c.BothSides(() => Turret(c));
        c.Shape(Draw.Poly(10, -50, 3, -38, -124, 38, -124, 50, 3), Hue.Stone, 6, 9);
        c.Line("M-44 -40 H-16 M10 -40 H44 M-40 -82 H-6 M18 -82 H40 M-16 -40 V-4 M24 -82 V-42", Hue.Stone.Dark(.35f), 4);
        c.Shape("M-13 -52 V-84 A13 13 0 0 1 13 -84 V-52Z", Tone.Hide, 4.5f, 0);
        // From level 2 the banner, y -120 to -44, covers the opening behind it, whose arch rises
        // to -97. The gallery is drawn later and hides the banner's top edge.
        if (level > 1) c.Shape("M-20 -120 H20 V-44 L0 -60 L-20 -44Z", roof, 4.5f, 4);
        c.Shape(Draw.Round(new(-40, -200, 40, -140), 2), Tone.Deep, 4, 0);
        c.BothSides(() => c.Box(new(34, -206, 44, -140), 3, Tone.Wood.Dark(.15f), 4.5f));
        c.Shape("M-17 -161 Q-11 -166 -11 -175 A11 11 0 0 1 11 -175 Q11 -166 17 -161Z", Tone.Gold, 3, 2);
        c.Box(new(-58, -152, 58, -116), 9, gallery, 6);
        c.Line("M-22 -146 V-122 M20 -146 V-122", gallery.Dark(.4f), 4);
        // The pole's foot at y -262 is below the roof's tip at -276, so the roof must be drawn
        // after it.
        if (level > 1) Pennant(c, -262, Tone.Red);
        c.Shape(Draw.Poly(12, 0, -276, 72, -194, -72, -194), roof, 6, 10);
    }

    static void Turret(SKCanvas c)
    {
        c.Shape(Draw.Poly(8, 40, 3, 42, -76, 78, -76, 82, 3), Hue.Stone.Dark(.1f), 5, 7);
        c.Shape(Draw.Poly(8, 62, -124, 92, -70, 32, -70), Tone.Gold, 5, 7);
    }

    static void Coil(SKCanvas c, int level)
    {
        var glow = level switch { 1 => Tone.Blue, 2 => Tone.Purple, _ => Tone.Gold };
        // The mast and orb grow together: top is -172, -194 and -216, and the orb's radius 35, 40
        // and 45.
        var (top, orb) = (-150 - 22 * level, 30 + 5 * level);
        c.GroundShadow(78);
        c.Box(new(-15, top, 15, -40), 6, Tone.Steel, 5);
        // There are 3, 4 or 5 rings, each 25 higher than the last and 5 narrower on either side,
        // so half-widths run 48, 43, 38. Left and Right are set after Grow because they replace
        // the sides it made.
        for (var ring = 0; ring < 2 + level; ring++)
            c.Box(SKRect.Create(0, -84 - 25 * ring, 0, 0).Grow(10) with { Left = 5 * ring - 48, Right = 48 - 5 * ring }, 10, Tone.Press, 5);
        c.Shape(Draw.Poly(10, -66, 3, -50, -62, 50, -62, 66, 3), Hue.Stone, 6, 9);
        c.Line("M-54 -30 H-12 M14 -30 H54 M-12 -30 V-4", Hue.Stone.Dark(.35f), 4);
        c.BothSides(() => c.Rod($"M{orb + 10} {top - 26} l16 -14 l2 18 l18 -16", Tone.Gold.Light(.3f), 5, 3));
        c.Ball(0, top - 16, orb, orb, glow.Light(.2f), 6);
        c.At(0, top - 16, c => c.Shape(Draw.Poly(2, 7, -24, -14, 4, -2, 4, -7, 24, 14, -5, 2, -5), Tone.White, 3, 0));
    }

    static void Icicle(SKCanvas c, int level)
    {
        var ice = (level switch { 1 => Tone.Blue, 2 => Tone.Teal, _ => Tone.Purple }).Light(.5f);
        c.GroundShadow(80);
        if (level == 3) c.BothSides(() => c.At(44, -40, c => Shard(c, ice.Dark(.2f)), scale: .5f, turn: 42));
        // The shards go from the darkest at the back to the lightest in front. Scaling leaves
        // their feet at the origin, y -44, where the stone base and the snow then cover them at
        // every level.
        c.BothSides(() => c.At(26, -44, c => Shard(c, ice.Dark(.1f)), scale: .45f + .1f * level, turn: 18));
        c.At(0, -44, c => Shard(c, ice), scale: .85f + .1f * level);
        c.Shape(Draw.Poly(10, -68, 3, -58, -58, 58, -58, 68, 3), Hue.Stone, 6, 9);
        c.Shape("M-64 -52 Q-64 -70 -44 -70 H44 Q64 -70 64 -52 Q54 -30 38 -48 Q20 -22 2 -46 Q-16 -32 -30 -48 Q-52 -26 -64 -52Z",
            Tone.White, 5, 4);
    }

    /// <summary>
    /// A shard stands on its origin and is 210 high, so a scale of .95 makes it about 200 high.
    /// </summary>
    static void Shard(SKCanvas c, SKColor ice) => c.Marked(Draw.Poly(5, 0, -210, 36, -150, 24, 0, -24, 0, -36, -150), ice, () =>
    {
        c.Area("M0 -210 L-36 -150 L-24 0 H-6 L-10 -146Z", Tone.White.Fade(.55f));
        c.Line("M-34 -150 L-10 -142 L34 -150", ice.Dark(.25f), 3);
    }, 6, 8);

    static void Tent(SKCanvas c, int level)
    {
        var cloth = level switch { 1 => Tone.Red, 2 => Tone.Teal, _ => Tone.Purple };
        var stripe = level == 3 ? Tone.Gold.Light(.3f) : Tone.White.Mix(cloth, .12f);
        c.GroundShadow(136);
        Pennant(c, -196, level == 3 ? Tone.Red : Tone.Gold);
        c.Marked(Draw.Poly(12, 0, -206, 132, -60, 120, 4, -120, 4, -132, -60), cloth, () =>
        {
            c.BothSides(() => c.Area("M0 -206 L60 -60 L54 10 L92 10 L100 -60Z", stripe));
            c.Area("M-140 -62 H140 V-50 H-140Z", cloth.Dark(.35f).Fade(.5f));
        }, 7, 10);
        c.Shape("M0 -128 Q34 -60 34 4 H-34 Q-34 -60 0 -128Z", Tone.Hide, 6, 0);
        c.Shape("M0 -128 Q6 -60 -34 4 H-46 Q-34 -70 0 -128Z", stripe, 4.5f, 3);
        if (level > 1)
            foreach (var x in new[] { 56, 84, 112 })
                c.BothSides(() => c.Shape(Draw.Poly(3, x - 13, -62, x + 13, -62, x, -34), level == 3 ? Tone.Red : Tone.Gold, 3.5f, 0));
        c.Picture("regrow", SKRect.Create(0, -140, 0, 0).Grow(22 + 5 * level), ink: 4.5f);
    }

    /// <summary>
    /// The pole rises 52 from foot, and the flag hangs from its top. Both callers draw their roof
    /// afterwards, over the foot.
    /// </summary>
    static void Pennant(SKCanvas c, float foot, SKColor colour)
    {
        c.Rod($"M0 {foot} v-52", Tone.Wood, 5, 4);
        c.Shape(Draw.Poly(3, 2, foot - 52, 48, foot - 38, 2, foot - 22), colour, 4.5f, 3);
    }

    static void Cannon(SKCanvas c, int level)
    {
        var iron = Hue.Navy.Mix(Hue.Stone, .3f);
        var metal = level switch { 1 => iron, 2 => Tone.Teal, _ => Tone.Red };
        c.GroundShadow(100);
        // The second barrel of level 3 is painted first, so that it lies behind the main one.
        if (level == 3) c.At(-34, -88, c => Barrel(c, metal.Dark(.12f)), turn: -4);
        c.At(-14, -78, c => Barrel(c, metal), scale: level == 1 ? 1 : 1.14f, turn: 32);
        c.Shape(Draw.Poly(10, -92, 0, -84, -24, -26, -76, 26, -70, 44, -14), level == 1 ? Tone.Leather : Hue.Stone, 6);
        c.Ball(0, -42, 44, 44, level == 1 ? Tone.Wood : Tone.Gold, 6);
        c.Shape(Draw.Oval(0, -42, 30, 30), Tone.Hide, 3.5f, 0);
        c.Rod("M0 -70 V-14 M-25 -56 L25 -28 M25 -56 L-25 -28", Tone.Wood, 6, 2.5f);
        c.Ball(0, -42, 10, 10, Tone.Gold, 4);
        // The two lower balls are 28 apart, twice their radius, so they touch. The third overlaps
        // both slightly and therefore comes last.
        foreach (var (x, y) in new[] { (66, -12), (94, -12), (80, -35) }) c.Ball(x, y, 14, 14, iron, 4.5f);
    }

    /// <summary>
    /// The barrel points up from its origin, which is the centre of the round breech, so a turn
    /// tilts it about that point. The knob is drawn first and shows only below y 42.
    /// </summary>
    static void Barrel(SKCanvas c, SKColor metal)
    {
        c.Ball(0, 50, 13, 12, metal);
        c.Marked(Brush.Outline("M-30 -120 H30 L42 0 A42 42 0 0 1 -42 0Z"), metal, () => c.Rod("M-44 -50 Q0 -38 44 -50", Tone.Gold, 10, 4));
        c.Box(new(-39, -134, 39, -108), 12, Tone.Gold, 6);
        c.Ball(0, -134, 38, 14, Tone.Gold.Light(.2f));
        c.Dot(0, -134, 26, 8, Tone.Ink);
    }
}
