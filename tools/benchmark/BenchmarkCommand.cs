namespace Pip.Tools;

/// <summary>Measures the engine against its limits. Times differ between machines, so each limit is a ratio within one run.</summary>
static class BenchmarkCommand
{
    /// <summary>Answers 1 when a limit is missed or could not be measured.</summary>
    public static int Run()
    {
        var report = new Report();
        TableBenchmark.Run(report);
        bool hasWindow;
        using (var target = new DrawTarget())
        {
            hasWindow = target.HasWindow;
            Console.WriteLine($"Drawing {target.Description}.");
            var bareCalls = SpriteBenchmark.Run(target, report);
            var homeFrame = HomeScreenBenchmark.Run(target, report);
            BattleBenchmark.Run(target, report, bareCalls, homeFrame);
            BoardBenchmark.Run(target, report);
            OpeningBenchmark.Run(target, report);
        }

        if (hasWindow) StartBenchmark.Run(report);
        else report.Unmeasured(StartBenchmark.Title, "it needs a window: run this under xvfb-run");
        return report.AllHold ? 0 : 1;
    }

    /// <summary>Some of the lines by themselves.</summary>
    public static int Run(Action<DrawTarget, Report> lines)
    {
        var report = new Report();
        using var target = new DrawTarget();
        Console.WriteLine($"Drawing {target.Description}.");
        lines(target, report);
        return report.AllHold ? 0 : 1;
    }
}
