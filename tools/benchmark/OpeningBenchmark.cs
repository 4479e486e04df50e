using System.Diagnostics;

namespace Pip.Tools;

/// <summary>Opens each panel for the first time in a new game, and holds its worst frame against a frame of it at rest.</summary>
static class OpeningBenchmark
{
    const int WatchedFrames = 45;
    const int RestingFrames = 15;
    const int Games = 3;
    const int PatienceSeconds = 300;

    /// <param name="panels">All, if none is named.</param>
    public static void Run(DrawTarget target, Report report, params string[] panels)
    {
        var samples = PanelsOpenedInPlay().FindAll(sample => panels.Length == 0 || panels.Contains(sample.Shown));
        if (samples.Count == 0) throw new UsageException($"No panel that is opened in play is called {string.Join(" or ", panels)}.");
        var openings = samples.Select(sample => TypicalOpening(sample, target)).OrderBy(opening => opening.Ratio).ToList();
        report.AtMost("A first opening's worst frame against one at rest", openings[^1].Ratio, 2, $"{openings[^1]}");
        foreach (var next in openings.SkipLast(1).TakeLast(3).Reverse()) report.WithoutLimit("  the next worst", next.Ratio, $"{next}");
        var median = openings[openings.Count / 2];
        report.WithoutLimit($"  the median of {openings.Count} panels", median.Ratio, $"{median}");
    }

    /// <summary>What comes with the launch belongs to the start, which has its own line. Nothing opens the splash.</summary>
    static List<Sample> PanelsOpenedInPlay()
    {
        using var game = HeadlessGame.AtHome();
        return [.. SampleSet.All.DistinctBy(sample => sample.Shown).Where(sample =>
            sample is { IsBeforeHome: false, Shown: not "UIGameLogoSplash" }
            && UIManager.PanelClassNamed(sample.Shown) != null && !UIManager.IsUIOpenOrLoading(sample.Shown))];
    }

    static Opening TypicalOpening(Sample sample, DrawTarget target)
    {
        // The published program is compiled ahead. Here a game that doesn't count does that.
        Open(sample, target);

        // A single frame can be late for the machine's own reasons.
        return Enumerable.Range(0, Games).Select(_ => Open(sample, target)).OrderBy(opening => opening.Ratio).ElementAt(Games / 2);
    }

    static Opening Open(Sample sample, DrawTarget target)
    {
        using var game = (sample with { IsBeforeHome = true }).Start(LanguageTextManager.LOCALE_ZH_CN);
        using var renderer = new SceneRenderer(target.Context);
        Screen.FitInto(DrawTarget.Size);
        List<double> frames = [];
        var frameStart = 0L;
        game.FrameBegins += () => frameStart = Stopwatch.GetTimestamp();
        game.FrameEnded += DrawAsAWindowDoes;

        game.WaitUntilHome(PatienceSeconds).WaitUntil(() => renderer.IsWarm, PatienceSeconds);
        GC.Collect(); // of the games before this one
        sample.Show(game);
        game.WaitUntil(() => !IsWatched());
        return new Opening(sample.Shown, frames.Max(), Measure.Median(frames.TakeLast(RestingFrames)));

        bool IsWatched() => frames.Count < WatchedFrames && UIManager.IsUIOpenOrLoading(sample.Shown);

        void DrawAsAWindowDoes()
        {
            if (Font.Default == null || frames.Count == WatchedFrames) return;
            renderer.WarmUp(target.Surface, Vector2.Zero);
            renderer.Draw(target.Surface, Vector2.Zero);
            target.Finish();
            if (!IsWatched()) return;

            // At a window's pace, or the workers would have less time between two frames than they do there.
            var taken = Stopwatch.GetElapsedTime(frameStart);
            frames.Add(taken.TotalMilliseconds);
            System.Threading.Thread.Sleep((int)Math.Max(HeadlessGame.FrameSeconds * 1000 - taken.TotalMilliseconds, 0));
        }
    }

    sealed record Opening(string Panel, double Worst, double AtRest)
    {
        public double Ratio => Worst / AtRest;

        public override string ToString() => $"{Panel}: {Worst:F1} ms against {AtRest:F1} ms";
    }
}
