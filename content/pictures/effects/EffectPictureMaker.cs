/*
 * Lists the battle effects' pictures and draws them from book recipes, path data and computed
 * shapes. Most go through Square, which puts the origin in the middle, so their coordinates run
 * from minus half the side to plus half. Ribbon, beam and lightning are plain recipes with the
 * origin at the upper left. Each drawing has to leave room for its ink within the picture's edge.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content;

/// <summary>
/// What the battle's effects are put together from, as "effects/name.png". They all share one sheet, so a hundred of them are one call.
/// The white ones take their colour from whatever shows them.
/// </summary>
sealed class EffectPictureMaker : PictureMaker
{
    /// <summary>
    /// Sides in pixels; a Usual picture drawn through Square spans -64 to 64.
    /// </summary>
    const int Small = 64, Usual = 128, Large = 256;

    /// <summary>
    /// Pure white, unlike the warm Tone.White, so that a colour put on it later is not shifted.
    /// </summary>
    static readonly SKColor White = SKColors.White;

    /// <summary>Pictures of the book that fly or float over the field.</summary>
    static readonly string[] FromBook =
    [
        "arrow-shot", "bone", "boomerang", "cannonball", "feather", "soul", "needle", "spore", "sword", "flame", "frost",
        "shield-up", "reflect", "heart", "hammer", "dynamite",
    ];

    /// <summary>
    /// Brush and Hue lie outside pictures/drawing, so they have to be named here.
    /// </summary>
    protected override IEnumerable<string> OwnInputs => ["pictures/effects", "pictures/figures/Brush.cs", "pictures/figures/Hue.cs"];

    /// <summary>
    /// Pivots count from the lower edge while drawings count downwards. The icicle's .08 of 128 is
    /// about 10 pixels up, which is y = 54 from the middle, where its shards end.
    /// </summary>
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        .. FromBook.Select(name => Square(name, Usual, c => c.Picture(name, SKRect.Create(-62, -62, 124, 124), ink: 7))),
        .. new[] { "meteor", "gust" }.Select(name =>
            Square(name, Large, c => c.Picture(name, SKRect.Create(-124, -124, 248, 248), ink: 8))),

        Square("burst", Large, c => c.Shape(Star(11, 116, .6f, uneven: true), White, ink: 9, relief: 0)),
        Square("burst-core", Usual, c => Fill(c, Star(11, 62, .6f, uneven: true))),
        Square("star", Small, c => c.Shape(Star(5, 27, .55f), White, ink: 5.5f, relief: 0)),
        Square("sparkle", Small, c => c.Area("M0 -31 Q4 -4 31 0 Q4 4 0 31 Q-4 4 -31 0 Q-4 -4 0 -31Z", White)),
        Square("bead", Small, c => c.Shape(Draw.Oval(0, 0, 24, 24), White, ink: 6, relief: 5)),
        Square("plus", Small, c => c.Shape("M-8 -25 H8 V-8 H25 V8 H8 V25 H-8 V8 H-25 V-8 H-8Z", White, ink: 5, relief: 0)),
        Square("chevron", Small, c => c.Shape("M0 -24 L26 2 V22 L0 -2 L-26 22 V2Z", White, ink: 4.5f, relief: 0)),
        Square("drop", Small, c => c.Shape("M0 -27 Q19 -2 19 8 A19 19 0 0 1 -19 8 Q-19 -2 0 -27Z", Tone.Red, ink: 4.5f, relief: 4)),
        Square("plank", Small, c => c.Box(new(-26, -8, 26, 8), 3, Tone.Wood, ink: 4)),
        Square("leaf", Small, c => c.Shape("M-25 0 Q0 -24 25 0 Q0 24 -25 0Z", Hue.Leaf, ink: 4, relief: 3)),
        Square("cloud", Usual, c => c.Shape(Cloud(), White, ink: 6.5f, relief: 9)),
        Square("spark-ball", Usual, SparkBall),
        Square("skull", Usual, Skull),
        Square("icicle", Usual, Icicle) with { Pivot = new(.5f, .08f) },
        Square("glow", Usual, c => c.Glow(0, 0, 64, White)),
        Square("bubble", Large, Bubble),
        Square("ring", Large, c => Circle(c, radius: 120, width: 11)),
        Square("zone", 2 * Large, Zone),
        Square("seal", Large, Seal),
        Square("swirl", Large, Swirl),
        Square("funnel", Large, Funnel),
        new("effects/ribbon.png", 16, 32, c => c.FillBox(new(0, 3, 16, 29), 0, White)),
        new("effects/beam.png", Small, Large, Beam) { Pivot = new(.5f, .06f) },
        new("effects/lightning.png", Usual, 2 * Large, Lightning) { Pivot = new(.5f, .02f) },
    ];

    static Recipe Square(string name, int side, Action<SKCanvas> paint) => Recipe.Centred($"effects/{name}.png", side, side, paint);

    /// <summary>
    /// Even corners are tips and odd ones notches at the share depth of the radius; the first tip
    /// points straight up. Uneven shortens every corner with remainder 2 by 4, thus every other
    /// tip. With 11 spikes the count is odd, so the last tip and the first are both long
    /// neighbours.
    /// </summary>
    static SKPath Star(int spikes, float radius, float depth, bool uneven = false) => Draw.Poly(radius / 16,
    [
        .. Enumerable.Range(0, 2 * spikes).SelectMany(corner =>
        {
            var (sin, cos) = float.SinCosPi((float)corner / spikes);
            var far = radius * (corner % 2 == 1 ? depth : uneven && corner % 4 == 2 ? .86f : 1);
            return new[] { sin * far, -cos * far };
        }),
    ]);

    static SKPath Cloud() => Brush.Puffs(0, 0, 38, -30, 8, 26, -14, -24, 28, 22, -18, 28, 32, 14, 24, 0, 28, 26);

    /// <summary>
    /// Disposes of the shape, so callers can build it in place.
    /// </summary>
    static void Fill(SKCanvas c, SKPath shape)
    {
        using (shape) c.FillShape(shape, White);
    }

    /// <summary>
    /// The line straddles the radius: the ring's 120 with a width of 11 reaches 125.5 of the 128
    /// there are.
    /// </summary>
    static void Circle(SKCanvas c, float radius, float width)
    {
        using var pen = Draw.Pen(White, width);
        c.DrawCircle(0, 0, radius, pen);
    }

    /// <summary>
    /// Painted from back to front. The star's notches lie 60 * .56 = 33.6 from the middle, about at
    /// the ball's edge, so only the spikes show round it.
    /// </summary>
    static void SparkBall(SKCanvas c)
    {
        c.Shape(Star(8, 60, .56f, uneven: true), Tone.Gold, ink: 6, relief: 0);
        c.Ball(0, 0, 33, 33, Tone.Blue, ink: 6);
        c.Area("M8 -25 L-17 5 H-3 L-8 25 L17 -5 H3Z", White);
    }

    static void Skull(SKCanvas c)
    {
        c.Shape("M-24 24 C-66 14 -58 -52 0 -52 C58 -52 66 14 24 24 V42 Q24 50 16 50 H-16 Q-24 50 -24 42Z", Hue.Bone, ink: 7);
        c.BothSides(() => c.Line("M11 -18 L31 2 M31 -18 L11 2", Tone.Ink, 8));
        c.BothSides(() => c.Line("M8 34 V50", Tone.Ink, 5));
        c.Area("M0 8 L7 20 H-7Z", Tone.Ink);
    }

    /// <summary>
    /// The two side shards come first, so that the lighter middle one overlaps them. All three end
    /// at y = 54, where the pivot lies.
    /// </summary>
    static void Icicle(SKCanvas c)
    {
        c.Shape(Draw.Poly(4, -14, 54, -46, 6, -42, -16, -20, 0, 4, 54), Hue.Ice, ink: 4.5f, relief: 4);
        c.Shape(Draw.Poly(4, 10, 54, 26, 12, 46, 0, 46, 22, 28, 54), Hue.Ice, ink: 4.5f, relief: 4);
        c.Shape(Draw.Poly(4, -16, 54, -20, -26, 2, -58, 22, -24, 16, 54), Hue.Ice.Light(.4f), ink: 4.5f, relief: 6);
        c.Line("M-8 -22 L-6 22", White, 5);
    }

    static void Bubble(SKCanvas c)
    {
        // Almost clear in the middle and dense at the rim, so what is behind the bubble stays
        // visible.
        using var skin = Draw.Spot(0, 0, 120, White.Fade(.08f), White.Fade(.1f), White.Fade(.2f), White.Fade(.75f));
        c.DrawCircle(0, 0, 120, skin);
        Circle(c, radius: 120, width: 6);
        // The gleam follows a circle of 95 inside the rim, at the upper left like all light in
        // Shading.
        c.Line("M-88 -36 A95 95 0 0 1 -36 -88", White, 13);
    }

    /// <summary>The ground that a skill covers; its rim lies on the picture's edge.</summary>
    static void Zone(SKCanvas c)
    {
        // Half the pen's width adds 5, which makes 254 of the 256 there are.
        const float Radius = 249;
        using var ground = Draw.Spot(0, 0, Radius, White.Fade(.2f), White.Fade(.24f), White.Fade(.3f), White.Fade(.55f));
        using var pen = Draw.Pen(White, 10);
        // A dash and a gap make 1/32 + 1/96 = 1/24 of the way round, so exactly 24 pairs fit and
        // the circle closes without a cut dash.
        using var dashes = SKPathEffect.CreateDash([Radius * MathF.Tau / 32, Radius * MathF.Tau / 96], 0);
        pen.PathEffect = dashes;
        c.DrawCircle(0, 0, Radius, ground);
        c.DrawCircle(0, 0, Radius, pen);
    }

    /// <summary>A magic circle with eight signs of whole and broken strokes.</summary>
    static void Seal(SKCanvas c)
    {
        Circle(c, radius: 121, width: 9);
        Circle(c, radius: 62, width: 6);
        for (var sign = 0; sign < 8; sign++)
        {
            for (var stroke = 0; stroke < 3; stroke++)
            {
                var y = -78 - 13 * stroke;
                // The bits of the sign's number choose the strokes, from the innermost outwards,
                // and so no two signs are alike: 5 is binary 101, whole, broken, whole. The
                // strokes lie 78 to 104 from the middle, between the two circles.
                c.Line((sign >> stroke & 1) == 1 ? $"M-20 {y} H20" : $"M-20 {y} H-7 M7 {y} H20", White, 7);
            }
            // Turns add up, so each sign is drawn upright at the top of a canvas turned further.
            c.RotateDegrees(45);
        }
    }

    static void Swirl(SKCanvas c)
    {
        for (var arm = 0; arm < 3; arm++)
        {
            // Each arm is two crescents, one near the rim and one further in. The way back runs
            // along a flatter arc than the way out, which gives them pointed ends.
            c.Area("M-10 -124 A124 124 0 0 1 120 -26 A240 240 0 0 0 -10 -124Z M-56 -50 A76 76 0 0 1 58 -48 A180 180 0 0 0 -56 -50Z", White);
            c.RotateDegrees(120);
        }
    }

    /// <summary>One turn of a whirlwind, which is a stack of these.</summary>
    static void Funnel(SKCanvas c)
    {
        // Has its own steel colours instead of plain white. The darker oval sits 10 higher than
        // the body, so that one seems to look into the turn from above.
        c.Shape(Draw.Oval(0, 0, 118, 46), Tone.Steel.Light(.45f), ink: 6, relief: 10);
        c.Dot(0, -10, 84, 22, Tone.Steel.Dark(.2f));
        c.Line("M-92 12 Q-50 34 10 32 M44 28 Q70 24 86 14", White, 7);
    }

    static void Beam(SKCanvas c)
    {
        // Fades in from nothing at the top to full white at the bottom, the end that is held. The
        // pivot of .06 is about 15 pixels up, near y = 240, where the rounded end begins.
        using var light = Draw.Down(0, Large, White.Fade(0), White.Fade(.6f), White.Fade(.9f), White);
        using var shaft = Brush.Outline("M2 0 H62 L60 240 A28 14 0 0 1 4 240Z");
        c.DrawPath(shaft, light);
    }

    /// <summary>
    /// The bolt strikes downwards: its point at y = 504 is close to the pivot, .02 of 512 or about
    /// 10 pixels above the lower edge.
    /// </summary>
    static void Lightning(SKCanvas c)
    {
        c.Shape("M42 40 H100 L72 150 L114 136 L66 310 L104 298 L62 504 L66 352 L22 366 L56 196 L14 210Z", Tone.Gold, ink: 5, relief: 0);
        c.Line("M68 50 L42 178 L82 166 L48 334 L82 326 L72 410", Tone.White, 9);
        // The cloud comes last, to cover the blunt upper end of the bolt.
        c.Shape(Brush.Puffs(64, 36, 30, 30, 48, 23, 98, 48, 23, 50, 58, 20, 80, 58, 20), Hue.Basalt.Light(.2f), ink: 5);
    }
}
