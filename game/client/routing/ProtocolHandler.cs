using Google.Protobuf;

namespace Velk.Net;

/// <summary>The callbacks of one message type, called in the order of their adding.</summary>
interface IProtocolHandler
{
    void Handle(IMessage message);
}

class ProtocolHandler<T> : IProtocolHandler where T : IMessage
{
    public Action<T>? OnReceive;

    public void Handle(IMessage message)
    {
        if (OnReceive != null) OnReceive((T)message);
        else LogUtil.Info($"==> No handler to handle msg type: {message.GetType().Name}");
    }
}

/// <summary>For callers that learn the message's type only while the game runs.</summary>
sealed class LuaProtocolHandler : ProtocolHandler<IMessage>;

/// <summary>For callers that want the body as it came.</summary>
sealed class ProtocolRawBytesHandler
{
    public Action<byte[]>? OnReceive;

    public void Handle(byte[] bytes) => OnReceive?.Invoke(bytes);
}
