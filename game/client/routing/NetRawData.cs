using Google.Protobuf;

namespace Velk.Net;

/// <summary>One received frame. The record goes back to its pool after the dispatch, so a handler keeps only the message.</summary>
public sealed class NetRawData : AbstractSimpleObjectPoolItem
{
    /// <summary>The whole frame as it came.</summary>
    public readonly ByteBuffer byteBuffer = new();

    public int socketId;
    public int protoCode;

    /// <summary>The message's short type name.</summary>
    public string msgName = "";

    public byte[]? decodedMessageBytes;

    /// <summary>Null when the schema has no type of that name.</summary>
    public IMessage? message;

    public override void OnGetFromPool()
    {
        socketId = 0;
        byteBuffer.Reset();
    }

    public override void OnBackToPool() => (msgName, decodedMessageBytes, message) = ("", null, null);

    public override void OnPoolDestroy() => byteBuffer.Dispose();
}
