namespace Pip.Content.Sounds;

/// <summary>Whatever is struck or plucked: overtones that die away, each with its ratio to the pitch and its seconds to a third.</summary>
sealed record Struck(params (double Ratio, double Level, double Seconds)[] Overtones) : Instrument
{
    const double BendSeconds = .025;
    const double ConcertPitch = 440;
    const double EdgeSeconds = .012;

    /// <summary>By what share the pitch starts too high, as a drum's skin does.</summary>
    public double Bend { get; init; }

    /// <summary>How loud the scratch of the plectrum, mallet or blade is with which a note begins.</summary>
    public double Edge { get; init; }

    protected override Func<double, double> WaveOf(double hertz)
    {
        // Low bars and strings ring longer than high ones.
        var stretch = Math.Pow(ConcertPitch / hertz, .35);
        var overtones = Array.ConvertAll(Overtones, tone => tone with { Level = tone.Level * Mellow(tone.Ratio * hertz) });
        var (random, before) = (new Random(1), 0d);
        return time =>
        {
            // The difference of two neighbours leaves little but the highs of a noise.
            var noise = random.NextDouble() - .5;
            var scratch = Edge * (noise - before) * Math.Exp(-time / EdgeSeconds);
            before = noise;

            var turns = hertz * (time + Bend * BendSeconds * (1 - Math.Exp(-time / BendSeconds)));
            var sum = scratch;
            foreach (var (ratio, level, seconds) in overtones)
                if (time / (seconds * stretch) is < 10 and var age) sum += level * Math.Exp(-age) * Math.Sin(Math.Tau * ratio * turns);
            return sum;
        };
    }
}
