using System.Text.RegularExpressions;

namespace Pip.Tests;

public sealed partial class RunLogTests
{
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
    public void Without_room_for_the_file_errors_are_still_kept_for_a_viewer()
    {
        File.WriteAllText(Path.Combine(Folder, DebugLogFileOutput.LogPath), "in the folder's way");
        var manager = DebugLogManager.Instance;
        Assert.Equal(LogType.Warning, Assert.Single(Log).Type);
        EngineLog.Error("later");
        Assert.Contains("later", manager.GetCurrentAllLog());
    }
}
