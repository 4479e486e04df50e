using SkiaSharp;

namespace Pip.Content;

/// <summary>Glows, rays and bursts.</summary>
public static class Lights
{
    public static void Glow(this SKCanvas canvas, float x, float y, float radius, SKColor colour)
    {
        using var light = Draw.Spot(x, y, radius, colour, colour.WithAlpha(0));
        canvas.DrawCircle(x, y, radius, light);
    }

    /// <summary>Rays round a glow, behind a prize or a stage.</summary>
    public static void Rays(this SKCanvas canvas, float x, float y, float radius, SKColor colour, float strength = .32f, int count = 14,
        float turn = 0)
    {
        using var light = Draw.Spot(0, 0, radius, colour.Fade(strength), colour.Fade(strength * .5f), colour.Fade(0));
        using var ray = Draw.Path(path => path.AddPoly([new(0, 0), new(-radius * .11f, -radius), new(radius * .11f, -radius)], true));
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Translate(x, y);
        canvas.RotateDegrees(turn);
        for (var i = 0; i < count; i++)
        {
            canvas.RotateDegrees(360f / count);
            canvas.DrawPath(ray, light);
        }
        canvas.Glow(0, 0, radius * .7f, colour.Fade(Math.Min(1, strength * 2)));
    }

    /// <summary>The jagged star behind a blow.</summary>
    public static void Burst(this SKCanvas canvas, float x, float y, float radius, SKColor outer, SKColor inner, int spikes = 11)
    {
        float[] Corner(int index, float size)
        {
            var (sin, cos) = MathF.SinCos(index * MathF.PI / spikes);
            var reach = size * (index % 2 == 1 ? .6f : index % 4 == 0 ? 1 : .86f);
            return [x + sin * reach, y - cos * reach];
        }
        SKPath Star(float size) => Draw.Poly(4, [.. Enumerable.Range(0, spikes * 2).SelectMany(index => Corner(index, size))]);

        using var large = Star(radius);
        using var small = Star(radius * .68f);
        canvas.Solid(large, outer, 6, 0);
        canvas.FillShape(small, inner);
    }
}
