namespace Pip.Engine;

/// <summary>The world's one clock. Only frames move it, so tests drive it; the game reads it through <see cref="Time"/>.</summary>
public sealed class Clock
{
    public const float FixedStepSeconds = 1 / 50f;

    // After a hitch, or a laptop's sleep, the game slows down instead of jumping.
    const double LongestFrameSeconds = 1 / 3d;

    double fixedTime;
    float frameSeconds;

    public double GameTime { get; private set; }
    public double RealTime { get; private set; }
    public double SeenTime { get; private set; }
    public float DeltaTime { get; private set; }
    public float RealDeltaTime { get; private set; }
    public float SeenDeltaTime { get; private set; }
    public int FrameCount { get; private set; }
    public float Scale { get; set; } = 1;

    internal void BeginFrame(double realSeconds, bool isSeen)
    {
        var seenSeconds = isSeen ? Math.Min(realSeconds, LongestFrameSeconds) : 0;
        var gameSeconds = seenSeconds * Math.Max(Scale, 0);
        FrameCount++;
        RealTime += realSeconds;
        SeenTime += seenSeconds;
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
