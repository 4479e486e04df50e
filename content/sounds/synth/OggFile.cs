/*
 * Turns channels of equal length into an Ogg file in memory. Samples pass through the encoder,
 * which yields packets, and the stream, which gathers packets into pages; each stage is drained
 * before more goes in.
 */
using OggVorbisEncoder;

namespace Pip.Content.Sounds;

/// <summary>Stores samples as Ogg Vorbis.</summary>
static class OggFile
{
    const float Quality = .5f;
    const int FramesAtOnce = 1024;

    // The encoder swallows the first frames that it gets. It is fed the sound's end first, which is also what precedes a loop's start.
    const int SwallowedFrames = 1024;

    public static byte[] Encode(float[][] channels)
    {
        var info = VorbisInfo.InitVariableBitRate(channels.Length, Instrument.SampleRate, Quality);
        var stream = new OggStream(serialNumber: 1);
        var file = new MemoryStream();
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        // Forces the three headers out, because Vorbis wants the sound to begin on a fresh page.
        WritePages(force: true);

        var encoder = ProcessingState.Create(info);
        // Needs a sound of at least 1024 frames, since it reads that many back from the end.
        encoder.WriteData(channels, SwallowedFrames, channels[0].Length - SwallowedFrames);
        for (var at = 0; at < channels[0].Length; at += FramesAtOnce)
        {
            // The last piece may be shorter: 2500 frames go in as 1024, 1024 and 452.
            encoder.WriteData(channels, Math.Min(FramesAtOnce, channels[0].Length - at), at);
            WritePackets();
        }
        // Only after this does the encoder release its last packets, hence another round of
        // writing.
        encoder.WriteEndOfStream();
        WritePackets();
        WritePages(force: true);
        return file.ToArray();

        void WritePackets()
        {
            while (!stream.Finished && encoder.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                WritePages(force: false);
            }
        }

        void WritePages(bool force)
        {
            while (stream.PageOut(out var page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }
}
