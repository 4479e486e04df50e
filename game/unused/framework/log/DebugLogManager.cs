namespace Velk.Log;

public sealed partial class DebugLogManager
{
    static readonly PerWorld<bool> showsOnlyErrors = new();

    /// <summary>A viewer shows only the errors instead of the whole file.</summary>
    public static ref bool gmOnlyShowError => ref showsOnlyErrors.Value;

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
}
