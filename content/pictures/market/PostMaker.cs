/*
 * Paints the post office in parts that can be stacked or stretched: roof, wall, pigeonholes and
 * counter, then the mail itself. Walls, counter, envelopes and letter are cut in nine, while the
 * standing pieces share a foot on the origin. The open envelope and its pocket are two pictures
 * with matching sides, so they line up on the same foot. Cubby ties the dark openings together,
 * and SleepingOwlet is a part of the letter box only.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>The owlet's post office with its letter box, envelopes with their seals, and the letter.</summary>
sealed class PostMaker : MarketMaker
{
    /// <summary>
    /// The dark inside of the wall, the roof's round window and the pigeonholes; changing it
    /// recolours them together.
    /// </summary>
    static readonly SKColor Cubby = Tone.Teal.Dark(.5f);

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Standing("post-roof", 1060, 500, Roof),
        Sliced("post-wall", 160, 160, 56, (c, body) =>
        {
            c.SolidBox(body, 20, Tone.Wood, ink: 7, relief: 8);
            c.Groove(body.Grow(-36), 8, Cubby);
        }),
        Sheet("pigeonhole", 288, 240, Pigeonhole),
        Sliced("post-counter", 160, 150, 30, (c, body) =>
        {
            // The front is 16 narrower at each side than the top, which is drawn over it and so
            // juts out.
            c.Box(new(body.Left + 16, body.Top, body.Right - 16, body.Bottom), 14, Tone.Red.Dark(.15f), 7);
            c.Box(body with { Bottom = body.Top + 40 }, 12, Tone.Wood.Light(.15f), 7);
        }),
        Sliced("envelope", 800, 196, 24, Envelope),
        Centred("wax-seal", 130, 130, c =>
        {
            c.Shape(Brush.Spiky(0, 0, 58, 56, 9, .14f, 22), Tone.Red, 5, 6);
            c.Shape(Draw.Oval(0, 0, 36, 36), Tone.Red.Dark(.16f), 0, 0);
            c.Shape(Brush.Spiky(0, 2, 28, 28, 5, .5f, 5), Tone.Red.Light(.35f), 0, 2);
        }),
        Sliced("letter", 860, 900, 60, Letter),
        Standing("envelope-open", 1020, 940, OpenEnvelope),
        Standing("envelope-pocket", 1020, 580, Pocket),
        Centred("stamp", 300, 200, Stamp),
        Standing("letter-box", 520, 700, LetterBox),
    ];

    static void Roof(SKCanvas c)
    {
        c.Box(new(250, -390, 340, -180), 6, Hue.Stone, 7);
        c.Box(new(236, -416, 354, -380), 8, Hue.Stone.Light(.25f), 7);
        c.Marked(Draw.Poly(16, -470, -8, -470, -90, 0, -440, 470, -90, 470, -8), Hue.Cream, () =>
        {
            for (var x = -420; x < 470; x += 70) c.Line($"M{x} 0 V-440", Tone.Wood.Fade(.45f), 4);
        }, ink: 7);
        c.Ball(0, -206, 134, 134, Tone.Gold, 7);
        c.Shape(Draw.Oval(0, -206, 112, 112), Cubby.Dark(.3f), 5, 0);
        c.BothSides(() =>
        {
            Thing(c, "mail", 246, -110, 104, turn: 12, ink: 5);
            // Tiles go from the eaves up, so each covers the upper edge of the one below. Number 7
            // lies at 462, -87 and number 1 at 54, -381, with odd ones darker. The step of 68
            // across and 49 down keeps close to the slope of the rail drawn over them.
            for (var tile = 7; tile > 0; tile--) c.Ball(tile * 68 - 14, -430 + tile * 49, 44, 40, Tone.Red.Dark(tile % 2 * .14f), 6);
        });
        c.Rod("M-496 -100 L0 -452 L496 -100", Tone.Red.Light(.1f), 40, 7);
        c.Ball(0, -452, 26, 26, Tone.Gold, 6);
    }

    // One of a wall of them.
    static void Pigeonhole(SKCanvas c)
    {
        // The whole sheet is filled, corners too, so neighbouring holes join without gaps.
        c.Clear(Tone.Teal.Dark(.28f));
        using var hole = Draw.Round(new(12, 12, 276, 228), 16);
        c.Solid(hole, Cubby, ink: 0, relief: 0);
        c.Crescent(hole, 14, 22, Tone.Dusk.Fade(.35f));
        // The outline follows the shade, which would otherwise darken it.
        c.StrokeShape(hole, Tone.TealInk, 5);
        c.FillBox(new(112, 222, 176, 238), 5, Tone.Gold.Mix(Cubby, .45f));
    }

    static void Envelope(SKCanvas c, SKRect body)
    {
        c.FillBox(body.Grow(5).Shift(0, 8), 22, Tone.Ink.Fade(.22f));
        c.Marked(Draw.Round(body, 18), Tone.White, () =>
        {
            for (var x = body.Left; x < body.Right; x += 56)
                c.Area($"M{x + 10} {body.Bottom - 14} h30 l-10 14 h-30Z", (x - body.Left) % 112 == 0 ? Tone.Red : Tone.Teal);
            c.At(body.Left, body.MidY, c => c.Shape(Draw.Poly(20, -8, -104, 128, 0, -8, 104), Tone.Sand, 4, 4));
        }, 5, 4);
    }

    static void Letter(SKCanvas c, SKRect body)
    {
        c.FillBox(body.Grow(6).Shift(0, 12), 24, Tone.Ink.Fade(.3f));
        c.Marked(Draw.Round(body, 16), Tone.White, () =>
        {
            // Creases at one third and two thirds of the height. Each gradient covers the same 90
            // as its rectangle, so it has faded out fully at the lower edge.
            foreach (var y in new[] { body.Top + body.Height / 3, body.Bottom - body.Height / 3 })
            {
                using var fold = Draw.Down(y, y + 90, Tone.Sand.Fade(.4f), Tone.Sand.Fade(0));
                c.DrawRect(body.Left, y, body.Width, 90, fold);
            }
        }, 7, 6);
        c.StrokeBox(body.Grow(-20), 8, Tone.Teal.Fade(.5f), 4);
    }

    /// <summary>
    /// The back of the envelope with its flap up, and a darker lining set inside the same outline.
    /// </summary>
    static void OpenEnvelope(SKCanvas c)
    {
        c.Shape(Draw.Poly(24, -490, -540, -440, -920, 440, -920, 490, -540, 490, -8, -490, -8), Tone.Sand, 7, 8);
        c.Shape(Draw.Poly(16, -468, -530, -424, -880, 424, -880, 468, -530, 468, -40, -468, -40), Tone.Teal.Dark(.2f), 0, 0);
    }

    static void Pocket(SKCanvas c) => c.Marked(Draw.Poly(24, -490, -548, 0, -400, 490, -548, 490, -8, -490, -8), Tone.Sand, () =>
    {
        // The folds end on the dip of the pocket's upper edge: at 130 from the middle, that edge
        // lies at about -439.
        c.Line("M-490 -8 L-130 -440 M490 -8 L130 -440", Tone.Wood.Fade(.5f), 5);
        // Twelve slanted stripes. The first reaches -506 at its foot, beyond the side at -490, and
        // depends on Marked to trim it.
        for (var i = 0; i < 12; i++) c.Area($"M{i * 84 - 484} -42 h46 l-22 36 h-46Z", i % 2 == 0 ? Tone.Red : Tone.Teal);
    }, ink: 7);

    static void Stamp(SKCanvas c)
    {
        c.At(40, 0, c =>
        {
            c.FillBox(new(-72, -86, 72, 86), 0, Tone.Sand);
            for (var i = -4; i <= 4; i++)
            {
                // The teeth are white dots laid along the edge, not holes, so they look cut out
                // only on white paper. Nine steps of 21.5 or 18 reach from corner to corner.
                c.BothSides(() => c.Dot(72, i * 21.5f, 6, 6, Tone.White));
                foreach (var y in (int[])[-86, 86]) c.Dot(i * 18, y, 6, 6, Tone.White);
            }
            c.Box(new(-54, -68, 54, 68), 6, Hue.Water, 4);
            Thing(c, "backpack", 0, 0, 92, ink: 4);
        });
        var postmark = Tone.Leather.Fade(.55f);
        // A box of 88 with corners of 44 is a circle. It reaches to 4, while the stamp begins at
        // -32, so the mark falls across both stamp and paper.
        c.StrokeBox(new(-84, 0, 4, 88), 44, postmark, 5);
        for (var y = 26; y < 70; y += 18) c.Line($"M-140 {y} q16 -12 32 0 t32 0 t32 0 t32 0", postmark, 4);
    }

    static void LetterBox(SKCanvas c)
    {
        c.Box(new(-26, -240, 26, -26), 8, Hue.Bark, 7);
        c.Box(new(-110, -40, 110, 0), 14, Tone.Wood, 7);
        // The box drawn next starts at -420 and hides the owlet's lower part. Its eyes, at about
        // -544 after scaling, stay in view.
        c.At(0, -366, SleepingOwlet, 1.45f);
        c.Shape("M-150 -220 V-340 Q-150 -420 -70 -420 H70 Q150 -420 150 -340 V-220Z", Tone.Red, 8, 12);
        c.Box(new(-166, -232, 166, -200), 10, Tone.Wood, 7);
        c.Box(new(-92, -362, 92, -314), 16, Tone.Gold, 6);
        c.Line("M-64 -338 H64", Tone.Ink, 14);
        c.Rod("M150 -280 H214", Tone.Steel, 8, 5);
        c.Box(new(190, -286, 236, -232), 6, Tone.Gold);
        c.Text("z", 132, -574, 54, Tone.White, Tone.Ink, thick: .22f);
        c.Text("Z", 182, -630, 68, Tone.White, Tone.Ink, thick: .2f);
    }

    /// <summary>
    /// Paints an ordinary owlet, then covers its eyes with white and puts lashes at the same 24,
    /// -123. These numbers must follow the owlet's eyes if they move.
    /// </summary>
    static void SleepingOwlet(SKCanvas c)
    {
        new Owlet().Paint(c);
        c.BothSides(() => c.Dot(24, -123, 21, 22, Tone.White));
        c.Lashes(24, -123, 15);
    }
}
