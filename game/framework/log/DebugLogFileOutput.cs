using System.Globalization;
using System.Text;
using System.Threading;

namespace Velk.Log;

/// <summary>The run log file and the thread that writes it. Whoever logs only appends to a queue.</summary>
public sealed partial class DebugLogFileOutput
{
    public const string LogPath = "Log";
    public const string LOG_TIME_FORMAT = "yyyy-MM-dd HH:mm:ss.ffff";

    /// <summary>A file that has grown to this is moved aside, in place of the one moved there before, and begun anew.</summary>
    public const int LongestFileBytes = 4 << 20;

    /// <summary>At a start, the oldest files beyond these go.</summary>
    public const int MostFiles = 10;

    const int MostWaiting = 10_000;
    const string LOG_FORMAT_INFO = "{0} INFO  {1}";
    const string LOG_FORMAT_WARN = "{0} WARN  {1}";
    const string LOG_FORMAT_ERROR = "{0} ERROR {1}";

    static readonly TimeSpan LongestDrain = TimeSpan.FromSeconds(2);

    // The writer's default encoding throws on half a surrogate pair, which a cut-off player name can hold.
    static readonly UTF8Encoding LenientUtf8 = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: false);

    readonly string logPath;
    readonly Thread writerThread;
    readonly object queueLock = new();
    Queue<DebugLogData> waiting = [];
    Queue<DebugLogData> writing = [];
    StreamWriter writer;
    bool isRunning = true;

    /// <summary>Opens the file that is named after the run's start, in place of an older one of that name.</summary>
    public DebugLogFileOutput(string persistentFolder, DateTime startedAt)
    {
        var folder = Directory.CreateDirectory(Path.Combine(persistentFolder, LogPath)).FullName;
        logPath = Path.Combine(folder, $"Q{startedAt.ToString("yyyyMdHms", CultureInfo.InvariantCulture)}.txt");
        var earlier = new DirectoryInfo(folder).GetFiles("Q*.txt").OrderByDescending(file => file.LastWriteTimeUtc);
        foreach (var file in earlier.Skip(MostFiles - 1)) Try(file.Delete);
        writer = Open();
        writerThread = new Thread(WriteLog) { IsBackground = true, Name = "Run log" };
        writerThread.Start();
    }

    /// <summary>What the writer itself logs must not be fed back into the file.</summary>
    public bool IsWriterThread => Thread.CurrentThread == writerThread;

    public string getLogFilePath() => logPath;

    /// <summary>Takes over a pooled record, from any thread.</summary>
    public void Log(DebugLogData logData)
    {
        lock (queueLock)
        {
            if (!isRunning || waiting.Count == MostWaiting) return;
            waiting.Enqueue(logData);
            Monitor.Pulse(queueLock);
        }
    }

    /// <summary>Gives the writer a moment for what is still queued, as the last lines matter most; then it closes the file.</summary>
    public void Close()
    {
        lock (queueLock)
        {
            isRunning = false;
            Monitor.Pulse(queueLock);
        }
        writerThread.Join(LongestDrain);
    }

    // An old file that another program holds open must not cost the new one.
    static void Try(Action tidying)
    {
        try
        {
            tidying();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }

    StreamWriter Open() => new(logPath, append: false, LenientUtf8) { AutoFlush = true, NewLine = "\n" };

    void WriteLog()
    {
        try
        {
            while (TakeBatch())
                while (writing.TryDequeue(out var entry)) WriteLogToFile(entry);
            writer.Dispose();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A full disk ends the log, not the game.
            lock (queueLock) isRunning = false;
        }
    }

    bool TakeBatch()
    {
        lock (queueLock)
        {
            while (waiting.Count == 0 && isRunning) Monitor.Wait(queueLock);
            (waiting, writing) = (writing, waiting);
            return writing.Count > 0;
        }
    }

    void WriteLogToFile(DebugLogData entry)
    {
        var format = entry.Level switch
        {
            LogType.Error or LogType.Assert or LogType.Exception => LOG_FORMAT_ERROR,
            LogType.Warning => LOG_FORMAT_WARN,
            _ => LOG_FORMAT_INFO,
        };
        writer.WriteLine(format, DateTime.Now.ToString(LOG_TIME_FORMAT, CultureInfo.InvariantCulture), entry.Log);
        if (format == LOG_FORMAT_ERROR && entry.Track != "") writer.WriteLine("\n" + entry.Track);
        DataObjectPool.Back(entry);
        if (writer.BaseStream.Position >= LongestFileBytes) BeginAnew();
    }

    void BeginAnew()
    {
        lock (queueLock)
        {
            writer.Dispose();
            Try(() => File.Move(logPath, Path.ChangeExtension(logPath, ".earlier.txt"), overwrite: true));
            writer = Open();
        }
    }
}
