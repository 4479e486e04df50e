namespace Pip.Engine;

/// <summary>
/// Latin text breaks between words, Chinese between any two characters that stand in no word of the font's. Punctuation stays with its
/// word, a number with what it counts, an article with its noun, and a bonus such as +10 with what it raises.
/// </summary>
static class LineBreaks
{
    // As long as the Chinese name of an attribute is.
    const int NameLength = 4;

    const string Closing = "，。、；：？！）】》〉」』〕］｝”’…—～·％,.;:?!)]}%";
    const string WideSentenceEnds = "。！？";
    const string SentenceEnds = ".!?";
    const string WidePauses = "，；：" + WideSentenceEnds;
    const string Opening = "（【《〈「『〔［｛“‘([{";

    // In font sizes; what is left of the difference between two lines.
    const float EvenEnough = .25f;

    // A label that is as wide as it prefers must not wrap for a rounding error.
    const float Tolerance = .01f;

    public static bool IsWide(int character) => character >= 0x2E80;

    /// <summary>The number of letters on the first line, with the blanks or the line feed that end it.</summary>
    /// <param name="letters">The rest of the text.</param>
    /// <param name="room">In font sizes.</param>
    /// <param name="splitsWord">Whether a word was too long for any line.</param>
    public static int FirstLineOf(ReadOnlySpan<Letter> letters, float room, out bool splitsWord)
    {
        splitsWord = false;
        var (width, lastBreak, breakBefore, worstBreak) = (0f, 0, 0, 0);
        for (var i = 0; i < letters.Length; i++)
        {
            var character = letters[i].Character;
            if (character == '\n') return i + 1;
            if (i > 0 && MayBreakBetween(letters[i - 1].Character, character))
            {
                worstBreak = i;
                if (!TearsApart(letters, i)) (breakBefore, lastBreak) = (lastBreak, i);
            }

            width += letters[i].Glyph.Advance;
            if (width <= room + Tolerance || i == 0 || character is ' ' or '\r') continue;
            if (lastBreak == 0) lastBreak = worstBreak;
            splitsWord = lastBreak == 0;
            if (splitsWord) return i;

            // A lone word or character on the last line takes its neighbour along, unless that leaves this line as bare.
            var leastLeft = letters[lastBreak - 1].Character == ' ' ? 0 : 2;
            var takesNeighbour = breakBefore > leastLeft && IsLone(letters[lastBreak..])
                && WidthOf(letters[breakBefore..]) <= room + Tolerance;
            return takesNeighbour ? breakBefore : lastBreak;
        }
        return letters.Length;
    }

    /// <summary>The least room, up to a given one, in which the first paragraph needs no further line.</summary>
    public static float LeastRoomOf(ReadOnlySpan<Letter> letters, float room)
    {
        var (lines, enough, tooLittle) = (LinesIn(letters, room), room, 0f);
        if (lines is 1 or int.MaxValue) return room;
        while (enough - tooLittle > EvenEnough)
        {
            var middle = (enough + tooLittle) / 2;
            if (LinesIn(letters, middle) > lines) tooLittle = middle;
            else enough = middle;
        }
        return enough;
    }

    /// <summary>Where the second of two lines begins with a sentence, if a paragraph can be parted so; or 0.</summary>
    public static int SentenceOnSecondLine(ReadOnlySpan<Letter> letters, float room)
    {
        if (LinesIn(letters, room) != 2) return 0;
        var (best, widest) = (0, room + Tolerance);
        for (var i = 1; i < letters.Length && letters[i].Character != '\n'; i++)
        {
            var isNext = IsAmong(WideSentenceEnds, letters[i - 1].Character)
                || (i > 1 && letters[i - 1].Character == ' ' && IsAmong(SentenceEnds, letters[i - 2].Character));
            if (!isNext || IsAmong(Closing, letters[i].Character)) continue;
            var width = Math.Max(WidthOf(letters[..i]), WidthOf(letters[i..]));
            if (width < widest) (best, widest) = (i, width);
        }
        return best;
    }

    /// <summary>The lines of the first paragraph; too many to count where a word or a value would have to be split.</summary>
    static int LinesIn(ReadOnlySpan<Letter> letters, float room)
    {
        for (int lines = 1, first = 0; ; lines++)
        {
            first += FirstLineOf(letters[first..], room, out var splitsWord);
            if (splitsWord) return int.MaxValue;
            if (first == letters.Length || letters[first - 1].Character == '\n') return lines;
            if (TearsApart(letters, first)) return int.MaxValue;
        }
    }

    /// <summary>Whether a paragraph has only one word left, or one Chinese character, and its punctuation.</summary>
    static bool IsLone(ReadOnlySpan<Letter> rest)
    {
        for (var i = 1; i < rest.Length && rest[i].Character != '\n'; i++)
            if (MayBreakBetween(rest[i - 1].Character, rest[i].Character)) return false;
        return true;
    }

    /// <summary>Up to the paragraph's end.</summary>
    static float WidthOf(ReadOnlySpan<Letter> letters)
    {
        var width = 0f;
        for (var i = 0; i < letters.Length && letters[i].Character != '\n'; i++) width += letters[i].Glyph.Advance;
        return width;
    }

    /// <summary>
    /// Whether a new line there parts a number from what it counts, an article from its noun, a bonus from its name, or a Chinese clause
    /// from its first character.
    /// </summary>
    static bool TearsApart(ReadOnlySpan<Letter> letters, int start)
    {
        var before = letters[start - 1].Character;
        if (IsDigit(before) && IsWide(letters[start].Character)) return true;
        if (before == ' ' && start > 1)
        {
            before = letters[start - 2].Character;
            if (before is 'a' or 'A' && (start == 2 || letters[start - 3].Character == ' ')) return true;
            if (IsDigit(before) && char.IsAsciiLetterLower((char)letters[start].Character)) return true;
        }
        if (IsAmong(Closing, before) && before != '%') return false;
        if (start > 1 && IsWide(before) && IsAmong(WidePauses, letters[start - 2].Character)) return true;

        var sign = start;
        while (sign < letters.Length && sign - start < NameLength && IsWide(before) && IsWide(letters[sign].Character)
            && !IsAmong(Closing, letters[sign].Character)) sign++;
        return sign - start < NameLength && sign + 1 < letters.Length && letters[sign].Character is '+' or '-' or 'x'
            && IsDigit(letters[sign + 1].Character);
    }

    static bool IsDigit(int character) => character is >= '0' and <= '9';

    static bool MayBreakBetween(int before, int after)
    {
        if (after is ' ' or '\u00A0' || before == '\u00A0' || IsAmong(Closing, after) || IsAmong(Opening, before)) return false;
        if (before == '-') return after is < '0' or > '9';
        return before is ' ' or '\u200B' || ((IsWide(before) || IsWide(after)) && Font.Default?.HasInWord(before, after) != true);
    }

    static bool IsAmong(string marks, int character) => character <= char.MaxValue && marks.Contains((char)character);
}
