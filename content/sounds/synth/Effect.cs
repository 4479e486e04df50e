/*
 * Adds the notes of all lines up on a mono tape, lets the room echo, scales the result to the
 * wanted loudness and cuts off the silence.
 */
namespace Pip.Content.Sounds;

/// <summary>A short sound in one channel. Its loudness is that of its loudest tenth of a second, in decibels below full scale.</summary>
sealed class Effect(double stepSeconds, double loudness, params Line[] lines) : Recipe
{
    const double RingSeconds = 3;
    const double InaudibleDecibels = -50;

    static readonly Room Table = new(Wetness: .1, SecondsToSilence: .3);

    public override float[][] Render()
    {
        var notes = lines.SelectMany(line => line.Notes(), (line, note) => (Line: line, Note: note)).ToList();
        // The tape lasts until the latest note's written end, plus time for releases and echoes to
        // die away.
        var tape = new Tape(1, notes.Max(each => each.Note.Step + each.Note.Steps) * stepSeconds + RingSeconds);
        foreach (var (line, note) in notes) tape.Add(line, note.Hertz, note.Step * stepSeconds, note.Steps * stepSeconds);
        Table.Surround(tape);

        var samples = tape.Channels[0];
        var window = Tape.Frames(.1);
        // Windows start every 100 frames and overlap, so a short peak is not split between two.
        // Measuring the whole tape would count its silent tail.
        var loudest = Enumerable.Range(0, (samples.Length - window) / 100).Max(i => Tape.Level(samples.AsSpan(i * 100, window)));
        return [Trimmed(Amplified(samples, Tape.Amplitude(loudness) / loudest))];
    }

    static float[] Trimmed(float[] samples)
    {
        var (inaudible, fade) = (Tape.Amplitude(InaudibleDecibels), Tape.Frames(.03));
        // Keeps just under .03 seconds after the last audible sample, over which the loop below
        // fades to exactly 0.
        var kept = samples[..(Array.FindLastIndex(samples, sample => Math.Abs(sample) > inaudible) + fade)];
        for (var i = 0; i < fade; i++) kept[^(i + 1)] *= (float)Instrument.Ease((double)i / fade);
        return kept;
    }
}
