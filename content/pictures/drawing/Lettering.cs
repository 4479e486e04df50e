using SkiaSharp;

namespace Pip.Content;

/// <summary>Words that are part of a picture: heavy rounded letters with a thick line round them.</summary>
public static class Lettering
{
    // The Latin face runs small.
    const float LatinScale = 1.1f;

    static SKTypeface heavy = SKTypeface.Default;
    static SKTypeface latin = SKTypeface.Default;

    public static void Load(string heavyFile, string latinFile)
    {
        heavy = Face(heavyFile);
        latin = Face(latinFile);
    }

    public static float Width(string text, float size) => text.Sum(letter =>
    {
        using var font = FontFor(letter, size);
        return font.MeasureText([letter]);
    });

    /// <summary>One line round a point, in a colour that can change towards the bottom.</summary>
    /// <param name="thick">The width of the outline, as a share of the size.</param>
    public static void Text(
        this SKCanvas canvas, string text, float x, float y, float size, SKColor colour, SKColor outline, float thick,
        SKColor? bottom = null)
    {
        var left = x - Width(text, size) / 2;
        var baseline = y + size * .36f;
        using var roundCorners = SKPathEffect.CreateCorner(size * .1f);

        using var pen = Draw.Pen(outline, size * thick);
        pen.StrokeCap = SKStrokeCap.Butt; // round caps would put a dot on every blank
        Write(pen, baseline + size * .07f);
        Write(pen, baseline);
        using var fill = Draw.Down(baseline - size * .75f, baseline, colour, bottom ?? colour);
        Write(fill, baseline);

        void Write(SKPaint paint, float line)
        {
            paint.PathEffect = roundCorners;
            foreach (var (index, letter) in text.Index())
            {
                using var font = FontFor(letter, size);
                canvas.DrawText(letter.ToString(), left + Width(text[..index], size), line, SKTextAlign.Left, font, paint);
            }
        }
    }

    // Without a face the words would be left out in silence.
    static SKTypeface Face(string file) => SKTypeface.FromFile(file) ?? throw new ContentException($"{file}: this font can't be read");

    static SKFont FontFor(char letter, float size) =>
        char.IsAscii(letter) ? new(latin, size * LatinScale) { Subpixel = true } : new(heavy, size) { Subpixel = true };
}
