using System.Diagnostics;

namespace Pip.Tools;

/// <summary>Opens each panel for the first time in a new game, and holds its worst frame against a frame of it at rest.</summary>
static class OpeningBenchmark
{
    const int WarmUpFrames = 40;
    const int WatchedFrames = 15;

    public static void Run(DrawTarget target, Report report)
    {
        // Panels that come with the launch have no first opening of their own.
        var samples = SampleSet.All
            .Where(sample => sample is { OpensAgain: true, Leave: not [] } && UIManager.PanelClassNamed(sample.Shown) != null)
            .DistinctBy(sample => sample.Shown).ToList();

        // The published program is compiled ahead. Here a round that doesn't count does that.
        samples.ForEach(sample => Open(sample, target));
        var openings = samples.Select(sample => Open(sample, target)).OrderBy(opening => opening.Ratio).ToList();
        report.AtMost("A first opening's worst frame against one at rest", openings[^1].Ratio, 2, $"{openings[^1]}");
        var median = openings[openings.Count / 2];
        report.WithoutLimit($"  the median of {openings.Count} panels", median.Ratio, $"{median}");
    }

    static Opening Open(Sample sample, DrawTarget target)
    {
        using var game = sample.Start(LanguageTextManager.LOCALE_ZH_CN);
        using var renderer = new SceneRenderer(target.Context);
        Screen.FitInto(DrawTarget.Size);
        for (var frame = 0; frame < WarmUpFrames; frame++) renderer.WarmUp(target.Surface, Vector2.Zero);
        Draw();

        // What a sample does on its way to the panel is neither drawn nor counted.
        List<double> frames = [];
        var frameStart = Stopwatch.GetTimestamp();
        game.FrameEnded += () =>
        {
            if (UIManager.IsUIOpenOrLoading(sample.Shown))
            {
                Draw();
                frames.Add(Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);
            }
            frameStart = Stopwatch.GetTimestamp();
        };
        sample.Show(game);
        game.Step(2 * WatchedFrames);
        return new Opening(sample.Shown, frames.Max(), Measure.Median(frames[^WatchedFrames..]));

        void Draw()
        {
            renderer.Draw(target.Surface, Vector2.Zero);
            target.Finish();
        }
    }

    sealed record Opening(string Panel, double Worst, double AtRest)
    {
        public double Ratio => Worst / AtRest;

        public override string ToString() => $"{Panel}: {Worst:F0} ms against {AtRest:F0} ms";
    }
}
