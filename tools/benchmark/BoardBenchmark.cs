/*
 * Measures memory and time per frame while an item is dragged over a full board. Run fills the
 * board, takes hold of an item and warms up, and then counts three whole rounds of the same local
 * DrawnFrame, so each part of the path weighs equally wherever the warm-up stopped.
 */
namespace Pip.Tools;

/// <summary>An item that is carried round and round over a full backpack and its box, in the whole running game.</summary>
static class BoardBenchmark
{
    const int FramesPerRound = 180;
    const int CountedFrames = 3 * FramesPerRound;

    public static void Run(DrawTarget target, Report report)
    {
        using var game = HeadlessGame.AtHome();
        using var renderer = new SceneRenderer(target.Context);
        Screen.FitInto(DrawTarget.Size);
        BoardSamples.FillUp(game.StartRun().EmptyBoard(openCells: 20));
        game.HoldOverCell(game.GiveItem(113), cell: 7);
        var frame = 0;
        Measure.WarmUp(DrawnFrame);

        var bytes = 0d;
        var milliseconds = Measure.Milliseconds(() => bytes = Measure.BytesPerFrame(DrawnFrame, CountedFrames));
        report.AtMost("Dragging over a full board, bytes a frame, with drawing", bytes, 2048, $"the mean of {CountedFrames} frames");
        report.WithoutLimit("  milliseconds a frame, with drawing and pixels", milliseconds / CountedFrames, "");

        void DrawnFrame()
        {
            // One turn takes 180 frames: at frame 45 the angle is half of pi, which puts the
            // pointer at (540, 1280). It moves before the step, so that this very frame handles
            // it.
            var (sin, cos) = float.SinCosPi(2f * frame++ / FramesPerRound);
            game.World.Input.MovePointer(new Vector2(540 + 330 * cos, 830 + 450 * sin) * Screen.PixelsPerCanvasUnit);
            game.Step();
            renderer.Draw(target.Surface, Vector2.Zero);
            target.Finish();
        }
    }
}
