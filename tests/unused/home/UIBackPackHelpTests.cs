namespace Pip.Tests;

public sealed partial class UIBackPackHelpTests
{
    [Fact]
    public void The_story_notes_that_the_training_has_begun_and_goes_on_to_the_round_home()
    {
        UIManager.OpenUIAsync<UIBackPackGuideStory>();
        var story = Game.Advance(1.5).Find<UIBackPackGuideStory>();
        Assert.True(story.ClickFingerCtrl.IsRunning);
        story.LoadShowZhenRong();
        Game.Advance(.5);
        Assert.NotEmpty(story.ZhenRongViewCtrl.Items);
        Game.Tap("ButtonClickContinueGo").WaitFor<UIBackPackBattleRoundHome>();

        Assert.False(Game.Advance(1).IsShown<UIBackPackGuideStory>());
        Assert.Equal("10", Player.PlayerSettingDataDict["NewUserGuideStep-TrainingBattle"]);
        Game.Log.ExpectError("Not found stage conf");
    }
}
