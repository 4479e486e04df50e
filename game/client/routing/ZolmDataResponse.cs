using Google.Protobuf;

namespace Zolm.DataService;

/// <summary>
/// Where services and screens listen for replies and pushes, as in <c>AddCallback&lt;ProtoMailListRes&gt;(ShowMails)</c>.
/// Every callback of a type hears every message of it, whoever asked; a component says <c>Listen</c>, which ends with it.
/// </summary>
public static class ZolmDataResponse
{
    public static void AddCallback<T>(Action<T> callback) where T : IMessage => SocketManager.AddCallback(callback);
    public static void RemoveCallback<T>(Action<T> callback) where T : IMessage => SocketManager.RemoveCallback(callback);

    [Offered]
    public static void AddCallback(Type responseType, Action<IMessage> callback) => SocketManager.AddCallback(responseType, callback);

    [Offered]
    public static void RemoveCallback(Type responseType, Action<IMessage> callback) => SocketManager.RemoveCallback(responseType, callback);

    /// <summary>Hears the body's bytes; messages of the local server have none.</summary>
    [Offered]
    public static void AddCallback(string messageTypeName, Action<byte[]> callback) => SocketManager.AddCallback(messageTypeName, callback);

    [Offered]
    public static void RemoveCallback(string messageTypeName, Action<byte[]> callback) =>
        SocketManager.RemoveCallback(messageTypeName, callback);
}
