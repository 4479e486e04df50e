using System.Buffers.Binary;

namespace Pip.Engine;

/// <summary>A sound in Ogg Vorbis. It is decoded when a device first plays it.</summary>
public sealed class AudioClip : EngineObject
{
    const float LongestSeconds = 3600;

    readonly byte[] ogg;
    DecodedSound? whole;

    public AudioClip(byte[] ogg)
    {
        // The first page names channels and rate, the last one the number of frames.
        if (!ogg.AsSpan().StartsWith("OggS\0"u8) || ogg.Length < 44 || !ogg.AsSpan(29).StartsWith("vorbis"u8))
            throw new InvalidDataException("not an Ogg Vorbis sound");
        this.ogg = ogg;
        Channels = ogg[39];
        SampleRate = BinaryPrimitives.ReadInt32LittleEndian(ogg.AsSpan(40));
        Frames = BinaryPrimitives.ReadInt32LittleEndian(ogg.AsSpan(ogg.AsSpan().LastIndexOf("OggS\0"u8) + 6));
        if (Channels is not (1 or 2) || Frames <= 0 || Seconds is not (> 0 and < LongestSeconds))
            throw new InvalidDataException("a sound must have one or two channels and last less than an hour");
    }

    public int Channels { get; }

    public int SampleRate { get; }

    public int Frames { get; }

    public float Seconds => (float)Frames / SampleRate;

    /// <summary>Starts to decode on another thread, unless the samples are still there.</summary>
    public DecodedSound Decode()
    {
        var sound = whole ?? new DecodedSound(this, ogg);
        if (sound.IsWhole) whole = sound;
        return sound;
    }
}
