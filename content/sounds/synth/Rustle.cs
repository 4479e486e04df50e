namespace Pip.Content.Sounds;

/// <summary>Noise around the note's pitch, which dies to a third in the given seconds.</summary>
sealed record Rustle(double Seconds) : Instrument
{
    const double Width = .7;

    /// <summary>Leaves what lies above the pitch instead of what lies below: metal in place of cloth.</summary>
    public bool Hisses { get; init; }

    protected override Func<double, double> WaveOf(double hertz)
    {
        var random = new Random(1);
        var turn = 2 * Math.Sin(Math.PI * hertz / SampleRate);
        var (low, band) = (0d, 0d);
        return time =>
        {
            // A resonant low-pass filter. A low one lets less of the noise through, which the division makes up for.
            low += turn * band;
            var high = 2 * random.NextDouble() - 1 - low - Width * band;
            band += turn * high;
            return (Hisses ? high : low / Math.Sqrt(turn)) * Math.Exp(-time / Seconds);
        };
    }
}
