using Google.Protobuf;

namespace Velk.Net;

/// <summary>A game server inside this process. It answers through <see cref="NetClientManager.FireMockServerMessage"/>.</summary>
public interface ILocalServer
{
    /// <summary>While it is on, no request leaves the device.</summary>
    bool IsOn { get; }

    /// <summary>Whether a request is for this server. With a remote one, only what that can't know of is.</summary>
    bool Answers(IMessage request);

    void ProcessReq(IMessage request);

    /// <summary>Brings what a remote server tells and what the device keeps into line, before anybody hears the message.</summary>
    void Reconcile(IMessage told);
}
