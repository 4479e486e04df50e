using SkiaSharp;

namespace Pip.Content;

/// <summary>Shapes, paints, and <see cref="Solid"/>, the one recipe behind every picture, toy and widget.</summary>
public static class Draw
{
    /// <summary>Turns whatever is drawn through it white and leaves the ink: the flash of something that was hit.</summary>
    public static readonly SKColorFilter Hit = SKColorFilter.CreateColorMatrix(
        [1, 2, .4f, 0, -.24f, .9f, 1.9f, .4f, 0, -.28f, .9f, 1.8f, .4f, 0, -.3f, 0, 0, 0, 1, 0]);

    /// <summary>The grey state of a picture or a button: not now, but it still answers a press with the reason.</summary>
    public static readonly SKColorFilter Grey = SKColorFilter.CreateColorMatrix(
        [.26f, .5f, .1f, 0, .04f, .25f, .49f, .1f, 0, .03f, .24f, .47f, .1f, 0, .03f, 0, 0, 0, 1, 0]);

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

    /// <summary>Colours evenly from top to bottom.</summary>
    public static SKPaint Down(float top, float bottom, params SKColor[] colours) =>
        Shaded(SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colours, SKShaderTileMode.Clamp));
    /// <summary>Colours evenly from a middle outwards.</summary>
    public static SKPaint Spot(float x, float y, float radius, params SKColor[] colours) =>
        Shaded(SKShader.CreateRadialGradient(new(x, y), radius, colours, SKShaderTileMode.Clamp));
    static SKPaint Shaded(SKShader shader) => new() { IsAntialias = true, Shader = shader };

    public static SKPath Path(Action<SKPathBuilder> build) { using var b = new SKPathBuilder(); build(b); return b.Detach(); }
    public static SKPath Round(SKRect r, float radius) => Path(b => b.AddRoundRect(r, radius, radius, SKPathDirection.Clockwise));
    public static SKPath Oval(float x, float y, float rx, float ry)
        => Path(b => b.AddOval(new(x - rx, y - ry, x + rx, y + ry), SKPathDirection.Clockwise));
    public static SKPath Moved(this SKPath p, float dx, float dy) => Path(b => b.AddPath(p, dx, dy, SKPathAddMode.Append));
    public static SKRect Grow(this SKRect r, float d) => new(r.Left - d, r.Top - d, r.Right + d, r.Bottom + d);
    public static SKRect Shift(this SKRect r, float dx, float dy) => new(r.Left + dx, r.Top + dy, r.Right + dx, r.Bottom + dy);

    /// <summary>A closed soft curve through points given as x, y, x, y ...</summary>
    public static SKPath Blob(params float[] xy)
    {
        int n = xy.Length / 2;
        SKPoint At(int i) => new(xy[(i + n) % n * 2], xy[(i + n) % n * 2 + 1]);
        return Path(b =>
        {
            b.MoveTo(At(0));
            for (int i = 0; i < n; i++)
            {
                SKPoint before = At(i - 1), from = At(i), to = At(i + 1), after = At(i + 2);
                b.CubicTo(from.X + (to.X - before.X) / 6, from.Y + (to.Y - before.Y) / 6, to.X - (after.X - from.X) / 6,
                    to.Y - (after.Y - from.Y) / 6, to.X, to.Y);
            }
            b.Close();
        });
    }

    /// <summary>A straight-sided shape with rounded corners.</summary>
    public static SKPath Poly(float radius, params float[] xy)
    {
        using var sharp = Path(b => b.AddPoly([.. xy.Chunk(2).Select(p => new SKPoint(p[0], p[1]))], true));
        return sharp.Rounded(radius);
    }

    public static SKPath Rounded(this SKPath p, float radius)
    {
        using var effect = SKPathEffect.CreateCorner(radius);
        using var paint = new SKPaint { PathEffect = effect };
        return paint.GetFillPath(p)!;
    }

    /// <summary>
    /// A toy-like body: ink round it, a soft gradient, a crisp shade at the lower right and a crisp light at the upper left.
    /// Parts of one picture share the box <paramref name="lit"/>, so that the light runs across all of them.
    /// </summary>
    public static void Solid(this SKCanvas c, SKPath shape, SKColor colour, float ink = 6, float relief = 6, SKRect? lit = null)
    {
        var box = lit ?? shape.Bounds;
        SKPoint down = OnScreen(c, .4f, .92f), away = OnScreen(c, 1, 1.15f);
        float half = (Math.Abs(down.X) * box.Width + Math.Abs(down.Y) * box.Height) / 2;
        if (ink > 0)
        { using var line = Pen(Tone.Ink, ink * 2); c.DrawPath(shape, line); }
        SKPoint from = new(box.MidX - down.X * half, box.MidY - down.Y * half), to = new(box.MidX + down.X * half, box.MidY + down.Y * half);
        using var fill = Shaded(SKShader.CreateLinearGradient(from, to, [colour.Light(.24f), colour, colour.Dark(.13f)], SKShaderTileMode.Clamp));
        c.DrawPath(shape, fill);
        if (relief <= 0)
            return;
        c.Crescent(shape, -relief * away.X, -relief * away.Y, colour.Dark(.3f).Fade(.75f));
        c.Crescent(shape, relief * .55f * away.X, relief * .55f * away.Y, Tone.White.Fade(.45f));
    }

    // A direction on the screen, seen from a canvas that may be turned or mirrored.
    static SKPoint OnScreen(SKCanvas c, float x, float y)
    {
        var m = c.TotalMatrix;
        float scale = MathF.Sqrt(Math.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY));
        return new((m.ScaleX * x + m.SkewY * y) / scale, (m.SkewX * x + m.ScaleY * y) / scale);
    }

    /// <summary>The rim that is left of a shape when it is cut with itself moved by dx, dy.</summary>
    public static void Crescent(this SKCanvas c, SKPath shape, float dx, float dy, SKColor colour)
    {
        using var moved = shape.Moved(dx, dy);
        using var fill = Fill(colour);
        c.Save();
        c.ClipPath(shape, antialias: true);
        c.ClipPath(moved, SKClipOperation.Difference, true);
        c.DrawPath(shape, fill);
        c.Restore();
    }

    /// <summary>Darker fibres: long ones for wood (.002, .05), soft spots for leather (.02, .03).</summary>
    public static void Grain(this SKCanvas c, SKPath shape, float acrossX, float acrossY, SKColor colour, float strength)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(acrossX, acrossY, 3, 7);
        using var toAlpha = SKColorFilter.CreateColorMatrix(
            [0, 0, 0, 0, colour.Red / 255f, 0, 0, 0, 0, colour.Green / 255f, 0, 0, 0, 0, colour.Blue / 255f, 0, 0, 0, strength, -strength * .5f]);
        using var paint = Fill(colour);
        paint.Shader = noise.WithColorFilter(toAlpha);
        c.DrawPath(shape, paint);
    }
}
