using SkiaSharp;

namespace Pip.Content;

/// <summary>Coloured comic pictures made from glyphs.</summary>
public static class Pictures
{
    /// <summary>
    /// Recipes by name: "glyph part-colours / hole-colours", both from the largest to the smallest. The last part colour serves for
    /// all further parts. A hole without a colour is ink, one with "-" stays open. Colours are the names in Tone or #RRGGBB.
    /// </summary>
    public static readonly Dictionary<string, string> Book = [];
    static readonly Dictionary<string,
        SKColor> named = typeof(Tone).GetFields().ToDictionary(f => f.Name.ToLowerInvariant(), f => (SKColor)f.GetValue(null)!);

    /// <summary>Reads lines "name: recipe" and "shape name: path data"; # starts a remark.</summary>
    public static void Load(string file)
    {
        foreach (var line in File.ReadLines(file).Where(l => l.Contains(':') && !l.StartsWith('#')))
        {
            int colon = line.IndexOf(':');
            string name = line[..colon].Trim(), value = line[(colon + 1)..].Trim();
            if (name.StartsWith("shape "))
                Glyph.Add(name[6..], value);
            else
                Book[name] = value;
        }
    }

    static SKColor[] Colours(IEnumerable<string> words) =>
        [.. words.Select(w => w == "-" ? SKColors.Transparent : named.TryGetValue(w, out var colour) ? colour : SKColor.Parse(w))];

    /// <summary>Draws a picture as large as fits the box, with one ink width for all sizes that stand side by side.</summary>
    public static void Picture(this SKCanvas c, string recipe, SKRect box, float ink = 0, float angle = 0, bool mirror = false,
        bool hit = false, SKColor? rim = null, bool ground = false)
    {
        if (Book.TryGetValue(recipe, out var known))
            recipe = known;
        var sides = recipe.Split('/', StringSplitOptions.TrimEntries);
        var words = sides[0].Split(' ');
        var glyph = Glyph.Get(words[0]);
        var parts = Colours(words.Skip(1));
        var holes = sides.Length > 1 ? Colours(sides[1].Split(' ')) : [];
        float size = Math.Min(box.Width, box.Height);
        if (ink == 0)
            ink = Math.Clamp(size * .036f, 2.5f, 7);

        using var upright = Draw.Path(b => { foreach (var p in glyph.Parts) b.AddPath(p, SKPathAddMode.Append); });
        using var turned = Draw.Path(b => b.AddPath(upright, SKMatrix.CreateRotationDegrees(angle), SKPathAddMode.Append));
        SKRect whole = upright.TightBounds, seen = turned.TightBounds;
        float room = 2 * ink + (rim == null ? 0 : 12);
        float scale = Math.Min((box.Width - room) / seen.Width, (box.Height - room) / seen.Height),
            relief = Math.Clamp(size * .022f, 1.5f, 6) / scale;
        if (ground)
        { using var shadow = Draw.Fill(Tone.Ink.Fade(.28f)); c.DrawOval(box.MidX, box.Bottom - ink, size * .42f, size * .11f, shadow); }
        c.Save();
        c.Translate(box.MidX, box.MidY);
        c.Scale(mirror ? -scale : scale, scale);
        c.Translate(-seen.MidX, -seen.MidY);
        c.RotateDegrees(angle);
        if (hit)
        { using var flash = new SKPaint { ColorFilter = Draw.Hit }; c.SaveLayer(flash); }

        void Silhouette(SKColor colour, float width)
        {
            using var pen = Draw.Pen(colour, width * 2 / scale);
            using var fill = Draw.Fill(colour);
            foreach (var p in glyph.Parts)
            { c.DrawPath(p, pen); c.DrawPath(p, fill); }
            for (int i = 0; i < glyph.Holes.Count; i++)
            if (i >= holes.Length || holes[i].Alpha > 0)
                c.DrawPath(glyph.Holes[i], fill);
        }
        if (rim is { } quality)
        { Silhouette(Tone.Ink, ink + 6); Silhouette(quality, ink + 4); }
        Silhouette(Tone.Ink, ink);
        for (int i = 0; i < holes.Length && i < glyph.Holes.Count; i++)
        if (holes[i].Alpha > 0)
            c.Solid(glyph.Holes[i], holes[i], 0, 0, whole);
        for (int i = 0; i < glyph.Parts.Count; i++)
        {
            using (var seam = Draw.Pen(Tone.Ink, ink * .9f / scale))
                c.DrawPath(glyph.Parts[i], seam);
            c.Solid(glyph.Parts[i], parts[Math.Min(i, parts.Length - 1)], 0, relief, whole);
        }
        if (hit)
            c.Restore();
        c.Restore();
    }

    /// <summary>Level stars; of is how many there could be.</summary>
    public static void Stars(this SKCanvas c, float x, float y, int count, float size = 26, int of = 0)
    {
        for (int i = 0; i < Math.Max(count, of); i++)
            c.Picture(i < count ? "round-star gold" : "round-star #A5815C", SKRect.Create(x + i * size * .82f, y, size, size),
                Math.Max(2.5f, size * .1f));
    }
}
