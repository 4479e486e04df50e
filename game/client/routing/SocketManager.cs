using Google.Protobuf;

namespace Velk.Net;

/// <summary>Where every request leaves. Once a frame it dispatches what has come in, connection events first.</summary>
public sealed partial class SocketManager : SingletonComponent<SocketManager>
{
    static NetClientManager Client => NetClientManager.Instance;

    /// <summary>Sends once; a reply, if any, comes to the callbacks of <see cref="ZolmDataResponse"/>.</summary>
    public static void SendReq(IMessage req) => Client.Send(req);

    public static void AddCallback<T>(Action<T> callback) where T : IMessage => Client.AddCallback(callback);
    public static void RemoveCallback<T>(Action<T> callback) where T : IMessage => Client.RemoveCallback(callback);

    /// <summary>Puts a connection event on the bus. A failure to connect is not one of them: the login's timer notices it.</summary>
    public static void HandleNetEvent(NetClientEvent data)
    {
        LogUtil.Debug("HandleNetEvent --> {0} : {1}", data.eventType, data.socketId);
        var busEvent = data.eventType switch
        {
            NetClientEventType.Connected => ZolmEvent.EventNetworkConnectToServer,
            NetClientEventType.DisConnected => ZolmEvent.EventNetworkDisconnectToServer,
            NetClientEventType.ReConnected => ZolmEvent.EventNetworkReconnectToServer,
            _ => null,
        };
        if (busEvent != null) EventManager.FireEvent(busEvent, data.socketId);
    }

    protected override void OnWake()
    {
        SceneObject.KeepAcrossScenes();
        Client.eventHandler += HandleNetEvent;
    }

    protected override void OnUpdate()
    {
        Client.ProcessNetEvents();
        Client.ProcessMessages();
    }

    protected override void OnApplicationQuit() => Client.Link?.CloseSocket();
}
