using Google.Protobuf;

namespace Zolm.DataService;

/// <summary>
/// Where services and screens listen for replies and pushes, as in <c>AddCallback&lt;ProtoMailListRes&gt;(ShowMails)</c>.
/// Every callback of a type hears every message of it, whoever asked; a component says <c>Listen</c>, which ends with it.
/// </summary>
public static partial class ZolmDataResponse
{
    public static void AddCallback<T>(Action<T> callback) where T : IMessage => SocketManager.AddCallback(callback);
    public static void RemoveCallback<T>(Action<T> callback) where T : IMessage => SocketManager.RemoveCallback(callback);
}
