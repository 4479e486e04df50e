using Google.Protobuf;

namespace Velk.Net;

/// <summary>
/// Sends each request to the local server or over the link, and hands what comes back to every callback of its type:
/// nothing ties a reply to the request that caused it. Main thread only.
/// </summary>
public sealed partial class NetClientManager : Singleton<NetClientManager>
{
    const float AnswerSeconds = 15;

    readonly List<NetClientEvent> eventList = [];
    readonly List<NetRawData> messageList = [];
    readonly Dictionary<string, float> heardAt = [];
    float setbackAt = float.NegativeInfinity;

    /// <summary>Hears the connection events, each in the frame after it happened.</summary>
    public event Action<NetClientEvent>? eventHandler;

    /// <summary>The local game server names itself here when it wakes.</summary>
    public ILocalServer? LocalServer { get; set; }

    /// <summary>The local server brings it along.</summary>
    public IGoBetween? GoBetween { get; set; }

    /// <summary>The connection names itself here when it wakes.</summary>
    public IServerLink? Link { get; set; }

    public bool IsLocalPlay => LocalServer is { IsOn: true };

    /// <summary>
    /// Whether such a reply is still to come to a request that was sent then: neither it nor a refusal has come, the link has held, and
    /// the server isn't too late. The local server answers at once.
    /// </summary>
    public bool IsAwaited(Type reply, float sentAt) =>
        !IsLocalPlay && IsWebSocketOk() && Time.RealTime < sentAt + AnswerSeconds
        && Math.Max(setbackAt, heardAt.GetValueOrDefault(reply.Name, float.NegativeInfinity)) <= sentAt;

    /// <summary>Whether the request would leave now.</summary>
    public bool WouldHear(IMessage request) => StaysHere(request) || IsWebSocketOk();

    /// <summary>Sends once: there is no queue and no retry.</summary>
    public void Send(IMessage pbMsg)
    {
        if (StaysHere(pbMsg)) LocalServer!.ProcessReq(pbMsg);
        else if (Link != null) Link.SendMessage(pbMsg);
        else LogUtil.Info($"==Websocket not ready so ignore to send message: {pbMsg.GetType().Name}");
    }

    /// <summary>Hands a message of the local server to its callbacks at once, as the very same object.</summary>
    public void FireMockServerMessage(IMessage message)
    {
        var name = message.GetType().Name;
        if (!IsNews(message)) return;
        if (Deliver(protocolCmdHandlers.GetValueOrDefault(name), message) is { } failure)
            LogUtil.Error("Process net message mock callback error: msg={0}, error={1}", name, failure);
        if (Deliver(luaProtocolCmdHandlers.GetValueOrDefault(name), message) is { } luaFailure)
            LogUtil.Error("Process net message mock callback error: S->C lua msg={0}, error={1}", name, luaFailure);
    }

    /// <summary>Dispatches the connection events that have queued up.</summary>
    public void ProcessNetEvents()
    {
        eventList.Clear();
        Link?.GetNetEvents(eventList);
        foreach (var netEvent in eventList)
        {
            setbackAt = Time.RealTime;
            foreach (var listener in Delegate.EnumerateInvocationList(eventHandler))
                if (FailureOf(listener, netEvent) is { } failure) EngineLog.Exception(failure, $"A listener of {netEvent.eventType}");
            DataObjectPool.Back(netEvent);
        }
    }

    /// <summary>Dispatches the received messages that have queued up.</summary>
    public void ProcessMessages()
    {
        messageList.Clear();
        Link?.GetAllMessage(messageList);
        foreach (var received in messageList)
        {
            Handle(received);
            DataObjectPool.Back(received);
        }
    }

    /// <summary>Dispatches one received message. A callback that throws ends its own chain, for this message only.</summary>
    public void Handle(NetRawData rdata)
    {
        var (name, socketId) = (rdata.msgName, rdata.socketId);
        if (rdata.message is { } message && Admit(message, name))
        {
            if (FailureOf(told => GoBetween?.Reconcile(told), message) is { } mismatch) LogUtil.Exception(mismatch);
            if (Deliver(protocolCmdHandlers.GetValueOrDefault(name), message) is { } failure)
                LogUtil.Error("Process net message callback error: msg={0}, socketId={1}, error={2}", name, socketId, failure);
            if (Deliver(luaProtocolCmdHandlers.GetValueOrDefault(name), message) is { } luaFailure)
                LogUtil.Error("Process net message callback error: S->C lua msg={0}, socketId={1}, error={2}", name, socketId, luaFailure);
        }
        if (rdata.decodedMessageBytes is not { } bytes || !rawBytesProtocolCmdHandlers.TryGetValue(name, out var holder)) return;
        if (FailureOf(holder.Handle, bytes) is { } bytesFailure)
            LogUtil.Error("Error process S->C msg={0}, socketId={1}, error={2}", name, socketId, bytesFailure);
    }

    /// <summary>Mends a received message. False for one that says nothing, comes late or was heard before.</summary>
    bool Admit(IMessage message, string name)
    {
        if (ReceivedMessages.IsEmpty(message, isFirst: !heardAt.ContainsKey(name)))
        {
            EngineLog.Warning($"An empty {name} counts as none");
            return false;
        }
        ReceivedMessages.Mend(message);
        if (IsNews(message)) return true;
        EngineLog.Info($"A {name} comes late or once more");
        return false;
    }

    bool IsNews(IMessage message)
    {
        var isNews = true;
        if (FailureOf(told => isNews = CurrentRun.Instance.Take(told), message) is { } failure) LogUtil.Exception(failure);
        if (message is ProtoServerErrorNotifyRes) setbackAt = Time.RealTime;
        else heardAt[message.GetType().Name] = Time.RealTime;
        return isNews;
    }

    bool StaysHere(IMessage request) => LocalServer is { } server && (server.IsOn || GoBetween?.Keeps(request) == true);

    static Exception? Deliver(IProtocolHandler? holder, IMessage message) => holder == null ? null : FailureOf(holder.Handle, message);

    static Exception? FailureOf<T>(Action<T> call, T argument)
    {
        try
        {
            call(argument);
            return null;
        }
        catch (Exception failure)
        {
            return failure;
        }
    }
}
