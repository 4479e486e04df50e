namespace Pip.Content.Sounds;

/// <summary>A note of a line: where it starts and how long it is, both in steps.</summary>
readonly record struct Note(int Step, int Steps, double Hertz);

/// <summary>
/// What one instrument plays. The score has one word a step: a note ("c4" is middle C, "bb4", "f#5"), several joined by "+",
/// "-" to hold the last ones, or "." for a rest. A "|" ends a bar of eight steps.
/// </summary>
sealed record Line(Instrument Instrument, string Score, double Volume, double Pan, int Octave)
{
    public const int StepsInBar = 8;

    public IEnumerable<Note> Notes()
    {
        var bars = Score.Split('|').Select(bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToList();
        if (bars.Count > 1 && bars.FindIndex(bar => bar.Length != StepsInBar) is >= 0 and var wrong)
            throw Fault($"bar {wrong + 1} must have {StepsInBar} steps");

        var words = bars.SelectMany(bar => bar).ToList();
        return
            from step in Enumerable.Range(0, words.Count)
            where words[step] is not ("-" or ".")
            from name in words[step].Split('+')
            select new Note(step, 1 + words.Skip(step + 1).TakeWhile(word => word == "-").Count(), HertzOf(name));
    }

    double HertzOf(string name)
    {
        if (name is not [>= 'a' and <= 'g' and var letter, .. ("" or "#" or "b") and var sign, >= '0' and <= '8' and var octave])
            throw Fault($"\"{name}\" is no note");
        var semitone = "c.d.ef.g.a.b".IndexOf(letter) + sign switch { "#" => 1, "b" => -1, _ => 0 };
        return 440 * Math.Pow(2, octave - '4' + Octave + (semitone - 9) / 12d);
    }

    ContentException Fault(string fault) => new($"sounds: {fault}, in \"{Score}\"");
}
