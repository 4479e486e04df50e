namespace Pip.Content.Sounds;

/// <summary>Turns a pitch and a length into the samples of one note.</summary>
abstract record Instrument
{
    public const int SampleRate = Engine.Mixer.SampleRate;

    /// <summary>Seconds in which the note swells. Without any it would click.</summary>
    public double Attack { get; init; } = .002;

    /// <summary>Seconds in which the note is damped once its written length is over.</summary>
    public double Release { get; init; } = .1;

    /// <summary>This instrument's line in a recipe. The pan goes from -1, left, to 1.</summary>
    public Line Plays(string score, double volume = 1, double pan = 0, int octave = 0) => new(this, score, volume, pan, octave);

    public float[] Render(double hertz, double seconds)
    {
        var samples = new float[(int)((seconds + Release) * SampleRate)];
        var wave = WaveOf(hertz);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / SampleRate;
            samples[i] = (float)(wave(time) * Ease(time / Attack) * Math.Pow(Ease((seconds + Release - time) / Release), 2));
        }
        return samples;
    }

    /// <summary>From 0 to 1 without a corner.</summary>
    public static double Ease(double share) => share >= 1 ? 1 : .5 - .5 * Math.Cos(Math.PI * Math.Max(share, 0));

    /// <summary>The undamped sound by the time since its start; it is asked for each sample in turn.</summary>
    protected abstract Func<double, double> WaveOf(double hertz);

    /// <summary>The share that is left of an overtone: high ones tire the ear.</summary>
    protected static double Mellow(double hertz) => hertz > 16000 ? 0 : 1 / (1 + Math.Pow(hertz / 8000, 3));
}
