/*
 * Draws the pictures of a winding trail: a landscape for each climate, a summit, and the stones,
 * stumps, rope, signboard and tick that go with them. Recipes gives each picture its name, size
 * and painting code, and the painting methods keep no state beyond the canvas they are handed.
 * Land asks LandmarksOf for the two things that suit its place, while Stone and Pedestal each
 * serve several pictures that differ only in colour.
 */
using Pip.Content.Figures;
using Pip.Content.Places;
using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>The journey's trail: a slope for each place, which overlaps the one above it; stones, the rope and the signboard.</summary>
sealed class TrailMaker : MarketMaker
{
    const int Width = 1080, Height = 480;
    /// <summary>
    /// The shape runs 20 past the sheet at the left, right and foot, so that only its wavy top
    /// shows as an edge. Land and trail-shade both use it, which keeps the shade congruent with the
    /// slopes.
    /// </summary>
    const string Slope = "M-20 50 Q130 0 300 36 T560 40 T830 26 T1100 56 V500 H-20Z";

    // It leaves the slope at the top where the next one's foot shows it.
    const string Trail = "M540 500 V440 C540 400 470 390 480 330 S610 220 600 150 S540 90 540 20";

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        .. Climate.All.Select(climate => Sheet($"trail-{climate.Place}", Width, Height, c => Land(c, climate))),
        Sheet("trail-shade", Width, Height, c => c.Area(Slope, SKColors.White)),
        Sheet("summit", Width, 540, Summit),
        Stone("stone", Hue.Stone),
        Stone("stone-passed", Tone.Teal.Light(.15f)),
        Stone("stone-reached", Tone.Gold),
        Centred("stump", 280, 130, c => Pedestal(c, Hue.Bark, Tone.Wood.Light(.3f))),
        Centred("stump-golden", 280, 130, c => Pedestal(c, Tone.Gold.Dark(.15f), Tone.Red)),
        Standing("rope", 340, 150, Rope),
        Sheet("signboard", Width, 390, c =>
        {
            c.FillBox(new(0, 350, Width, 382), 0, Tone.Ink.Fade(.3f));
            // y takes the values -10, 114 and 238: three boards 120 high with gaps of 4, each
            // darker than the one above. The last ends at 358 and so covers the top of the shadow,
            // which has to be painted first.
            for (var y = -10; y < 350; y += 124) Board(c, new(-20, y, Width + 20, y + 120), 4, Tone.Wood.Dark(y / 1400f + .08f));
        }),
        Centred("tick", 130, 120, c => c.Rod("M-42 2 L-12 34 L44 -34", Tone.Green, 24, 7)),
    ];

    static void Land(SKCanvas c, Climate climate)
    {
        // The OR forces full alpha. Land must hold at least three entries.
        var ground = new SKColor(0xFF000000 | climate.Land[2]).Light(.1f);
        c.Marked(Brush.Outline(Slope), ground, () =>
        {
            // The wider, darker stroke goes first and leaves a rim of (112 - 96) / 2 = 8 on each
            // side of the path.
            c.Line(Trail, ground.Dark(.25f), 112);
            c.Line(Trail, Tone.Sand.Mix(ground, .2f), 96);
            c.Line("M520 410 h14 M486 300 h12 M596 130 h14 M552 84 h10", Tone.Wood.Fade(.6f), 9);
        }, 6, 8);
        // The upper four come before the lower three, so that what stands nearer overlaps what
        // stands behind.
        foreach (var (i, (x, y)) in new[] { (150, 100), (400, 130), (690, 100), (940, 110), (60, 400), (400, 410), (680, 390) }.Index())
            c.At(x, y, c => climate.Growth(c, i), 1.2f);
        var (tall, low) = LandmarksOf(climate.Place);
        c.Put(52, 250, .9f, 50, tall);
        c.Put(1034, 236, .85f, 50, tall);
        c.Put(1030, 400, .8f, 50, low);
    }

    static void Summit(SKCanvas c)
    {
        using var sky = Draw.Down(0, 500, Tone.Dusk, Tone.Purple.Dark(.5f), Hue.Rust);
        c.DrawPaint(sky);
        c.Rays(540, 330, 620, Hue.Lamp);
        c.Shape(Draw.Poly(20, 300, 560, 700, 380, 860, 250, 960, 330, 1040, 220, 1120, 560), Hue.Basalt.Dark(.25f), 6, 8);
        c.Marked(Draw.Poly(20, -60, 560, 110, 210, 240, 210, 470, 560), Hue.Basalt, () =>
            c.Area("M60 180 H300 L250 270 Q236 330 212 276 Q186 380 160 280 Q130 316 96 270Z", Hue.Lava));
        c.At(180, 150, c => c.Smoke(Tone.Grey), 1.8f);
    }

    /// <summary>
    /// A place without a case of its own gets the leafy tree and the sunflower. The scales in here
    /// multiply with those in Land: the left palm ends up at .72 * .9 = .648.
    /// </summary>
    static (Action<SKCanvas> Tall, Action<SKCanvas> Low) LandmarksOf(string place) => place switch
    {
        "orchard" => (c => c.Tree(Hue.Moss, Tone.Red), c => c.Pumpkin(Hue.Lava)),
        "mushroom" => (c => c.Mushroom(Tone.Red), c => c.Bush(Hue.Needle)),
        "beach" => (c => c.At(0, 0, Trees.Palm, .72f), c => c.Rock(Tone.Sand)),
        "desert" => (c => c.Saguaro(), Plants.PricklyPear),
        "graveyard" => (c => c.At(0, 0, c => c.BareTree(Hue.Basalt), .85f), c => c.Pumpkin(Hue.Lava)),
        "snow" => (c => c.Pine(Hue.Needle, snowy: true), c => c.Rock(Hue.Snow)),
        "volcano" => (c => c.At(0, 0, c => c.Rock(Hue.Basalt), 1.6f), Props.Campfire),
        _ => (c => c.Tree(Hue.Leaf), Plants.Sunflower),
    };

    static Recipe Stone(string name, SKColor colour) => Centred(name, 190, 150, c =>
    {
        c.Dot(4, 44, 88, 26, Tone.Ink.Fade(.28f));
        c.Shape(Draw.Poly(26, -80, 56, -72, -42, -30, -60, 56, -56, 76, -20, 80, 56), colour, 6, 9);
    });

    static void Pedestal(SKCanvas c, SKColor side, SKColor top)
    {
        c.Dot(6, 28, 132, 34, Tone.Ink.Fade(.28f));
        c.Shape("M-116 -20 V16 A116 34 0 0 0 116 16 V-20Z", side, 6, 6);
        c.Shape(Draw.Oval(0, -20, 116, 34), top, 6, 4);
    }

    static void Rope(SKCanvas c)
    {
        // The curve sags to y -46, halfway to its control point. The posts stand at its ends, x
        // 144 to either side, and are painted afterwards to cover them.
        c.Rod("M-144 -92 Q0 0 144 -92", Tone.Red, 14, 5);
        c.BothSides(() =>
        {
            c.Ball(144, -4, 20, 9, Tone.Gold.Dark(.15f));
            c.Box(new(136, -100, 152, -4), 6, Tone.Gold);
            c.Ball(144, -110, 17, 17, Tone.Gold);
        });
    }
}
