namespace Zolm.Logic;

/// <summary>Stands in for a crash-report service: the last crash is kept beside the run logs, and nothing leaves the device.</summary>
public sealed class DesktopCrashReporter(string persistentFolder) : ICrashReporter
{
    public string ReportFile { get; } = Path.Combine(persistentFolder, DebugLogFileOutput.LogPath, "last-crash.txt");

    public void Start(string appId, string userId, bool debugMode, bool reportsUncaughtExceptions)
    {
        if (reportsUncaughtExceptions) AppDomain.CurrentDomain.UnhandledException += (_, crash) => Report(crash.ExceptionObject);
    }

    /// <summary>Writes at once, and not through the run log, whose thread dies with the process. It never throws.</summary>
    public void Report(object failure)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(ReportFile)!);
            File.WriteAllText(ReportFile, $"{DateTimeOffset.Now:O}\n{failure}\n");
        }
        catch (Exception trouble) when (trouble is IOException or UnauthorizedAccessException)
        {
            // The runtime still prints the crash to the console.
        }
    }
}
