using Google.Protobuf;

namespace Velk.Net;

public sealed partial class NetClientManager
{
    // A web socket needs none of these three: it stays open in the background, keeps no figures and leaves pinging to the login.
    public void NotifyAppPlayingStatus(bool isPlaying) { }

    public void EnableNetStats(bool isEnabled) { }

    public void SetPingReq(IMessage pingReq) { }

    /// <summary>The heartbeat message is not sent from here: the login does that itself.</summary>
    public void Connect(SocketId sid, string? url, int port, IMessage? heatbeatReq) => Connect(sid, url, port);

    public void Close(SocketId sid) => CloseAll();
}
