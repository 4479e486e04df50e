namespace Velk.Util;

/// <summary>The wall clock. It jumps when the player sets it: measure spans with <see cref="Time.RealTime"/>.</summary>
public static partial class DateUtil
{
    /// <summary>Milliseconds from 1970 to the local wall clock, so the zone's offset is included.</summary>
    public static long CurrentTimeMillis() => (Time.Now.DateTime - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>The local date as the digits yyyymmdd.</summary>
    public static int dayInt() => DayNumberOf(Time.Now);

    /// <summary>The whole days left until a time of <see cref="CurrentTimeMillis"/>; 0 once it has passed.</summary>
    public static int GetDateExpire(long lastTimeMilliseconds)
    {
        var now = CurrentTimeMillis();
        LogUtil.Debug(">>>>>>>> {0} => {1}", lastTimeMilliseconds, now);
        return WholeDays(lastTimeMilliseconds - now);
    }

    /// <summary>A countdown in its largest units: "1Days", "1h:1m", "1m:1s" or "45s".</summary>
    public static string GetLeftDayOrTime(long seconds) => TimeSpan.FromSeconds(seconds) switch
    {
        { Days: > 0 } left => $"{left.Days}Days",
        { Hours: > 0 } left => $"{left.Hours}h:{left.Minutes}m",
        { Minutes: > 0 } left => $"{left.Minutes}m:{left.Seconds}s",
        var left => $"{left.Seconds}s",
    };

    static int DayNumberOf(DateTimeOffset time) => time.Year * 10000 + time.Month * 100 + time.Day;

    static int WholeDays(long milliseconds) => (int)Math.Clamp(milliseconds / TimeSpan.MillisecondsPerDay, 0, int.MaxValue);
}
