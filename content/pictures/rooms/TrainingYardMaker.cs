/*
 * Paints the yard as a stack of layers, from sky and trees through fence and flags to the ground,
 * each hiding the feet of what stands behind it. The dummy is a separate standing picture, built
 * around x 0 so that its arms can be drawn once for both sides, with a head that has its own
 * origin. Tabs and the arrow are plain shapes fitted to the rectangle that Body passes on.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The yard behind its palisade, the straw dummy, and a tab in the colour of each group of attributes.</summary>
sealed class TrainingYardMaker : RoomMaker
{
    const int YardHeight = 960;

    static readonly SKColor Straw = Tone.Gold.Light(.25f), Sacking = Tone.Sand.Dark(.06f);

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Backdrop("yard", YardHeight, Yard),
        Standing("dummy", 360, 440, below: 20, c => c.At(0, 0, Dummy, 1.1f)),
        Tab("red", Tone.Red),
        Tab("blue", Tone.Blue.Dark(.12f)),
        Tab("teal", Tone.Teal),
        Body("training-place", 940, 98, EmptyPlace),
        Body("arrow", 64, 64, (c, body) => c.Shape(Arrow(body), Tone.Green, ink: 6, relief: 4)),
    ];

    /// <summary>
    /// The points are laid out in a box of 64 from 0, 0 and then moved to the body's corner.
    /// </summary>
    static SKPath Arrow(SKRect body)
    {
        using var arrow = Draw.Poly(5, 2, 21, 30, 21, 30, 3, 63, 32, 30, 61, 30, 43, 2, 43);
        return arrow.Moved(body.Left, body.Top);
    }

    static Recipe Tab(string name, SKColor colour) => Sliced($"tab-{name}", 160, 100, 36, (c, body) => c.Block(body, 26, colour, lip: 9));

    static void Yard(SKCanvas c)
    {
        Wash(c, 0, 600, new(0xFF45B0C8), new(0xFF9ADFD6), new(0xFFFFF0C6));
        c.Rays(540, 560, 800, SKColors.White, .2f);
        c.At(250, 330, c => c.Cloud(SKColors.White.Fade(.6f)), .7f);
        c.At(900, 300, c => c.Cloud(SKColors.White.Fade(.6f)), .8f, mirror: true);
        c.Area("M0 470 Q160 350 360 450 T760 430 T1080 410 V640 H0Z", new(0xFF8FD3B4));
        c.At(60, 570, c => c.Tree(Hue.Leaf), 1.5f);
        c.At(210, 560, c => c.Pine(Hue.Needle), 1.1f);
        c.At(1020, 570, c => c.Tree(Hue.Leaf.Dark(.1f)), 1.45f);
        Palisade(c);
        Bunting(c);
        Ground(c);
        c.Put(86, 690, 1, 70, c => c.Picture("target", new(-80, -170, 80, 8), ink: 6));
        c.Put(1010, 676, 1, 56, c => c.Picture("barrel", new(-56, -124, 56, 8), ink: 6));
    }

    static void Palisade(SKCanvas c)
    {
        // Nineteen stakes at steps of 60 run from edge to edge. The remainders repeat every three:
        // shoulders at -128, -137 and -146, darkening of .08, .18 and .13.
        for (var i = 0; i < 19; i++)
        {
            var (top, wood) = (-128 - i * 7 % 3 * 9, Tone.Wood.Dark(.08f + i * 5 % 3 * .05f));
            c.At(i * 60, 630, c => c.Shape(Draw.Poly(8, -28, 10, -28, top, 0, top - 36, 28, top, 28, 10), wood));
        }
        c.Rod("M-10 556 H1090", Tone.Leather, 14);
        // The same step of 60 puts a nail in the middle of each stake, and <= includes the one at
        // 1080.
        for (var x = 0; x <= ScreenWidth; x += 60) c.Dot(x, 556, 3.5f, 3.5f, Tone.Ink);
    }

    static void Bunting(SKCanvas c)
    {
        const int Flags = 13;
        SKColor[] colours = [Tone.Red, Tone.Blue, Tone.Teal, Tone.Gold];
        c.Line("M0 270 Q540 400 1080 270", Tone.Ink, 5);
        for (var i = 0; i < Flags; i++)
        {
            var (along, colour) = ((i + .5f) / Flags, colours[i % colours.Length]);
            // The height solves the string's own curve, 270 + 2 * 130 * t * (1 - t), so flags hang
            // on it exactly. Flag 6 has along .5, which gives 540, 335 and no turn; towards the
            // ends the turn nears 13 degrees, close to the string's slope. A change to the string
            // needs a change here.
            c.At(along * ScreenWidth, 270 + 260 * along * (1 - along), c => c.Shape(Draw.Poly(5, -26, 0, 26, 0, 0, 56), colour, 4.5f, 4),
                turn: 13 - 26 * along);
        }
    }

    static void Ground(SKCanvas c)
    {
        c.Shape("M-20 632 Q540 596 1100 632 V980 H-20Z", Hue.Grass, 6, 0);
        Wash(c, 760, YardHeight, Hue.Needle.Fade(0), Hue.Needle);
        c.Dot(520, 750, 432, 92, Tone.Sand.Dark(.22f));
        // The lighter oval is smaller and 2 lower, so the dark rim is 10 wide at the back and 6 at
        // the front.
        c.Dot(520, 752, 422, 84, Tone.Sand.Dark(.04f));
        foreach (var (x, y) in ((int, int)[])[(200, 760), (520, 800), (560, 700), (800, 796), (290, 706)])
            c.Dot(x, y, 13, 5, Tone.Sand.Dark(.2f));
        foreach (var (x, y) in ((int, int)[])[(40, 780), (210, 660), (840, 664), (1030, 800), (100, 830)])
            c.At(x, y, c => c.Tuft(Hue.Grass.Dark(.2f)));
        c.Flowers(Tone.Red, 60, 740, 980, 740, 1050, 730, 24, 820);
    }

    /// <summary>
    /// Sizes here are before the recipe's scale of 1.1. Post and straw come before the sacking, so
    /// they only stick out at its ends.
    /// </summary>
    static void Dummy(SKCanvas c)
    {
        c.Box(new(-13, -130, 13, 6), 6, Hue.Bark, 6);
        c.BothSides(() => c.Shape(Brush.Spiky(126, -206, 28, 30, 8, .42f, 4), Straw, 5, 3));
        c.Box(new(-120, -222, 120, -190), 12, Sacking, 6);
        c.BothSides(() => c.Line("M102 -222 V-190", Tone.Leather, 7));
        c.Shape(Brush.Spiky(0, -88, 60, 36, 12, .36f, 4), Straw, 5, 4);
        c.Shape(Brush.Even(0, -240, 48, -232, 66, -164, 48, -102, 0, -96), Sacking, 6, 9);
        c.Rod("M-48 -108 Q0 -94 48 -108", Tone.Leather, 8, 3.5f);
        // Each ring of the target is painted over the larger one before it.
        c.Ball(0, -166, 40, 40, Tone.Red, 4);
        c.Dot(0, -166, 26, 26, Tone.White);
        c.Dot(0, -166, 13, 13, Tone.Red);
        c.At(0, -280, DummyHead, turn: 6);
    }

    static void DummyHead(SKCanvas c)
    {
        c.Shape(Brush.Spiky(0, -50, 40, 34, 9, .5f, 4), Straw, 5, 3);
        c.Shape(Brush.Even(0, -48, 42, -36, 54, 6, 34, 42, 0, 48), Sacking, 6, 8);
        c.Rod("M-28 46 Q0 56 28 46", Tone.Red, 10, 4);
        c.Ball(-21, -4, 11, 11, Tone.Teal, 4);
        c.Line("M12 -13 L30 5 M30 -13 L12 5 M-22 22 Q0 34 22 22", Tone.Ink, 5);
        // The middle stitch starts 2 lower because the mouth sags there.
        c.Line("M-12 21 v11 M0 23 v11 M12 21 v11", Tone.Ink, 3);
    }
}
