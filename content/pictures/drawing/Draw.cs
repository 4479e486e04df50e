using SkiaSharp;

namespace Pip.Content;

/// <summary>Paints and shapes. Whoever asks for one disposes of it.</summary>
public static class Draw
{
    public static SKPaint Fill(SKColor colour) => new() { IsAntialias = true, Color = colour };

    public static SKPaint Pen(SKColor colour, float width) => new()
    {
        IsAntialias = true,
        Color = colour,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>Colours evenly from one point to another.</summary>
    public static SKPaint Along(SKPoint from, SKPoint to, params SKColor[] colours) =>
        Shaded(SKShader.CreateLinearGradient(from, to, colours, SKShaderTileMode.Clamp));

    /// <summary>Colours evenly from top to bottom.</summary>
    public static SKPaint Down(float top, float bottom, params SKColor[] colours) => Along(new(0, top), new(0, bottom), colours);

    /// <summary>Colours evenly from a middle outwards.</summary>
    public static SKPaint Spot(float x, float y, float radius, params SKColor[] colours) =>
        Shaded(SKShader.CreateRadialGradient(new(x, y), radius, colours, SKShaderTileMode.Clamp));

    /// <summary>Colours as flat as ours take a third less without a filter, and are read twice as fast.</summary>
    public static byte[] ToPng(this SKSurface surface)
    {
        using var pixels = surface.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, zLibLevel: 7))!;
        return png.ToArray();
    }

    public static SKPath Path(Action<SKPathBuilder> build)
    {
        using var builder = new SKPathBuilder();
        build(builder);
        return builder.Detach();
    }

    public static SKPath Round(SKRect box, float radius) => Path(path => path.AddRoundRect(box, radius, radius, SKPathDirection.Clockwise));

    public static SKPath Oval(float x, float y, float rx, float ry) =>
        Path(path => path.AddOval(new(x - rx, y - ry, x + rx, y + ry), SKPathDirection.Clockwise));

    /// <summary>A closed soft curve through points given as x, y, x, y ...</summary>
    public static SKPath Blob(params float[] xy) => Path(path =>
    {
        var points = Points(xy);
        SKPoint At(int index) => points[(index + points.Length) % points.Length];
        static SKPoint Sixth(SKPoint step) => new(step.X / 6, step.Y / 6);

        path.MoveTo(At(0));
        for (var i = 0; i < points.Length; i++)
            path.CubicTo(At(i) + Sixth(At(i + 1) - At(i - 1)), At(i + 1) - Sixth(At(i + 2) - At(i)), At(i + 1));
        path.Close();
    });

    /// <summary>A straight-sided shape with rounded corners, given as x, y, x, y ...</summary>
    public static SKPath Poly(float radius, params float[] xy)
    {
        using var sharp = Path(path => path.AddPoly(Points(xy), true));
        return sharp.Rounded(radius);
    }

    public static SKPath Rounded(this SKPath shape, float radius)
    {
        using var effect = SKPathEffect.CreateCorner(radius);
        using var paint = new SKPaint { PathEffect = effect };
        return paint.GetFillPath(shape)!;
    }

    public static SKPath Moved(this SKPath shape, float dx, float dy) => Path(path => path.AddPath(shape, dx, dy, SKPathAddMode.Append));

    public static SKRect Grow(this SKRect box, float by) => SKRect.Inflate(box, by, by);

    public static SKRect Shift(this SKRect box, float dx, float dy) => new(box.Left + dx, box.Top + dy, box.Right + dx, box.Bottom + dy);

    static SKPoint[] Points(float[] xy) => [.. xy.Chunk(2).Select(pair => new SKPoint(pair[0], pair[1]))];

    static SKPaint Shaded(SKShader shader)
    {
        using (shader) return new() { IsAntialias = true, Shader = shader };
    }
}
