namespace Velk.Log;

public static partial class LogUtil
{
    /// <summary>Stores the threshold of the next run.</summary>
    public static void SetLogLevel(int level) => Preferences.SetInt(LogLevelKey, level);

    public static void Debug(object? message) => Debug("{0}", [message]);

    public static void Info(object? message) => Info("{0}", [message]);

    public static void Warn(object? message) => Warn("{0}", [message]);

    public static void Error(object? message) => Error("{0}", [message]);

    /// <summary>The text as it is: the run log stamps its lines itself.</summary>
    public static string AppendTimePrefix(object log) => $"{log}";
}
