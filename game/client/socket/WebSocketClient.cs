using System.Text;
using Google.Protobuf;
using Pip.Protocol;

namespace Velk.Net;

/// <summary>The link to the game server: one message a frame. It never reconnects by itself. Main thread only.</summary>
public sealed partial class WebSocketClient : SingletonComponent<WebSocketClient>, IServerLink
{
    const string messagePath = "/pbmessage";

    /// <summary>Those of the web socket itself. One that stays unanswered for as long again ends the link: the server is frozen.</summary>
    public float SecondsBetweenPings = 15;

    readonly List<NetClientEvent> eventQueue = [];
    readonly List<NetRawData> dataAsyncPool = [];
    WebSocketConnection? webSocket;
    bool isOpen;
    bool hasConnectedBefore;

    /// <summary>Of the current or the last connection.</summary>
    public string address { get; private set; } = $"ws://127.0.0.1:18012{messagePath}";

    /// <summary>The <see cref="Time.RealTime"/> at which anything last came in; null until then.</summary>
    public float? lastReceiveServerMessageTime { get; private set; }

    /// <summary>Servers under a ".com" name speak TLS on its usual port; all others speak plainly on their own.</summary>
    public static string AddressOf(string server, int port)
    {
        if (AppSetting.IsLocalPcDevelopmentMode()) return $"ws://{AppSetting.GetLocalPcIp()}:{port}{messagePath}";
        return server.Contains(".com") ? $"wss://{server}{messagePath}" : $"ws://{server}:{port}{messagePath}";
    }

    public void ConnectUrl(string server, int port)
    {
        address = AddressOf(server, port);
        EngineLog.Info($"connect: {MessageText.SafeName(address)}");
        CreateWebSocket();
    }

    /// <summary>Begins to connect to <see cref="address"/>, in place of any earlier connection.</summary>
    public void CreateWebSocket()
    {
        CloseSocket();
        try
        {
            var url = new Uri(address);
            if (url is { Scheme: "ws", IsLoopback: false }) EngineLog.Warning($"The link to {url.Host} is not encrypted");
            webSocket = new WebSocketConnection(url, Platform.Current.Http, TimeSpan.FromSeconds(SecondsBetweenPings));
        }
        catch (UriFormatException failure)
        {
            EngineLog.Error($"websocket连接异常:{failure.Message}");
            FireNetEvent(NetClientEventType.FailedToConnect);
        }
    }

    /// <summary>Raises no event, and nothing more is heard of this connection.</summary>
    public void CloseSocket()
    {
        ForgetSocket();

        // A login reply that was left here would end the next attempt, with the player on a link that nothing restores.
        Drop(eventQueue);
        Drop(dataAsyncPool);
    }

    public bool IsSocketOpen() => isOpen;

    /// <summary>While the link is not open the message is dropped: there is no queue and no retry.</summary>
    public void SendMessage(IMessage pbMsg)
    {
        var name = pbMsg.GetType().Name;
        if (!isOpen)
        {
            EngineLog.Info($"==Websocket not ready so ignore to send message: {name}");
            return;
        }
        if (LogUtil.IsDebugEnable && pbMsg is not PingReq) LogUtil.Debug($"network C=>S , req: {MessageText.Describe(pbMsg)}");
        SendMessage(name, pbMsg.ToByteArray(), 0);
    }

    public void SendMessage(string messageTypeName, byte[] messageBytes, int protoCmd)
    {
        if (!isOpen) return;
        var buffer = DataObjectPool.Factory<ByteBuffer>();
        EncodeMessage(buffer, protoCmd, messageTypeName, messageBytes);
        webSocket!.Send(buffer.ToArray());
        DataObjectPool.Back(buffer);
    }

    /// <summary>Moves the waiting events to the list; the caller gives them back to their pool.</summary>
    public void GetNetEvents(List<NetClientEvent> list) => Move(eventQueue, list);

    /// <summary>Moves the waiting frames to the list; the caller gives them back to their pool.</summary>
    public void GetAllMessage(List<NetRawData> list) => Move(dataAsyncPool, list);

    public void FireNetEvent(NetClientEventType eventType)
    {
        var netEvent = DataObjectPool.Factory<NetClientEvent>();
        netEvent.eventType = eventType;
        EngineLog.Info($"fireNetEvent: --> {eventType}");
        eventQueue.Add(netEvent);
    }

    protected override void OnWake() => NetClientManager.Instance.Link = this;

    protected override void OnUpdate()
    {
        for (var taken = 0; taken < NetConst.MostFramesUnread && webSocket != null && webSocket.News.TryPeek(out var news); taken++)
        {
            // Events are dispatched before messages, so the link's end waits for its last messages. If it overtook the reply
            // that completes a login, the player would be logged in on a dead link that nothing restores.
            if (news is not SocketNews.Received && dataAsyncPool.Count > 0) return;
            webSocket.News.TryRead(out _);
            Hear(news);
            if (news is SocketNews.Received { Bytes.Length: > NetConst.LongFrameBytes }) return;
        }
    }

    protected override void OnDestroy() => ForgetSocket();

    static void Move<T>(List<T> from, List<T> to)
    {
        to.AddRange(from);
        from.Clear();
    }

    static void Drop<T>(List<T> queue) where T : class
    {
        foreach (var record in queue) DataObjectPool.Back(record);
        queue.Clear();
    }

    void Hear(SocketNews news)
    {
        switch (news)
        {
            case SocketNews.Opened:
                EngineLog.Info($"websocket连接成功 {MessageText.SafeName(address)}");
                FireNetEvent(hasConnectedBefore ? NetClientEventType.ReConnected : NetClientEventType.Connected);
                isOpen = hasConnectedBefore = true;
                break;
            case SocketNews.Received frame:
                Receive(frame);
                break;
            case SocketNews.Closed closed:
                EngineLog.Info($"Closed: StatusCode: {closed.StatusCode}, Reason: {MessageText.SafeName(closed.Reason)}");
                Lose();
                break;
            case SocketNews.Failed failed:
                EngineLog.Error($"Websocket error: {failed.Reason}");
                Lose();
                break;
        }
    }

    void Receive(SocketNews.Received frame)
    {
        lastReceiveServerMessageTime = Time.RealTime;
        if (frame.IsText) LogUtil.Debug("Receive data len: {0}", Encoding.UTF8.GetCharCount(frame.Bytes));
        var rawData = DataObjectPool.Factory<NetRawData>();
        rawData.byteBuffer.Put(frame.Bytes);
        if (DecodeMessage(rawData)) dataAsyncPool.Add(rawData);
        else DataObjectPool.Back(rawData);
    }

    void Lose()
    {
        ForgetSocket();
        FireNetEvent(NetClientEventType.DisConnected);
    }

    void ForgetSocket()
    {
        webSocket?.Dispose();
        webSocket = null;
        isOpen = false;
    }
}
