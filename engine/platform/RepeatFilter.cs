using System.Diagnostics;

namespace Pip.Engine;

/// <summary>For whoever keeps the log: holds back a warning or an error that comes again and again, as one of every frame does.</summary>
public sealed class RepeatFilter
{
    const int PassedInARow = 3;
    const int MostRemembered = 256;

    static readonly TimeSpan Memory = TimeSpan.FromMinutes(1);

    readonly Dictionary<string, (int Count, long LastAt)> seen = [];

    /// <summary>The entry to keep, or none. Of those held back the 10th, the 100th and so on pass, and say how many came.</summary>
    public LogEntry? Pass(LogEntry entry)
    {
        if (entry.Type == LogType.Log) return entry;
        var count = Count(entry.Message);
        if (count <= PassedInARow) return entry;
        return double.IsInteger(Math.Log10(count)) ? new LogEntry(entry.Type, $"{entry.Message} ({count} times by now)", "") : null;
    }

    int Count(string message)
    {
        lock (seen)
        {
            var isKnown = seen.TryGetValue(message, out var before);
            if (!isKnown && seen.Count == MostRemembered) seen.Clear();
            var count = isKnown && Stopwatch.GetElapsedTime(before.LastAt) < Memory ? before.Count + 1 : 1;
            seen[message] = (count, Stopwatch.GetTimestamp());
            return count;
        }
    }
}
