namespace Velk.Net;

/// <summary>The client only ever opens <see cref="Main"/>.</summary>
public enum SocketId
{
    Main = 0,
    Battle = 1,
    Max = 2,
}

public enum NetClientEventType
{
    Unknown = 0,

    /// <summary>The first open of the process; every later one is <see cref="ReConnected"/>.</summary>
    Connected = 1,

    DisConnected = 2,
    ReConnected = 3,
    FailedToConnect = 4,
}

/// <summary>Something that happened to the connection. The record goes back to its pool after the dispatch.</summary>
public sealed class NetClientEvent : AbstractSimpleObjectPoolItem
{
    public int socketId;
    public NetClientEventType eventType;
    public int retCode;

    public override void OnGetFromPool() => (socketId, eventType, retCode) = (0, NetClientEventType.Unknown, 0);
}
