using System.Diagnostics;

namespace Pip.Tools;

/// <summary>A real battle with its whole screen: a full backpack, towers and skills against a crowd that is kept at 100.</summary>
static class BattleBenchmark
{
    const int Crowd = 100;
    const int SettlingSeconds = 10;
    const int PlayedSeconds = 60;
    const int DrawnSeconds = 20;

    /// <param name="target">What it draws on.</param>
    /// <param name="report">Where its figures go.</param>
    /// <param name="bareCalls">The milliseconds that the calls for 10,000 sprites take.</param>
    /// <param name="homeFrame">The milliseconds of a frame of the home screen, with pixels.</param>
    public static void Run(DrawTarget target, Report report, double bareCalls, double homeFrame)
    {
        using var game = HeadlessGame.AtHome();
        using var renderer = new SceneRenderer(target.Context);
        Screen.FitInto(DrawTarget.Size);
        var siege = new Siege(game, Crowd);
        Measure.WarmUp(() => DrawnFrame());
        for (var frame = 0; frame < SettlingSeconds * 60; frame++) DrawnFrame();

        var frames = new (double Calls, double Whole)[DrawnSeconds * 60];
        var (calls, textures, next) = (renderer.DrawCalls, renderer.TexturesMade, 0);
        var bytes = Measure.BytesPerFrame(() => frames[next++] = DrawnFrame(), frames.Length);
        var whole = frames.Average(frame => frame.Whole);
        var detail = $"{DrawOrder.Current.Visuals.Count} visuals";
        report.AtMost("A battle of 100 monsters: Skia calls a frame", (renderer.DrawCalls - calls) / (double)frames.Length, 64, detail);
        report.AtMost("  new textures a second", (renderer.TexturesMade - textures) / (double)DrawnSeconds, 12, "");
        report.AtMost("  bytes allocated a frame, with drawing", bytes, 2048, $"the mean of {frames.Length} frames");
        report.AtMost("  a frame with pixels against the home screen's", whole / homeFrame, 1.5, $"{whole:F2} ms");

        // On the processor the calls fill the pixels themselves.
        if (target.Context != null)
        {
            var times = frames.Select(frame => frame.Calls).Order().ToList();
            var (median, slow) = (Measure.Median(times), times[times.Count * 99 / 100]);
            report.AtMost("  a frame without pixels against the bare calls", median / bareCalls, 3, $"{median:F2} to {bareCalls:F2} ms");
            report.AtMost("  its 99th percentile against its median", slow / median, 2.5, $"{slow:F2} ms");
        }

        var milliseconds = Measure.Milliseconds(() => siege.Advance(PlayedSeconds));
        report.AtLeast("  without drawing, times real time", PlayedSeconds * 1000 / milliseconds, 100, "");

        (double Calls, double Whole) DrawnFrame()
        {
            var watch = Stopwatch.GetTimestamp();
            siege.Step();
            renderer.Draw(target.Surface, Vector2.Zero);
            var calls = Stopwatch.GetElapsedTime(watch).TotalMilliseconds;
            target.Finish();
            return (calls, Stopwatch.GetElapsedTime(watch).TotalMilliseconds);
        }
    }
}
