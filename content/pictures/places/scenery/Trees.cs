/*
 * Paints tall plants as extension methods on the canvas, from a foot at the origin upwards. Crowns
 * come after trunks and hide their upper ends. Palm joins PalmTrunk and PalmCrown, which can also
 * be used apart, so a stage can sway the crown over a still trunk. Some painters take an ink
 * width, because scaling a plant scales its outline as well.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Places;

/// <summary>Trees and what is as tall. Each stands on the origin.</summary>
static class Trees
{
    public static void Tree(this SKCanvas c, SKColor leaf, SKColor? fruit = null)
    {
        c.Shape(Draw.Poly(6, -16, 2, -11, -60, 11, -60, 16, 2), Hue.Bark, 6);
        // The last puff, centred at -90 with radius 44, fills the middle and reaches down to -46,
        // over the trunk's end at -60.
        c.Shape(Brush.Puffs(-42, -84, 36, 42, -84, 36, -26, -124, 36, 28, -126, 36, 0, -150, 34, 0, -90, 44), leaf, 6, 11);
        c.Line("M-44 -92 q10 11 24 4 M14 -74 q11 10 24 3 M-4 -134 q10 10 22 4", leaf.Dark(.3f), 5);
        // Without a fruit colour the tree is done; apples have to lie over the crown.
        if (fruit is not { } colour) return;
        foreach (var (x, y) in new[] { (-46, -72), (-28, -122), (8, -156), (38, -108), (0, -96) }) c.At(x, y, c => c.Apple(colour), .62f);
    }

    public static void Pine(this SKCanvas c, SKColor leaf, bool snowy = false)
    {
        c.Shape(Draw.Poly(5, -12, 2, -10, -34, 10, -34, 12, 2), Hue.Bark, 6, 5);
        // From the bottom up, so that each tier covers the tip of the one below. A tier is 78
        // high: the first runs from -26 to -104, the second from -76 to -154.
        foreach (var (y, half) in new[] { (-26, 62), (-76, 50), (-122, 36) })
        {
            c.At(0, y, c => c.Marked(Draw.Poly(14, 0, -78, half, 0, -half, 0), leaf, () =>
            {
                // The snow is wider than the tier at this height and relies on Marked to keep it
                // within the outline.
                if (snowy) c.Area("M-60 -90 V-28 Q-42 -10 -28 -26 Q-14 -10 0 -26 Q14 -10 28 -26 Q42 -10 60 -28 V-90Z", Hue.Snow);
            }, 6, 7));
        }
    }

    public static void Mushroom(this SKCanvas c, SKColor cap, float ink = 6)
    {
        c.Shape(Brush.Even(0, -110, 34, -104, 40, -50, 54, -6, 30, 3, 0, 4), Hue.Cream, ink, 9);
        c.At(0, -94, c => c.ToadstoolCap(cap, ink));
    }

    /// <summary>A palm's trunk, which ends at (30, -230).</summary>
    public static void PalmTrunk(this SKCanvas c) =>
        c.Marked(Brush.Outline("M-24 2 Q-26 -130 16 -234 L44 -226 Q12 -120 24 2 Q0 10 -24 2Z"), Tone.Wood, () => c.Line(
            "M-30 -36 q30 14 60 0 M-30 -78 q30 16 60 4 M-24 -122 q28 18 58 8 M-12 -166 q24 18 54 12", Tone.Wood.Dark(.35f), 5), 6, 7);

    public static void PalmCrown(this SKCanvas c)
    {
        const string Frond = "M0 0 Q50 -58 104 -22 Q128 -4 132 26 L106 8 L98 18 L76 0 L66 10 Q34 -2 0 8Z";
        // The shaded fronds come first and the bright ones last, in front.
        foreach (var (turn, size, shade) in new[] { (-58, .8f, .2f), (22, .86f, .14f), (-20, 1, 0) })
        {
            // The scale thins the ink too, so it is divided out: 6 / .8 = 7.5, which is 6 again at
            // size .8.
            c.BothSides(() => c.At(0, 0, c => c.Shape(Frond, Hue.Cactus.Dark(shade), 6 / size, 6), size, turn));
        }
        foreach (var (x, y) in new[] { (-16, 12), (16, 12), (0, 24) }) c.Ball(x, y, 14, 14, Tone.Leather);
    }

    public static void Palm(this SKCanvas c)
    {
        c.PalmTrunk();
        // This is the trunk's end. If that moves, this point and any crown placed by hand must
        // follow.
        c.At(30, -230, PalmCrown);
    }

    public static void Saguaro(this SKCanvas c, float ink = 6)
    {
        c.Shape("M-26 2 V-70 H-42 Q-76 -70 -76 -104 V-136 A17 17 0 0 1 -42 -136 V-110 Q-42 -102 -26 -102 V-184 A26 26 0 0 1 26 -184 " +
            "V-128 Q42 -128 42 -136 V-156 A17 17 0 0 1 76 -156 V-130 Q76 -96 42 -96 H26 V2 Q0 9 -26 2Z", Hue.Cactus, ink, 7);
        c.Line("M-9 -184 V-12 M9 -184 V-12 M-59 -134 V-104 M59 -154 V-130", Hue.Cactus.Dark(.24f), 3.5f);
    }

    /// <summary>A tree without leaves; its long bough ends at (-104, -176).</summary>
    public static void BareTree(this SKCanvas c, SKColor bark)
    {
        const string Boughs = "M0 -90 Q-10 -140 -56 -150 Q-92 -154 -104 -176 M0 -110 Q30 -150 14 -196 Q6 -226 30 -238 " +
            "M16 -150 Q56 -148 68 -184 M-46 -150 Q-52 -184 -32 -204";
        const string Twigs = "M-104 -176 q-4 -14 6 -24 M14 -196 q-16 -8 -18 -30 M52 -158 q22 6 34 -6 M30 -238 q14 -4 14 -18 " +
            "M68 -184 q0 -14 12 -20 M-32 -204 q4 -12 -6 -22";
        // Painted here and again at the end, because the boughs' ink in between covers the places
        // where the twigs start.
        c.Rod(Twigs, bark.Light(.12f), 4);
        // Ink 23 wide under wood 12 wide leaves an edge of 5.5 on each side.
        c.Line(Boughs, Tone.Ink, 23);
        c.Shape("M-38 3 Q-10 -30 -18 -116 L16 -128 Q12 -40 40 3 Q0 10 -38 3Z", bark, 6, 0);
        // The boughs' wood comes after the trunk and covers its outline where they grow out;
        // painted earlier, each joint would keep a line across it.
        c.Line(Boughs, bark.Light(.12f), 12);
        c.Line(Twigs, bark.Light(.12f), 4);
        c.Dot(0, -58, 7, 12, Tone.Ink);
    }
}
