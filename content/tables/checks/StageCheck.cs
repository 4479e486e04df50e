using static Pip.Content.CellForms;

namespace Pip.Content;

/// <summary>Every stage can be reached, ends, and names only monsters, items and rewards that exist.</summary>
sealed class StageCheck : TableCheck
{
    protected override void Check()
    {
        NeedRows<BackpackBattleModeConf>(BackpackBattleModeConf.PVEStory, BackpackBattleModeConf.NewUserGuide);
        NeedLadder<LevelBattleConf>(Tables.Rows<LevelBattleConf>().Select(level => level.Level));
        foreach (var level in Each<LevelBattleConf>()) Field(level.Exp).AtLeast(1);
        foreach (var round in Each<BackpackRoundParametersConf>()) CheckEvents(Field(round.RoundEndEvent));

        var stages = Tables.Rows<BackpackStageConf>().ToList();
        NeedLadder<BackpackStageConf>(stages.Where(stage => stage.StageTypeCode == StageType.Main).Select(stage => stage.StageCode));
        foreach (var stage in Each<BackpackStageConf>())
        {
            Field(stage.StageCode).Holds(stage != stages[0] || stage.StageCode == 1, "new players start at the first row");
            Field(stage.Rounds).AtLeast(1);
            CheckEvents(Field(stage.BattleStartEvent)
                .Holds(stage.BattleStartEvent.Contains(BattleRoundEventType.SupplyBoxDrop), "needs a supply, or the weapon fights alone"));
            Field(stage.BattleMap).Must(map => map == stage.StageImageIcon, "is another place than the stage's picture shows");
            CheckMonsters(stage);
            CheckPace(stage);

            Field(stage.NewDropItem).Row<BackpackItemConf>();
            Field(stage.PassDropItem).Row<BackpackItemConf>();
            Field(stage.ExtraAddItemRefreshWeights).Parts("item[:weight]", BackpackItem, FromOne);
            Field(stage.PassRewards).Rewards();
            CheckQuickWin(Field(stage.PassBigWinRewards), stage, ConstConf.PVEBigPassRewardRoundLimit);
            CheckQuickWin(Field(stage.PassPerfectWinRewards), stage, ConstConf.PVEPerfectPassRewardRoundLimit);
        }
    }

    // Only the last day wins a stage, so a limit below its length keeps the rewards from even the best player.
    void CheckQuickWin(Cell rewards, BackpackStageConf stage, Constant<int> limitName)
    {
        var limit = Tables.Rows<ConstConf>().FirstOrDefault(constant => constant.Name == limitName)?.IntValue;
        rewards.Holds(rewards.Values is [] || limit is null || stage.Rounds <= limit, $"can't be earned: the stage outlasts {limitName}");
        rewards.Rewards();
    }

    void CheckMonsters(BackpackStageConf stage)
    {
        Sent(Field(stage.MainMonsterId));
        Monster(Field(stage.BossMonsterId));
        Field(stage.MonsterId).UnlessZero().Row<HeroConf>();
        Field(stage.LittleMonsterLevels).Must(HasGrowth, "has no row in HeroLittleMonsterLevelGrowConfTable")
            .Parts("monster:level", code => Monster(code), FromOne);
        Field(stage.RoundSpecialMonsters).Parts("day:monster:count", Day, Sent, FromOne);
        Field(stage.RoundEliteMonsters).Parts("day:monster:count", Day, Sent, FromOne);
        Field(stage.WaveBatchMonster).Parts("wave:monster", Wave, code => Monster(code));
        if (stage.WaveBatchMonster is not []) Field(stage.WaveBatchMonster).Count(stage.TotalWaveBatchs);
        Field(stage.SpecialMonsterSendDelaySecondsPerRound).Parts("day:seconds", Day, Number);

        // The game would guess a level, mostly one that is far too low.
        void Sent(Cell cell) => Monster(cell).Must(
            code => stage.LittleMonsterLevels.Any(entry => entry.StartsWith($"{code}:")), "has no level in LittleMonsterLevels");

        void Wave(Cell cell) => cell.Whole().Between(1, Math.Max(1, stage.TotalWaveBatchs));

        void Day(Cell cell) => cell.Whole().Between(1, Math.Max(1, stage.Rounds));
    }

    // The game would fall back on the monster's highest level.
    bool HasGrowth(string monsterAndLevel)
    {
        var parts = monsterAndLevel.Split(':');
        var monster = Tables.Rows<HeroConf>().FirstOrDefault(unit => $"{unit.Code}" == parts[0]);
        var growsAs = monster is { MonsterLevelDataRef: not "" and var other } ? other : parts[0];
        return Tables.Has<HeroLittleMonsterLevelGrowConf>($"({growsAs}, {parts[^1]})");
    }

    void CheckPace(BackpackStageConf stage)
    {
        Field(stage.AddMonstersPerRound).AtLeast(1);
        Field(stage.SendArmyPerWaveBatch).AtLeast(1);
        Field(stage.BossShowUpTimeRate).Between(0, 1);
        Field(stage.WaveBatchDefaultRandomMonsterCount).Count(2).AtLeast(0);
        Field(stage.WaveBatchCustomWait).Parts("wave:seconds", FromOne, Number);
        Field(stage.MonsterGenRangeMax).AtLeast(stage.MonsterGenRangeMin);
        Field(stage.MaxWaitSecondPerWaveBatch).AtLeast(stage.MinWaitSecondPerWaveBatch);
        Field(stage.MaxWaitSecondPerWaveBatchSpecialMonster).AtLeast(stage.MinWaitSecondPerWaveBatchSpecialMonster);
    }

    Cell Monster(Cell cell) => cell.Row<HeroConf>().Must(
        code => Tables.Rows<HeroConf>().Any(unit => $"{unit.Code}" == code && unit.SubCategory == HeroCategory.Monster), "is no monster");

    static void CheckEvents(Cell events) =>
        events.Must(code => code != $"{BattleRoundEventType.LuckyGot:D}", "has no panel, so the night would pass over it");
}
