/*
 * Paints the tent, the table and a set of cards that share one size, so that backs, faces, slot
 * and rim fit over each other. Blank lays the shadow and body of a card, and Face and Back paint
 * on top of it. Faces, backs and rims are made at twice the size, but their code still works in
 * card units, because Body scales the canvas. Furniture that has a left and a right is painted
 * once and mirrored by LeftAndRight.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The fortune teller's tent and table, and the cards that lie on it.</summary>
sealed class CardTableMaker : RoomMaker
{
    const int CardWidth = 232, CardHeight = 300, CardRadius = 24;

    static readonly SKColor Plum = new(0xFF7B3577), Night = new(0xFF2B2160);

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Backdrop("tent", 640, c => Tent(c, 640)),
        Backdrop("tent-tall", 1400, c => Tent(c, 1400)),
        Backdrop("velvet", 1480, Table),
        Standing("crystal-ball", 220, 240, below: 20, CrystalBall),
        Sliced("velvet-tray", 200, 200, 48, Tray),
        Face("blue", BackpackItemQuality.Rare),
        Face("purple", BackpackItemQuality.Epic),
        Face("gold", BackpackItemQuality.Legendary),
        Body("card-back", CardWidth, CardHeight, Back, sharpness: 2),
        Body("card-slot", CardWidth, CardHeight, Slot),
        Body("card-rim", CardWidth, CardHeight, Rim, sharpness: 2),
    ];

    /// <summary>
    /// Serves both heights. The fixed seed repeats the same stars, and since each star draws x, y
    /// and radius in that order, the two pictures differ only in y. Drapes and valance come last to
    /// cover stars behind them.
    /// </summary>
    static void Tent(SKCanvas c, int height)
    {
        Wash(c, 0, height, Night.Dark(.2f), Night, Hue.Navy);
        c.Glow(540, height - 160, 420, Tone.Teal.Light(.3f).Fade(.55f));
        var random = new Random(5);
        for (var i = 0; i < 46; i++)
        {
            var (x, y) = (random.Next(ScreenWidth), random.Next(130, height - 120));
            Twinkle(c, x, y, random.Next(5, 15), Tone.Sunlight.Fade(.3f + i % 3 * .25f));
        }
        c.Picture("crescent sunlight", SKRect.Create(770, 280, 84, 84), ink: 4);
        LeftAndRight(c, c => Drape(c, Plum.Light(.08f), 250, height));
        Valance(c, Plum, 140);
    }

    static void Table(SKCanvas c)
    {
        // Shared by the cloth's outline and its gold line, so both keep the same curve. It starts
        // and ends outside the screen and rises to y 95 in the middle; above it the picture stays
        // empty but for the candles.
        const string Edge = "M-20 150 Q540 40 1100 150";
        c.Marked(Brush.Outline($"{Edge} V1500 H-20Z"), Plum, () =>
        {
            c.Glow(540, 220, 640, Plum.Light(.3f).Fade(.7f));
            Wash(c, 900, 1480, Plum.Dark(.4f).Fade(0), Plum.Dark(.4f));
            c.At(0, 16, c => c.Line(Edge, Tone.Gold, 8));
            for (var i = 0; i < 12; i++) Twinkle(c, 44 + i * 90, 1300 + i % 3 * 60, 12 + i % 2 * 8, Tone.Gold.Fade(.35f));
        }, ink: 7, relief: 0);
        LeftAndRight(c, c =>
        {
            c.At(190, 150, Candle, .9f);
            c.At(126, 166, Candle, .66f);
        });
    }

    /// <summary>
    /// Drawn upwards from a foot at 0, 0, so callers can place and scale it. The flame's tip is at
    /// -138; at scale .9 on y 150 that is y 26, still inside the picture.
    /// </summary>
    static void Candle(SKCanvas c)
    {
        c.Glow(0, -112, 54, Tone.Sunlight.Fade(.6f));
        c.Ball(0, 0, 40, 12, Tone.Gold);
        c.Box(new(-19, -88, 19, 0), 8, Hue.Cream);
        c.Line("M-8 -82 v22 M6 -82 v12", Tone.White, 8);
        c.Shape("M0 -138 Q22 -104 0 -96 Q-22 -104 0 -138Z", Hue.Lamp, 4, 0);
    }

    static void CrystalBall(SKCanvas c)
    {
        c.GroundShadow(76);
        // The stand comes before the glass, which overlaps its top by 20.
        c.Shape(Draw.Poly(10, -66, 4, -42, -50, 42, -50, 66, 4), Tone.Gold, 6, 6);
        c.Marked(Draw.Oval(0, -116, 86, 86), Tone.Teal.Light(.2f), () =>
        {
            c.Glow(0, -108, 86, Tone.White);
            c.Line("M-52 -96 Q-20 -60 20 -84 T54 -124", Tone.Purple.Light(.4f).Fade(.7f), 12);
            Twinkle(c, 20, -134, 26, Tone.White);
        });
        c.Line("M-58 -140 Q-48 -168 -22 -178", Tone.White, 10);
    }

    static void Tray(SKCanvas c, SKRect body)
    {
        c.Groove(body, 36, Plum.Dark(.55f));
        c.StrokeBox(body.Grow(7), 42, Tone.Gold.Dark(.1f), 5);
    }

    /// <summary>
    /// The name only goes into the path, while quality picks both colour and gem, so the two
    /// arguments must be kept in step.
    /// </summary>
    static Recipe Face(string name, BackpackItemQuality quality) => Body($"card-{name}", CardWidth, CardHeight, (c, body) =>
    {
        var colour = Tone.Quality((int)quality);
        Blank(c, body, colour);
        // With the body at 16 to 316, the window runs from 29 to 192 and the parchment from 200 to
        // 303.
        var window = body.Grow(-13) with { Bottom = body.Top + 176 };
        using var shape = Draw.Round(window, 14);
        c.Plate(shape, colour, ink: 3);
        // The clip must end with this block, or the parchment and the gem would be cut to the
        // window.
        using (new SKAutoCanvasRestore(c))
        {
            c.ClipPath(shape, antialias: true);
            c.Rays(window.MidX, window.MidY, 170, Tone.White, .5f);
        }
        c.SolidBox(body.Grow(-13) with { Top = window.Bottom + 8 }, 14, Tone.Parchment, ink: 3, relief: 3);
        c.Gem(body.Left + 36, body.Top + 36, 36, (int)quality);
    }, sharpness: 2);

    static void Back(SKCanvas c, SKRect body)
    {
        Blank(c, body, Hue.Navy);
        c.StrokeBox(body.Grow(-16), 12, Tone.Gold.Dark(.12f), 4);
        c.At(body.MidX, body.MidY, c =>
        {
            c.Shape(Draw.Poly(10, 0, -108, 80, 0, 0, 108, -80, 0), Night, 0, 0);
            c.Picture("crescent gold", new(-44, -44, 44, 44), ink: 4);
            Twinkle(c, 20, -14, 16, Tone.Sunlight);
            // Each glint lies 46 from its two nearest edges, as half a card is 116 by 150.
            foreach (var (x, y) in ((int, int)[])[(-70, -104), (70, -104), (-70, 104), (70, 104)]) Twinkle(c, x, y, 15, Tone.Gold);
        });
    }

    static void Slot(SKCanvas c, SKRect body)
    {
        c.SolidBox(body, CardRadius + 4, Tone.Gold, ink: 7);
        c.Groove(body.Grow(-18), 14, Plum.Dark(.5f));
    }

    static void Rim(SKCanvas c, SKRect body)
    {
        // The wider ink goes first, so 4.5 of it shows on each side of the light line. The middle
        // stays empty.
        c.StrokeBox(body.Grow(1), CardRadius + 1, Tone.Ink, 19);
        c.StrokeBox(body.Grow(1), CardRadius + 1, Tone.Sunlight, 10);
    }

    static void Blank(SKCanvas c, SKRect body, SKColor colour)
    {
        // The shadow reaches 13 below the body, within the margin of 16.
        c.FillBox(body.Grow(5).Shift(0, 8), CardRadius + 5, Tone.Dusk.Fade(.35f));
        c.SolidBox(body, CardRadius, colour, ink: 5, relief: 4);
    }
}
