using Google.Protobuf;

namespace Zolm.DataService;

public static partial class ZolmDataResponse
{
    public static void AddCallback(Type responseType, Action<IMessage> callback) => SocketManager.AddCallback(responseType, callback);

    public static void RemoveCallback(Type responseType, Action<IMessage> callback) => SocketManager.RemoveCallback(responseType, callback);

    /// <summary>Hears the body's bytes; messages of the local server have none.</summary>
    public static void AddCallback(string messageTypeName, Action<byte[]> callback) => SocketManager.AddCallback(messageTypeName, callback);

    public static void RemoveCallback(string messageTypeName, Action<byte[]> callback) =>
        SocketManager.RemoveCallback(messageTypeName, callback);
}
