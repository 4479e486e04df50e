using Zolm.Logic.Ui.MockServer;

namespace Velk.Net;

/// <summary>
/// Lets one tap through, and none until it is answered: for a while, and for as long as the disk holds answers up or a remote server owes
/// the reply that is named.
/// </summary>
public sealed class TapPause(float seconds, Type reply)
{
    float? begunAt;
    float endsAt;

    public bool IsRunning => begunAt != null && (Time.SeenTime < endsAt || ServerMocker.IsHeldUp || IsReplyDue);

    /// <summary>A remote server still owes the reply.</summary>
    public bool IsReplyDue => begunAt is { } start && NetClientManager.Instance.IsAwaited(reply, start);

    /// <summary>Begins the pause; false while the last one is still running.</summary>
    public bool TryBegin()
    {
        if (IsRunning) return false;
        (begunAt, endsAt) = (Time.RealTime, Time.SeenTime + seconds);
        return true;
    }

    /// <summary>Ends it early: what the tap asked for has been shown.</summary>
    public void End() => begunAt = null;
}
