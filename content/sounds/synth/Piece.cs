namespace Pip.Content.Sounds;

/// <summary>Music that loops, in sections of four bars. A step is half a beat; swing is the share of it by which off-beats lag.</summary>
sealed class Piece(int beatsPerMinute, double swing, double loudness, Room room, params Line[][] sections) : Recipe
{
    const int StepsInSection = 4 * Line.StepsInBar;
    const double RingSeconds = 4;
    const double LooseSeconds = .007;

    // The loop's seam then lies in the quiet just before the first beat, and no note can come earlier than the start.
    const double LeadSeconds = .03;

    static readonly double[] Accents = [1, .78, .9, .8, .95, .78, .88, .82];

    public override float[][] Render()
    {
        var stepSeconds = 30d / beatsPerMinute;
        var seconds = sections.Length * StepsInSection * stepSeconds;
        var tape = new Tape(2, seconds + RingSeconds);
        var hand = new Random(beatsPerMinute);
        foreach (var (section, lines) in sections.Index())
            foreach (var line in lines)
                foreach (var note in line.Notes())
                {
                    var start = LeadSeconds + (section * StepsInSection + Swung(note.Step)) * stepSeconds;
                    var length = Math.Round((Swung(note.Step + note.Steps) - Swung(note.Step)) * stepSeconds, 3);
                    var loose = LooseSeconds * (hand.NextDouble() - hand.NextDouble());
                    tape.Add(line, note.Hertz, start + loose, length, Force(note.Step) * (.92 + .16 * hand.NextDouble()));
                }
        room.Surround(tape);

        var loop = Array.ConvertAll(tape.Channels, samples => Looped(samples, Tape.Frames(seconds)));
        var gain = Tape.Amplitude(loudness) / loop.Average(samples => Tape.Level(samples));
        return Array.ConvertAll(loop, samples => Amplified(samples, gain));
    }

    double Swung(int step) => step + step % 2 * swing;

    // A phrase swells towards its middle.
    static double Force(int step) => Accents[step % Line.StepsInBar] * (.88 + .12 * Math.Sin(Math.PI * step / StepsInSection));

    // What still rings at the end sounds on at the start.
    static float[] Looped(float[] samples, int frames)
    {
        for (var i = frames; i < samples.Length; i++) samples[i - frames] += samples[i];
        return samples[..frames];
    }
}
