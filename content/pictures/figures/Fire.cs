using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>Fire, for those who carry it and for the places where it burns.</summary>
static class Fire
{
    /// <summary>A flame, 100 high, that stands on the origin.</summary>
    public static void Flame(this SKCanvas c, SKColor outer, SKColor inner, float ink = 7)
    {
        c.Shape("M0 6 Q-42 4 -40 -32 Q-40 -50 -28 -66 Q-24 -52 -16 -50 Q-20 -82 10 -104 Q8 -78 24 -62 Q30 -66 32 -74 " +
            "Q44 -52 42 -30 Q40 4 0 6Z", outer, ink, 5);
        c.Area("M0 0 Q-22 -2 -20 -22 Q-16 -36 2 -56 Q6 -40 18 -30 Q26 -2 0 0Z", inner);
    }
}
