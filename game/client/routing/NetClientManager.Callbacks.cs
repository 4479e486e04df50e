using System.Runtime.InteropServices;
using Google.Protobuf;

namespace Velk.Net;

// Who hears which message. A callback that is added twice is called twice; removing takes away its last occurrence.
public sealed partial class NetClientManager
{
    readonly Dictionary<string, IProtocolHandler> protocolCmdHandlers = [];
    readonly Dictionary<string, LuaProtocolHandler> luaProtocolCmdHandlers = [];
    readonly Dictionary<string, ProtocolRawBytesHandler> rawBytesProtocolCmdHandlers = [];

    public void AddCallback<T>(Action<T> proc) where T : IMessage =>
        ((ProtocolHandler<T>)(SlotOf(protocolCmdHandlers, typeof(T).Name) ??= new ProtocolHandler<T>())).OnReceive += proc;

    public void RemoveCallback<T>(Action<T> proc) where T : IMessage =>
        (protocolCmdHandlers.GetValueOrDefault(typeof(T).Name) as ProtocolHandler<T>)?.OnReceive -= proc;

    static ref T? SlotOf<T>(Dictionary<string, T> holders, string name) =>
        ref CollectionsMarshal.GetValueRefOrAddDefault(holders, name, out _);
}
