using System.Collections.Frozen;
using Google.Protobuf;
using Zolm.Protobuf.Message;

namespace Pip.Protocol;

/// <summary>The schema's messages by the short names that frames carry.</summary>
public static class MessageTypes
{
    // A closed table, because names come from the network: Type.GetType would load whatever assembly a name asks for.
    static readonly Lazy<FrozenDictionary<string, MessageParser>> parsers =
        new(() => MessageReflection.Descriptor.MessageTypes.ToFrozenDictionary(type => type.Name, type => type.Parser));

    /// <summary>The parser of the message with exactly this short name, or null when the schema has none.</summary>
    public static MessageParser? FindParser(string shortName) => parsers.Value.GetValueOrDefault(shortName);

    /// <summary>Builds the table on a pool thread, so that the first frame or log line doesn't stall the game for half a second.</summary>
    public static Task WarmUpAsync() => Task.Run(() => parsers.Value);
}
