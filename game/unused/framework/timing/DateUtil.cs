using System.Text.RegularExpressions;
using System.Globalization;
using System.Text;

namespace Velk.Util;

public static partial class DateUtil
{
    /// <summary>Where <see cref="CurrentTimeMillis"/> begins, by the device's own clock.</summary>
    public static readonly DateTime TimeBegin = new(1970, 1, 1);

    public static long CurrentTimeMillisOfUTC() => Time.Now.ToUnixTimeMilliseconds();

    public static string GetDateAgo(long lastTimeMilliseconds) =>
        WholeDays(CurrentTimeMillis() - lastTimeMilliseconds) is > 0 and var days ? $"{days}天前" : "";

    /// <summary>Asks a world-time service for the time and logs the answer.</summary>
    public static IEnumerator IESyncNetworkDateUtcNow(Uri service)
    {
        using var request = WebRequest.Get(new Uri(service, "/api/timezone/UTC").AbsoluteUri);
        yield return request;
        var timeText = TimeInReply().Match(Encoding.UTF8.GetString(request.Bytes)).Groups[1].Value;
        if (request.Error != null) EngineLog.Info($"获取UTC时间出错： {request.Error}");
        else if (DateTimeOffset.TryParse(timeText, CultureInfo.InvariantCulture, out var time))
            EngineLog.Info($"UTC 0时间： {time} => day: {DayNumberOf(time)}");
    }

    [GeneratedRegex("""^\{"datetime":"([^"]*)""")]
    private static partial Regex TimeInReply();
}
