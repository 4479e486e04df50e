using Google.Protobuf;

namespace Velk.Net;

/// <summary>Brings a remote server and what the device keeps into line.</summary>
public interface IGoBetween
{
    /// <summary>Whether a request is about something that only the device knows, and is for the local server.</summary>
    bool Keeps(IMessage request);

    /// <summary>Corrects what the remote server tells, before anybody hears it.</summary>
    void Reconcile(IMessage told);
}
