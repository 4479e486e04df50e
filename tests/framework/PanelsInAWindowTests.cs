using SkiaSharp;

namespace Pip.Tests;

public sealed class PanelsInAWindowTests
{
    const int PatienceSeconds = 600;

    [Fact]
    public void A_panel_that_was_read_ahead_lies_over_one_that_was_opened_before_it_and_takes_longer()
    {
        using var game = HeadlessGame.AtHome();
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        using var renderer = new SceneRenderer();
        game.FrameEnded += () =>
        {
            renderer.WarmUp(surface, Vector2.Zero);
            System.Threading.Thread.Sleep(1);
        };
        game.WaitUntil(() => renderer.IsWarm, PatienceSeconds);

        TaskHandle[] openings = [UIManager.OpenUIAsync<UIMail>(), UIManager.OpenUIAsync<UIBackPackHelp>()];
        game.WaitUntil(() => openings.All(opening => opening.IsDone), PatienceSeconds);

        Assert.True(game.Find<UIBackPackHelp>().Transform.SiblingIndex > game.Find<UIMail>().Transform.SiblingIndex);
    }
}
