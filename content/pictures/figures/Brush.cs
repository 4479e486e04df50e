using SkiaSharp;

namespace Pip.Content.Figures;

/// <summary>The few strokes that all figures and places are made of. Outlines in strings are SVG path data; y points down.</summary>
static class Brush
{
    /// <summary>A lit shape with ink round it; it disposes of the outline.</summary>
    public static void Shape(this SKCanvas c, SKPath outline, SKColor colour, float ink = 5, float relief = 6)
    {
        using (outline) c.Solid(outline, colour, ink, relief);
    }

    public static void Shape(this SKCanvas c, string outline, SKColor colour, float ink = 5, float relief = 6) =>
        c.Shape(Outline(outline), colour, ink, relief);

    /// <summary>A lit shape with marks on it that end at its edge.</summary>
    public static void Marked(this SKCanvas c, SKPath outline, SKColor colour, Action marks, float ink = 6, float relief = 9)
    {
        using (outline)
        {
            c.Solid(outline, colour, ink, 0);
            c.Save();
            c.ClipPath(outline, antialias: true);
            marks();
            c.Restore();
            c.Crescent(outline, -relief, -relief * 1.15f, colour.Dark(.55f).Fade(.32f));
            c.Crescent(outline, relief * .55f, relief * .63f, Tone.White.Fade(.4f));
        }
    }

    public static void Ball(this SKCanvas c, float x, float y, float rx, float ry, SKColor colour, float ink = 5) =>
        c.Shape(Draw.Oval(x, y, rx, ry), colour, ink, Math.Clamp(Math.Min(rx, ry) / 4, 2, 9));

    public static void Box(this SKCanvas c, SKRect box, float radius, SKColor colour, float ink = 5) =>
        c.Shape(Draw.Round(box, radius), colour, ink, Math.Clamp(Math.Min(box.Width, box.Height) / 7, 2, 9));

    /// <summary>A thick line with ink round it: a strap, a stick, a thin leg.</summary>
    public static void Rod(this SKCanvas c, string way, SKColor colour, float width, float ink = 4.5f)
    {
        c.Line(way, Tone.Ink, width + 2 * ink);
        c.Line(way, colour, width);
    }

    public static void Dot(this SKCanvas c, float x, float y, float rx, float ry, SKColor colour)
    {
        using var fill = Draw.Fill(colour);
        c.DrawOval(x, y, rx, ry, fill);
    }

    public static void Area(this SKCanvas c, string outline, SKColor colour)
    {
        using var path = Outline(outline);
        c.FillShape(path, colour);
    }

    public static void Line(this SKCanvas c, string way, SKColor colour, float width)
    {
        using var path = Outline(way);
        c.StrokeShape(path, colour, width);
    }

    /// <summary>Draws with the origin moved, turned clockwise and scaled.</summary>
    public static void At(this SKCanvas c, float x, float y, Action<SKCanvas> draw, float scale = 1, float turn = 0, bool mirror = false)
    {
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(turn);
        c.Scale(mirror ? -scale : scale, scale);
        draw(c);
        c.Restore();
    }

    /// <summary>Draws something mirrored, then as it is.</summary>
    public static void BothSides(this SKCanvas c, Action draw)
    {
        c.At(0, 0, _ => draw(), mirror: true);
        draw();
    }

    /// <summary>The shadow of something that stands at the origin.</summary>
    public static void GroundShadow(this SKCanvas c, float radius) => c.Dot(4, 2, radius, radius * .26f, Tone.Ink.Fade(.28f));

    public static SKPath Outline(string pathData) =>
        SKPath.ParseSvgPathData(pathData) ?? throw new ContentException($"pictures: \"{pathData}\" is no path data");

    /// <summary>A soft, symmetrical outline from the points of its right half, top to bottom.</summary>
    public static SKPath Even(params float[] right)
    {
        var left = right.Chunk(2).Reverse().Where(point => point[0] != 0).SelectMany(point => new[] { -point[0], point[1] });
        return Draw.Blob([.. right, .. left]);
    }

    /// <summary>The one outline of overlapping circles, given as x, y, radius, x, y, radius ...</summary>
    public static SKPath Puffs(params float[] circles)
    {
        using var all = Draw.Path(builder =>
        {
            foreach (var circle in circles.Chunk(3)) builder.AddCircle(circle[0], circle[1], circle[2], SKPathDirection.Clockwise);
        });
        return all.Simplify();
    }

    /// <summary>An oval whose edge has points: fur, thorns, a star. They stand out by the share <paramref name="depth"/>.</summary>
    public static SKPath Spiky(float x, float y, float rx, float ry, int points, float depth, float rounding = 8) =>
        Draw.Poly(rounding, [.. Enumerable.Range(0, points * 2).SelectMany(i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var reach = i % 2 == 0 ? 1 : 1 - depth;
            return new[] { x + sin * rx * reach, y - cos * ry * reach };
        })]);
}
