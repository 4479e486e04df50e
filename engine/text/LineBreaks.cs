namespace Pip.Engine;

/// <summary>Latin text breaks between words, Chinese between any two characters, and punctuation stays with its word.</summary>
static class LineBreaks
{
    const string Closing = "，。、；：？！）】》〉」』〕］｝”’…—～·％,.;:?!)]}%";
    const string Opening = "（【《〈「『〔［｛“‘([{";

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
        var (width, lastBreak, breakBefore) = (0f, 0, 0);
        for (var i = 0; i < letters.Length; i++)
        {
            var character = letters[i].Character;
            if (character == '\n') return i + 1;
            if (i > 0 && MayBreakBetween(letters[i - 1].Character, character)) (breakBefore, lastBreak) = (lastBreak, i);

            width += letters[i].Glyph.Advance;
            if (width <= room + Tolerance || i == 0 || character is ' ' or '\r') continue;
            splitsWord = lastBreak == 0;
            if (splitsWord) return i;

            // A lone character on the last line takes its neighbour along, unless that leaves this line as bare.
            return breakBefore > 2 && IsLoneCharacter(letters[lastBreak..]) ? breakBefore : lastBreak;
        }
        return letters.Length;
    }

    /// <summary>Whether the paragraph has only one Chinese character left, and its punctuation.</summary>
    static bool IsLoneCharacter(ReadOnlySpan<Letter> rest)
    {
        var end = 1;
        while (end < rest.Length && IsAmong(Closing, rest[end].Character)) end++;
        return IsWide(rest[0].Character) && (end == rest.Length || rest[end].Character == '\n');
    }

    static bool MayBreakBetween(int before, int after)
    {
        if (after is ' ' or '\u00A0' || before == '\u00A0' || IsAmong(Closing, after) || IsAmong(Opening, before)) return false;
        if (before == '-') return after is < '0' or > '9';
        return before is ' ' or '\u200B' || IsWide(before) || IsWide(after);
    }

    static bool IsAmong(string marks, int character) => character <= char.MaxValue && marks.Contains((char)character);
}
