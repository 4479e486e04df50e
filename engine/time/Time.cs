namespace Pip.Engine;

/// <summary>
/// What time it is, in seconds. The sums are exact to 8 ms after a day and to 60 ms after a week, which serves deadlines;
/// what moves should add up the frame times, which stay exact.
/// </summary>
public static class Time
{
    /// <summary>The <see cref="SeenTime"/>, slowed and stopped by <see cref="Scale"/>.</summary>
    public static float GameTime => (float)World.Current.Clock.GameTime;

    /// <summary>The game time of this frame, or of this fixed step.</summary>
    public static float DeltaTime => World.Current.Clock.DeltaTime;

    /// <summary>From the start to the beginning of this frame, whatever the scale: for links, loads and looks.</summary>
    public static float RealTime => (float)World.Current.Clock.RealTime;

    public static float RealDeltaTime => World.Current.Clock.RealDeltaTime;

    /// <summary>
    /// The real time that the player could follow, whatever the scale. It stands still while the window can't be seen, and a frame that
    /// hung counts for no more than a third of a second: whatever can cost him something runs by it.
    /// </summary>
    public static float SeenTime => (float)World.Current.Clock.SeenTime;

    /// <summary>The seen time of this frame.</summary>
    public static float SeenDeltaTime => World.Current.Clock.SeenDeltaTime;

    public static int FrameCount => World.Current.Clock.FrameCount;

    /// <summary>At 0 game time stands still while frames go on, as in a pause. What is set during one holds after it.</summary>
    public static float Scale
    {
        get => World.Current.Clock.Scale;
        set => World.Current.Clock.Scale = value;
    }

    /// <summary>Game time stands still for as long as anybody is in here.</summary>
    public static HashSet<object> Pauses => World.Current.Clock.Pauses;

    /// <summary>
    /// To be asked in each frame by what must not go on behind the player's back. While the window lacks the focus, this answers true,
    /// and the game stands still.
    /// </summary>
    public static bool WaitsForPlayer()
    {
        World.Current.Clock.AwaitPlayer();
        return !World.Current.Clock.HasFocus;
    }

    /// <summary>The wall clock, with the device's zone.</summary>
    public static DateTimeOffset Now => Platform.Current.Now;
}
