using System.Buffers.Binary;
using NVorbis;

namespace Pip.Engine;

/// <summary>A sound in Ogg Vorbis. It is decoded on another thread when a device first plays it.</summary>
public sealed class AudioClip : EngineObject
{
    readonly Lazy<Task<float[]>> samples;

    public AudioClip(byte[] ogg)
    {
        // The first page names channels and rate, the last one the number of frames.
        if (!ogg.AsSpan().StartsWith("OggS"u8) || ogg.Length < 44 || !ogg.AsSpan(29).StartsWith("vorbis"u8))
            throw new InvalidDataException("not an Ogg Vorbis sound");
        Channels = ogg[39];
        SampleRate = BinaryPrimitives.ReadInt32LittleEndian(ogg.AsSpan(40));
        Seconds = (float)BinaryPrimitives.ReadInt64LittleEndian(ogg.AsSpan(ogg.AsSpan().LastIndexOf("OggS\0"u8) + 6)) / SampleRate;
        samples = new(() => Task.Run(() => Decode(ogg)));
    }

    public int Channels { get; }

    public int SampleRate { get; }

    public float Seconds { get; }

    /// <summary>The samples, channel by channel within each frame.</summary>
    public Task<float[]> Samples => samples.Value;

    float[] Decode(byte[] ogg)
    {
        try
        {
            using var reader = new VorbisReader(new MemoryStream(ogg));
            var decoded = new float[reader.TotalSamples * reader.Channels];
            reader.ReadSamples(decoded, 0, decoded.Length);
            return decoded;
        }
        catch (Exception failure)
        {
            EngineLog.Error($"The sound {Name} is damaged: {failure.Message}");
            return [];
        }
    }
}
