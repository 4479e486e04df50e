namespace Velk.Log;

/// <summary>One log entry on its way to the run log file.</summary>
public sealed class DebugLogData : AbstractSimpleObjectPoolItem
{
    public string Log { get; private set; } = "";

    /// <summary>The stack trace, often empty.</summary>
    public string Track { get; private set; } = "";

    public LogType Level { get; private set; } = LogType.Log;

    public void SetData(string log, string track, LogType level) => (Log, Track, Level) = (log, track, level);

    public override void OnGetFromPool() => SetData("", "", LogType.Log);
}
