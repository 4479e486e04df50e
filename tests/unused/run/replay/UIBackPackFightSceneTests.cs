namespace Pip.Tests;

public sealed partial class UIBackPackFightSceneTests
{
    [Fact]
    public void The_log_can_be_shown_once_more()
    {
        Replay<UIBattleMatching>();
        Game.WaitUntil(() => Game.CanTap("ButtonLog")).Tap("ButtonLog").Advance(1);
        var rows = Game.FindAll<BackPackBattleLogItemCtrl>().Count;
        Game.Find<UIBattleLog>().ShowLogContents();
        Assert.Equal(rows + 20, Game.FindAll<BackPackBattleLogItemCtrl>().Count);
    }

    [Fact]
    public void A_fight_that_is_at_hand_can_be_loaded_without_a_search() => Assert.False(Replay<UIBattleLoader>().IsBattlingDone());
}
