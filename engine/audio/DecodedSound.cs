using NVorbis;

namespace Pip.Engine;

/// <summary>A clip's samples. Another thread fills them from the front, so music can start long before its end is decoded.</summary>
public sealed class DecodedSound
{
    const int FramesAtOnce = 4096;

    readonly short[] samples;
    readonly int channels;
    volatile int readyFrames;

    internal DecodedSound(AudioClip clip, byte[] ogg)
    {
        channels = clip.Channels;
        samples = new short[clip.Frames * channels];
        Work = Task.Run(() => Fill(ogg, clip.Name));
    }

    /// <summary>Ends when all frames are ready. It never fails: a damaged sound is reported, and is silent from there on.</summary>
    public Task Work { get; }

    public int ReadyFrames => readyFrames;

    /// <summary>A sample from -1 to 1. Side 0 is the left and 1 the right; a sound of one channel is the same on both.</summary>
    public float this[int frame, int side] => samples[frame * channels + side * (channels - 1)] / (float)short.MaxValue;

    void Fill(byte[] ogg, string name)
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(ogg));
            var chunk = new float[FramesAtOnce * channels];
            for (var filled = 0; filled < samples.Length; readyFrames = filled / channels)
            {
                var count = reader.ReadSamples(chunk, 0, Math.Min(chunk.Length, samples.Length - filled));
                if (count == 0) throw new EndOfStreamException("it ends early");
                foreach (var sample in chunk.AsSpan(0, count)) samples[filled++] = (short)MathF.Round(sample * short.MaxValue);
            }
        }
        catch (Exception failure)
        {
            EngineLog.Error($"The sound {name} is damaged: {failure.Message}");
            readyFrames = samples.Length / channels;
        }
    }
}
