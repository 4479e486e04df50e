using NVorbis;

namespace Pip.Engine;

/// <summary>
/// A clip's samples. Another thread fills them from the front, so music can start long before its end is decoded. A long clip keeps
/// only the few seconds around where it plays, as a minute of music takes 10 MB.
/// </summary>
public sealed class DecodedSound
{
    const int FramesAtOnce = 4096;
    const int FramesToRefill = Mixer.SampleRate;
    const int MostFrames = 10 * Mixer.SampleRate;

    readonly AudioClip clip;
    readonly byte[] ogg;
    readonly int room;
    readonly short[] samples;
    VorbisReader? reader;
    bool isDamaged;
    long playedFrames;
    long readyFrames;

    internal DecodedSound(AudioClip clip, byte[] ogg)
    {
        (this.clip, this.ogg, room) = (clip, ogg, Math.Min(clip.Frames, MostFrames));
        samples = new short[room * clip.Channels];
        Work = Task.Run(Fill);
    }

    /// <summary>Ends when no more is wanted for now. It never fails: a damaged sound is reported, and is silent from there on.</summary>
    public Task Work { get; private set; }

    /// <summary>It is kept whole, so that any number of voices can share it.</summary>
    public bool IsWhole => room == clip.Frames;

    /// <summary>Frames are counted on through the rounds of a loop.</summary>
    public long ReadyFrames => Volatile.Read(ref readyFrames);

    /// <summary>A sample from -1 to 1. Side 0 is the left and 1 the right; a sound of one channel is the same on both.</summary>
    public float this[long frame, int side] =>
        samples[(frame < room ? frame : frame % room) * clip.Channels + side * (clip.Channels - 1)] / (float)short.MaxValue;

    /// <summary>Whether a stretch is ready. What lies before it makes room for what follows, unless the sound is kept whole.</summary>
    public bool Has(long first, long last)
    {
        if (IsWhole) return ReadyFrames == clip.Frames || last < ReadyFrames;
        Volatile.Write(ref playedFrames, first);
        if (Work.IsCompleted && ReadyFrames - first < room - FramesToRefill) Work = Task.Run(Fill);
        return last < ReadyFrames;
    }

    void Fill()
    {
        var chunk = new float[FramesAtOnce * clip.Channels];
        while (Volatile.Read(ref playedFrames) + room - readyFrames is > 0 and var missing)
        {
            var leftOfRound = clip.Frames - readyFrames % clip.Frames;
            var part = chunk.AsSpan(0, (int)Math.Min(Math.Min(missing, leftOfRound), FramesAtOnce) * clip.Channels);
            part = part[..Read(part)];
            var at = (int)(readyFrames % room) * clip.Channels;
            foreach (var sample in part)
            {
                samples[at] = (short)MathF.Round(sample * short.MaxValue);
                at = (at + 1) % samples.Length;
            }
            Volatile.Write(ref readyFrames, readyFrames + part.Length / clip.Channels);
            if (readyFrames % clip.Frames != 0) continue;
            reader?.Dispose();
            reader = null;
        }
    }

    int Read(Span<float> part)
    {
        try
        {
            if (!isDamaged)
            {
                reader ??= new VorbisReader(new MemoryStream(ogg));
                return reader.ReadSamples(part) is > 0 and var count ? count : throw new EndOfStreamException("it ends early");
            }
        }
        catch (Exception failure)
        {
            isDamaged = true;
            EngineLog.Error($"The sound {clip.Name} is damaged: {failure.Message}");
        }
        part.Clear();
        return part.Length;
    }
}
