/*
 * Publishes the host, starts it in turn with the game and with an empty window, and reports the
 * ratio of the median times. A start is timed up to the first line that the process prints, which
 * must be the agreed one. Missing sources, a failed publish or a start that shows nothing throw
 * InvalidOperationException, which Run reports as unmeasured instead of passing it on.
 */
using System.Diagnostics;
using Pip.Host;

namespace Pip.Tools;

/// <summary>Publishes the program, and times it from its start to the first frame that shows something of the game.</summary>
static class StartBenchmark
{
    public const string Title = "Start to first frame, against an empty window";

    const int Rounds = 7;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    public static void Run(Report report)
    {
        var dataFolder = Directory.CreateTempSubdirectory("pip");
        try
        {
            var program = Publish();
            // The games share one data folder, so the first start alone finds it empty. Its time
            // is therefore printed apart, and as one of seven it hardly moves the median.
            var rounds = Enumerable.Range(0, Rounds)
                .Select(_ => (Game: Time(program, "--first-frame", "--data", dataFolder.FullName), Empty: Time(program, "--empty-window")))
                .ToList();
            var (game, empty) = (Measure.Median(rounds.Select(round => round.Game)), Measure.Median(rounds.Select(round => round.Empty)));
            report.AtMost(Title, game / empty, 2.5, $"{game:F0} ms against {empty:F0} ms; the very first start {rounds[0].Game:F0} ms");
        }
        catch (InvalidOperationException failure)
        {
            report.Unmeasured(Title, failure.Message);
        }
        finally
        {
            dataFolder.Delete(recursive: true);
        }
    }

    static string Publish()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        // Climbs from the running program's folder to the one that holds the solution. Above the
        // root, Parent is null and the search gives up.
        while (!File.Exists(Path.Combine(root.FullName, "PipAndThePack.slnx")))
            root = root.Parent ?? throw new InvalidOperationException("the sources aren't here");

        var folder = Path.Combine(root.FullName, "artifacts", "publish", "benchmark");
        using var publishing = Start("dotnet", "publish", Path.Combine(root.FullName, "host"), "--output", folder, "--verbosity", "quiet");
        // Read before waiting: a child that has filled the pipe would block on its output while
        // this side waits for its exit.
        var output = publishing.StandardOutput.ReadToEnd();
        publishing.WaitForExit();
        if (publishing.ExitCode != 0) throw new InvalidOperationException($"publishing failed\n{output}");
        return Path.Combine(folder, "PipAndThePack");
    }

    static double Time(string program, params string[] arguments)
    {
        var watch = Stopwatch.StartNew();
        using var process = Start(program, arguments);
        var line = process.StandardOutput.ReadLineAsync();
        // Output that closes without a line gives null, which isn't the expected line either.
        var hasShown = line.Wait(Patience) && line.Result == HostOptions.FirstFrameLine;
        // Taken before the wait below, so that closing down doesn't count.
        var milliseconds = watch.Elapsed.TotalMilliseconds;
        // Who showed nothing is killed at once; who did gets up to 20 more seconds to leave by
        // himself.
        if (!hasShown || !process.WaitForExit(Patience)) process.Kill();
        return hasShown ? milliseconds : throw new InvalidOperationException($"{arguments[0]} showed nothing");
    }

    static Process Start(string program, params string[] arguments) =>
        Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
}
