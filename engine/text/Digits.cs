using System.Globalization;

namespace Pip.Engine;

/// <summary>
/// A number that changes often, or one of many. Its signs come from one sheet and are only tinted, so a new value, colour or size
/// costs nothing, where a <see cref="Label"/> is drawn anew. Signs other than <see cref="Signs"/> are left out.
/// </summary>
public sealed class Digits : Graphic
{
    public const string Signs = "0123456789/+-.%:x!KMBs ";

    const int MostSigns = 32;

    readonly char[] signs = new char[MostSigns];
    int count;

    /// <summary>Reading it makes a text; <see cref="Show(long)"/> and <see cref="Append(long)"/> allocate nothing.</summary>
    public string Text
    {
        get => new(signs, 0, count);
        set => Show(value);
    }

    /// <summary>None takes <see cref="Font.Default"/>.</summary>
    public Font? Font { get; set; }

    public float FontSize { get; set; } = 36;

    /// <summary>Where the number stands in the rectangle. One too wide for a rectangle that has a width gets smaller.</summary>
    public Alignment Alignment { get; set; } = Alignment.Middle;

    /// <summary>Shades the signs from <see cref="Visual.Color"/> down to this.</summary>
    public Color? BottomColor { get; set; }

    public Color OutlineColor { get; set; } = Color.Clear;

    public float PreferredWidth => Sheet?.WidthOf(signs.AsSpan(0, count)) * FontSize ?? 0;

    DigitSheet? Sheet => (Font.OrNull() ?? Font.Default)?.DigitSheet;

    public Digits Show(long number) => Show("").Append(number);

    public Digits Show(ReadOnlySpan<char> text)
    {
        count = 0;
        return Append(text);
    }

    /// <summary>As in <c>digits.Show(left).Append("/").Append(all)</c>.</summary>
    public Digits Append(long number)
    {
        if (number.TryFormat(signs.AsSpan(count), out var written, provider: CultureInfo.InvariantCulture)) count += written;
        return this;
    }

    public Digits Append(ReadOnlySpan<char> text)
    {
        foreach (var sign in text)
            if (count < MostSigns && Signs.Contains(sign)) signs[count++] = sign;
        return this;
    }

    protected internal override void Draw(IPainter painter)
    {
        if (count == 0 || Sheet is not { } sheet) return;
        var text = signs.AsSpan(0, count);
        var rect = Transform.Rect;
        var width = sheet.WidthOf(text);
        var size = rect.Width > 0 ? Math.Min(FontSize, rect.Width / width) : FontSize;
        var spare = (rect.Size - new Vector2(width, TextBlock.LineBox) * size) * Alignment.Shares();
        var start = new Vector2(rect.Min.X + spare.X, rect.Max.Y - spare.Y - TextBlock.LineBox / 2 * size);

        // All outlines come first, or each would cut into the sign before it.
        var outline = OutlineColor with { A = OutlineColor.A * Alpha };
        if (outline.A > 0) sheet.Draw(painter, text, start, size, isOutline: true, (outline, outline), Material);
        sheet.Draw(painter, text, start, size, isOutline: false, (Color, (BottomColor ?? Color) with { A = Alpha }), Material);
    }
}
