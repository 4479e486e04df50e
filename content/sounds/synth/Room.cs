namespace Pip.Content.Sounds;

/// <summary>A small wooden room: four echoes that feed one another and grow duller each time round.</summary>
sealed record Room(double Wetness, double SecondsToSilence)
{
    const double Dullness = .55;
    const double RumbleHertz = 30;

    // In frames, without common divisors, or the room would ring at one pitch.
    static readonly int[][] Walls = [[601, 887, 1201, 1607], [659, 829, 1289, 1531]];

    /// <summary>Adds the room to each channel, and takes out the rumble and offset that no speaker plays.</summary>
    public void Surround(Tape tape)
    {
        foreach (var (samples, walls) in tape.Channels.Zip(Walls))
        {
            Echo(samples, walls);
            var rumble = 0d;
            foreach (ref var sample in samples.AsSpan())
            {
                rumble += (sample - rumble) * Math.Tau * RumbleHertz / Instrument.SampleRate;
                sample -= (float)rumble;
            }
        }
    }

    void Echo(float[] samples, int[] walls)
    {
        var paths = Array.ConvertAll(walls, frames => new double[frames]);
        var kept = Array.ConvertAll(walls, frames => Tape.Amplitude(-60d * frames / Tape.Frames(SecondsToSilence)));
        var echoes = new double[walls.Length];
        for (var i = 0; i < samples.Length; i++)
        {
            var sum = 0d;
            for (var wall = 0; wall < walls.Length; wall++)
                sum += echoes[wall] = double.Lerp(kept[wall] * paths[wall][i % walls[wall]], echoes[wall], Dullness);
            for (var wall = 0; wall < walls.Length; wall++) paths[wall][i % walls[wall]] = samples[i] + echoes[wall] - sum / 2;
            samples[i] += (float)(Wetness * sum / 2);
        }
    }
}
