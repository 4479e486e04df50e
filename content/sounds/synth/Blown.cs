namespace Pip.Content.Sounds;

/// <summary>A pipe, by the levels of its harmonics. It opens up as it starts to speak, and a long note wavers a little.</summary>
sealed record Blown(params double[] Harmonics) : Instrument
{
    const double WaverHertz = 5;
    const double WaverShare = .003;

    protected override Func<double, double> WaveOf(double hertz)
    {
        var levels = Harmonics.Select((level, i) => level * Mellow((i + 1) * hertz)).ToArray();
        var phase = 0d;
        return time =>
        {
            var waver = Ease((time - .2) / .4) * Math.Sin(Math.Tau * WaverHertz * time);
            phase += Math.Tau * hertz * (1 + WaverShare * waver) / SampleRate;
            var breath = (.75 + .25 * Math.Exp(-time / .5)) * (1 + .05 * waver);
            var brightness = breath * (.6 + .4 * Ease(time / .08));

            var (sum, share) = (0d, breath);
            for (var i = 0; i < levels.Length; i++, share *= brightness) sum += share * levels[i] * Math.Sin((i + 1) * phase);
            return sum;
        };
    }
}
