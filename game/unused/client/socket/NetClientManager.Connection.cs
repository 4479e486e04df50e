using Google.Protobuf;

namespace Velk.Net;

public sealed partial class NetClientManager
{
    // A web socket needs none of these three: it stays open in the background, keeps no figures and leaves pinging to the login.
    public void NotifyAppPlayingStatus(bool isPlaying) { }

    public void EnableNetStats(bool isEnabled) { }

    public void SetPingReq(IMessage pingReq) { }
}
