using System.Text;

namespace Pip.Engine;

/// <summary>A character or an inline picture of a text.</summary>
struct Letter
{
    /// <summary>Where it stands in the text, markup counted.</summary>
    public int Index;

    public int Character;
    public Glyph Glyph;
    public Sprite? Picture;

    /// <summary>None takes the label's.</summary>
    public Color? Color;

    /// <summary>From the block's left edge, in font sizes.</summary>
    public float X;

    public int Line;
}

/// <summary>
/// Turns a text into letters. It knows <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;/color&gt;</c> and <c>&lt;picture=name&gt;</c>;
/// whatever else stands in angle brackets is shown as written.
/// </summary>
static class Markup
{
    /// <summary>The height of an inline picture, in font sizes.</summary>
    public const float PictureHeight = 1.2f;

    const string ColorTag = "<color=";
    const string PictureTag = "<picture=";
    const int PictureCharacter = 0xFFFC;

    public static void Read(in TextContent content, List<Letter> letters)
    {
        var text = content.Text.AsSpan();
        Stack<Color>? colors = null;
        letters.Clear();
        for (int index = 0, length; index < text.Length; index += length)
        {
            var letter = new Letter { Index = index, Color = colors is { Count: > 0 } ? colors.Peek() : null };
            var tag = content.RichText && text[index] == '<' ? text.Slice(index, text[index..].IndexOf('>') + 1) : [];
            length = tag.Length;

            if (tag.StartsWith(ColorTag) && Color.TryParse(tag[ColorTag.Length..^1], out var color))
            {
                (colors ??= []).Push(color);
            }
            else if (tag is "</color>" && colors is { Count: > 0 })
            {
                colors.Pop();
            }
            else if (tag.StartsWith(PictureTag) && Named(tag[PictureTag.Length..^1], content.Pictures) is { } picture)
            {
                var glyph = new Glyph { Advance = PictureHeight * picture.Size.X / picture.Size.Y };
                letters.Add(letter with { Character = PictureCharacter, Picture = picture, Glyph = glyph });
            }
            else
            {
                Rune.DecodeFromUtf16(text[index..], out var rune, out length);
                letters.Add(letter with { Character = rune.Value, Glyph = GlyphOf(rune, content) });
            }
        }
    }

    /// <summary>Where in a label's text each letter would stand.</summary>
    public static int[] LetterStarts(string text, Label label)
    {
        List<Letter> letters = [];
        Read(new TextContent(text, null, label.Face, label.RichText, label.Pictures), letters);
        return [.. letters.Select(letter => letter.Index)];
    }

    static Glyph GlyphOf(Rune rune, in TextContent content)
    {
        var character = rune.Value is '\t' or '\u00A0' ? ' ' : rune.Value;
        if (character is < ' ' or '\u200B' or '\uFEFF') return default;

        // Until a font has arrived nothing is drawn, and layouts get a fair guess.
        return content.Font?.GlyphOf(character, content.Face) ?? new Glyph { Advance = LineBreaks.IsWide(character) ? 1 : .5f };
    }

    static Sprite? Named(ReadOnlySpan<char> name, Sprite[] pictures)
    {
        foreach (var picture in pictures)
            if (name.Equals(picture.Name, StringComparison.OrdinalIgnoreCase)) return picture;
        return null;
    }
}
