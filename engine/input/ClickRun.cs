namespace Pip.Engine;

/// <summary>
/// Clicks that follow each other in one place. They mean only what they have begun with: whatever lies there later, or is brought by a
/// click, has to be in view for a while before it hears them.
/// </summary>
sealed class ClickRun
{
    /// <summary>Who lets so much time pass after a click looks before the next.</summary>
    const float PauseSeconds = .9f;

    /// <summary>The same for <see cref="MustBeSeen.WaitsForPause"/>, as a click each second can still be a habit.</summary>
    const float LongPauseSeconds = 1.2f;

    /// <summary>Who has pressed a surprise that he can have seen, and after so much time tries again, means it.</summary>
    const float RetrySeconds = .45f;

    Vector2? place;
    float touchTime = float.NegativeInfinity;

    /// <summary>None if the first click met a surprise, as it was meant for what had been there before.</summary>
    int? firstId;

    /// <summary>What ends the run. It is shorter for who has begun with a surprise, as he has no habit yet.</summary>
    float pause;

    int presentId;
    float changeTime;

    /// <summary>When the run began that the last click belongs to.</summary>
    public float Beginning { get; private set; }

    /// <summary>The last press is so long past that the next one has nothing to do with it.</summary>
    public bool IsOver => Time.SeenTime >= touchTime + LongPauseSeconds;

    /// <summary>Takes a press into account, and answers whether it counts.</summary>
    public bool Take(Vector2 at, Transform? control)
    {
        Watch();
        var counts = WouldCount(at, control);
        // What has heard him at last is what he goes on with.
        if (!GoesOn(at, pause) || (counts && firstId == null)) Begin(control);
        if (!GoesOn(at, PauseSeconds)) Beginning = Time.SeenTime;
        presentId = IdOf(control);
        Touch(at);
        return counts;
    }

    /// <summary>However long a press was, and however far it has wandered, the next click may still belong to it.</summary>
    /// <param name="at">None after a drag: who has scrolled a list taps what that has brought.</param>
    public void Touch(Vector2? at) => (place, touchTime) = (at, Time.SeenTime);

    /// <summary>Notes in each frame whether something else has come to lie in the place.</summary>
    public void Watch()
    {
        if (IsOver || place is not { } point) return;
        var id = IdOf(HitTest.At(point).Control);
        if (id != presentId) (presentId, changeTime) = (id, Time.SeenTime);
    }

    /// <summary>Whether a press in that place is meant for the control that lies there now.</summary>
    public bool WouldCount(Vector2 at, Transform? control)
    {
        if (MustBeSeen.IsTooNew(control)) return false;
        if (!GoesOn(at, pause)) return true;

        // What was there when the run began is what it is about.
        var beginning = GoesOn(at, PauseSeconds) ? Beginning : Time.SeenTime;
        if (changeTime > beginning && Time.SeenTime < changeTime + MustBeSeen.GlanceSeconds) return false;

        var isFirst = IdOf(control) == firstId;
        for (var mark = MustBeSeen.Over(control); mark != null; mark = MustBeSeen.Over(mark.Transform.Parent))
        {
            // A panel around the control was there before another window has made way.
            var cameAt = mark.Transform == control ? Math.Max(changeTime, mark.CameAt) : mark.CameAt;
            if (cameAt <= beginning && (isFirst || !mark.WaitsForPause)) continue;
            if (Time.SeenTime < cameAt + (isFirst ? MustBeSeen.LookSeconds : mark.Patience)) return false;
        }
        return true;
    }

    void Begin(Transform? control)
    {
        if (MustBeSeen.Over(control) is { IsSurprise: true } surprise)
            (firstId, pause) = (null, Time.SeenTime < surprise.CameAt + MustBeSeen.GlanceSeconds ? PauseSeconds : RetrySeconds);
        else (firstId, pause) = (IdOf(control), LongPauseSeconds);
    }

    static int IdOf(Transform? control) => control?.SceneObject.InstanceId ?? 0;

    // Between two clicks a hand trembles by less than the smallest control is wide.
    bool GoesOn(Vector2 at, float pause) => Time.SeenTime < touchTime + pause
        && place is { } last && Vector2.Distance(last, at) < TouchArea.SmallestSize * Screen.PixelsPerCanvasUnit;
}
