using System.Text.RegularExpressions;

namespace Pip.Tests;

public sealed partial class RunLogTests : EngineTest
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
    public void A_bad_format_costs_an_info_line_but_not_its_caller()
    {
        LogUtil.Info("value {1}", 7);
        LogUtil.Info("{\"plain\": 1}");

        Assert.Equal([LogType.Error, LogType.Log], Log.Select(entry => entry.Type));
    }

    [Fact]
    public void A_line_a_repeat_a_file_and_the_folder_are_bounded()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Folder, DebugLogFileOutput.LogPath));
        for (var run = 0; run < 30; run++) File.WriteAllText(Path.Combine(folder.FullName, $"Q{run}.txt"), "");
        var file = DebugLogManager.Instance.DebugLocalLogFileName;
        var flood = new string('x', 1 << 20);
        for (var i = 0; i < 2500; i++) EngineLog.Info(flood);
        for (var frame = 0; frame < 1500; frame++) EngineLog.Warning("again");
        Restart();

        Assert.Equal(DebugLogFileOutput.MostFiles + 1, folder.GetFiles().Length);
        Assert.All(folder.GetFiles(), kept => Assert.InRange(kept.Length, 0, DebugLogFileOutput.LongestFileBytes + 5000));
        var repeats = File.ReadLines(file).Where(line => line.Contains("again")).ToList();
        Assert.Equal(6, repeats.Count);
        Assert.EndsWith("again (1000 times by now)", repeats[^1]);
    }

    [Fact]
    public void An_old_file_that_cannot_be_replaced_does_not_end_the_log()
    {
        var file = DebugLogManager.Instance.DebugLocalLogFileName;
        Directory.CreateDirectory(Path.ChangeExtension(file, ".earlier.txt"));
        var flood = new string('x', EngineLog.LongestMessage - 10);
        for (var i = 0; i <= DebugLogFileOutput.LongestFileBytes / flood.Length; i++) EngineLog.Info($"{i}{flood}");
        EngineLog.Info("the last line");
        Restart();

        Assert.Contains("the last line", File.ReadAllText(file));
    }
}
