namespace Pip.Engine;

/// <summary>Adds up all that plays. The host's sound device pulls from it, on a thread of its own.</summary>
public sealed class Mixer
{
    public const int SampleRate = 44100;

    // Loud sums bend between these, and so stay clear of full scale even after the sound card has drawn its curve through them.
    const float BendFrom = .7f;
    const float Ceiling = .88f;

    readonly List<Voice> voices = [];

    /// <summary>Until the host sets this, nothing is decoded or mixed.</summary>
    public bool HasDevice { get; set; }

    /// <summary>All plays on, unheard.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Fills a buffer with the next frames, left and right in turn.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (voices)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
                if (!voices[i].AddTo(stereo)) voices.RemoveAt(i);
        }
        if (IsMuted) stereo.Clear();

        foreach (ref var sample in stereo)
        {
            if (Math.Abs(sample) <= BendFrom) continue;
            var above = MathF.Tanh((Math.Abs(sample) - BendFrom) / (Ceiling - BendFrom));
            sample = float.CopySign(BendFrom + (Ceiling - BendFrom) * above, sample);
        }
    }

    internal Voice? Start(AudioClip clip, float pitch, float volume, bool loops)
    {
        if (!HasDevice) return null;
        var voice = new Voice(clip, pitch) { Volume = volume, Loops = loops };
        lock (voices) voices.Add(voice);
        return voice;
    }
}
