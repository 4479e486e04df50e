namespace Pip.Tests;

/// <summary>The whole game by taps and drags, with every errand at home. How hard it is, the careers command measures.</summary>
public sealed class CareerTests
{
    [Fact]
    public void With_the_developer_tools_money_a_careful_player_wins_every_stage_and_grows_his_backpack()
    {
        using var game = HeadlessGame.AsDeveloper().TameMonsters();
        var moreCells = BattleAttrTrainConfTable.Instance.List
            .Where(row => row.TrainAttrId == (int)BattleAttr.BattleAttrBagExpansion).ToList();
        foreach (var row in moreCells) (row.TrainCoinPrice, row.AttrAddDeltaVal) = (100, 1);
        game.Tap("ButtonGmTool").WaitFor<UIGmTool>();
        game.Advance(1).Tap("ButtonAddDiamond").Tap("ButtonAddSoulStone");
        for (var taps = 0; taps < 10; taps++) game.Tap("ButtonAddCoin");
        game.Tap("UIGmTool/ButtonClose");
        var stages = BackpackStageConfTable.Instance.List.Select(stage => stage.StageCode).ToList();

        var runs = new Career(game, Temper.Careful, seed: 3).Play(stages[^1], mostRuns: 2 * stages.Count).ToList();

        Assert.Equal(stages, runs.Where(run => run.IsWon).Select(run => run.Stage));
        // In single runs an advert opens one more.
        Assert.Equal((10, true), (runs[0].Cells, runs.Skip(1).All(run => run.Cells >= 10 + moreCells.Count)));
        Assert.InRange(runs[0].Seconds, 1, 5 * 60);
        game.Restart().WaitUntilHome();
        Assert.True(PanelChallengeCtrl.IsPVEMaxStageCodePassed());
    }

    [Fact]
    public void A_player_who_places_nothing_never_wins_and_is_fed_again_when_his_stamina_is_gone()
    {
        using var game = HeadlessGame.AtHome();
        (BackpackStageConfTable.Instance.Dict[1].BossHp, BackpackStageConfTable.Instance.Dict[1].BossDamage) = (100_000, 1000);
        BackpackBattleModeConfTable.Instance.GetRecord((int)BackpackBattleMode.PVEStory)!.CostTiLi = (int)HomePlayer.Owned(ItemConf.Hp) / 2;

        // Two runs on what he has, one on the day's picnic, and one on the next day.
        var runs = new Career(game, Temper.Idle, seed: 1).Play(lastStage: 1, mostRuns: 4).ToList();

        Assert.Equal(4, runs.Count);
        Assert.DoesNotContain(runs[..3], run => run.IsWon); // the next day has the stages as they are
        Assert.True(game.World.Platform.Now > HeadlessGame.FirstMoment.AddDays(1));
    }
}
