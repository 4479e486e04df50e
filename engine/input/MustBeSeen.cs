namespace Pip.Engine;

/// <summary>
/// For what comes into view without having been asked for, and for what costs something. It takes clicks only once it can have been seen,
/// so that a tap that was meant for something else doesn't work it. What a click on it has brought has to be seen, too.
/// </summary>
public sealed class MustBeSeen : Component
{
    /// <summary>For what a click has asked for.</summary>
    internal const float GlanceSeconds = .5f;

    /// <summary>For what no click has asked for: the player may be on his way to press what was in its place, or click on there.</summary>
    internal const float LookSeconds = 1.2f;

    /// <summary>The player has waited for it, even if no click has just brought it up.</summary>
    public bool IsAwaited;

    /// <summary>It costs something rare, ends something or gives less: who has begun with something else must pause first.</summary>
    public bool WaitsForPause;

    /// <summary>
    /// Who has begun with something else and clicks on is heard once it was in view for so long. Left out, that is a look, or never if it
    /// waits for a pause.
    /// </summary>
    public float InsistenceSeconds;

    /// <summary>Quick clicks buy more of the same, until it is told to <see cref="ComeAnew"/>.</summary>
    public bool Repeats;

    float surpriseEnd;

    internal float CameAt { get; private set; }

    /// <summary>It has come unasked, and can't have been seen yet.</summary>
    internal bool IsSurprise => Time.SeenTime < surpriseEnd;

    internal float Patience => InsistenceSeconds > 0 ? InsistenceSeconds : WaitsForPause ? float.PositiveInfinity : LookSeconds;

    /// <summary>Whether a press on the control comes too soon to be meant for it.</summary>
    /// <remarks>Nor is the click that brings the window back from behind others.</remarks>
    public static bool IsTooNew(Transform? control)
    {
        for (var mark = Over(control); mark != null; mark = Over(mark.Transform.Parent))
            if (mark.IsSurprise || Time.SeenTime < Math.Max(mark.CameAt, World.Current.Clock.FocusTime) + GlanceSeconds) return true;
        return false;
    }

    /// <summary>More has come into view, and has to be seen, too.</summary>
    /// <param name="isSurprise">No click has asked for it.</param>
    /// <param name="inSeconds">It will be there only then.</param>
    public void ComeAnew(bool isSurprise = false, float inSeconds = 0)
    {
        CameAt = Time.SeenTime + inSeconds;
        if (isSurprise) surpriseEnd = CameAt + LookSeconds;
    }

    /// <summary>The nearest mark on an object or around it. A button's own doesn't lift that of the panel around it.</summary>
    internal static MustBeSeen? Over(Transform? control)
    {
        for (; control != null; control = control.Parent)
            if (control.GetComponent<MustBeSeen>() is { IsRunning: true } mark) return mark;
        return null;
    }

    protected override void OnEnable() =>
        ComeAnew(isSurprise: !IsAwaited && Time.SeenTime >= World.Current.Input.Pointer.ClickTime + GlanceSeconds);
}
