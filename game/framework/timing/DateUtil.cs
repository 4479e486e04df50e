using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Velk.Util;

/// <summary>The wall clock. It jumps when the player sets it: measure spans with <see cref="Time.RealTime"/>.</summary>
public static partial class DateUtil
{
    /// <summary>Milliseconds from 1970 to the local wall clock, so the zone's offset is included.</summary>
    public static long CurrentTimeMillis() => (Time.Now.DateTime - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;

    public static long CurrentTimeMillisOfUTC() => Time.Now.ToUnixTimeMilliseconds();

    /// <summary>The local date as the digits yyyymmdd.</summary>
    public static int dayInt() => DayNumberOf(Time.Now);

    /// <summary>The whole days left until a time of <see cref="CurrentTimeMillis"/>; 0 once it has passed.</summary>
    public static int GetDateExpire(long lastTimeMilliseconds)
    {
        var now = CurrentTimeMillis();
        LogUtil.Debug(">>>>>>>> {0} => {1}", lastTimeMilliseconds, now);
        return WholeDays(lastTimeMilliseconds - now);
    }

    [Offered]
    public static string GetDateAgo(long lastTimeMilliseconds) =>
        WholeDays(CurrentTimeMillis() - lastTimeMilliseconds) is > 0 and var days ? $"{days}天前" : "";

    /// <summary>A countdown in its largest units: "1Days", "1h:1m", "1m:1s" or "45s".</summary>
    public static string GetLeftDayOrTime(long seconds) => TimeSpan.FromSeconds(seconds) switch
    {
        { Days: > 0 } left => $"{left.Days}Days",
        { Hours: > 0 } left => $"{left.Hours}h:{left.Minutes}m",
        { Minutes: > 0 } left => $"{left.Minutes}m:{left.Seconds}s",
        var left => $"{left.Seconds}s",
    };

    /// <summary>Asks a world-time service for the time and logs the answer.</summary>
    [Offered]
    public static IEnumerator IESyncNetworkDateUtcNow(Uri service)
    {
        using var request = WebRequest.Get(new Uri(service, "/api/timezone/UTC").AbsoluteUri);
        yield return request;
        var timeText = TimeInReply().Match(Encoding.UTF8.GetString(request.Bytes)).Groups[1].Value;
        if (request.Error != null) EngineLog.Info($"获取UTC时间出错： {request.Error}");
        else if (DateTimeOffset.TryParse(timeText, CultureInfo.InvariantCulture, out var time))
            EngineLog.Info($"UTC 0时间： {time} => day: {DayNumberOf(time)}");
    }

    static int DayNumberOf(DateTimeOffset time) => time.Year * 10000 + time.Month * 100 + time.Day;

    static int WholeDays(long milliseconds) => (int)Math.Clamp(milliseconds / TimeSpan.MillisecondsPerDay, 0, int.MaxValue);

    [GeneratedRegex("""^\{"datetime":"([^"]*)""")]
    private static partial Regex TimeInReply();
}
