/*
 * Paints the picnic as one background sheet and a set of loose pieces to lay on it. Basket and
 * dishes stand on the origin, while the plate is centred, so a dish can be placed on it
 * separately. The dishes share Lettuce and Drumstick, which are drawn about their own origins and
 * sized by the caller. In each painter later calls cover earlier ones.
 */
using Pip.Content.Figures;
using Pip.Content.Places;
using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>Where stamina is had: a checked cloth on the grass, a basket and three dishes.</summary>
sealed class PicnicMaker : MarketMaker
{
    /// <summary>
    /// One outline serves both the shadow and the cloth, so the two cannot drift apart when it is
    /// edited.
    /// </summary>
    const string Cloth = "M128 150 Q330 128 540 146 T952 150 Q996 700 1016 1262 Q780 1292 540 1270 T64 1262 Q84 700 128 150Z";

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Sheet("picnic", 1080, 1380, Picnic),
        Standing("basket", 300, 290, Basket),
        Centred("plate", 480, 250, Plate),
        Standing("dish-lunch", 380, 270, Lunch),
        Standing("dish-helping", 320, 230, Helping),
        Standing("dish-feast", 360, 270, Feast),
        Standing("dish-eaten", 300, 130, Leftovers),
    ];

    static void Picnic(SKCanvas c)
    {
        c.Shape(Draw.Blob(90, 70, 320, 30, 560, 50, 800, 28, 1000, 80, 1056, 380, 1052, 760, 1066, 1120, 1030, 1330, 760, 1358, 520, 1346,
            280, 1360, 46, 1326, 14, 1100, 30, 740, 24, 360), Hue.Grass, 7, 10);
        // The tufts stand round the rim of the grass and are drawn before the cloth, which would
        // cover any that reach under it.
        foreach (var (x, y) in new[] { (66, 330), (1012, 300), (52, 620), (1028, 560), (190, 1330), (470, 1322), (880, 1330), (330, 100) })
            c.At(x, y, c => c.Tuft(Hue.Leaf.Dark(.12f)));
        c.Flowers(Hue.Pink, 78, 220, 1010, 420, 60, 470, 320, 1320, 640, 1316, 990, 1304, 1000, 190, 740, 92);

        c.At(4, 14, c => c.Area(Cloth, Tone.Ink.Fade(.25f)));
        c.Marked(Brush.Outline(Cloth), Tone.White, () =>
        {
            // The red is see-through, so the cloth looks woven: it darkens where a band crosses a
            // row.
            var check = Tone.Red.Fade(.36f);
            // Five bands, with gaps as wide as themselves. Each is 92 wide at the top and 108 at
            // the bottom and spreads from the middle, as if seen at a slant: the leftmost starts
            // at 127 above and 53 below.
            for (var i = -4; i <= 4; i += 2) c.Area($"M{495 + i * 92} 100 h92 L{593 + i * 108} 1320 h-108Z", check);
            // Six bowed rows, from 200 to 1130, each 92 high. They span the whole sheet, so Marked
            // has to trim them to the cloth.
            for (var y = 200; y < 1200; y += 186) c.Area($"M0 {y} q540 14 1080 0 v92 q-540 14 -1080 0Z", check);
        }, 7, 10);
    }

    /// <summary>
    /// The handle is behind the food and the wicker front before it, so the food seems to stand
    /// inside. The rim comes last, to cover the upper edge of the wicker.
    /// </summary>
    static void Basket(SKCanvas c)
    {
        c.Rod("M-96 -130 C-100 -290 100 -290 96 -130", Tone.Leather, 16, 6);
        Thing(c, "bread", -46, -160, 124, -18, 6);
        Thing(c, "carrot", 66, -176, 112, 150, 6);
        Thing(c, "apple", 22, -146, 84, 8, 6);
        c.Marked(Draw.Poly(26, -124, -124, 124, -124, 102, 0, -102, 0), Tone.Wood, () =>
        {
            for (var row = 0; row < 4; row++)
                for (var x = -130 + row % 2 * 26; x < 130; x += 52) c.Line($"M{x} {-88 + row * 26} q14 8 28 0", Tone.Wood.Dark(.35f), 5);
        });
        c.Box(new(-134, -136, 134, -104), 16, Tone.Leather, 6);
    }

    static void Plate(SKCanvas c)
    {
        c.Dot(6, 22, 226, 98, Tone.Ink.Fade(.28f));
        // The base ends at 104 and the white plate over it at 92, so a grey edge of 12 shows below
        // as thickness.
        c.Ball(0, 8, 218, 96, Tone.Steel, 7);
        c.Shape(Draw.Oval(0, -6, 224, 98), Tone.White, 7, 5);
        using var rim = Draw.Oval(0, -6, 198, 82);
        using var well = Draw.Oval(0, -2, 160, 62);
        c.StrokeShape(rim, Tone.Teal, 9);
        c.FillShape(well, Tone.Parchment);
        c.Crescent(well, 3, 8, Tone.Sand);
    }

    static void Lunch(SKCanvas c)
    {
        Lettuce(c, 1.1f);
        Thing(c, "cheese", 104, -92, 136, 6);
        c.At(-26, -92, Drumstick, 1.25f, -14);
        Thing(c, "strawberry", -124, -44, 76, -16, 6);
    }

    static void Helping(SKCanvas c)
    {
        Lettuce(c, .9f);
        c.At(-4, -76, Drumstick, 1.05f, -14);
    }

    static void Feast(SKCanvas c)
    {
        Lettuce(c, 1.1f);
        c.BothSides(() => c.At(84, -140, Drumstick, .72f, -52));
        // The points go down the right side only, from top middle to bottom middle; Brush.Even is
        // relied on for the left.
        c.Shape(Brush.Even(0, -176, 70, -158, 112, -90, 96, -36, 0, -22), Hue.Rust.Dark(.06f), 7, 12);
        c.Line("M-62 -126 q16 -26 48 -28", Hue.Cream.Fade(.8f), 9);
        c.Line("M10 -110 l18 18 M38 -122 l18 18 M-16 -94 l18 18", Hue.Rust.Dark(.4f), 6);
        foreach (var (x, colour) in new[] { (-112, Tone.Red), (-66, Tone.Gold), (108, Tone.Red) }) c.At(x, -32, c => c.Apple(colour), 1.3f);
    }

    static void Leftovers(SKCanvas c)
    {
        Thing(c, "bone", 0, -58, 170, -12);
        foreach (var (x, y) in new[] { (-108, -62), (-62, -6), (84, -18), (116, -44), (44, -4) }) c.Ball(x, y, 6, 5, Tone.Wood, 3);
    }

    /// <summary>
    /// The bed under the dishes, from triples of x, y and radius. It scales about a point 36 above
    /// the ground, so its foot hardly moves: about 6 below the ground at 1.1 and 2 above it at .9.
    /// </summary>
    static void Lettuce(SKCanvas c, float scale) => c.At(0, -36, c => c.Shape(
        Brush.Puffs(-112, -4, 26, -76, 6, 28, -28, 10, 28, 24, 10, 28, 72, 6, 28, 112, -4, 26, -56, -18, 34, 0, -18, 34, 56, -18, 34),
        Hue.Leaf, 6, 6), scale);

    /// <summary>
    /// The bone starts at 30 and the meat reaches to 52, so the meat, drawn second, hides the
    /// joint.
    /// </summary>
    static void Drumstick(SKCanvas c)
    {
        c.Shape("M30 -12 H84 A17 17 0 1 1 108 0 A17 17 0 1 1 84 12 H30Z", Hue.Bone, 6, 4);
        c.Shape(Draw.Blob(-46, -54, 8, -42, 52, -16, 52, 16, 8, 42, -46, 54, -90, 26, -90, -26), Hue.Rust.Dark(.06f), 6, 9);
        c.Line("M-68 -20 q12 -18 36 -18", Hue.Cream.Fade(.8f), 8);
        c.Line("M-26 2 l12 16 M-4 -6 l12 16", Hue.Rust.Dark(.4f), 5);
    }
}
