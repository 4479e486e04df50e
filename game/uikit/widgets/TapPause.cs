using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Lets one tap through and none for a while after it, nor while answers are held up, so that a double tap buys once.</summary>
public sealed class TapPause(float seconds)
{
    float endsAt;

    public bool IsRunning => Time.RealTime < endsAt || (endsAt > 0 && ServerMocker.IsHeldUp);

    /// <summary>Begins the pause; false while the last one is still running.</summary>
    public bool TryBegin()
    {
        if (IsRunning) return false;
        endsAt = Time.RealTime + seconds;
        return true;
    }

    /// <summary>Ends it early: what the tap asked for has been shown.</summary>
    public void End() => endsAt = 0;
}
