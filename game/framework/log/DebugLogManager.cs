namespace Velk.Log;

/// <summary>Copies every entry of the engine's log into the run log file.</summary>
public sealed partial class DebugLogManager : SingletonComponent<DebugLogManager>
{
    readonly RepeatFilter repeats = new();
    DebugLogFileOutput? output;

    public string DebugLocalLogFileName => output?.getLogFilePath() ?? "";

    protected override void OnWake()
    {
        SceneObject.KeepAcrossScenes();
        DataObjectPool.PreCreateSimpleObjectPool<DebugLogData>(2);
        try
        {
            output = new DebugLogFileOutput(Platform.Current.PersistentFolder, Time.Now.DateTime);
            EngineLog.Info($"Log file: {DebugLocalLogFileName}");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"There is no log file: {failure.Message}");
        }
        EngineLog.Written += HandleLog;
    }

    // Not at the quit hook: what the others log while they quit and are destroyed belongs in the file.
    protected override void OnDestroy()
    {
        EngineLog.Written -= HandleLog;
        output?.Close();
    }

    void HandleLog(LogEntry written)
    {
        if (output is { IsWriterThread: true } || repeats.Pass(written) is not { } entry) return;
        if (entry.IsError) KeepError(entry);
        if (output == null) return;
        var record = DataObjectPool.Factory<DebugLogData>();
        record.SetData(entry.Message, entry.StackTrace, entry.Type);
        output.Log(record);
    }

    /// <summary>For a viewer, where there is one.</summary>
    partial void KeepError(LogEntry entry);
}
