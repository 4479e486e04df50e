/*
 * Paints a stage in three bands, wall, floor and shelf, whose limits are the shared heights
 * FloorY, ShelfY and HallHeight. Hall runs the steps in a fixed order: light falls on the finished
 * floor, the drapes hang over both, and the shelf closes the bottom. The loose furniture has
 * recipes of its own, and the taller pieces are built from overlapping shapes. Alcove repeats the
 * theatre at a smaller size in its own coordinates.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The little theatre in which heroes are shown: stage, stand, curtains, lights, and the shelf of their portraits.</summary>
sealed class HeroHallMaker : RoomMaker
{
    const int FloorY = 850, ShelfY = 1290, HallHeight = 1760;

    static readonly SKColor Wall = Tone.Teal.Dark(.42f), Velvet = Tone.Red.Dark(.18f);

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Backdrop("hall", HallHeight, Hall),
        Standing("pedestal", 520, 200, below: 130, Pedestal),
        new("rooms/curtain.png", 600, 1920, Curtain),
        Backdrop("valance", 230, c => Valance(c, Velvet, 200)),
        new("rooms/light-pillar.png", 256, 512, LightPillar),
        Body("large-star", 260, 260, (c, body) => c.Picture("round-star gold", body, ink: 10)),
        Body("portrait", 232, 292, Portrait),
        Body("alcove", 820, 740, Alcove),
        Sliced("cushion", 120, 120, 44, (c, body) =>
        {
            c.SolidBox(body, 32, Velvet, ink: 5, relief: 6);
            c.StrokeBox(body.Grow(-13), 22, Tone.Gold, 4);
        }),
        Body("pennant", 160, 470, (c, body) => Pennant(c, body, Tone.Sand, Tone.Wood)),
        Body("pennant-earned", 160, 470, (c, body) => Pennant(c, body, Tone.Gold.Light(.3f), Velvet)),
    ];

    static void Hall(SKCanvas c)
    {
        Wash(c, 0, FloorY, Wall.Dark(.45f), Wall, Wall.Light(.1f));
        // Nine stripes, from 30 to 990. Whole-number division makes x / 120 count them, so every
        // second column of glints sits 70 lower, half of its step of 140.
        for (var x = 30; x < ScreenWidth; x += 120)
        {
            c.FillBox(SKRect.Create(x, 0, 60, FloorY), 0, Tone.Dusk.Fade(.1f));
            for (var y = 200; y < FloorY; y += 140) Twinkle(c, x + 90, y + x / 120 % 2 * 70, 13, Tone.Sunlight.Fade(.16f));
        }
        Floor(c);
        Spotlight(c);
        LeftAndRight(c, c => Drape(c, Velvet, 170, FloorY + 40));
        Valance(c, Velvet, 140);
        Shelf(c);
    }

    static void Floor(SKCanvas c)
    {
        Wash(c, FloorY, ShelfY, Tone.Leather.Dark(.25f), Tone.Leather.Dark(.1f), Tone.Hide);
        // The boards are 84 apart at the back and 150 at the front, which gives depth: all fifteen
        // lines aim at one point, 540, 290. Board 3 runs from x 792 to 990.
        for (var board = -7; board <= 7; board++)
            c.Line($"M{540 + board * 84} {FloorY} L{540 + board * 150} {ShelfY}", Tone.Deep.Fade(.5f), 4);
        c.Box(new(-10, FloorY - 26, ScreenWidth + 10, FloorY), 0, Tone.Hide);
    }

    static void Spotlight(SKCanvas c)
    {
        // The beam ends in the lower half of the same ellipse that the pool of light fills, 340 by
        // 76 around 540, 960. Change both together.
        using var beam = Brush.Outline("M450 100 H630 L880 960 A340 76 0 0 1 200 960Z");
        using var light = Draw.Down(100, 1040, Tone.Sunlight.Fade(.5f), Tone.Sunlight.Fade(.16f));
        c.DrawPath(beam, light);
        c.Dot(540, 960, 340, 76, Tone.Sunlight.Fade(.25f));
        c.Glow(540, 680, 360, Tone.Sunlight.Fade(.4f));
    }

    static void Shelf(SKCanvas c)
    {
        Wash(c, ShelfY, HallHeight, Tone.Deep.Dark(.3f), Tone.Hide, Tone.Deep);
        Plank(c, new(-10, ShelfY - 10, ScreenWidth + 10, ShelfY + 12), Tone.Wood.Dark(.1f));
        // Between the two boards lie 324 units, the height of a portrait with its margins, 292 + 2
        // * 16.
        Plank(c, new(-10, 1626, ScreenWidth + 10, HallHeight + 10), Tone.Wood);
    }

    /// <summary>
    /// Stacked from the ground up, each piece hiding the top of the one below.
    /// </summary>
    static void Pedestal(SKCanvas c)
    {
        c.Dot(8, 70, 246, 54, Tone.Ink.Fade(.3f));
        Drum(c, 232, 52, top: 40, bottom: 60, Tone.Wood.Dark(.2f));
        Drum(c, 212, 48, top: 10, bottom: 44, Tone.Wood);
        Drum(c, 222, 52, top: 0, bottom: 12, Tone.Gold);
        c.Shape(Draw.Oval(0, -4, 200, 42), Velvet.Light(.12f), 5, 5);
    }

    /// <summary>
    /// One outline goes over the back rim, down the side and round the front rim. The arcs add ry
    /// at both ends, so the lowest drum covers -12 to 112.
    /// </summary>
    static void Drum(SKCanvas c, int rx, int ry, int top, int bottom, SKColor colour) =>
        c.Shape($"M{-rx} {top} A{rx} {ry} 0 0 1 {rx} {top} V{bottom} A{rx} {ry} 0 0 1 {-rx} {bottom}Z", colour, 7, 6);

    // The left one of two that meet in the middle.
    static void Curtain(SKCanvas c) => c.Marked(Brush.Outline("M-20 -20 H570 Q596 900 576 1940 H-20Z"), Velvet, () =>
    {
        for (var x = 50; x < 560; x += 92)
        {
            c.Line($"M{x} 0 Q{x + 30} 900 {x - 6} 1920", Velvet.Dark(.25f), 26);
            c.Line($"M{x + 40} 0 Q{x + 70} 900 {x + 34} 1920", Velvet.Light(.14f), 10);
        }
        // The gold line follows the outline's right edge, 14 inside it at all three points, so the
        // two must be moved together.
        c.Line("M556 -20 Q582 900 562 1940", Tone.Gold, 18);
    }, ink: 7, relief: 0);

    static void LightPillar(SKCanvas c)
    {
        using var light = Draw.Down(0, 512, Tone.Sunlight.Fade(0), Tone.Sunlight.Fade(.4f), Tone.White.Fade(.55f));
        // Three nested bars, 256, 184 and 104 wide, share one translucent paint, so the light
        // builds up towards the middle. They begin at -40, which keeps their rounded tops out of
        // the picture.
        foreach (var inset in (int[])[0, 36, 76]) c.DrawRoundRect(new SKRect(inset, -40, 256 - inset, 512), 128 - inset, 20, light);
    }

    // A niche of the theatre, to stand on a window.
    static void Alcove(SKCanvas c, SKRect body) => c.At(body.Left, body.Top, c =>
    {
        c.Shape("M0 740 V330 A410 330 0 0 1 820 330 V740Z", Tone.Gold.Dark(.1f), 7, 7);
        c.Marked(Brush.Outline("M44 740 V330 A366 286 0 0 1 776 330 V740Z"), Wall, () =>
        {
            c.Rays(410, 430, 520, Tone.Sunlight, .3f);
            c.Glow(410, 430, 340, Tone.Sunlight.Fade(.5f));
            c.Box(new(0, 610, 820, 760), 0, Tone.Leather.Dark(.2f));
            c.At(44, 40, c => Drape(c, Velvet, 190, 700));
            // The mirror line is the niche's inner right edge; LeftAndRight would mirror about the
            // screen.
            c.At(776, 40, c => Drape(c, Velvet, 190, 700), mirror: true);
        }, relief: 0);
        for (var bulb = 0; bulb <= 12; bulb++)
        {
            // Thirteen bulbs follow half an ellipse of 388 by 308, midway between the frame's
            // outer and inner arches. Bulb 0 is at 22, 330, bulb 6 at 410, 22 and bulb 12 at 798,
            // 330.
            var (sin, cos) = MathF.SinCos(bulb * MathF.PI / 12);
            c.Ball(410 - 388 * cos, 330 - 308 * sin, 13, 13, Tone.White, 3.5f);
        }
    });

    static void Pennant(SKCanvas c, SKRect body, SKColor cloth, SKColor hem) => c.At(body.Left, body.Top, c =>
        c.Marked(Draw.Poly(10, 0, 0, 160, 0, 160, 424, 80, 470, 0, 424), cloth, () =>
        {
            c.Line("M-10 404 L80 454 L170 404", hem, 12);
            c.Line("M24 226 H136", hem.Fade(.35f), 3);
        }, ink: 5, relief: 5));

    static void Portrait(SKCanvas c, SKRect body)
    {
        c.SolidBox(body, 24, Tone.Wood, ink: 5, relief: 5);
        // The window ends 200 below the top, leaving 92 of wood beneath it.
        using var window = Draw.Round(body.Grow(-13) with { Bottom = body.Top + 200 }, 14);
        c.Plate(window, Tone.Teal.Light(.15f), ink: 3);
    }
}
