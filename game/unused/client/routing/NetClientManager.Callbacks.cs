using Google.Protobuf;

namespace Velk.Net;

public sealed partial class NetClientManager
{
    public void AddCallback(Type responseType, Action<IMessage> proc) =>
        (SlotOf(luaProtocolCmdHandlers, responseType.Name) ??= new()).OnReceive += proc;

    public void RemoveCallback(Type responseType, Action<IMessage> proc) =>
        luaProtocolCmdHandlers.GetValueOrDefault(responseType.Name)?.OnReceive -= proc;

    public void AddCallback(string messageTypeName, Action<byte[]> callback) =>
        (SlotOf(rawBytesProtocolCmdHandlers, messageTypeName) ??= new()).OnReceive += callback;

    public void RemoveCallback(string messageTypeName, Action<byte[]> callback) =>
        rawBytesProtocolCmdHandlers.GetValueOrDefault(messageTypeName)?.OnReceive -= callback;
}
