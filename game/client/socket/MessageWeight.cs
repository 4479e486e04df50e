using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Velk.Net;

/// <summary>Counts a body's records before it is parsed: two bytes on the wire can be an object of two hundred.</summary>
static class MessageWeight
{
    const int DeepestNesting = 100;

    public static bool IsTooHeavy(byte[] body, MessageParser parser)
    {
        var records = 0;
        return body.Length > NetConst.MostRecords && !Fits(body, parser.ParseFrom([]).Descriptor, ref records, depth: 0);
    }

    // Broken bytes pass: the parser says what is wrong with them.
    static bool Fits(ReadOnlySpan<byte> body, MessageDescriptor type, ref int records, int depth)
    {
        while (TakeNumber(ref body) is { } tag)
        {
            switch (WireFormat.GetTagWireType((uint)tag))
            {
                case WireFormat.WireType.Varint:
                    TakeNumber(ref body);
                    break;
                case WireFormat.WireType.Fixed32:
                    Take(ref body, sizeof(uint));
                    break;
                case WireFormat.WireType.Fixed64:
                    Take(ref body, sizeof(ulong));
                    break;
                case WireFormat.WireType.LengthDelimited:
                    var part = Take(ref body, TakeNumber(ref body) ?? 0);
                    var field = type.FindFieldByNumber(WireFormat.GetTagFieldNumber((uint)tag));
                    if (field?.FieldType != FieldType.Message) break;
                    if (++records > NetConst.MostRecords || depth == DeepestNesting) return false;
                    if (!Fits(part, field.MessageType, ref records, depth + 1)) return false;
                    break;
                default: // The schema has no groups, and the parser would keep all that an unknown one holds.
                    return false;
            }
        }
        return true;
    }

    /// <summary>Seven bits a byte, the lowest first; the last byte is the one without the high bit.</summary>
    static ulong? TakeNumber(ref ReadOnlySpan<byte> bytes)
    {
        var number = 0ul;
        for (var index = 0; index < bytes.Length; index++)
        {
            number |= (ulong)(bytes[index] & 0x7F) << (7 * index);
            if (bytes[index] >= 0x80) continue;
            bytes = bytes[(index + 1)..];
            return number;
        }
        return null;
    }

    static ReadOnlySpan<byte> Take(ref ReadOnlySpan<byte> bytes, ulong count)
    {
        var length = (int)Math.Min(count, (ulong)bytes.Length);
        var part = bytes[..length];
        bytes = bytes[length..];
        return part;
    }
}
