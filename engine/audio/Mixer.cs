namespace Pip.Engine;

/// <summary>Adds up all that plays. The host's sound device pulls from it, on a thread of its own.</summary>
public sealed class Mixer
{
    public const int SampleRate = 44100;

    readonly List<Voice> voices = [];

    /// <summary>Until the host sets this, nothing is decoded or mixed.</summary>
    public bool HasDevice { get; set; }

    /// <summary>Fills a buffer with the next frames, left and right in turn.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (voices)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].AddTo(stereo)) voices.RemoveAt(i);
        }
        // Loud sums bend instead of breaking.
        foreach (ref var sample in stereo)
            if (Math.Abs(sample) > .8f) sample = float.CopySign(.8f + .2f * MathF.Tanh((Math.Abs(sample) - .8f) * 5), sample);
    }

    internal void Add(Voice voice)
    {
        if (!HasDevice) return;
        lock (voices) voices.Add(voice);
    }
}

/// <summary>One playing of a clip.</summary>
sealed class Voice(AudioClip clip, float pitch)
{
    // A change of loudness takes some 6 ms, or every stop and pause would click.
    const float GainStep = 1 / 256f;

    double position;
    float? gain;

    public volatile float Volume;
    public volatile bool Loops;
    public volatile bool IsPaused;
    public volatile bool IsStopped;

    /// <summary>Answers whether there is more to come.</summary>
    public bool AddTo(Span<float> stereo)
    {
        if (!clip.Samples.IsCompleted) return !IsStopped;
        var samples = clip.Samples.Result;
        var (channels, frames) = (clip.Channels, samples.Length / clip.Channels);
        var step = (double)pitch * clip.SampleRate / Mixer.SampleRate;
        var wanted = IsStopped || IsPaused ? 0 : Volume;
        var now = gain ?? wanted;

        for (var i = 0; i < stereo.Length && (now > 0 || !(IsStopped || IsPaused)); i += 2, position += step)
        {
            if (position >= frames)
            {
                if (!Loops || frames == 0) return false;
                position -= frames;
            }
            now += Math.Clamp(wanted - now, -GainStep, GainStep);
            var (at, next, share) = ((int)position * channels, ((int)position + 1) % frames * channels, (float)(position % 1));
            stereo[i] += now * float.Lerp(samples[at], samples[next], share);
            stereo[i + 1] += now * float.Lerp(samples[at + channels - 1], samples[next + channels - 1], share);
        }
        gain = now;
        return !IsStopped || now > 0;
    }
}
