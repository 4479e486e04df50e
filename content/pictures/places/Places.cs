/*
 * Paints two complete scenes from code: a meadow with sky and hills, and a mushroom wood on a
 * round wooden stand. Meadow layers Backdrop, clouds, Hill and Herb from far to near; MushroomWood
 * calls Stand first and then sets its path, pond and toys on the turf. Everything goes straight
 * onto the canvas passed in, so the order of the calls decides what covers what. The only state
 * they share is the set of fixed colours.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>Home: sky and hills, and the turned wooden stand on which every stage is built.</summary>
public static class Places
{
    public static readonly SKColor Grass = new(0xFF97D152), Sky = new(0xFF45B0C8), Leaf = new(0xFF6FC04A), Needle = new(0xFF3BA17F);

    /// <summary>
    /// The gradient runs from 0 to bottom whatever the area is, so the colours keep their height
    /// behind the hills when the screen's size changes.
    /// </summary>
    static void Backdrop(SKCanvas c, SKRect area, float bottom,
        params SKColor[] colours)
    { using var fill = Draw.Down(0, bottom, colours); c.DrawRect(area, fill); }

    /// <summary>
    /// Without a foot colour, end equals colour, and the mixed stops all come out the same: the
    /// hill is lighter at its crest and plain from the second stop down. With one, it passes into
    /// the foot colour in thirds.
    /// </summary>
    static void Hill(SKCanvas c, SKColor colour, string shape, SKColor? foot = null, float round = 1)
    {
        using var sharp = SKPath.ParseSvgPathData(shape);
        using var hill = sharp.Rounded(round);
        // The bounds are taken after rounding, as that lowers sharp peaks and the gradient should
        // begin at the crest that is really drawn.
        var box = hill.Bounds;
        var end = foot ?? colour;
        using var fill = Draw.Down(box.Top, box.Bottom, colour.Light(.2f), colour, colour.Mix(end, .33f), colour.Mix(end, .67f), end);
        c.DrawPath(hill, fill);
    }

    internal static void Herb(SKCanvas c, bool flower, SKColor petals,
        SKColor blades)
    { if (flower) Toys.Flower(c, petals); else Toys.Tuft(c, blades); }

    /// <summary>Home: sky, rays, clouds, three rows of hills. Layers drift at 4, 8 and 14 units a second; no ink, so that they stay behind.</summary>
    public static void Meadow(SKCanvas c, SKRect screen)
    {
        Backdrop(c, screen, 1250, Sky, new(0xFF9ADFD6), new(0xFFFFF0C6));
        c.Rays(540, 800, 1100, SKColors.White, .24f);
        foreach (var (x, y, size) in new[] { (250f, 312f, .8f), (850, 270, .7f), (700, 520, .9f), (330, 640, .8f), (1060, 760, 1f), (10, 860, 1f) })
            c.Toy(k => Toys.Cloud(k, SKColors.White.Fade(.58f)), x, y, size, shadow: 0);
        // The rows go from back to front, each hiding the foot of the one before. Only this one is
        // made of straight lines, hence its strong rounding.
        Hill(c, new(0xFF8FD3C4), "M-20 1120 L60 980 L150 1060 L290 880 L420 1040 L560 920 L690 1050 L830 860 L960 1020 L1100 920 V1400 H-20Z",
            round: 60);
        Hill(c, new(0xFF79C9A0), "M-20 1140 Q180 1010 400 1110 T820 1080 T1100 1060 V1500 H-20Z");
        Hill(c, new(0xFF57B37E), "M-20 1230 Q260 1110 560 1190 T1100 1160 V1930 H-20Z", new(0xFF2E8F78));
        // The fixed seed gives the same herbs at each call.
        var random = new Random(12);
        for (int i = 0; i < 30; i++) // more at the sides than in the middle, where the large button lies
        {
            // Even ones land on the left, at x 11 to 240, odd ones on the right, at 840 to 1069.
            float x = 540 + (i % 2 == 0 ? -1 : 1) * (300 + random.Next(230));
            // Six of the thirty are flowers: 2, 12 and 22 white, 7, 17 and 27 in the other colour.
            // Both y and size grow with i, up to 1705 and 1.58, so nearer herbs are larger and
            // cover those behind.
            c.Toy(k => Herb(k, i % 5 == 2, i % 2 == 0 ? Tone.White : new(0xFFFFC2C9), new SKColor(0xFF2A8B6C).Fade(.47f)), x, 1270 + i * 15,
                1 + i * .02f, shadow: 0);
        }
    }

    /// <summary>The turned wooden stand of every stage. What grows on it is drawn after it, from back to front.</summary>
    public static void Stand(SKCanvas c)
    {
        // Outlines a drum as seen from slightly above: the back half of the top rim, the right
        // side, the front half of the bottom rim, and the left side by closing. rx and ry are the
        // rims' half axes.
        SKPath Drum(float rx, float ry, float top, float bottom) => Draw.Path(b =>
        {
            b.MoveTo(-rx, top);
            b.ArcTo(new SKRect(-rx, top - ry, rx, top + ry), 180, 180, false);
            b.LineTo(rx, bottom);
            b.ArcTo(new SKRect(-rx, bottom - ry, rx, bottom + ry), 0, 180, false);
            b.Close();
        });
        using (var shade = Draw.Fill(new SKColor(0xFF14503F).Fade(.43f)))
        {
            shade.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 14);
            c.DrawOval(14, 136, 390, 84, shade);
        }
        (float rx, float ry, float top, float bottom, SKColor colour, bool wood)[] rings = // foot, body, brass, soil
            [(382, 104, 84, 112, Tone.Wood.Dark(.2f), true), (358, 100, 10, 84, Tone.Wood, true), (368, 104, -8, 8, Tone.Gold, false),
                (340, 94, -56, -14, new(0xFFA4673F), false)];
        // From the bottom up, as each ring hides the back rim of the one below. The foot's rim,
        // for example, rises to 84 - 104 = -20, where the body is painted over it.
        foreach (var r in rings)
        {
            using var ring = Drum(r.rx, r.ry, r.top, r.bottom);
            c.Solid(ring, r.colour, 7.5f, 7);
            if (r.wood)
                c.Grain(ring, .003f, .06f, Tone.Hide, .8f);
        }
        // turf that hangs over the soil
        using var turf = Draw.Blob([.. Enumerable.Range(0, 44).SelectMany(i =>
        {
            // With y pointing down, a positive sine means the front edge, where each second point
            // hangs 10 lower. Point 10 lies at about y 47, point 11 at 38, which makes the
            // scallops.
            float a = i * MathF.Tau / 44, hang = MathF.Sin(a) > .08f && i % 2 == 0 ? 10 : 0;
            return new[] { MathF.Cos(a) * 350, MathF.Sin(a) * 98 - 60 + hang };
        })]);
        c.Solid(turf, Grass, 7, 8);
    }

    public static void MushroomWood(SKCanvas c)
    {
        Stand(c);
        // The shift stays on the canvas to the end, and all coordinates below count from it. It
        // puts the meadow's centre at -38 - 22 = -60, that of the turf, with half axes slightly
        // smaller than the turf's.
        c.Translate(0, -22);
        using (var meadow = Draw.Oval(0, -38, 344, 97))
        using (var way = SKPath.ParseSvgPathData("M-80 90 Q-40 24 30 6 Q120 -16 150 -60"))
        {
            c.Save();
            // The path starts beyond the edge, at y 90, and the clip cuts it off at the meadow's
            // rim. It must be lifted again before the toys, which rise above the turf.
            c.ClipPath(meadow, antialias: true);
            foreach (var (colour, width) in new[] { (new SKColor(0xFFCF9F5C), 76f), (new(0xFFF1D08C), 62) })
            {
                // The first pass is 14 wider than the second and leaves a darker rim of 7 on each
                // side.
                using var pen = Draw.Pen(colour, width);
                c.DrawPath(way, pen);
            }
            c.Restore();
        }
        using (var pond = Draw.Blob(-300, -20, -250, -52, -180, -46, -160, -18, -204, 4, -270, 6))
            c.Solid(pond, new(0xFF5CC6E8), 5, 5);
        using (var gleam = Draw.Pen(SKColors.White.Fade(.66f), 4))
        {
            c.DrawLine(-262, -26, -236, -26, gleam);
            c.DrawLine(-214, -12, -196, -12, gleam);
        }
        // Later toys cover earlier ones: the large trees and mushrooms at the back come first, the
        // hero last.
        c.Toy(k => Toys.Pine(k, Needle), -266, -74, 1f, shadow: 50);
        c.Toy(k => Toys.Pine(k, Needle), 286, -74, 1.05f, shadow: 50);
        c.Toy(k => Toys.Tree(k, Leaf), -186, -92, 1.2f);
        c.Toy(k => Toys.Shroom(k, Tone.Teal), -56, -104, 1.5f);
        c.Toy(k => Toys.Shroom(k, Tone.Red, house: true), 150, -64, 1.75f, shadow: 75);
        c.Toy(k => Toys.Pine(k, Needle.Light(.1f)), -322, -44, .7f, shadow: 50);
        c.Toy(k => Toys.Shroom(k, Tone.Gold), -140, -50, .6f);
        c.Toy(k => Toys.Bush(k, Leaf), 300, -22, .8f, shadow: 60);
        c.Toy(k => Toys.Jelly(k, Tone.Blue), 244, 6, .54f);
        c.Toy(Toys.Rock, -150, 30, .55f, shadow: 50);
        c.Toy(k => Toys.Capling(k, Tone.Purple), 134, 34, .46f);
        foreach (var (x, y, colour) in new[] { (-262f, 24f, Tone.White), (-246, 32, Tone.Red), (44, 50, Tone.White), (206, 36, Tone.Red),
            (314, 4, Tone.White) })
            c.Toy(k => Toys.Flower(k, colour), x, y, .8f, shadow: 0);
        c.Toy(k => Toys.Hero(k), -44, 46, .7f);
    }
}
