/*
 * Measures a crowded screen on a bare stage, without the whole game around it. Run fills the stage
 * once, then times it without drawing, and after that counts the memory and time of frames with
 * drawing. All of them advance the same stage, so each measurement goes on from where the last one
 * stopped.
 */
namespace Pip.Tools;

/// <summary>A busy screen: every stage's living picture, and a list of breathing cards with text and sparks.</summary>
static class BusyScreenBenchmark
{
    const int Cards = 100;
    const int PlayedSeconds = 60;
    /// <summary>
    /// An odd number, so the median is one measured frame.
    /// </summary>
    const int TimedFrames = 31;

    static readonly string[] Places = ["meadow", "orchard", "mushroom", "beach", "desert", "graveyard", "snow", "volcano"];

    public static void Run(DrawTarget target, Report report)
    {
        using var stage = new BareStage();
        using var renderer = new SceneRenderer(target.Context);
        Screen.FitInto(DrawTarget.Size);
        Fill(stage);

        Measure.WarmUp(DrawnFrame);
        var milliseconds = Measure.Milliseconds(() => stage.Run(PlayedSeconds));
        var visuals = $"{DrawOrder.Current.Visuals.Count} visuals";
        // A limit of 100 leaves 600 milliseconds for the 60 seconds played.
        report.AtLeast("A busy screen without drawing, times real time", PlayedSeconds * 1000 / milliseconds, 100, visuals);
        report.AtMost("  bytes allocated a frame, with drawing", Measure.BytesPerFrame(DrawnFrame), 1024, "");
        // Each frame is timed by itself, so a few disturbed ones don't move the median.
        var drawnMilliseconds = Measure.Median(Enumerable.Range(0, TimedFrames).Select(_ => Measure.Milliseconds(DrawnFrame)));
        report.WithoutLimit("  milliseconds a frame, with drawing", drawnMilliseconds, "");

        void DrawnFrame()
        {
            stage.Step();
            renderer.Draw(target.Surface, Vector2.Zero);
            target.Finish();
        }
    }

    static void Fill(BareStage stage)
    {
        foreach (var place in Places) stage.Show($"template/stageicongroup/{place}");
        Add<Backdrop>(stage.Canvas, Screen.CanvasSize).Color = SceneRenderer.Background with { A = .6f };

        var list = Add<RectClip>(stage.Canvas, new Vector2(1000, 1600)).SceneObject.AddComponent<GridLayout>();
        (list.CellSize, list.Gap, list.Columns) = (new Vector2(184, 96), new Vector2(16), 5);
        for (var i = 0; i < Cards; i++)
        {
            var card = Add<Image>(list.Transform, list.CellSize);
            card.Sprite = stage.Load<Sprite>("kit/button-teal.png");
            // The endless tween keeps each card in motion for as long as the measurements last.
            card.Transform.TweenScale(1.03f, .9f).Looped(Tween.Endless, backAndForth: true);

            var label = Add<Label>(card.Transform, list.CellSize);
            (label.Text, label.OutlineColor) = ($"第{i + 1}天", Color.Black);
            // Cards 0, 10 and so on up to 90 go on to get sparks, ten systems in all.
            if (i % 10 != 0) continue;

            var sparks = Add<ParticleSystem>(card.Transform, default);
            (sparks.Sprite, sparks.Rate, sparks.Loops) = (stage.Load<Sprite>("kit/sparkle.png")!, 30, true);
        }
    }

    static T Add<T>(Transform parent, Vector2 size) where T : Component, new()
    {
        // The size is set before the component is added, so the component finds it in place from
        // its first moment.
        var made = new SceneObject(typeof(T).Name, parent);
        made.Transform.Size = size;
        return made.AddComponent<T>();
    }
}
