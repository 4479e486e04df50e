namespace Pip.Engine;

/// <summary>The world's one clock. Only frames move it, so tests drive it; the game reads it through <see cref="Time"/>.</summary>
public sealed class Clock
{
    public const float FixedStepSeconds = 1 / 50f;

    // After a hitch, or a laptop's sleep, the game slows down instead of jumping.
    const double LongestFrameSeconds = 1 / 3d;

    bool isPlayerAwaited;
    double fixedTime;
    float frameSeconds;

    public double GameTime { get; private set; }
    public double RealTime { get; private set; }
    public double SeenTime { get; private set; }
    public float DeltaTime { get; private set; }
    public float RealDeltaTime { get; private set; }
    public float SeenDeltaTime { get; private set; }
    public int FrameCount { get; private set; }
    public HashSet<object> Pauses { get; } = [];
    public float Scale { get => Pauses.Count > 0 ? 0 : field; set; } = 1;

    internal bool HasFocus { get; private set; } = true;

    /// <summary>The seen time at which the window last came back to the player.</summary>
    internal double FocusTime { get; private set; }

    /// <summary>The next frame passes only with the focus.</summary>
    internal void AwaitPlayer() => isPlayerAwaited = true;

    internal void BeginFrame(double realSeconds, bool isSeen, bool hasFocus)
    {
        var goesOn = isSeen && (hasFocus || !isPlayerAwaited);
        var seenSeconds = goesOn ? Math.Min(realSeconds, LongestFrameSeconds) : 0;
        var gameSeconds = seenSeconds * Math.Max(Scale, 0);
        FrameCount++;
        RealTime += realSeconds;
        SeenTime += seenSeconds;
        if (hasFocus && !HasFocus) FocusTime = SeenTime;
        (HasFocus, isPlayerAwaited) = (hasFocus, false);
        GameTime += gameSeconds;
        RealDeltaTime = (float)realSeconds;
        SeenDeltaTime = (float)seenSeconds;
        DeltaTime = frameSeconds = (float)gameSeconds;
    }

    internal bool BeginFixedStep()
    {
        var isDue = fixedTime + FixedStepSeconds <= GameTime;
        if (isDue) fixedTime += FixedStepSeconds;
        DeltaTime = isDue ? FixedStepSeconds : frameSeconds;
        return isDue;
    }
}
