namespace Pip.Engine;

public enum LogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}

public readonly record struct LogEntry(LogType Type, string Message, string StackTrace)
{
    public bool IsError => Type is LogType.Error or LogType.Assert or LogType.Exception;
}

/// <summary>
/// The current world's log, writable from any thread. It keeps nothing: entries go to whoever listens at that moment, and to the console
/// where there is no world.
/// </summary>
public static class EngineLog
{
    /// <summary>A message may quote a server, so it is cut off after so many characters.</summary>
    public const int LongestMessage = 4000;

    [ThreadStatic] static bool isInsideHook;

    /// <summary>Hears the entries of the main thread.</summary>
    public static event Action<LogEntry>? WrittenOnMainThread
    {
        add => World.Current.LogListenersOnMainThread += value;
        remove => World.Current.LogListenersOnMainThread -= value;
    }

    /// <summary>Hears every entry, on the thread that wrote it.</summary>
    public static event Action<LogEntry>? Written
    {
        add => World.Current.LogListeners += value;
        remove => World.Current.LogListeners -= value;
    }

    public static void Info(string message) => Write(new LogEntry(LogType.Log, message, ""));

    public static void Warning(string message) => Write(new LogEntry(LogType.Warning, message, ""));

    public static void Error(string message) => Write(new LogEntry(LogType.Error, message, Environment.StackTrace));

    /// <param name="failure">What was thrown.</param>
    /// <param name="place">What was running, such as "Update of UIGameHome on Canvas/UIGameHome".</param>
    public static void Exception(Exception failure, string? place = null)
    {
        var message = $"{failure.GetType().Name}: {failure.Message}";
        Write(new LogEntry(LogType.Exception, place == null ? message : $"{place} failed: {message}", failure.StackTrace ?? ""));
    }

    /// <summary>What a hook itself logs is dropped, or a failing hook would feed on its own entries.</summary>
    public static void Write(LogEntry entry)
    {
        if (isInsideHook) return;
        isInsideHook = true;
        if (entry.Message.Length > LongestMessage)
            entry = entry with { Message = $"{entry.Message.AsSpan(0, LongestMessage)}... ({entry.Message.Length} characters)" };
        if (World.CurrentOrNone is { } world)
        {
            Tell(world.LogListeners, entry);
            if (Thread.CurrentThread == world.MainThread) Tell(world.LogListenersOnMainThread, entry);
        }
        else if (entry.Type != LogType.Log)
        {
            Console.Error.WriteLine($"{entry.Type}: {entry.Message}");
        }
        isInsideHook = false;
    }

    // The log is where every caught failure goes, so one thrown from here would tear through the frame.
    static void Tell(Action<LogEntry>? hooks, LogEntry entry)
    {
        foreach (var hook in Delegate.EnumerateInvocationList(hooks))
        {
            try
            {
                hook(entry);
            }
            catch (Exception failure)
            {
                Console.Error.WriteLine($"A hook of the log failed: {failure.Message}");
            }
        }
    }
}
