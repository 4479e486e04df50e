using System.Diagnostics;

namespace Velk.Asset;

/// <summary>Logs the time and memory that a stretch of work takes, if the preference "EnableMemWatchKey" is on.</summary>
public static partial class GProfiler
{
    public const string EnableMemWatchKey = "EnableMemWatchKey";

    static readonly PerWorld<Dictionary<string, (Stopwatch Watch, long BytesAtStart)>> Watches = new(() => []);
    static readonly PerWorld<bool?> IsEnabled = new();

    /// <summary>Read once a process.</summary>
    public static bool CanWatch => IsEnabled.Value ??= Preferences.GetInt(EnableMemWatchKey) > 0;

    public static void BeginWatch(string key)
    {
        if (!CanWatch) return;
        if (Watches.Value.TryGetValue(key, out var earlier) && earlier.Watch.IsRunning)
            EngineLog.Error($"Running stopwatch need reset: {key}");
        Watches.Value[key] = (Stopwatch.StartNew(), GC.GetTotalMemory(false));
    }

    /// <summary>Logs the figures under <paramref name="name"/>, or under the key if there is none.</summary>
    public static void EndWatch(string key, string? name = null)
    {
        if (!CanWatch) return;
        if (!Watches.Value.TryGetValue(key, out var begun))
        {
            EngineLog.Error($"Not exist Stopwatch: {key}");
            return;
        }
        begun.Watch.Stop();
        var bytes = GC.GetTotalMemory(false);
        EngineLog.Info($"[Watcher] {(string.IsNullOrEmpty(name) ? key : name)}, Time: {begun.Watch.ElapsedMilliseconds / 1000d:F7}s, "
            + $"MemDiff: {(bytes - begun.BytesAtStart) / 1000f}KB, Mem: {bytes / 1_000_000f}M");
    }
}
