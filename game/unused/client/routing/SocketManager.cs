using Google.Protobuf;

namespace Velk.Net;

public sealed partial class SocketManager
{
    public static void AddCallback(Type responseType, Action<IMessage> callback) => Client.AddCallback(responseType, callback);

    public static void RemoveCallback(Type responseType, Action<IMessage> callback) => Client.RemoveCallback(responseType, callback);

    public static void AddCallback(string messageTypeName, Action<byte[]> callback) => Client.AddCallback(messageTypeName, callback);

    public static void RemoveCallback(string messageTypeName, Action<byte[]> callback) => Client.RemoveCallback(messageTypeName, callback);
}
