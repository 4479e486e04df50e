namespace Pip.Engine;

/// <summary>
/// Clicks that follow each other in one place. They mean what they have begun with, and work that once: whatever lies there later, or is
/// brought by a click, has to be in view for a while before it hears them.
/// </summary>
sealed class ClickRun
{
    /// <summary>The longest time from the end of one click to the next. Who clicks once a second looks before each.</summary>
    const float PauseSeconds = .9f;

    Vector2? place;
    float touchTime = float.NegativeInfinity;
    int firstId;
    int presentId;
    float changeTime;

    /// <summary>When the run began that the last click belongs to.</summary>
    public float Beginning { get; private set; }

    /// <summary>The last press is so long past that the next one has nothing to do with it.</summary>
    public bool IsOver => Time.SeenTime >= touchTime + MustBeSeen.LookSeconds;

    /// <summary>Takes a press into account, and answers whether it counts.</summary>
    public bool Take(Vector2 at, Transform? control)
    {
        Watch();
        var counts = WouldCount(at, control);
        if (!GoesOn(at, MustBeSeen.LookSeconds)) firstId = IdOf(control);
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
        if (!GoesOn(at, MustBeSeen.LookSeconds)) return true;

        var isFirst = IdOf(control) == firstId;
        if (!IsSeen(changeTime, MustBeSeen.GlanceSeconds, mustPause: false)) return false;
        for (var mark = MustBeSeen.Over(control); mark != null; mark = MustBeSeen.Over(mark.Transform.Parent))
        {
            // A panel around the control was there before another window has made way.
            var cameAt = mark.Transform == control ? Math.Max(changeTime, mark.CameAt) : mark.CameAt;
            if (!IsSeen(cameAt, isFirst ? MustBeSeen.LookSeconds : mark.Patience, mustPause: mark.WaitsForPause && !isFirst)) return false;
        }
        return true;

        // What was there when the run began is what it is about.
        bool IsSeen(float cameAt, float seconds, bool mustPause) =>
            Time.SeenTime >= cameAt + seconds || (!mustPause && (cameAt <= Beginning || !GoesOn(at, PauseSeconds)));
    }

    static int IdOf(Transform? control) => control?.SceneObject.InstanceId ?? 0;

    // Between two clicks a hand trembles by less than the smallest control is wide.
    bool GoesOn(Vector2 at, float pause) => Time.SeenTime < touchTime + pause
        && place is { } last && Vector2.Distance(last, at) < TouchArea.SmallestSize * Screen.PixelsPerCanvasUnit;
}
