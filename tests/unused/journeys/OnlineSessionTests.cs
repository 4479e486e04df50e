namespace Pip.Tests;

public sealed partial class OnlineSessionTests
{
    [Fact]
    public void Two_lineups_are_sent_to_fight_and_the_loss_that_comes_back_leads_home()
    {
        UIManager.OpenUIAsync<UITestFightStageZhenRong>();
        var panel = Game.WaitFor<UITestFightStageZhenRong>();
        (panel.zhengRongA.Text, panel.zhengRongB.Text) = ("recdu1", "recdu2");
        Game.Advance(.5).Tap("UITestFightStageZhenRong/ButtonBattle");
        var asked = Answer<ProtoTestBackpackFightCaseReq>(new ProtoTestBackpackFightCaseRes { Result = SampleFight.Push().Result });
        Assert.Equal(("recdu1", "recdu2"), (asked.ZhenRongStageIdA, asked.ZhenRongStageIdB));

        Game.WaitUntil(() => Game.CanTap("ButtonClickThenContinue"));
        Assert.True(Game.IsShown("finalResultFailureGo"));
        Game.Tap("ButtonClickThenContinue").WaitUntil(() => !Game.IsShown<UIBackPackFightScene>());
        Assert.True(Game.CloseWindowsAtHome().CanTap("pveButton"));
    }
}
