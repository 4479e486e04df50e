namespace Pip.Tests;

public sealed class UIBackPackFightSceneTests
{
    [Fact]
    public void A_fight_loaded_again_plays_to_a_result_that_a_pause_holds_back()
    {
        using var game = HeadlessGame.AtHome(_ => AppSetting.Instance!.enableDevGmDebug = true);
        var push = SampleFight.Push();
        var events = push.Result.BackpackFightEvent;
        while (events[^1].FrameLogicId > 40) events.RemoveAt(events.Count - 1);
        (BackpackDataService.BattleResultNotifyRes, BackpackDataService.LatestBackpackData) = (push, push.BackpackData.BackpackData);
        UIManager.HideUI<UIGameHome>();
        UIManager.OpenUIAsync<UIBattleMatching>();
        var scene = game.WaitUntil(() => game.CanTap("ButtonPause")).Find<UIBackPackFightScene>();

        scene.MockBattle();
        game.WaitUntil(scene.IsBattlingDone).Tap("ButtonPause").Advance(3);
        Assert.Equal(8, scene.PlayerCtrlDown.BuJuCtrl.Items.Count);
        Assert.False(game.IsShown("ButtonLog"));

        game.Tap("ButtonSpeedUp").WaitUntil(() => game.CanTap("ButtonLog")).Tap("ButtonLog").Advance(1);
        var rows = game.FindAll<BackPackBattleLogItemCtrl>().Count;
        game.Find<UIBattleLog>().ShowLogContents();
        Assert.Equal(rows + 20, game.FindAll<BackPackBattleLogItemCtrl>().Count);
    }
}
