/*
 * Paints the backdrops of the fight in absolute pixels, on canvases 1080 wide with y pointing
 * down. FightMaker hands Table, Ring and Dusk to its recipes as painters. Ring and Dusk share one
 * grid, so moving a beam in Ring means moving the edges of Dusk too. Nothing is kept between
 * calls; within a method the order of the calls is the order of the layers, back to front.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Fight;

/// <summary>Where a fight is replayed: a table with a cloth for each backpack, and between them a fairground ring.</summary>
static class Arena
{
    public static void Table(SKCanvas c)
    {
        c.Clear(Tone.Deep);
        // Six planks, with gaps of 6 that show the dark ground. They run 20 past the top and
        // bottom, which keeps their rounded ends out of sight; x % 360 lightens every other one.
        for (var x = 0; x < 1080; x += 180)
        {
            using var plank = Draw.Round(new(x + 3, -20, x + 177, 1940), 4);
            c.FillShape(plank, Tone.Hide.Light(x % 360 == 0 ? .08f : .03f));
            c.Grain(plank, .06f, .003f, Tone.Deep, .6f);
        }
        Cloth(c, new(26, 96, 1054, 760), Tone.Red.Dark(.12f));
        Cloth(c, new(26, 1120, 1054, 1800), Tone.Teal.Dark(.08f));
    }

    public static void Ring(SKCanvas c)
    {
        using var sky = Draw.Down(0, 280, Tone.Blue.Light(.35f), Tone.Blue.Light(.85f));
        c.DrawRect(0, 14, 1080, 470, sky);
        c.FillShape(Brush.Puffs(400, 150, 30, 440, 134, 40, 484, 152, 28), Tone.White);
        c.Shape(Draw.Blob(-120, 330, 90, 180, 340, 226, 560, 190, 800, 224, 1010, 170, 1200, 330, 540, 420), Hue.Leaf.Light(.35f), 0, 8);
        c.Picture("big-top", SKRect.Create(465, 112, 150, 150), 4);
        c.FillBox(new(0, 256, 1080, 484), 0, Hue.Grass);
        for (var x = 12; x < 1080; x += 44)
            c.Shape(Draw.Poly(4, x, 268, x, 228, x + 13, 214, x + 26, 228, x + 26, 268), Tone.Parchment, 3, 3);
        c.Shape(Draw.Oval(540, 350, 500, 66), Tone.Sand, 4, 8);
        c.StrokeShape(Draw.Oval(540, 350, 456, 48), Tone.White.Fade(.7f), 6);
        // The flags go before the upper beam, whose lower edge at 30 hides their tops at 28.
        Bunting(c, 0, Tone.Teal);
        Bunting(c, 540, Tone.Red);
        c.Box(new(-20, 388, 1100, 490), 8, Tone.Wood, 6);
        c.Box(new(-20, 8, 1100, 30), 8, Tone.Wood, 6);
        c.Picture("swords", SKRect.Create(500, 398, 80, 80), 5);
    }

    /// <summary>Lies over the ring once fatigue has set in.</summary>
    public static void Dusk(SKCanvas c)
    {
        // Spans 34 to 384, so Ring's beams, which end at 30 and start at 388, stay undimmed.
        using var gloom = Draw.Down(30, 384, Tone.Dusk.Fade(.78f), Tone.Purple.Dark(.3f).Fade(.5f), Tone.Press.Fade(.22f));
        c.DrawRect(0, 34, 1080, 350, gloom);
        foreach (var (x, y) in new[] { (60, 150), (140, 190), (420, 110), (660, 116), (950, 180), (1030, 140) })
            c.Shape(Brush.Spiky(x, y, 12, 12, 4, .6f, 1), Tone.Sunlight, 0, 0);
    }

    static void Cloth(SKCanvas c, SKRect box, SKColor colour)
    {
        // Marked cuts the stripes off at the rounded edge and disposes of the outline, so the seam
        // gets a new one.
        c.Marked(Draw.Round(box, 44), colour, () =>
        {
            for (var x = box.Left + 34; x < box.Right; x += 128) c.FillBox(new(x, box.Top, x + 64, box.Bottom), 0, Tone.White.Fade(.09f));
            for (var y = box.Top + 34; y < box.Bottom; y += 128) c.FillBox(new(box.Left, y, box.Right, y + 64), 0, Tone.White.Fade(.09f));
        });
        c.Seam(Draw.Round(box.Grow(-20), 28), colour);
    }

    static void Bunting(SKCanvas c, float left, SKColor colour)
    {
        for (var flag = 0; flag < 9; flag++)
        {
            // Nine flags, each 48 wide, fill 6 to 534 of a half that is 540 wide.
            var x = left + 30 + flag * 60;
            c.Shape(Draw.Poly(3, x - 24, 28, x + 24, 28, x, 72), flag % 2 == 0 ? colour : Tone.White, 3, 3);
        }
    }
}
