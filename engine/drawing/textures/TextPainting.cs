using SkiaSharp;

namespace Pip.Engine;

/// <summary>Takes from a block all that painting it needs, so that this can be done on any thread while the block changes.</summary>
/// <param name="scale">Pixels to a unit.</param>
/// <param name="margin">The pixels around the block on every side.</param>
sealed class TextPainting(TextBlock block, TextInk ink, float scale, float margin)
{
    // Shares of the font size.
    public const float BaselineBelowMiddle = .36f;
    public const float CornerRadius = .1f;
    const float GradientHeight = .75f;

    readonly Vector2 pixels = block.Size * scale + new Vector2(2 * margin + 1);
    readonly float size = block.FontSize * scale;
    readonly bool isRounded = block.Content.Face == FontFace.Heavy;
    readonly List<(SKTextBlob Blob, Vector2 Start, Color? Color)> runs = RunsOf(block, scale);

    /// <summary>The library must still make their outlines, which takes longer than all the rest.</summary>
    public bool HasNewLetters { get; } = HasNew(block, scale);

    /// <summary>Only once.</summary>
    public Pixels Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)pixels.X, (int)pixels.Y));
        var canvas = surface.Canvas;
        canvas.Translate(margin, margin);

        using var rounding = isRounded ? SKPathEffect.CreateCorner(size * CornerRadius) : null;
        using var paint = new SKPaint { IsAntialias = true, PathEffect = rounding, StrokeJoin = SKStrokeJoin.Round };
        if (ink.Outline.A > 0)
        {
            (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.StrokeAndFill, size * ink.OutlineWidth, ink.Outline.ToSkia());
            foreach (var run in runs)
            {
                if (ink.Drop != 0) canvas.DrawText(run.Blob, run.Start.X, run.Start.Y + size * ink.Drop, paint);
                canvas.DrawText(run.Blob, run.Start.X, run.Start.Y, paint);
            }
        }

        paint.Style = SKPaintStyle.Fill;
        foreach (var (blob, start, color) in runs)
        {
            using var gradient = color == null ? GradientAbove(start.Y) : null;
            (paint.Color, paint.Shader) = ((color ?? ink.Top).ToSkia(), gradient);
            canvas.DrawText(blob, start.X, start.Y, paint);
            blob.Dispose();
        }
        return new Pixels(surface.Snapshot());
    }

    SKShader? GradientAbove(float baseline) => ink.Bottom is not { } bottom ? null : SKShader.CreateLinearGradient(
        new SKPoint(0, baseline - size * GradientHeight), new SKPoint(0, baseline),
        [ink.Top.ToSkia(), bottom.ToSkia()], SKShaderTileMode.Clamp);

    static bool HasNew(TextBlock block, float scale)
    {
        var hasNew = false;
        foreach (ref readonly var letter in block.Letters)
            hasNew |= letter.Glyph.Typeface?.IsNew(letter.Glyph.Id, block.FontSize * scale) == true;
        return hasNew;
    }

    /// <summary>The stretches of one line, face and colour, each with the start of its baseline in pixels.</summary>
    static List<(SKTextBlob Blob, Vector2 Start, Color? Color)> RunsOf(TextBlock block, float scale)
    {
        List<(SKTextBlob, Vector2, Color?)> runs = [];
        List<ushort> glyphs = [];
        using var builder = new SKTextBlobBuilder();
        var size = block.FontSize * scale;
        for (var rest = block.Letters; rest.Length > 0; rest = rest[glyphs.Count..])
        {
            var first = rest[0];
            glyphs.Clear();
            foreach (ref readonly var letter in rest)
            {
                if (letter.Line != first.Line || letter.Color != first.Color || letter.Glyph.Typeface != first.Glyph.Typeface) break;
                glyphs.Add(letter.Glyph.Id);
            }
            if (first.Glyph.Typeface is not { IsDestroyed: false } typeface) continue;

            builder.AddRun([.. glyphs], typeface.AtSize(size * first.Glyph.Scale));
            var middle = block.PositionOf(first) * scale;
            runs.Add((builder.Build()!, new Vector2(middle.X, MathF.Round(size * BaselineBelowMiddle - middle.Y)), first.Color));
        }
        return runs;
    }
}
