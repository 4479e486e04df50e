using SkiaSharp;

namespace Pip.Engine;

/// <summary>
/// A text drawn once into a texture, so that its outlines aren't stroked every frame. At rest it has the screen's own pixels;
/// while its scale moves, a texture that is large enough is stretched.
/// </summary>
sealed class TextPicture
{
    const float LargestSide = 4096;
    const float LargestStretch = 1.15f;

    // A scale that swings stands still for a moment at each end.
    const int FramesToRest = 10;

    // Shares of the font size.
    public const float BaselineBelowMiddle = .36f;
    public const float CornerRadius = .1f;
    const float GradientHeight = .75f;
    const float Overshoot = .2f;

    int version;
    TextInk ink;
    float lastWantedScale;
    int stillFrames;

    public Texture? Texture { get; private set; }

    /// <summary>Pixels to a unit.</summary>
    public float Scale { get; private set; }

    /// <summary>The pixels around the block on every side.</summary>
    public float Margin { get; private set; }

    /// <summary>How far ink can lie outside a block, in units.</summary>
    public static float ReachOf(TextBlock block, in TextInk ink) =>
        block.FontSize * (Overshoot + ink.OutlineWidth / 2 + Math.Abs(ink.Drop));

    public void Refresh(TextBlock block, in TextInk newInk, float wantedScale, TextureCache cache)
    {
        var largest = LargestSide / (Math.Max(block.Size.X, block.Size.Y) + 2 * ReachOf(block, newInk));
        wantedScale = Math.Min(wantedScale, largest);
        stillFrames = wantedScale == lastWantedScale ? Math.Min(stillFrames + 1, FramesToRest) : 0;
        lastWantedScale = wantedScale;
        var isAtRest = stillFrames == FramesToRest || Texture is not { IsDisposed: false };

        var isCurrent = Texture is { IsDisposed: false } && version == block.Version && ink == newInk;
        if (isCurrent && (isAtRest ? wantedScale == Scale : wantedScale <= Scale * LargestStretch)) return;

        if (isAtRest) stillFrames = FramesToRest;

        // What grows is mostly on its way to its natural size or a little beyond.
        Scale = isAtRest ? wantedScale : Math.Min(Math.Max(wantedScale * LargestStretch, Screen.PixelsPerCanvasUnit), largest);
        (version, ink) = (block.Version, newInk);
        Texture?.Dispose();
        Texture = cache.Keep(new Texture(Render(block)));
    }

    SKImage Render(TextBlock block)
    {
        Margin = MathF.Ceiling(ReachOf(block, ink) * Scale);
        var pixels = block.Size * Scale + new Vector2(2 * Margin + 1);
        using var surface = SKSurface.Create(new SKImageInfo((int)pixels.X, (int)pixels.Y));
        var canvas = surface.Canvas;
        canvas.Translate(Margin, Margin);

        var size = block.FontSize * Scale;
        var runs = RunsOf(block);
        using var rounding = block.Content.Face == FontFace.Heavy ? SKPathEffect.CreateCorner(size * CornerRadius) : null;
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
            using var gradient = color == null ? GradientAbove(start.Y, size) : null;
            (paint.Color, paint.Shader) = ((color ?? ink.Top).ToSkia(), gradient);
            canvas.DrawText(blob, start.X, start.Y, paint);
            blob.Dispose();
        }
        return surface.Snapshot();
    }

    SKShader? GradientAbove(float baseline, float size) => ink.Bottom is not { } bottom ? null : SKShader.CreateLinearGradient(
        new SKPoint(0, baseline - size * GradientHeight), new SKPoint(0, baseline),
        [ink.Top.ToSkia(), bottom.ToSkia()], SKShaderTileMode.Clamp);

    /// <summary>The stretches of one line, face and colour, each with the start of its baseline in pixels.</summary>
    List<(SKTextBlob Blob, Vector2 Start, Color? Color)> RunsOf(TextBlock block)
    {
        List<(SKTextBlob, Vector2, Color?)> runs = [];
        List<ushort> glyphs = [];
        using var builder = new SKTextBlobBuilder();
        var size = block.FontSize * Scale;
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
            var middle = block.PositionOf(first) * Scale;
            runs.Add((builder.Build()!, new Vector2(middle.X, MathF.Round(size * BaselineBelowMiddle - middle.Y)), first.Color));
        }
        return runs;
    }
}
