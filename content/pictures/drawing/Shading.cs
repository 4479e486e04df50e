using SkiaSharp;

namespace Pip.Content;

/// <summary>How a shape gets ink, light and shade. Light always comes from the upper left.</summary>
public static class Shading
{
    /// <summary>
    /// A toy-like body: ink round it, a soft gradient, a crisp shade at the lower right and a crisp light at the upper left.
    /// Parts of one picture share the box <paramref name="lit"/>, so that the light runs across all of them.
    /// </summary>
    public static void Solid(this SKCanvas canvas, SKPath shape, SKColor colour, float ink = 6, float relief = 6, SKRect? lit = null)
    {
        if (ink > 0) canvas.StrokeShape(shape, Tone.Ink, ink * 2);

        var box = lit ?? shape.Bounds;
        var down = OnScreen(canvas, .4f, .92f);
        var reach = (Math.Abs(down.X) * box.Width + Math.Abs(down.Y) * box.Height) / 2;
        var middle = new SKPoint(box.MidX, box.MidY);
        var half = new SKPoint(down.X * reach, down.Y * reach);
        using var gradient = Draw.Along(middle - half, middle + half, colour.Light(.24f), colour, colour.Dark(.13f));
        canvas.DrawPath(shape, gradient);
        if (relief <= 0) return;

        var away = OnScreen(canvas, relief, relief * 1.15f);
        canvas.Crescent(shape, -away.X, -away.Y, colour.Dark(.3f).Fade(.75f));
        canvas.Crescent(shape, away.X * .55f, away.Y * .55f, Tone.White.Fade(.45f));
    }

    /// <summary>A <see cref="Solid"/> box with round corners.</summary>
    public static void SolidBox(this SKCanvas canvas, SKRect box, float radius, SKColor colour, float ink = 6, float relief = 6)
    {
        using var shape = Draw.Round(box, radius);
        canvas.Solid(shape, colour, ink, relief);
    }

    /// <summary>The rim that is left of a shape when it is cut with itself moved by dx, dy.</summary>
    public static void Crescent(this SKCanvas canvas, SKPath shape, float dx, float dy, SKColor colour)
    {
        using var moved = shape.Moved(dx, dy);
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.ClipPath(shape, antialias: true);
        canvas.ClipPath(moved, SKClipOperation.Difference, antialias: true);
        canvas.FillShape(shape, colour);
    }

    /// <summary>Darker fibres: long ones for wood (.002, .05), soft spots for leather (.02, .03). A period makes them tile.</summary>
    public static void Grain(this SKCanvas canvas, SKPath shape, float acrossX, float acrossY, SKColor colour, float strength,
        int period = 0)
    {
        using var noise = period > 0
            ? RepeatingNoise(acrossX, acrossY, period)
            : SKShader.CreatePerlinNoiseFractalNoise(acrossX, acrossY, 3, 7);
        using var toColour = SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, colour.Red / 255f,
            0, 0, 0, 0, colour.Green / 255f,
            0, 0, 0, 0, colour.Blue / 255f,
            0, 0, 0, strength, -strength * .5f,
        ]);
        using var fibres = noise.WithColorFilter(toColour);
        using var paint = new SKPaint { IsAntialias = true, Shader = fibres };
        canvas.DrawPath(shape, paint);
    }

    public static void FillShape(this SKCanvas canvas, SKPath shape, SKColor colour)
    {
        using var fill = Draw.Fill(colour);
        canvas.DrawPath(shape, fill);
    }

    public static void StrokeShape(this SKCanvas canvas, SKPath shape, SKColor colour, float width)
    {
        using var pen = Draw.Pen(colour, width);
        canvas.DrawPath(shape, pen);
    }

    public static void FillBox(this SKCanvas canvas, SKRect box, float radius, SKColor colour)
    {
        using var fill = Draw.Fill(colour);
        canvas.DrawRoundRect(box, radius, radius, fill);
    }

    public static void StrokeBox(this SKCanvas canvas, SKRect box, float radius, SKColor colour, float width)
    {
        using var pen = Draw.Pen(colour, width);
        canvas.DrawRoundRect(box, radius, radius, pen);
    }

    static SKShader RepeatingNoise(float acrossX, float acrossY, int period)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(acrossX, acrossY, 3, 7, new SKSizeI(period, period));
        using var paint = new SKPaint { Shader = noise };
        using var surface = SKSurface.Create(new SKImageInfo(period, period));
        surface.Canvas.DrawPaint(paint);
        using var tile = surface.Snapshot();
        return tile.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    }

    // A direction on the screen, seen from a canvas that may be turned or mirrored.
    static SKPoint OnScreen(SKCanvas canvas, float x, float y)
    {
        var matrix = canvas.TotalMatrix;
        var scale = MathF.Sqrt(Math.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        return new((matrix.ScaleX * x + matrix.SkewY * y) / scale, (matrix.SkewX * x + matrix.ScaleY * y) / scale);
    }
}
