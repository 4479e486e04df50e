using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>What grows on golems and in the volcano.</summary>
static class Crystals
{
    /// <summary>One pointed crystal, 90 high, that stands on the origin.</summary>
    public static void Crystal(this SKCanvas c, SKColor colour) =>
        c.Marked(Draw.Poly(4, -14, 2, -22, -60, 0, -90, 22, -60, 14, 2), colour,
            () => c.Area("M0 -90 L4 -56 L2 4 H30 V-90Z", colour.Dark(.2f)), 7, 3);
}
