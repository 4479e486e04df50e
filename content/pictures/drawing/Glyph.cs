using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pip.Content;

/// <summary>A one-colour glyph taken apart, so that every part can have its own colour.</summary>
public sealed class Glyph
{
    const float SpeckArea = 30;

    static readonly ConcurrentDictionary<string, Glyph> Known = [];
    static JsonElement icons;

    Glyph(IEnumerable<string> pathData)
    {
        using var all = Draw.Path(path =>
        {
            foreach (var data in pathData)
            {
                using var parsed = SKPath.ParseSvgPathData(data);
                path.AddPath(parsed, SKPathAddMode.Append);
            }
        });
        using var simple = all.Simplify();
        var rims = Contours(simple).Where(rim => Area(rim) > SpeckArea).OrderByDescending(Area).ToList();
        var around = rims.Select((rim, index) => rims.Take(index).Where(larger => larger.Contains(rim[0].X, rim[0].Y)).ToList()).ToList();

        // A contour inside an even number of others is the rim of a part, any other is the rim of a hole.
        foreach (var (rim, outer) in rims.Zip(around))
        {
            if (outer.Count % 2 == 1) Holes.Add(rim);
            else Parts.Add(Pierced(rim, rims.Where((_, index) => around[index].Count == outer.Count + 1 && around[index].Contains(rim))));
        }
    }

    /// <summary>From the largest to the smallest.</summary>
    public List<SKPath> Parts { get; } = [];

    /// <summary>From the largest to the smallest.</summary>
    public List<SKPath> Holes { get; } = [];

    /// <summary>Reads an icon set in Iconify's JSON form.</summary>
    public static void Load(string file) => icons = JsonDocument.Parse(File.ReadAllBytes(file)).RootElement.GetProperty("icons");

    /// <summary>Adds a shape of our own, in the set's 512 x 512 units.</summary>
    public static void Add(string name, string path) => Known[name] = new Glyph([path]);

    public static Glyph Get(string name) => Known.GetOrAdd(name, FromIconSet);

    /// <summary>The box round all parts when they are turned by some degrees.</summary>
    public SKRect Bounds(float angle)
    {
        using var turned = Draw.Path(path =>
        {
            foreach (var part in Parts) path.AddPath(part, SKMatrix.CreateRotationDegrees(angle), SKPathAddMode.Append);
        });
        return turned.TightBounds;
    }

    static Glyph FromIconSet(string name) => icons.TryGetProperty(name, out var icon)
        ? new(Regex.Matches(icon.GetProperty("body").GetString()!, " d=\"([^\"]+)\"").Select(match => match.Groups[1].Value))
        : throw new ContentException($"glyph \"{name}\": not in the icon set");

    static SKPath Pierced(SKPath rim, IEnumerable<SKPath> holes) => Draw.Path(path =>
    {
        path.FillType = SKPathFillType.EvenOdd;
        foreach (var contour in holes.Prepend(rim)) path.AddPath(contour, SKPathAddMode.Append);
    });

    static IEnumerable<SKPath> Contours(SKPath path)
    {
        using var contour = new SKPathBuilder();
        using var steps = path.CreateRawIterator();
        var points = new SKPoint[4];
        for (var verb = steps.Next(points); verb != SKPathVerb.Done; verb = steps.Next(points))
        {
            if (verb == SKPathVerb.Move) contour.MoveTo(points[0]);
            else if (verb == SKPathVerb.Line) contour.LineTo(points[1]);
            else if (verb == SKPathVerb.Quad) contour.QuadTo(points[1], points[2]);
            else if (verb == SKPathVerb.Conic) contour.ConicTo(points[1], points[2], steps.ConicWeight());
            else if (verb == SKPathVerb.Cubic) contour.CubicTo(points[1], points[2], points[3]);
            else
            {
                contour.Close();
                yield return contour.Detach();
            }
        }
    }

    // Of the polygon through the control points: near enough to put contours in order.
    static float Area(SKPath contour)
    {
        var points = contour.Points;
        var twice = 0f;
        foreach (var (point, next) in points.Zip(points.Skip(1).Append(points[0]))) twice += point.X * next.Y - next.X * point.Y;
        return Math.Abs(twice / 2);
    }
}
