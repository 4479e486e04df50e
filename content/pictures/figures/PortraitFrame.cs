/*
 * Paints a coloured tile and, clipped to it, a figure scaled so that the square its Portrait names
 * fills the side.
 */
using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The rounded tile that holds a face.</summary>
static class PortraitFrame
{
    public static void FramedPortrait(this SKCanvas c, float side, Portrait portrait, Action<SKCanvas> paint)
    {
        var ink = side * .045f;
        using var tile = Draw.Round(SKRect.Create(side, side).Grow(-ink - 1), side * .25f);
        c.Solid(tile, portrait.Ground, ink, ink);
        c.Save();
        c.ClipPath(tile, antialias: true);
        var scale = side / portrait.Side;
        // Puts MiddleY on the tile's middle: with side 192, Portrait side 310 and MiddleY -130,
        // the feet land at about 176.5.
        c.At(side / 2, side / 2 - portrait.MiddleY * scale, paint, scale);
        c.Restore();
    }
}
