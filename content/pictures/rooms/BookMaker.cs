/*
 * Builds the recipes for one room, each joining a path and a size to a callback that paints on the
 * canvas it is given. Painting goes from back to front, so the order of calls decides what hides
 * what. Callbacks made through Body get a rectangle starting at 16, 16, which leaves a margin for
 * ink and shadow, and they place their work relative to it. Both books go through Bound, which
 * returns the page they then decorate. RoomMaker puts the class name into an input path, so class
 * and source must be renamed together.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>The reading corner: its desk, the sticker album, the book of help, and the chips of the item catalogue.</summary>
sealed class BookMaker : RoomMaker
{
    static readonly SKColor[] Spines = [Tone.Red, Tone.Teal, Tone.Gold, Tone.Purple, Tone.Green, Tone.Blue, Tone.Press];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Backdrop("desk", 1920, Desk),
        Body("album", 1048, 1400, Album),
        Body("album-progress", 720, 46, (c, body) => c.SolidBox(body.Grow(-5), 18, Tone.Gold, ink: 0, relief: 5)),
        Body("sticker", 264, 228, Sticker),
        Body("sticker-foil", 264, 228, Foil),
        Body("sticker-place", 264, 228, EmptyPlace),
        new("rooms/three-stars.png", 120, 40, c =>
        {
            // The stars stand at x 20, 60 and 100, the middles of three thirds of the 120-wide
            // picture.
            for (var x = 20; x < 120; x += 40) c.Shape(Brush.Spiky(x, 22, 21, 21, 5, .5f, 4), SKColors.White, ink: 0, relief: 0);
        }),
        Body("help-book", 1064, 1560, HelpBook),
        Body("peg-cell", 200, 200, (c, body) => c.FillBox(body.Grow(-3), 22, Tone.Hide.Fade(.22f))),
        Sliced("chip", 64, 64, 24, (c, body) => c.SolidBox(body.Grow(-2), 18, SKColors.White, ink: 4, relief: 5)),
        Sliced("chip-off", 64, 64, 24, (c, body) => c.Groove(body.Grow(-2), 18)),
    ];

    static void Desk(SKCanvas c)
    {
        Wash(c, 0, 620, Hue.Navy.Dark(.25f), Hue.Navy.Mix(Tone.Purple, .25f));
        // The remainders vary the books without chance: tops cycle through 270, 292, 314 and 336,
        // widths through 54, 70 and 86. As x grows by the width plus 3, the first books start at
        // -10, 47, 120 and 209.
        for (var (x, i) = (-10, 0); x < ScreenWidth; i++)
        {
            var spine = SKRect.Create(x, 270 + i * 5 % 4 * 22, 54 + i * 7 % 3 * 16, 330);
            // Steps of 3 through seven colours meet each one before any repeats.
            c.Box(spine, 8, Spines[i * 3 % Spines.Length].Mix(Hue.Navy, .55f), 4);
            c.FillBox(SKRect.Create(spine.Left + 8, spine.Top + 30, spine.Width - 16, 10), 4, Tone.Gold.Fade(.4f));
            x += (int)spine.Width + 3;
        }
        c.Glow(900, 400, 420, Tone.Sunlight.Fade(.5f));
        // The boards come after the books and hide their feet, which reach 600 to 666. Their ends
        // lie 20 outside the screen.
        for (var y = 560; y < 1920; y += 230) Plank(c, new(-20, y, ScreenWidth + 20, y + 230), Tone.Wood.Dark(.12f + y % 3 * .04f));
    }

    static void Album(SKCanvas c, SKRect body)
    {
        var page = Bound(c, body, Tone.Red.Dark(.15f), spine: 64);
        // With the page from 46 to 1372 this gives eleven rings, at 126 to 1306. Each wire runs
        // from its hole back over the page's left edge onto the cover.
        for (var y = page.Top + 80; y < page.Bottom - 40; y += 118)
        {
            c.Dot(page.Left + 30, y, 12, 12, Tone.Deep);
            c.At(page.Left + 30, y, c => c.Rod("M0 0 C-10 -30 -70 -30 -74 2", Tone.Steel, 10, 4));
        }
    }

    static void HelpBook(SKCanvas c, SKRect body)
    {
        var page = Bound(c, body, Tone.Teal.Dark(.2f), spine: 34);
        c.At(page.Right - 90, page.Top - 8, c => c.Shape("M0 0 H48 V104 L24 84 L0 104Z", Tone.Red, 4, 4));
    }

    /// <summary>A cover with brass corners and a stack of leaves in it; answers with the top leaf.</summary>
    static SKRect Bound(SKCanvas c, SKRect body, SKColor cover, int spine)
    {
        c.Leather(body, 44, cover, seam: 14);
        foreach (var y in (float[])[body.Top, body.Bottom - 96]) c.Box(SKRect.Create(body.Right - 96, y, 96, 96), 34, Tone.Gold);
        var page = new SKRect(body.Left + spine, body.Top + 30, body.Right - 44, body.Bottom - 44);
        // The deepest leaf goes first, 16 down and right, then the one at 8, so the page covers
        // all but their edges.
        for (var leaf = 2; leaf > 0; leaf--) c.Box(page.Shift(leaf * 8, leaf * 8), 20, Tone.Sand, 3);
        c.Paper(page, 20);
        using var gutter = Draw.Along(new(page.Left, 0), new(page.Left + 70, 0), Tone.Hide.Fade(.25f), Tone.Hide.Fade(0));
        c.DrawRoundRect(page, 20, 20, gutter);
        return page;
    }

    static void Sticker(SKCanvas c, SKRect body)
    {
        c.FillBox(body.Shift(3, 6), 26, Tone.Hide.Fade(.3f));
        c.FillBox(body, 26, SKColors.White);
        c.FillBox(new(body.Left + 10, body.Top + 10, body.Right - 10, body.Bottom - 52), 18, Tone.Blue.Light(.78f));
        c.StrokeBox(body, 26, Tone.Hide.Fade(.45f), 2);
    }

    static void Foil(SKCanvas c, SKRect body)
    {
        c.Marked(Draw.Round(body.Grow(-3), 26), Tone.Gold, () =>
        {
            c.Rays(body.MidX, body.MidY - 26, 220, Tone.White, .7f);
            c.At(body.Left, body.Top, c => c.Line("M-10 90 L90 -10 M170 240 L280 130", Tone.White.Fade(.45f), 22));
        }, ink: 5, relief: 6);
        Twinkle(c, body.Left + 44, body.Top + 48, 20, Tone.White);
        // The corner lies 3 inside the body, like the foil's own outline.
        c.At(body.Right - 3, body.Bottom - 3, c => c.Shape("M-52 0 Q-46 -26 -48 -48 Q-24 -46 0 -52Z", Tone.White, 4, 3));
    }
}
