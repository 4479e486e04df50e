/*
 * Measures the loudness and dullness of a sound from its samples. Each measure filters every
 * channel, adds up the mean power of the channels and converts it to decibels. HighPassed and
 * Brightened only work out coefficients; Filtered applies them and returns a new array, so the
 * samples passed in stay unchanged.
 */
namespace Pip.Tests;

/// <summary>Judges a sound as a listener does, from its samples in one or two channels.</summary>
static class Ear
{
    /// <summary>In LUFS, as broadcasters measure it: highs weigh more, rumble and pauses less.</summary>
    public static double LoudnessOf(float[][] channels)
    {
        var weighted = Array.ConvertAll(channels, samples => HighPassed(Brightened(samples), hertz: 38, sharpness: .5));
        const int Block = Mixer.SampleRate * 4 / 10;
        // Each level covers 0.4 s, and a shorter rest at the end is left out. A sound shorter than
        // one block has no level, and Average throws.
        var levels = Enumerable.Range(0, weighted[0].Length / Block)
            .Select(i => weighted.Sum(samples => Power(samples.AsSpan(i * Block, Block))))
            .ToList();
        // A tenth of the mean power is 10 dB below it. With powers .1, .1 and 0 the gate is about
        // .0067, the silent block drops out, and the result is -10 - .7 = -10.7.
        var gate = levels.Average() / 10;
        return Decibels(levels.Where(level => level > gate).Average()) - .7;
    }

    /// <summary>By how many decibels what lies above 5 kHz is softer than the whole.</summary>
    public static double DullnessOf(float[][] channels) =>
        Decibels(channels.Sum(samples => Power(samples))) - Decibels(channels.Sum(samples => Power(HighPassed(samples, 5000, .707))));

    /// <summary>
    /// For power, not amplitude, hence the factor 10: a power of .1 gives -10, and 0 gives negative
    /// infinity.
    /// </summary>
    static double Decibels(double power) => 10 * Math.Log10(power);

    static double Power(ReadOnlySpan<float> samples)
    {
        var sum = 0d;
        foreach (var sample in samples) sum += sample * sample;
        return sum / samples.Length;
    }

    static float[] HighPassed(float[] samples, double hertz, double sharpness)
    {
        var (sin, cos) = Math.SinCos(Math.Tau * hertz / Mixer.SampleRate);
        var width = sin / 2 / sharpness;
        // The first three factors add up to zero, so a constant offset in the samples is removed
        // entirely.
        return Filtered(samples, [(1 + cos) / 2, -1 - cos, (1 + cos) / 2], [1 + width, -2 * cos, 1 - width]);
    }

    // A head lifts what is above 1.5 kHz by 4 dB.
    static float[] Brightened(float[] samples)
    {
        var (sin, cos) = Math.SinCos(Math.Tau * 1500 / Mixer.SampleRate);
        // The square root of the amplitude gain: about 1.259, and 1.259 squared is 1.585, which is
        // 4 dB.
        var lift = Math.Pow(10, 4 / 40d);
        var (sum, difference, width) = (lift + 1, lift - 1, Math.Sqrt(2 * lift) * sin);
        return Filtered(
            samples,
            [lift * (sum + difference * cos + width), -2 * lift * (difference + sum * cos), lift * (sum + difference * cos - width)],
            [sum - difference * cos + width, 2 * (difference - sum * cos), sum - difference * cos - width]);
    }

    static float[] Filtered(float[] samples, double[] ahead, double[] back)
    {
        var filtered = new float[samples.Length];
        var (in1, in2, out1, out2) = (0d, 0d, 0d, 0d);
        for (var i = 0; i < samples.Length; i++)
        {
            // Each output depends on the last two inputs and outputs, so samples must be taken in
            // order. Dividing by back[0] spares the callers from scaling their factors.
            var now = (ahead[0] * samples[i] + ahead[1] * in1 + ahead[2] * in2 - back[1] * out1 - back[2] * out2) / back[0];
            (in1, in2, out1, out2) = (samples[i], in1, now, out1);
            filtered[i] = (float)now;
        }
        return filtered;
    }
}
