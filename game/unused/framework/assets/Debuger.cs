using System.Diagnostics;

namespace Velk.Asset;

/// <summary>Assertions and quick measurements.</summary>
public static class Debuger
{
    internal const string AssertFailed = "Assert Failed! ";

    /// <summary>Logs an error and throws unless the result holds.</summary>
    public static void Assert(bool result, string? msg = null, params object?[] args)
    {
        if (result) return;
        var text = AssertFailed + string.Format(msg ?? "", args);
        EngineLog.Error(text);
        throw new InvalidOperationException(text);
    }

    public static void Assert(long number) => Assert(number != 0);

    public static void Assert(object? obj) => Assert(obj != null);

    /// <summary>Answers whether the object is there, and logs an error if not.</summary>
    public static bool Check(object? obj, string? formatStr = null, params object?[] args)
    {
        if (obj == null) EngineLog.Error($"[!!!]{(string.IsNullOrEmpty(formatStr) ? "[Check Null] Failed!" : formatStr)} {args}");
        return obj != null;
    }

    public static void WatchPerformance(Action? del) => WatchPerformance("执行耗费时间: {0}s", del);

    /// <summary>Runs the action and logs a warning with its seconds in place of "{0}".</summary>
    public static void WatchPerformance(string outputStr, Action? del)
    {
        var watch = Stopwatch.StartNew();
        del?.Invoke();
        EngineLog.Warning(string.Format(outputStr, watch.Elapsed.TotalSeconds.ToString("F7")));
    }
}
