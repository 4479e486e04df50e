/*
 * Paints the apple orchard on Skia canvases. The great tree is split into Trunk and Crown so that
 * Build can put the moving swing between them: trunk in one still layer, then the swing, then the
 * crown in a second still layer. The order of those calls is what hides the tops of the ropes
 * among the leaves. Horizon, Pattern and Litter paint the far rows, the mown ground and the
 * windfalls from the same greens.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The apple orchard.</summary>
sealed class Orchard() : Place("orchard")
{
    static readonly SKColor Foliage = new(0xFF5DB94E);

    public override SKColor Ground => new(0xFFB2D455);

    public override SKColor Distance => new(0xFF4F9A4A);

    public override Action<SKCanvas>[] Wayside => [Basket, c => c.Bush(Foliage), Beehive, c => c.Bush(Hue.Leaf)];

    public override void Build(Diorama diorama)
    {
        diorama.Still(c =>
        {
            c.Footpath("M-40 70 Q-70 -20 -150 -60 Q-200 -90 -150 -170", Trodden, 52);
            c.Put(-264, -96, 1.3f, 50, c => c.Tree(Hue.Leaf.Light(.12f), Tone.Gold));
            c.Put(300, -80, .8f, 56, c => c.Bush(Foliage));
            c.Put(40, -84, 1, 150, Trunk);
        });
        // The ropes start at (168, -226) as seen from the tree's foot, inside the lower right
        // puffs of the crown. If the swing or the crown moves, check that the leaves still cover
        // both rope ends.
        diorama.Moving("swing", 208, -310, Swing, Keys.Rock(4, -7, 7));
        diorama.Still(c =>
        {
            // Must be the same point as the trunk's, as the two halves of the tree are drawn to
            // one origin.
            c.At(40, -84, Crown);
            c.At(-96, -66, Ladder, turn: 13);
            c.Put(-196, -16, 1, 54, Basket);
            c.Put(-292, -34, .8f, 46, Beehive);
            // The x also serves as the turn, so the fallen apples lie at -126 and 52 degrees.
            foreach (var (x, y) in new[] { (-126, 6), (52, -40) }) c.At(x, y, c => c.Apple(Tone.Red), .72f, x);
            c.Flowers(Hue.Pink, -254, -6, 40, 24, 60, 14, 206, 6);
        });
        // The hive is 82 tall, drawn at .8 from -34, so its top is near -100 and the bee hovers
        // just above it.
        diorama.Moving("bee", -290, -126, Bee, Keys.Swing(5, new(0, X: -14, Y: -4, Turn: 10), new(0, X: 30, Y: 8, Turn: -10)));
    }

    public override void Pattern(SKCanvas c)
    {
        c.Clear(Ground.Mix(Tone.Sand, .25f));
        c.Mown(Ground.Mix(Tone.Sand, .55f));
    }

    public override void Horizon(SKCanvas c)
    {
        c.Row(10, 150, -130, 1.15f, (c, _) => c.Tree(Foliage.Dark(.22f)));
        // Even and odd trees differ in green, while every third one, from index 2, bears gold
        // apples.
        c.Row(-60, 168, -22, 1.3f, (c, i) => c.Tree(i % 2 == 0 ? Foliage : Hue.Leaf.Light(.1f), i % 3 == 2 ? Tone.Gold : Tone.Red));
        c.At(0, 10, c => c.Fence(28, Tone.Wood));
    }

    public override void Litter(SKCanvas c, int index)
    {
        // Of each four indexes, the second gives a fallen leaf and the fourth a flower; the other
        // two give tufts.
        if (index % 4 == 1) c.At(0, 0, c => c.Area("M-14 0 Q0 -14 14 0 Q0 12 -14 0Z", Hue.Rust), turn: index * 50);
        else if (index % 4 == 3) c.Flower(Tone.White);
        else c.Tuft(Ground.Dark(.17f));
    }

    static void Trunk(SKCanvas c)
    {
        c.Shape("M-84 4 Q-40 -30 -42 -130 Q-50 -190 -120 -236 L-80 -260 L0 -210 L80 -270 L130 -240 Q48 -190 44 -130 Q42 -30 90 4 " +
            "Q50 14 30 4 Q0 20 -28 4 Q-50 14 -84 4Z", Hue.Bark, 8, 12);
        c.Line("M-20 -84 Q-20 -40 -34 -16 M18 -66 Q20 -36 34 -16", Hue.Bark.Dark(.33f), 5);
        c.Shape(Draw.Oval(0, -130, 19, 25), Tone.Deep, 5, 0);
        c.BothSides(() => c.Dot(7, -130, 4, 5, Hue.Lamp));
    }

    static void Crown(SKCanvas c)
    {
        // The numbers come in threes, x, y and radius, for each puff of the outline. The lighter
        // puffs inside stand up and to the left, as if lit from there.
        c.Marked(Brush.Puffs(0, -330, 110, -176, -276, 66, 186, -280, 68, -140, -356, 72, 146, -360, 74, -58, -404, 66, 54, -408, 66,
            -88, -258, 60, 92, -262, 60, 0, -252, 50), Foliage, () =>
        {
            c.Shape(Brush.Puffs(-170, -356, 52, -104, -370, 56, -34, -396, 62, 44, -424, 52, -90, -440, 60), Foliage.Light(.2f), 0, 0);
            c.Line("M-150 -300 q18 18 40 6 M-30 -280 q18 18 42 6 M110 -320 q18 18 42 6 M30 -366 q18 16 38 6", Foliage.Dark(.3f), 6);
        }, 8, 16);
        (int X, int Y)[] apples =
            [(-190, -268), (-140, -372), (-66, -322), (-82, -240), (-24, -414), (44, -312), (100, -398), (96, -246), (196, -290)];
        // The tilt is x % 24, and the remainder keeps the sign of x: -190 tilts by -22, 44 by 20.
        // So no apple tilts by 24 or more either way.
        foreach (var (x, y) in apples) c.At(x, y, c => c.Apple(Tone.Red), 1.15f, x % 24);
    }

    static void Swing(SKCanvas c)
    {
        c.Rod("M-34 0 V170 M34 0 V170", Tone.Sand, 4, 3.5f);
        c.Box(new(-50, 164, 50, 180), 7, Tone.Red);
    }

    static void Ladder(SKCanvas c)
    {
        c.Rod("M-20 -30 H20 M-20 -66 H20 M-20 -102 H20 M-20 -138 H20 M-20 -174 H20 M-20 -210 H20", Tone.Sand, 7, 4);
        // The uprights come after the rungs and cover their ends at -20 and 20.
        c.Rod("M-23 0 V-240 M23 0 V-240", Tone.Wood.Light(.15f), 8);
    }

    static void Basket(SKCanvas c)
    {
        // The apples go first, so the basket's front and rim hide their lower parts and they seem
        // to lie inside.
        foreach (var (x, y) in new[] { (-14, -72), (16, -70), (-28, -52), (30, -52), (0, -52) }) c.At(x, y, c => c.Apple(Tone.Red), .85f);
        c.Marked(Draw.Poly(10, -48, -46, 48, -46, 38, 2, -38, 2), Tone.Wood,
            () => c.Line("M-50 -24 H50 M-50 -11 H50 M-22 -44 V2 M0 -44 V2 M22 -44 V2", Tone.Leather, 3.5f), 5.5f, 5);
        c.Box(new(-53, -50, 53, -37), 6, Tone.Sand);
    }

    static void Beehive(SKCanvas c)
    {
        // Each tier is 24 high but the next starts only 20 or 18 further up, so they overlap by 4
        // or 6. They are drawn from the bottom, each over the one below.
        foreach (var (y, half) in new[] { (0, 42), (-20, 40), (-40, 32), (-58, 19) }) c.Box(new(-half, y - 24, half, y), 12, Tone.Gold);
        c.Area("M-11 0 V-12 A11 11 0 0 1 11 -12 V0Z", Tone.Ink);
    }

    static void Bee(SKCanvas c)
    {
        c.BothSides(() => c.Ball(6, -14, 6, 8, Tone.White, 3));
        c.Ball(0, 0, 15, 11, Tone.Gold, 3.5f);
        c.Line("M-6 -9 V9 M2 -10 V10 M9 -2 v.1", Tone.Ink, 4);
    }
}
