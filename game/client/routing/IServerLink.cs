using Google.Protobuf;

namespace Velk.Net;

/// <summary>What routing needs of the connection to a game server.</summary>
public interface IServerLink
{
    /// <summary>Sends the request, or drops it while the connection is not open.</summary>
    void SendMessage(IMessage pbMsg);

    /// <summary>Moves the queued connection events to the list, oldest first.</summary>
    void GetNetEvents(List<NetClientEvent> list);

    /// <summary>Moves the queued messages to the list, oldest first.</summary>
    void GetAllMessage(List<NetRawData> list);

    void CloseSocket();
}
