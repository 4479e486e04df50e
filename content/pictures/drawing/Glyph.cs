using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Pip.Content;

/// <summary>A one-colour glyph taken apart, so that every part can have its own colour.</summary>
public sealed class Glyph
{
    public readonly List<SKPath> Parts = [], Holes = []; // both from the largest to the smallest
    static readonly ConcurrentDictionary<string, Glyph> known = [];
    static JsonElement icons;

    /// <summary>Reads an icon set in Iconify's JSON form.</summary>
    public static void Load(string file) => icons = JsonDocument.Parse(File.ReadAllBytes(file)).RootElement.GetProperty("icons");
    /// <summary>Adds a shape of our own, in the set's 512 x 512 units.</summary>
    public static void Add(string name, string path) => known[name] = new Glyph($"<path d=\"{path}\"/>");
    public static Glyph Get(string name) =>
        known.TryGetValue(name, out var g) ? g : known[name] = new Glyph(icons.GetProperty(name).GetProperty("body").GetString()!);

    Glyph(string svg)
    {
        using var all = Draw.Path(b =>
        {
            foreach (Match m in Regex.Matches(svg, " d=\"([^\"]+)\""))
            {
                using var p = SKPath.ParseSvgPathData(m.Groups[1].Value);
                b.AddPath(p, SKPathAddMode.Append);
            }
        });
        using var simple = all.Simplify();
        var contours = Contours(simple).Where(p => Area(p) > 30).OrderByDescending(Area).ToList();
        // A contour inside an even number of others is the rim of a part, any other is the rim of a hole.
        var around = contours.Select((c, i) => contours.Take(i).Where(o => o.Contains(c[0].X, c[0].Y)).ToList()).ToList();
        for (int i = 0; i < contours.Count; i++)
        {
            if (around[i].Count % 2 == 1)
            { Holes.Add(contours[i]); continue; }
            Parts.Add(Draw.Path(b =>
            {
                b.FillType = SKPathFillType.EvenOdd;
                b.AddPath(contours[i], SKPathAddMode.Append);
                for (int j = i + 1; j < contours.Count; j++)
                    if (around[j].Count == around[i].Count + 1 && around[j].Contains(contours[i]))
                        b.AddPath(contours[j], SKPathAddMode.Append);
            }));
        }
    }

    static List<SKPath> Contours(SKPath path)
    {
        var list = new List<SKPath>();
        var b = new SKPathBuilder();
        var p = new SKPoint[4];
        SKPathVerb verb;
        using var all = path.CreateRawIterator();
        while ((verb = all.Next(p)) != SKPathVerb.Done)
            switch (verb)
            {
                case SKPathVerb.Move:
                    b.MoveTo(p[0]);
                    break;
                case SKPathVerb.Line:
                    b.LineTo(p[1]);
                    break;
                case SKPathVerb.Quad:
                    b.QuadTo(p[1], p[2]);
                    break;
                case SKPathVerb.Conic:
                    b.ConicTo(p[1], p[2], all.ConicWeight());
                    break;
                case SKPathVerb.Cubic:
                    b.CubicTo(p[1], p[2], p[3]);
                    break;
                case SKPathVerb.Close:
                    b.Close();
                    list.Add(b.Detach());
                    break;
            }
        b.Dispose();
        return list;
    }

    static float Area(SKPath path)
    {
        var p = path.Points;
        float sum = 0;
        for (int i = 0; i < p.Length; i++)
        { var next = p[(i + 1) % p.Length]; sum += p[i].X * next.Y - next.X * p[i].Y; }
        return Math.Abs(sum / 2);
    }
}
