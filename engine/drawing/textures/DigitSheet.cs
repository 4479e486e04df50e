/*
 * Paints the signs once into a single white picture, then draws numbers as tinted quads cut from
 * it. The constructor looks up the glyphs, Paint fills the cells, and Draw and WidthOf step
 * through a text by the same advances, so measured and drawn widths agree. Paint and Draw both
 * find a cell through MiddleOf and must keep sharing it. Draw lays down one layer per call; the
 * outline cell is filled too, so it has to be drawn before the fill.
 */
using SkiaSharp;

namespace Pip.Engine;

/// <summary>The signs of <see cref="Digits"/> in white, each in two cells: its outline, and its fill.</summary>
sealed class DigitSheet
{
    const int Columns = 8;
    /// <summary>
    /// Must hold the largest quad: with the outline's reach it is 1.27 font sizes high, about 122
    /// pixels at 96 to a font size.
    /// </summary>
    const int Cell = 160;
    const float PixelsPerFontSize = 96;

    // Shares of the font size, as a label has them.
    const float OutlineWidth = .2f;
    const float Drop = .07f;
    const float InkAboveMiddle = .45f;
    const float InkBelowMiddle = .42f;
    /// <summary>
    /// Covers half the stroke, .1, plus the drop of .07; a larger outline or drop needs more here.
    /// </summary>
    const float OutlineReach = .2f;

    /// <summary>
    /// Rounded up, so 26 cells take 4 rows.
    /// </summary>
    static readonly int Rows = (2 * Digits.Signs.Length + Columns - 1) / Columns;

    readonly Glyph[] glyphs;

    public DigitSheet(Font font)
    {
        glyphs = [.. Digits.Signs.Select(sign => font.GlyphOf(sign, FontFace.Heavy))];
        Picture = new Sprite(new Vector2(Columns, Rows) * Cell, Paint);
    }

    public Sprite Picture { get; }

    /// <summary>In font sizes.</summary>
    public float WidthOf(ReadOnlySpan<char> text)
    {
        // Each character must be among the signs, since an index of -1 throws.
        var width = 0f;
        foreach (var sign in text) width += glyphs[Digits.Signs.IndexOf(sign)].Advance;
        return width;
    }

    /// <summary>Begins at the left end of the line's middle.</summary>
    public void Draw(IPainter painter, ReadOnlySpan<char> text, Vector2 start, float size, bool isOutline,
        (Color Top, Color Low) tint, Material material)
    {
        var reach = isOutline ? OutlineReach : OutlineReach / 4;
        var (top, bottom) = (InkAboveMiddle + reach, -InkBelowMiddle - reach);
        foreach (var sign in text)
        {
            var index = Digits.Signs.IndexOf(sign);
            var advance = glyphs[index].Advance;
            var cell = MiddleOf(index, isOutline);
            var (middle, side) = (start + new Vector2(advance / 2 * size, 0), advance / 2 + reach);
            painter.DrawQuads(Picture, [At(-side, bottom), At(side, bottom), At(side, top), At(-side, top)], material);
            // Moves by the advance alone, so neighbouring quads overlap by their reach.
            start.X += advance * size;

            // Here y points up, while MiddleOf counts down from the top, hence the flip.
            Vertex At(float x, float y) => new(
                middle + new Vector2(x, y) * size,
                new Vector2(cell.X, Picture.Size.Y - cell.Y) + new Vector2(x, y) * PixelsPerFontSize,
                y > 0 ? tint.Top : tint.Low);
        }
    }

    /// <summary>From the sheet's upper left corner.</summary>
    static Vector2 MiddleOf(int sign, bool isOutline)
    {
        // Sign 5's outline is cell 11: row 1, column 3, middle (560, 240).
        var (row, column) = Math.DivRem(2 * sign + (isOutline ? 1 : 0), Columns);
        return new Vector2(column + .5f, row + .5f) * Cell;
    }

    void Paint(SKCanvas canvas)
    {
        using var rounding = SKPathEffect.CreateCorner(PixelsPerFontSize * TextPainting.CornerRadius);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, PathEffect = rounding };
        (paint.StrokeWidth, paint.StrokeJoin) = (PixelsPerFontSize * OutlineWidth, SKStrokeJoin.Round);
        using var builder = new SKTextBlobBuilder();
        for (var i = 0; i < glyphs.Length; i++)
        {
            // The cell stays empty, but the sign keeps its advance.
            if (glyphs[i].Typeface is not { IsDestroyed: false } typeface) continue;
            builder.AddRun([glyphs[i].Id], typeface.AtSize(PixelsPerFontSize * glyphs[i].Scale));
            // Build empties the builder, so the next sign starts afresh.
            using var blob = builder.Build()!;
            var baseline = new Vector2(-glyphs[i].Advance / 2, TextPainting.BaselineBelowMiddle) * PixelsPerFontSize;
            var (fill, outline) = (MiddleOf(i, isOutline: false) + baseline, MiddleOf(i, isOutline: true) + baseline);
            paint.Style = SKPaintStyle.Fill;
            canvas.DrawText(blob, fill.X, fill.Y, paint);
            paint.Style = SKPaintStyle.StrokeAndFill;
            canvas.DrawText(blob, outline.X, outline.Y, paint);
            canvas.DrawText(blob, outline.X, outline.Y + Drop * PixelsPerFontSize, paint);
        }
    }
}
