namespace Pip.Engine;

/// <summary>
/// For what comes into view without having been asked for, and for what costs something. It takes clicks only once it can have been seen,
/// so that a tap that was meant for something else doesn't work it.
/// </summary>
public sealed class MustBeSeen : Component
{
    internal const float GlanceSeconds = .5f;

    /// <summary>For what no click has brought up: the player may be on his way to press what was in its place.</summary>
    const float SurpriseSeconds = 1;

    /// <summary>The player has waited for it, even if no click has just brought it up.</summary>
    public bool IsAwaited;

    /// <summary>While clicks go on in the place where it has come into view, it takes none of them.</summary>
    public bool WaitsForPause;

    float seenAt;

    /// <summary>Whether a press on the control comes too soon to be meant for it.</summary>
    /// <remarks>Nor is the click that brings the window back from behind others.</remarks>
    public static bool IsTooNew(Transform? control) =>
        Over(control).Any(coming => Time.SeenTime < Math.Max(coming.seenAt, World.Current.Clock.FocusTime + GlanceSeconds));

    internal static bool HoldsForPause(Transform? control) => Over(control).Any(mark => mark.WaitsForPause);

    /// <summary>More has come into view, and has to be seen, too.</summary>
    public void ComeAnew() => seenAt = Math.Max(seenAt, Time.SeenTime + GlanceSeconds);

    protected override void OnEnable()
    {
        var isAnswer = Time.SeenTime < World.Current.Input.Pointer.ClickTime + GlanceSeconds;
        seenAt = Time.SeenTime + (IsAwaited || isAnswer ? GlanceSeconds : SurpriseSeconds);
    }

    // A button's own mark doesn't lift that of the panel around it.
    static IEnumerable<MustBeSeen> Over(Transform? control)
    {
        for (; control != null; control = control.Parent)
            if (control.GetComponent<MustBeSeen>() is { IsRunning: true } mark) yield return mark;
    }
}
