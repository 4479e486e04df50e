using Google.Protobuf;

namespace Velk.Net;

/// <summary>A game server inside this process. It answers through <see cref="NetClientManager.FireMockServerMessage"/>.</summary>
public interface ILocalServer
{
    /// <summary>While it is on, no request leaves the device.</summary>
    bool IsOn { get; }

    void ProcessReq(IMessage request);
}
