using SkiaSharp;

namespace Pip.Content;

/// <summary>Text: heavy rounded letters with a thick ink line for labels, plain letters for longer reading.</summary>
public static class Lettering
{
    // A font is resized for every text, so each thread has its own.
    static ThreadLocal<SKFont> heavy = new(), latin = new(), plain = new();

    public static void Load(string heavyFile, string latinFile, string plainFile)
    {
        static ThreadLocal<SKFont> Open(string file)
        {
            var face = SKTypeface.FromFile(file);
            return new(() => new SKFont(face) { Subpixel = true });
        }
        (heavy, latin, plain) = (Open(heavyFile), Open(latinFile), Open(plainFile));
    }

    // In labels, Latin letters and digits have a face of their own; it runs small, so it is set a little larger.
    static IEnumerable<(string text, SKFont font, float x, float end)> Runs(string text, float size, bool reading)
    {
        bool Latin(char ch) => !reading && ch < 0x2000 && latin.Value!.ContainsGlyph(ch);
        float x = 0;
        for (int i = 0, next; i < text.Length; i = next)
        {
            bool own = Latin(text[i]);
            for (next = i + 1; next < text.Length && Latin(text[next]) == own;)
                next++;
            var font = (reading ? plain : own ? latin : heavy).Value!;
            font.Size = own ? size * 1.1f : size;
            float end = x + font.MeasureText(text[i..next]);
            yield return (text[i..next], font, x, end);
            x = end;
        }
    }

    public static float Width(string text, float size, bool reading = false) => Runs(text, size, reading).LastOrDefault().end;

    /// <summary>One line. y is the middle of the letters; align 0 left, .5 middle, 1 right; text wider than max is made smaller.</summary>
    public static void Text(this SKCanvas c, string text, float x, float y, float size, SKColor colour, SKColor? outline = null,
        float align = .5f, float max = 0, bool reading = false, float thick = .17f, SKColor? bottom = null)
    {
        float width = Width(text, size, reading);
        if (max > 0 && width > max)
        { size *= max / width; width = max; }
        x -= width * align;
        y += size * .36f;
        using var round = reading ? null : SKPathEffect.CreateCorner(size * .1f);
        void Pass(SKPaint paint, float down)
        {
            paint.PathEffect = round;
            paint.StrokeCap = SKStrokeCap.Butt; // round caps would put a dot on every blank
            foreach (var (run, font, dx, _) in Runs(text, size, reading))
                c.DrawText(run, x + dx, y + down, SKTextAlign.Left, font, paint);
        }
        if (outline is { } ink)
        { using var line = Draw.Pen(ink, size * thick); Pass(line, size * .07f); Pass(line, 0); }
        using var fill = bottom is { } low ? Draw.Down(y - size * .75f, y, colour, low) : Draw.Fill(colour);
        Pass(fill, 0);
    }
}
