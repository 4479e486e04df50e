namespace Pip.Engine;

/// <summary>
/// Clicks that follow each other in one place. They mean what they have begun with, and work that once: whatever lies there later, or is
/// brought by a click, has to be in view for a while before it hears them.
/// </summary>
sealed class ClickRun
{
    /// <summary>The longest time from the end of one click to the next. Who clicks once a second looks before each.</summary>
    const float PauseSeconds = .9f;

    Vector2 place;
    float touchTime = float.NegativeInfinity;
    int firstId;
    int presentId;
    float presentSince;

    /// <summary>When the run began that the last click belongs to.</summary>
    public float Beginning { get; private set; }

    /// <summary>Takes a press into account, and answers whether it counts.</summary>
    public bool Take(Vector2 at, Transform? control)
    {
        var counts = WouldCount(at, control);
        if (!GoesOn(at, MustBeSeen.LookSeconds)) firstId = IdOf(control);
        if (!GoesOn(at, PauseSeconds)) Beginning = Time.SeenTime;
        Note(control);
        Touch(at);
        return counts;
    }

    /// <summary>However long a press was, and however far it has wandered, the next click may still belong to it.</summary>
    public void Touch(Vector2 at) => (place, touchTime) = (at, Time.SeenTime);

    /// <summary>Notes in each frame what has come to lie in the place. Answers false once the last click is long past.</summary>
    public bool Watch()
    {
        if (!GoesOn(place, MustBeSeen.LookSeconds)) return false;
        Note(HitTest.At(place).Control);
        return true;
    }

    /// <summary>Whether a press in that place is meant for the control that lies there now.</summary>
    public bool WouldCount(Vector2 at, Transform? control)
    {
        if (MustBeSeen.IsTooNew(control)) return false;
        var (cameAt, seconds) = (IdOf(control) == presentId ? presentSince : Time.SeenTime, MustBeSeen.GlanceSeconds);
        var beganElsewhere = IdOf(control) != firstId && GoesOn(at, MustBeSeen.LookSeconds);
        var mustPause = false;
        for (var mark = MustBeSeen.Over(control); mark != null; mark = MustBeSeen.Over(mark.Transform.Parent))
        {
            cameAt = Math.Max(cameAt, mark.CameAt);
            seconds = Math.Max(seconds, beganElsewhere ? mark.Patience : MustBeSeen.LookSeconds);
            mustPause |= beganElsewhere && mark.WaitsForPause;
        }

        // What was there when the run began is what it is about.
        var isFree = !mustPause && (!GoesOn(at, PauseSeconds) || cameAt <= Beginning);
        return isFree || Time.SeenTime >= cameAt + seconds;
    }

    static int IdOf(Transform? control) => control?.SceneObject.InstanceId ?? 0;

    bool GoesOn(Vector2 at, float pause) => PointerRouter.AreClose(place, at) && Time.SeenTime < touchTime + pause;

    void Note(Transform? control)
    {
        if (IdOf(control) != presentId) (presentId, presentSince) = (IdOf(control), Time.SeenTime);
    }
}
