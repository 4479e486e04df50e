using Google.Protobuf;

namespace Velk.Net;

public sealed partial class NetClientManager
{
    /// <inheritdoc cref="Send"/>
    public void SendReq(SocketId socketId, IMessage pbMsg) => Send(pbMsg);
}
