using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Velk.Net;

/// <summary>Counts a body's records before it is parsed: two bytes on the wire can be an object of two hundred.</summary>
sealed class MessageWeight
{
    const int DeepestNesting = 100;

    int records;
    int fields;

    public static bool IsTooHeavy(byte[] body, MessageParser parser) =>
        body.Length > NetConst.MostRecords && !new MessageWeight().Fits(body, 0, body.Length, parser.ParseFrom([]).Descriptor, depth: 0);

    /// <exception cref="InvalidProtocolBufferException">The bytes are no message.</exception>
    bool Fits(byte[] body, int start, int length, MessageDescriptor type, int depth)
    {
        using var input = new CodedInputStream(body, start, length);
        while (input.ReadTag() is not 0 and var tag)
        {
            // The schema has no groups, and the parser would keep all that an unknown one holds.
            var form = WireFormat.GetTagWireType(tag);
            if (++fields > NetConst.MostFields || form == WireFormat.WireType.StartGroup) return false;

            var field = type.FindFieldByNumber(WireFormat.GetTagFieldNumber(tag));
            var before = (int)input.Position;
            input.SkipLastField();
            if (form != WireFormat.WireType.LengthDelimited || field?.FieldType != FieldType.Message) continue;

            // The record follows its length, whose last byte is the first without the high bit.
            var first = before + body.AsSpan(before).IndexOfAnyInRange((byte)0, (byte)0x7F) + 1;
            if (++records > NetConst.MostRecords || depth == DeepestNesting) return false;
            if (!Fits(body, first, (int)input.Position - first, field.MessageType, depth + 1)) return false;
        }
        return true;
    }
}
