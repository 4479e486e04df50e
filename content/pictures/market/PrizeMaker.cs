/*
 * Paints the rewards of a stage and the pieces of its rank list. Chests yields a closed and an
 * open picture for each colour, and both finish with the same Trunk. Metals sets the colour of the
 * first three places for the podium, the medals and the rank rows alike.
 */
using Pip.Content.Figures;
using SkiaSharp;

namespace Pip.Content.Market;

/// <summary>What a stage has to win: three small chests, and the podium and medals of its rank list.</summary>
sealed class PrizeMaker : MarketMaker
{
    /// <summary>
    /// Ordered by place from index 0, so place 3 takes index 2. Reordering it recolours podium,
    /// medals and rows together.
    /// </summary>
    static readonly SKColor[] Metals = [Tone.Gold, Tone.Steel, Hue.Rust];

    protected override IEnumerable<Recipe> Recipes(ContentFolder content) =>
    [
        .. Chests("wood", Tone.Wood),
        .. Chests("blue", Tone.Blue),
        .. Chests("purple", Tone.Purple),
        Standing("podium", 820, 270, Podium),
        .. Metals.Select((metal, i) => Centred($"medal-{i + 1}", 100, 120, c => Medal(c, metal, i + 1))),
        .. Metals.Select((metal, i) =>
            Sliced($"rank-{i + 1}", 120, 80, 30, (c, body) => c.SolidBox(body.Grow(-3), 22, metal.Light(.55f), 4, 4))),
        Sliced("rank-even", 120, 80, 30, (c, body) => c.FillBox(body, 22, Tone.Sand.Fade(.3f))),
    ];

    /// <summary>
    /// The two pictures share a size and a trunk, so a chest can change to its open form without
    /// shifting. The ending "-open" tells them apart.
    /// </summary>
    static Recipe[] Chests(string name, SKColor colour) =>
    [
        Standing($"chest-{name}", 150, 150, c =>
        {
            c.GroundShadow(68);
            c.Shape("M-58 -52 V-68 Q-56 -100 -28 -100 H28 Q56 -100 58 -68 V-52Z", colour, 5.5f, 6);
            c.BothSides(() => c.Shape("M28 -52 V-76 Q28 -92 22 -101 H36 Q45 -92 45 -74 V-52Z", Tone.Gold, 4, 2));
            Trunk(c, colour);
        }),
        Standing($"chest-{name}-open", 150, 150, c =>
        {
            c.GroundShadow(68);
            c.Shape("M-54 -52 L-62 -96 Q-60 -124 -34 -124 H34 Q60 -124 62 -96 L54 -52Z", colour, 5.5f, 5);
            c.Shape("M-42 -52 L-48 -92 Q-46 -110 -28 -110 H28 Q46 -110 48 -92 L42 -52Z", Tone.Deep, 3.5f, 0);
            Trunk(c, colour);
        }),
    ];

    /// <summary>
    /// Must follow the lid: the trunk starts at -54 and covers the lid's lower edge at -52, and the
    /// clasp reaches up to -64 across the seam.
    /// </summary>
    static void Trunk(SKCanvas c, SKColor colour)
    {
        c.Shape(Draw.Poly(8, -57, -54, 57, -54, 52, 0, -52, 0), colour, 5.5f, 6);
        c.BothSides(() => c.Shape(Draw.Poly(3, 28, -55, 45, -55, 43, 1, 28, 1), Tone.Gold, 4, 2));
        c.Box(new(-13, -64, 13, -32), 7, Tone.Gold, 4);
        c.Line("M0 -52 v9", Tone.Ink, 7);
    }

    static void Podium(SKCanvas c)
    {
        // First place is painted last because its top spans -138 to 138 and overlaps each
        // neighbour's by 14.
        foreach (var (place, x, height) in new[] { (2, -262, 190), (3, 262, 156), (1, 0, 240) })
        {
            Board(c, new(x - 126, 20 - height, x + 126, 0), 10, Tone.Wood, 7);
            c.Box(new(x - 138, -height, x + 138, 34 - height), 12, Metals[place - 1], 7);
        }
    }

    static void Medal(SKCanvas c, SKColor metal, int place)
    {
        // The ribbons come first, so the disc hides where they meet.
        c.BothSides(() => c.Shape(Draw.Poly(3, 4, 10, 28, 4, 36, 50, 22, 42, 12, 54), Tone.Red, 4, 2));
        c.Ball(0, -12, 40, 40, metal);
        c.Text($"{place}", 0, -13, 46, Tone.White, Tone.Ink, thick: .2f);
    }
}
