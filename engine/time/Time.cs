namespace Pip.Engine;

/// <summary>
/// What time it is, in seconds. The two sums are exact to 8 ms after a day and to 60 ms after a week, which serves deadlines;
/// what moves should add up the frame times, which stay exact.
/// </summary>
public static class Time
{
    /// <summary>Since the start, slowed and stopped by <see cref="Scale"/>.</summary>
    public static float GameTime => (float)World.Current.Clock.GameTime;

    /// <summary>The game time of this frame, or of this fixed step.</summary>
    public static float DeltaTime => World.Current.Clock.DeltaTime;

    /// <summary>From the start to the beginning of this frame, whatever the scale.</summary>
    public static float RealTime => (float)World.Current.Clock.RealTime;

    public static float RealDeltaTime => World.Current.Clock.RealDeltaTime;

    public static int FrameCount => World.Current.Clock.FrameCount;

    /// <summary>At 0 game time stands still while frames go on.</summary>
    public static float Scale
    {
        get => World.Current.Clock.Scale;
        set => World.Current.Clock.Scale = value;
    }

    /// <summary>The wall clock, with the device's zone.</summary>
    public static DateTimeOffset Now => Platform.Current.Now;
}
