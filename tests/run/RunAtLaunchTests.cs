using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class RunAtLaunchTests
{
    [Fact]
    public void A_run_that_a_server_begins_before_the_home_screen_can_be_played_and_leads_home()
    {
        using var game = HeadlessGame.AtHome().SkipGuide();
        var run = MockBackpackService.backpackService.doStartNewBattle(BackpackBattleModeConf.PVEStory, false, "1");
        game.Restart().WaitUntil(() => ItemDataService.Instance.GetDiamonds() > 0);
        Assert.True(game.IsShown<UIGameEnter>());
        NetClientManager.Instance.FireMockServerMessage(
            new ProtoBackpackStartNewBattleRes { BackpackData = MockBackpackService.toProtoBackpackData(run) });

        game.WaitFor<UIBackPackBattleRoundHome>();
        var player = new RunPlayer(game.TameMonsters());
        player.PlayUntilDay(2);
        player.GiveUp();
        Assert.True(game.CloseWindowsAtHome().CanTap("pveButton"));
    }
}
