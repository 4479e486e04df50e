using System.Collections.Concurrent;
using System.Globalization;

namespace Velk.Log;

public sealed partial class DebugLogManager
{
    public const int MostErrorsKept = 200;

    static readonly PerWorld<bool> showsOnlyErrors = new();

    /// <summary>A viewer shows only the errors instead of the whole file.</summary>
    public static ref bool gmOnlyShowError => ref showsOnlyErrors.Value;

    readonly ConcurrentQueue<string> errorQueue = [];
    string previousShowedOnlyErrorInfo = "";

    public string DebugDumpStatLog { get; private set; } = "";

    public string GetCurrentAllLog() => gmOnlyShowError || output == null ? BuildOnlyErrorLogInfo() : output.GetLogMirrorData();

    /// <summary>The errors as red rich text, those shown before included.</summary>
    public string BuildOnlyErrorLogInfo()
    {
        while (errorQueue.TryDequeue(out var error)) previousShowedOnlyErrorInfo += error + "\n";
        return previousShowedOnlyErrorInfo;
    }

    public void ClearPreviousShowedOnlyErrorLogInfo() => previousShowedOnlyErrorInfo = "";

    public void DumpDebugStatLog() => DebugDumpStatLog = DataObjectPool.DumpPoolInfo<DebugLogData>();

    partial void KeepError(LogEntry entry)
    {
        var time = DateTime.Now.ToString(DebugLogFileOutput.LOG_TIME_FORMAT, CultureInfo.InvariantCulture);
        errorQueue.Enqueue($"<color='#ff0000'>{time}\t{entry.Message}\n{entry.StackTrace}</color>\n");
        if (errorQueue.Count > MostErrorsKept) errorQueue.TryDequeue(out _);
    }
}
