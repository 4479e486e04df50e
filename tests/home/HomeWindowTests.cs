namespace Pip.Tests;

/// <summary>What holds for every window that the home screen opens.</summary>
public sealed class HomeWindowTests
{
    [Theory]
    [InlineData(nameof(UIGameSetting), "ButtonCloseFullMask")]
    [InlineData(nameof(UIAnnouncement), "ButtonCloseFullMask")]
    [InlineData(nameof(UIPlayerProfile), "ButtonCloseFullMask")]
    [InlineData(nameof(UIGmTool), "ButtonClose2")]
    public void Opened_a_hundred_times_and_closed_by_its_button_or_its_shade_it_leaves_nothing_behind(string window, string shade)
    {
        using var game = HeadlessGame.AtHome(_ => AppSetting.Instance!.enableDevGmDebug = true);
        int SceneObjects() => Census.Objects(game).Count;
        void OpenAndClose(string button)
        {
            UIManager.OpenUIAsync(window);
            game.WaitUntil(() => game.IsShown(window)).Step().Tap($"{window}/{button}");
            Assert.False(game.IsShown(window));
        }

        OpenAndClose(shade);
        game.Advance(3);
        var before = SceneObjects();
        for (var time = 0; time < 100; time++) OpenAndClose(time % 2 == 0 ? "ButtonClose" : shade);
        game.Advance(3);

        Assert.Equal(before, SceneObjects());
    }
}
