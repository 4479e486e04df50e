namespace Velk.Net;

// The link, as the login sees it.
public sealed partial class NetClientManager
{
    /// <summary>Begins to connect; the outcome comes as a connection event. In local play nothing is opened.</summary>
    public void Connect(SocketId sid, string? url, int port)
    {
        LogUtil.Debug(" NetClientManager.Connect sid={0} url={1} port={2}", sid, url, port);
        if (string.IsNullOrEmpty(url)) EngineLog.Error($"NetClientManager.Connect url is not valid to sid={sid}");
        else if (!IsLocalPlay) WebSocketClient.Instance.ConnectUrl(url, port);
    }

    public void CloseAll() => Link?.CloseSocket();

    public bool IsWebSocketOk() => Link is WebSocketClient client && client.IsSocketOpen();

    /// <summary>False as long as nothing has ever come in.</summary>
    public bool IsTooLongTimeNotReceiveServerData(int seconds) =>
        Link is WebSocketClient { lastReceiveServerMessageTime: { } lastHeard } && Time.RealTime - lastHeard >= seconds;
}
