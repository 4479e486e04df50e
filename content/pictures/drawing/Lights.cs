/*
 * Paints light as gradients and blurred lines straight onto a canvas; Rays turns one wedge about
 * its tip and finishes with a Glow over the middle.
 */
using SkiaSharp;

namespace Pip.Content;

/// <summary>Glows and rays.</summary>
public static class Lights
{
    public static void Glow(this SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        using var light = Draw.Spot(x, y, radius, colour, colour.WithAlpha(0));
        canvas.DrawCircle(x, y, radius, light);
    }

    /// <summary>A soft light along a shape's edge.</summary>
    public static void Halo(this SKCanvas canvas, SKPath shape, SKColor colour, float width, float softness)
    {
        using var pen = Draw.Pen(colour, width);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
        pen.MaskFilter = blur;
        canvas.DrawPath(shape, pen);
    }

    /// <summary>Rays round a glow, behind a prize or a stage.</summary>
    public static void Rays(this SKCanvas canvas, float x, float y, float radius, SKColor colour, float strength = .32f, int count = 14)
    {
        // The gradient's centre is the wedge's tip, so it stays right at every turn. With 14 rays
        // each step is 25.7 degrees and a wedge spans about 12.6, so light and gap are nearly
        // equal.
        using var light = Draw.Spot(0, 0, radius, colour.Fade(strength), colour.Fade(strength * .5f), colour.Fade(0));
        using var ray = Draw.Path(path => path.AddPoly([new(0, 0), new(-radius * .11f, -radius), new(radius * .11f, -radius)], true));
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        for (var i = 0; i < count; i++)
        {
            canvas.RotateDegrees(360f / count);
            canvas.DrawPath(ray, light);
        }
        // Fade casts to a byte, so a share above 1 would overflow; hence the cap.
        canvas.Glow(0, 0, radius * .7f, colour.Fade(Math.Min(1, strength * 2)));
    }
}
