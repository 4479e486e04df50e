/*
 * Builds the stall from strips that are stacked down the screen: awning, plank wall, counter and
 * shelves, with a booth, a card and a seal beside them. The full-width strips share Width, and
 * parts that must run on past the sheet are drawn beyond its edges and cut off there. Wall colours
 * both planks and booth, so they match.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>The trader's stall: awning, wall, counter and shelves.</summary>
sealed class StallMaker : MarketMaker
{
    /// <summary>
    /// Width has to stay a multiple of Stripe, as their quotient is the number of stripes: 1080 /
    /// 120 gives 9, an odd number, so both ends are red.
    /// </summary>
    const int Width = 1080, Stripe = 120;

    static readonly SKColor Wall = Tone.Teal.Dark(.42f);

    /// <summary>
    /// The small awning is scaled by .95 to 1026 wide and moved by 27, which leaves 27 free at each
    /// side. The large one starts at -20, so its ridge is out of sight.
    /// </summary>
    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        Sheet("awning", Width, 320, c => Awning(c, top: -20, inset: 0)),
        Sheet("awning-small", Width, 320, c => c.At(27, 0, c => Awning(c, top: 90, inset: 9), .95f)),
        Sheet("wall", Width, 64, Planks),
        Sheet("counter", Width, 110, Counter),
        Sheet("shelf", 340, 84, Shelf),
        Sliced("booth", 960, 200, 60, Booth),
        Sliced("goods-card", 240, 160, 40, (c, body) =>
        {
            c.FillBox(body.Grow(6).Shift(0, 9), 34, Tone.Ink.Fade(.3f));
            c.SolidBox(body, 28, Tone.Parchment);
        }),
        Centred("seal", 220, 220, Seal),
    ];

    /// <summary>Seen from below the roof narrows towards its ridge: by the inset for each stripe from the middle.</summary>
    static void Awning(SKCanvas c, float top, float inset)
    {
        const int Count = Width / Stripe;
        // The shadows have a loop of their own, so that none falls on a stripe already painted.
        // They hang 22 lower than the scallops and end at 308, inside the sheet's 320.
        for (var i = 0; i < Count; i++) c.Area($"M{i * Stripe} 240 v22 a60 46 0 0 0 120 0 v-22Z", Tone.Ink.Fade(.3f));
        for (var i = 0; i < Count; i++)
        {
            var colour = i % 2 == 0 ? Tone.Red : Tone.White;
            var (left, right) = (i * Stripe, (i + 1) * Stripe);
            // With an inset of 9, x = 0 moves right by 40.5, 1080 moves left by as much, and 540
            // stays. Dividing as float keeps the half steps, such as 4.5 at 480.
            float Ridge(int x) => x + (Width / 2f - x) / Stripe * inset;
            c.Shape(Draw.Poly(3, Ridge(left), top, Ridge(right), top, right, 214, left, 214), colour, 5, 0);
            c.Shape($"M{left} 214 v26 a60 46 0 0 0 120 0 v-26Z", colour.Dark(.07f), 5, 6);
        }
    }

    static void Planks(SKCanvas c)
    {
        for (var i = 0; i < 8; i++)
        {
            c.FillBox(new(i * 135, -8, i * 135 + 135, 72), 0, i % 2 == 0 ? Wall : Wall.Dark(.06f));
            // The seam is on the plank's left edge, where both planks are already painted. On the
            // right edge, the next plank would cover half of it.
            c.Line($"M{i * 135} -8 V72", Wall.Dark(.3f), 6);
        }
    }

    static void Counter(SKCanvas c)
    {
        using var shade = Draw.Down(70, 110, Tone.Ink.Fade(.5f), Tone.Ink.Fade(0));
        c.DrawRect(0, 70, Width, 40, shade);
        // Both boards run 20 past each side, so their rounded ends and end ink are cut off. The
        // upper one overlaps the lower by 8.
        Board(c, new(-20, 30, Width + 20, 72), 4, Tone.Leather);
        Board(c, new(-20, 8, Width + 20, 38), 4, Tone.Wood);
    }

    // It runs out at both sides, so that the shelves of neighbours are one.
    static void Shelf(SKCanvas c)
    {
        c.FillBox(new(-20, 56, 360, 76), 0, Tone.Ink.Fade(.3f));
        // The lighter upper face and the darker front edge meet at 34; the ink lines come last to
        // cover the joins.
        foreach (var (top, bottom, colour) in new[] { (6, 34, Tone.Wood.Light(.2f)), (34, 58, Tone.Leather) })
        {
            using var light = Draw.Down(top, bottom, colour.Light(.15f), colour.Dark(.08f));
            c.DrawRect(-20, top, 380, bottom - top, light);
        }
        c.Line("M-20 6 H360 M-20 34 H360 M-20 58 H360", Tone.Ink, 6);
    }

    static void Booth(SKCanvas c, SKRect body)
    {
        c.SolidBox(body, 30, Wall, 7, 0);
        for (var x = body.Left + 120; x < body.Right; x += 120) c.Line($"M{x} {body.Top + 4} V{body.Bottom - 4}", Wall.Dark(.3f), 6);
        // This strip goes over the lower ends of the seams.
        c.Box(body with { Top = body.Bottom - 36 }, 12, Tone.Leather, 6);
    }

    static void Seal(SKCanvas c)
    {
        c.Shape(Brush.Spiky(0, 0, 102, 102, 14, .16f, 10), Tone.Red, 6, 6);
        using var ring = Draw.Oval(0, 0, 74, 74);
        c.StrokeShape(ring, Tone.Gold, 5);
    }
}
