using System.Buffers.Binary;
using System.Text;
using Google.Protobuf;
using Pip.Protocol;

namespace Pip.Tests;

/// <summary>Frames as a server writes and reads them, without the game's own codec.</summary>
static class TestFrames
{
    const int HeaderBytes = 20;

    public static byte[] Of(IMessage message) => Of(message.GetType().Name, message.ToByteArray());

    /// <summary>A length that is given may lie.</summary>
    public static byte[] Of(string name, byte[] body, int? nameLength = null, int? bodyLength = null)
    {
        var nameBytes = Encoding.UTF8.GetBytes(name);
        byte[] head = [.. new byte[HeaderBytes], .. Word(nameLength ?? nameBytes.Length), .. nameBytes];
        return [.. head, .. Word(bodyLength ?? body.Length), .. body];
    }

    /// <exception cref="InvalidDataException">The frame is not, byte for byte, what its message should give.</exception>
    public static IMessage Read(byte[] frame)
    {
        var nameLength = BinaryPrimitives.ReadInt32BigEndian(frame.AsSpan(HeaderBytes));
        var name = Encoding.UTF8.GetString(frame, HeaderBytes + 4, nameLength);
        var message = MessageTypes.FindParser(name)!.ParseFrom(frame[(HeaderBytes + 8 + nameLength)..]);
        return frame.SequenceEqual(Of(message)) ? message : throw new InvalidDataException($"A malformed frame of {name}");
    }

    static byte[] Word(int value) => [(byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value];
}
