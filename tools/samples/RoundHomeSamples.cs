namespace Pip.Tools;

sealed class RoundHomeSamples : SampleSet
{
    public override IEnumerable<Sample> Samples =>
    [
        InRun("first", game => game.StartRun()),
        InRun("poor", game => Night(game.SpendAllDiamonds(), day: 2).Run.Money.Empty()),
        InRun("rich", game =>
        {
            Night(game, day: 4).Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrCoinGainFactor, 1.25f);
            game.Run.Money.Add(1234);
            game.Field.AddCapsRewardTempVal(12345);
            game.Run.EventSelectCtrl.AddExp(505);
            game.Run.EventSelectCtrl.LevelExpAnimationCtrl.RefreshPlayerLevel();
        }),

        // Only a part is looked at in these, as the backpack waits below the screen.
        InRun("opening", game => game.SkipGuide().Tap("pveButton"), "topAreaGroupGo") with { Seconds = 2.2f },
        InRun("fast", game => Night(game, day: 4).Tap("ButtonBattle").Step().Tap("ButtonSpeedUpAdd").Advance(4), "panelBattleGo"),
        InRun("level", game => game.StartRun().Run.EventSelectCtrl.OnExpRewardGot(14), "SkillSelectCtrlZhuJue").LeftByGivingUp("ButtonGet"),
    ];

    static HeadlessGame Night(HeadlessGame game, int day) =>
        new RunPlayer(game.StartRun(stage: 2, withEvents: true)).PlayUntilDay(day).SettleBoard();

    static Sample InRun(string state, Action<HeadlessGame> open, string shown = nameof(UIBackPackBattleRoundHome)) =>
        Sample.Once($"{shown}.{state}", open).LeftByGivingUp();
}
