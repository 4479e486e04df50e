/*
 * Registers one listener for each message type in the assembly of PingReq, found by reflection.
 */
using Google.Protobuf;

namespace Pip.Tools;

/// <summary>Hears every message that the server sends.</summary>
public static class AllReplies
{
    public static void Hear(Action<IMessage> heard)
    {
        // The delegate is never called; it only yields the generic method, to be closed over each
        // type.
        foreach (var type in typeof(PingReq).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IMessage))))
            new Action<Action<IMessage>>(Hear<IMessage>).Method.GetGenericMethodDefinition().MakeGenericMethod(type).Invoke(null, [heard]);
    }

    static void Hear<T>(Action<IMessage> heard) where T : IMessage => ZolmDataResponse.AddCallback<T>(message => heard(message));
}
