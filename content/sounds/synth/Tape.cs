/*
 * Renders each note once, however often it recurs, and mixes it into the channels at its own time,
 * force and pan.
 */
namespace Pip.Content.Sounds;

/// <summary>One or two channels on which notes add up.</summary>
sealed class Tape(int channels, double seconds)
{
    /// <summary>
    /// The length must match exactly to be found again, which is why Piece rounds it to
    /// milliseconds. Force and pan stay out of the key, as Add applies them while mixing.
    /// </summary>
    readonly Dictionary<(Instrument, double, double), float[]> rendered = [];

    public float[][] Channels { get; } = [.. Enumerable.Range(0, channels).Select(_ => new float[Frames(seconds)])];

    public static int Frames(double seconds) => (int)Math.Round(seconds * Instrument.SampleRate);

    public static double Amplitude(double decibels) => Math.Pow(10, decibels / 20);

    /// <summary>The root of the samples' mean square.</summary>
    public static double Level(ReadOnlySpan<float> samples)
    {
        var sum = 0d;
        foreach (var sample in samples) sum += sample * sample;
        return Math.Sqrt(sum / samples.Length);
    }

    public void Add(Line line, double hertz, double start, double length, double force = 1)
    {
        var key = (line.Instrument, hertz, length);
        if (!rendered.TryGetValue(key, out var note)) rendered[key] = note = line.Instrument.Render(hertz, length);

        for (var side = 0; side < Channels.Length; side++)
        {
            // The squares of both gains add up alike for any pan: 1 and 1 in the middle, 0 and 2
            // at the far right.
            var gain = (float)(force * line.Volume * Math.Sqrt(1 + (side == 0 ? -line.Pan : line.Pan)));
            // Throws if the note runs past either end of the tape, so callers allow spare seconds.
            var stretch = Channels[side].AsSpan(Frames(start), note.Length);
            for (var i = 0; i < note.Length; i++) stretch[i] += gain * note[i];
        }
    }
}
