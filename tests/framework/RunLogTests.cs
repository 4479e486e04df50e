using System.Text.RegularExpressions;

namespace Pip.Tests;

public sealed class RunLogTests : EngineTest
{
    [Fact]
    public void Entries_of_every_thread_reach_the_runs_file_once()
    {
        World.Platform.StartedAt = new DateTimeOffset(2024, 3, 5, 7, 8, 9, TimeSpan.Zero);
        _ = DebugLogManager.Instance;
        LogUtil.Debug("below the threshold");
        LogUtil.Info("{0} notes", 12);
        EngineLog.Write(new LogEntry(LogType.Warning, "careful", "not written"));
        EngineLog.Write(new LogEntry(LogType.Exception, "broken", "at Somewhere"));
        var worker = new System.Threading.Thread(() => EngineLog.Info("from afar \ud83d"));
        worker.Start();
        worker.Join();
        Restart();

        var text = File.ReadAllText(Path.Combine(Folder, "Log", "Q202435789.txt"));
        Assert.Equal(
            "T INFO  12 notes\nT WARN  careful\nT ERROR broken\n\nat Somewhere\nT INFO  from afar \ufffd\n",
            Regex.Replace(text, @"\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.\d{4}", "T"));
    }

    [Fact]
    public void What_is_still_queued_at_the_end_is_written()
    {
        var file = DebugLogManager.Instance.DebugLocalLogFileName;
        for (var i = 0; i < 5000; i++) EngineLog.Info("line");
        Restart();

        Assert.Equal(5000, File.ReadLines(file).Count());
    }

    [Fact]
    public void Only_the_latest_errors_are_kept_for_a_viewer()
    {
        var manager = DebugLogManager.Instance;
        for (var i = 0; i <= DebugLogManager.MostErrorsKept; i++) EngineLog.Write(new LogEntry(LogType.Error, $"error {i}", ""));

        var shown = manager.BuildOnlyErrorLogInfo();
        Assert.DoesNotContain("\terror 0\n", shown);
        Assert.Equal(DebugLogManager.MostErrorsKept, Regex.Count(shown, "<color='#ff0000'>"));
    }

    [Fact]
    public void A_bad_format_costs_an_info_line_but_not_its_caller()
    {
        LogUtil.Info("value {1}", 7);
        LogUtil.Info("{\"plain\": 1}");

        Assert.Equal([LogType.Error, LogType.Log], Log.Select(entry => entry.Type));
    }
}
