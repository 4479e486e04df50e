using System.Globalization;

namespace Velk.Log;

/// <summary>Levelled messages for the engine's log. A text without arguments is written as it stands, braces and all.</summary>
public static partial class LogUtil
{
    public enum LogLevel
    {
        Debug = 0,
        Info = 1,
        Warn = 2,
        Error = 3,
    }

    public const string LogLevelKey = "Log.Level";

    static readonly PerWorld<LogLevel?> Level = new();

    public static bool IsDebugEnable => GetLogLevel() <= LogLevel.Debug;

    public static bool IsInfoEnable => GetLogLevel() <= LogLevel.Info;

    /// <summary>The threshold, read from the preferences once a run.</summary>
    public static LogLevel GetLogLevel() => Level.Value ??= (LogLevel)Preferences.GetInt(LogLevelKey, (int)LogLevel.Info);

    public static void Debug(string format, params ReadOnlySpan<object?> args)
    {
        if (IsDebugEnable) WriteGuarded(format, args);
    }

    public static void Info(string format, params ReadOnlySpan<object?> args)
    {
        if (IsInfoEnable) WriteGuarded(format, args);
    }

    public static void Warn(string format, params ReadOnlySpan<object?> args) => EngineLog.Warning(Format(format, args));

    public static void Error(string format, params ReadOnlySpan<object?> args) => EngineLog.Error(Format(format, args));

    public static void Exception(Exception e) => EngineLog.Exception(e);

    static string Format(string format, ReadOnlySpan<object?> args) =>
        args.IsEmpty ? format : string.Format(CultureInfo.InvariantCulture, format, args);

    static void WriteGuarded(string format, ReadOnlySpan<object?> args)
    {
        try
        {
            EngineLog.Info(Format(format, args));
        }
        catch (Exception failure)
        {
            EngineLog.Error(failure.ToString());
        }
    }
}
