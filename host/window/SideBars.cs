/*
 * Covers the part of the window that the game's surface leaves free. Quilt paints one small tile
 * at the start, and the cloth's shader repeats it without end. Draw then lays cloth, a dark edge
 * and a dashed seam over one another, with the surface itself clipped out. The paints are shared
 * by all frames and live until Dispose.
 */
using SkiaSharp;

namespace Pip.Host;

/// <summary>What fills the window around the portrait surface: dark quilted cloth, with the game sewn onto it.</summary>
sealed class SideBars : IDisposable
{
    const int QuiltSize = 96;
    const float InkWidth = 10;
    const float SeamDistance = 26;
    const float StitchLength = 22;

    readonly SKPaint cloth = new() { Shader = Quilt() };
    readonly SKPaint ink = new() { Color = new SKColor(0x14, 0x0E, 0x24) };

    /// <summary>
    /// Round caps add half the stroke's width, 2.5, to both ends of a dash, so a stitch looks 27
    /// long and the gap 17.
    /// </summary>
    readonly SKPaint seam = new()
    {
        IsAntialias = true,
        Color = new SKColor(0xEF, 0xD6, 0xA2, 0x70),
        StrokeWidth = 5,
        StrokeCap = SKStrokeCap.Round,
        Style = SKPaintStyle.Stroke,
        PathEffect = SKPathEffect.CreateDash([StitchLength, StitchLength], 0),
    };

    /// <summary>Draws everywhere but on the surface, which is given in the window's pixels.</summary>
    public void Draw(SKCanvas canvas, Vector2 windowSize, Rect surface)
    {
        if (surface.Size == windowSize) return;
        canvas.Save();
        // The clip is set while the canvas still counts in the window's pixels, as the surface
        // does. It lets the shapes below run across the game without touching it.
        canvas.ClipRect(surface.ToSkia(), SKClipOperation.Difference);
        // From here on the surface's corner is the origin and lengths are in canvas units, so
        // quilt and stitches move and grow with the game.
        canvas.Translate(surface.Min.X, surface.Min.Y);
        canvas.Scale(Screen.PixelsPerCanvasUnit);

        var game = new Rect(default, surface.Size / Screen.PixelsPerCanvasUnit);
        var (min, max) = (game.Grown(SeamDistance).Min, game.Grown(SeamDistance).Max);
        canvas.DrawPaint(cloth);
        canvas.DrawRect(game.Grown(InkWidth).ToSkia(), ink);
        // Four lines rather than a rectangle: each starts its dashes anew, so the stitches on
        // opposite sides lie level.
        canvas.DrawLine(min.X, min.Y, min.X, max.Y, seam);
        canvas.DrawLine(max.X, min.Y, max.X, max.Y, seam);
        canvas.DrawLine(min.X, min.Y, max.X, min.Y, seam);
        canvas.DrawLine(min.X, max.Y, max.X, max.Y, seam);
        canvas.Restore();
    }

    public void Dispose()
    {
        cloth.Dispose();
        ink.Dispose();
        seam.Dispose();
    }

    static SKShader Quilt()
    {
        using var tile = SKSurface.Create(new SKImageInfo(QuiltSize, QuiltSize));
        using var fold = new SKPaint { IsAntialias = true, Color = new SKColor(0x22, 0x1A, 0x3C), StrokeWidth = 5 };
        tile.Canvas.Clear(new SKColor(0x29, 0x20, 0x47));
        // Both folds run from corner to corner, so they meet those of the neighbouring tiles and
        // form unbroken diamonds.
        tile.Canvas.DrawLine(0, 0, QuiltSize, QuiltSize, fold);
        tile.Canvas.DrawLine(0, QuiltSize, QuiltSize, 0, fold);
        using var image = tile.Snapshot();
        return image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
