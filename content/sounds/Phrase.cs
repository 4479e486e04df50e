namespace Pip.Content.Sounds;

/// <summary>Four bars of the tune. The chords of one bar share it evenly.</summary>
sealed record Phrase(string Melody, string Counter, string Chords)
{
    // Two bass notes, then three that lie close from chord to chord.
    static readonly Dictionary<string, string> Voicings = new()
    {
        ["F"] = "f2 c3 a3 c4 f4",
        ["F7"] = "f2 a2 a3 c4 eb4",
        ["F/C"] = "c3 c3 a3 c4 f4",
        ["Gm"] = "g2 d3 g3 bb3 d4",
        ["G7"] = "g2 b2 b3 d4 f4",
        ["A7"] = "a2 e2 g3 c#4 e4",
        ["Am"] = "a2 e2 a3 c4 e4",
        ["Bb"] = "bb2 f2 bb3 d4 f4",
        ["Bbm"] = "bb2 bb2 bb3 db4 f4",
        ["C"] = "c3 g2 g3 c4 e4",
        ["C7"] = "c3 g2 g3 bb3 e4",
        ["D7"] = "d3 a2 f#3 c4 d4",
        ["Dm"] = "d3 a2 a3 d4 f4",
    };

    /// <summary>
    /// A score that repeats one bar's pattern over the chords. In it 1 is the bass, 2 its alternate, and 3, 4 and 5 are the chord
    /// from below. A new chord in mid-bar gets its own bass in place of the alternate.
    /// </summary>
    public string Accompany(string pattern) => string.Join(" | ", Chords.Split('|').Select(bar =>
    {
        var chords = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return string.Join(' ', pattern.Split(' ').Select((word, step) =>
        {
            var chord = chords[step * chords.Length / Line.StepsInBar];
            var isNew = chord != chords[0] && step == Line.StepsInBar / 2;
            return word is "-" or "." ? word : NotesOf(chord, isNew ? word.Replace('2', '1') : word);
        }));
    }));

    static string NotesOf(string chord, string digits) => Voicings.TryGetValue(chord, out var voicing)
        ? string.Join('+', digits.Select(digit => voicing.Split(' ')[digit - '1']))
        : throw new ContentException($"sounds/Phrase.cs: the chord {chord} has no voicing");
}
