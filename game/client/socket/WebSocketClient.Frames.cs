using System.Text;
using Google.Protobuf;
using Pip.Protocol;

namespace Velk.Net;

// A frame is a command word, four reserved words, the short type name and the body, the last two each after their length.
// All numbers are big-endian and 32 bits wide. What is wrong with a received frame is logged once for each kind of fault.
public sealed partial class WebSocketClient
{
    public const string PBMessageNameSpace = "Zolm.Protobuf.Message.";

    const int ReservedWords = 4;
    const int HeaderBytes = (1 + ReservedWords) * sizeof(int);

    readonly HashSet<string> loggedFaults = [];
    readonly HashSet<string> unknownNames = [];

    /// <summary>Where short type names are looked up. A closed table that nobody can replace, as the names come from the network.</summary>
    public static Func<string, MessageParser?> PBMessageAssembly => MessageTypes.FindParser;

    public static string GetPBMessageFullTypeString(string name) => PBMessageNameSpace + name;

    /// <summary>Appends one frame to the buffer.</summary>
    public static void EncodeMessage(ByteBuffer buffer, int protoCmd, string messageTypeName, byte[] messageBytes)
    {
        buffer.PutInt(protoCmd);
        for (var i = 0; i < ReservedWords; i++) buffer.PutInt(0);
        buffer.WriteString(messageTypeName);
        buffer.PutInt(messageBytes.Length);
        buffer.Put(messageBytes);
    }

    /// <summary>Fills the record from its buffer. A sound frame of an unknown type passes, without a message.</summary>
    public bool DecodeMessage(NetRawData rawData)
    {
        var frame = rawData.byteBuffer;
        frame.SeekToBegin();
        rawData.protoCode = frame.GetInt();
        frame.Position = HeaderBytes;
        if (ReadCounted(frame) is not { } name || ReadCounted(frame) is not { } body) return Refuse("its lengths don't fit the frame");
        if (name.Length == 0) return Refuse("it names no type");

        rawData.msgName = Encoding.UTF8.GetString(name);
        rawData.decodedMessageBytes = body;
        try
        {
            var parser = GetMessageParser(GetPBMessageFullTypeString(rawData.msgName));
            if (parser != null && MessageWeight.IsTooHeavy(body, parser)) return Refuse("it holds too many records");
            rawData.message = parser?.ParseFrom(body);
            return true;
        }
        catch (InvalidProtocolBufferException failure)
        {
            return Refuse($"the body is no {rawData.msgName}", $" ({failure.Message})");
        }
    }

    /// <summary>The parser for a full type name, or null when the schema has none.</summary>
    public MessageParser? GetMessageParser(string messageType)
    {
        var isOurs = messageType.StartsWith(PBMessageNameSpace, StringComparison.Ordinal);
        var parser = isOurs ? PBMessageAssembly(messageType[PBMessageNameSpace.Length..]) : null;
        if (parser == null) LogUnknown(MessageText.SafeName(messageType));
        return parser;
    }

    static byte[]? ReadCounted(ByteBuffer frame)
    {
        if (frame.Remaining < sizeof(int)) return null;
        var count = frame.GetInt();
        return count >= 0 && count <= frame.Remaining ? frame.ReadBytes(count) : null;
    }

    void LogUnknown(string shownName)
    {
        if (unknownNames.Count == NetConst.MostUnknownNames || !unknownNames.Add(shownName)) return;
        EngineLog.Error($"Not found PBMessage type: {shownName}");
        if (unknownNames.Count == NetConst.MostUnknownNames) EngineLog.Warning("Further unknown message types are not logged");
    }

    bool Refuse(string fault, string detail = "")
    {
        if (loggedFaults.Add(fault)) EngineLog.Error($"Failed to decode message: {fault}{detail}");
        return false;
    }
}
