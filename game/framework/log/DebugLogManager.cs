using System.Collections.Concurrent;
using System.Globalization;

namespace Velk.Log;

/// <summary>Copies every entry of the engine's log into the run log file, and keeps the latest errors for a viewer.</summary>
public sealed partial class DebugLogManager : SingletonComponent<DebugLogManager>
{
    public const int MostErrorsKept = 200;

    readonly ConcurrentQueue<string> errorQueue = [];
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

    void KeepError(LogEntry entry)
    {
        var time = DateTime.Now.ToString(DebugLogFileOutput.LOG_TIME_FORMAT, CultureInfo.InvariantCulture);
        errorQueue.Enqueue($"<color='#ff0000'>{time}\t{entry.Message}\n{entry.StackTrace}</color>\n");
        if (errorQueue.Count > MostErrorsKept) errorQueue.TryDequeue(out _);
    }
}
