namespace Pip.Tools;

/// <summary>A new player's home screen in the whole running game, with all its services.</summary>
static class HomeScreenBenchmark
{
    const int PlayedSeconds = 60;
    const int PlayedTimes = 21;
    const int DrawnSeconds = 10;

    /// <returns>The milliseconds of a frame with its pixels.</returns>
    public static double Run(DrawTarget target, Report report)
    {
        using var game = HeadlessGame.AtHome();
        using var renderer = new SceneRenderer(target.Context);
        Screen.FitInto(DrawTarget.Size);
        Measure.WarmUp(() => game.Step());
        Measure.WarmUp(DrawnFrame);

        // Each takes some ten milliseconds, in which any other process can disturb it.
        var milliseconds = Measure.Median(
            Enumerable.Range(0, PlayedTimes).Select(_ => Measure.Milliseconds(() => game.Advance(PlayedSeconds))));
        var visuals = $"{DrawOrder.Current.Visuals.Count} visuals";
        report.AtLeast("The home screen without drawing, times real time", PlayedSeconds * 1000 / milliseconds, 100, visuals);

        // Long enough to take in what happens only every few seconds.
        var frames = (int)(DrawnSeconds / HeadlessGame.FrameSeconds);
        var bytes = 0d;
        var drawnMilliseconds = Measure.Milliseconds(() => bytes = Measure.BytesPerFrame(DrawnFrame, frames));
        report.AtMost("  bytes allocated a frame, with drawing", bytes, 1024, $"the mean of {frames} frames");
        report.WithoutLimit("  milliseconds a frame, with drawing and pixels", drawnMilliseconds / frames, "");
        return drawnMilliseconds / frames;

        void DrawnFrame()
        {
            game.Step();
            renderer.Draw(target.Surface, Vector2.Zero);
            target.Finish();
        }
    }
}
