namespace Pip.Engine;

/// <summary>
/// A value on its way, on game time unless it is told otherwise. It goes on while its target is inactive and ends silently when that is
/// destroyed.
/// The value it starts from is read when its delay is over.
/// </summary>
public sealed class Tween : IWaitable
{
    public const int Endless = -1;

    readonly float seconds;
    readonly Func<Action<float>> begin;
    Action<float>? apply;
    Action? stepped;
    Action? completed;
    Ease ease;
    double elapsed;
    int loops = 1;
    bool goesBackAndForth;
    bool hasEnded;

    /// <param name="target">What the tween belongs to.</param>
    /// <param name="seconds">The length of one loop.</param>
    /// <param name="begin">Reads the starting value and answers how to set the value for an eased share of the way.</param>
    public Tween(EngineObject target, float seconds, Func<Action<float>> begin)
    {
        (Target, this.seconds, this.begin) = (target, seconds, begin);
        World.Current.Tweens.Add(this);
    }

    public bool IsDone => hasEnded || Target.IsDestroyed;

    internal EngineObject Target { get; }

    internal bool RunsOnSeenTime { get; private set; }

    /// <summary>Set once a shake has begun.</summary>
    internal (Shaking Of, Vector3 AtRest)? Shake { get; set; }

    public Tween Eased(Ease curve)
    {
        ease = curve;
        return this;
    }

    /// <summary>Runs on the time that the player sees, and so in a pause, too.</summary>
    public Tween OnSeenTime()
    {
        RunsOnSeenTime = true;
        return this;
    }

    public Tween Delayed(float delaySeconds)
    {
        elapsed = -delaySeconds;
        return this;
    }

    /// <summary>Runs a number of times, or <see cref="Endless"/>; back and forth, every second run is the first one backwards.</summary>
    public Tween Looped(int times, bool backAndForth = false)
    {
        (loops, goesBackAndForth) = (times, backAndForth);
        return this;
    }

    public Tween EachStep(Action action)
    {
        stepped += action;
        return this;
    }

    public Tween Then(Action action)
    {
        completed += action;
        return this;
    }

    /// <summary>Leaves the value where it is, and doesn't call the completion.</summary>
    public void Stop() => hasEnded = true;

    internal void Step(float deltaSeconds)
    {
        if ((elapsed += deltaSeconds) < 0) return;
        var runs = seconds > 0 ? elapsed / seconds + 1e-6 : double.PositiveInfinity;
        var isLast = seconds <= 0 || (loops != Endless && runs >= loops);
        var (run, share) = isLast ? (Math.Max(loops - 1, 0), 1f) : ((long)runs, (float)(runs % 1));

        (apply ??= begin())(ease.At(goesBackAndForth && run % 2 == 1 ? 1 - share : share));
        stepped?.Invoke();
        if (!isLast || IsDone) return;
        Stop();
        completed?.Invoke();
    }
}
