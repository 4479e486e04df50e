namespace Zolm.Logic.Ui;

/// <summary>Works out the battle of one day from its stage's row and the player's progress.</summary>
public static class BattlePlan
{
    public static MonsterGenContext Of(BackpackStageConf stage, int day)
    {
        var run = BackpackDataService.LatestBackpackData!;
        var isMain = stage.StageTypeCode == StageType.Main;
        var wasPassed = isMain && PanelChallengeCtrl.GetStagePassStateInfo(stage.StageCode) == PanelChallengeCtrl.StagePassed;
        var plan = new MonsterGenContext
        {
            _stageConf = stage,
            playerHeroConf = BackpackDataService.ChosenHero,
            preMaxRound = !wasPassed && run.PveUsingStageCode == run.PveMaxStageCode ? run.PveCurrentStageMaxRound : stage.Rounds,
            StagePassedBefore = wasPassed,

            mainMonsterId = stage.MainMonsterId,
            MonsterGenRangeMin = stage.MonsterGenRangeMin,
            MonsterGenRangeMax = stage.MonsterGenRangeMax,
            SendArmyPerWaveBatch = stage.SendArmyPerWaveBatch,
            MinWaitSecondPerWaveBatch = stage.MinWaitSecondPerWaveBatch,
            MaxWaitSecondPerWaveBatch = stage.MaxWaitSecondPerWaveBatch,
            SendArmyPerWaveBatchSpecialMonster = stage.SendArmyPerWaveBatchSpecialMonster,
            MinWaitSecondPerWaveBatchSpecialMonster = stage.MinWaitSecondPerWaveBatchSpecialMonster,
            MaxWaitSecondPerWaveBatchSpecialMonster = stage.MaxWaitSecondPerWaveBatchSpecialMonster,

            BossMonsterId = day >= stage.Rounds ? stage.BossMonsterId : "",
            BossHp = stage.BossHp,
            BossDamage = stage.BossDamage,
            bossShowUpTimeRate = stage.BossShowUpTimeRate,

            capsRewardExtraRate = !isMain ? stage.CapsRewardExtraRate : wasPassed ? 0 : Math.Max(1, stage.CapsRewardExtraRate),
            DisableBattleEndAdvReward = isMain && !wasPassed && stage.DisableAdvRewardWhileFirstPass == 1,
            CapsRewardOdds = stage.RewardCapsPerMonstersOdds,
            CapsRewardPerMonstersByOdds = stage.RewardCapsPerMonstersByOdds,
            CapsRewardOneFixPerMonsters = stage.RewardCapsOneFixPerMonsters,
            RewardDiamond = stage.RewardDiamond,
            RewardBangBangTang = stage.RewardBangBangTang,
        };
        AddMonsters(plan, stage, day);
        return plan;
    }

    /// <summary>On the main line a monster is never weaker than on the player's furthest stage.</summary>
    public static int CalculateLittleMonsterLevel(BackpackStageConf stage, int monsterId)
    {
        var furthest = BackpackDataService.LatestBackpackData is { PveMaxStageCode: not "" } run
            ? BackpackStageConfTable.Instance.LastUpTo(StringUtils.ToInt32(run.PveMaxStageCode))
            : null;
        var (here, there) = (LevelIn(stage, monsterId), LevelIn(furthest, monsterId));
        var given = stage.StageTypeCode == StageType.Main || here == 0 ? Math.Max(here, there) : here;
        if (given > 0) return given;

        var firstSeen = HeroConfTable.Instance.GetRecord(monsterId)?.FirstShowStageId ?? 0;
        return Math.Max(1, (furthest ?? stage).StageCode - firstSeen + 1);
    }

    static void AddMonsters(MonsterGenContext plan, BackpackStageConf stage, int day)
    {
        plan.SetMonsterLevel(stage.MainMonsterId, CalculateLittleMonsterLevel(stage, stage.MainMonsterId));
        foreach (var entry in EntriesOf([.. stage.RoundSpecialMonsters, .. stage.RoundEliteMonsters], day, parts: 3))
        {
            var monsterId = StringUtils.ToInt32(entry[1]);
            plan.AddSpecialMonster(monsterId, StringUtils.ToInt32(entry[2]));
            plan.SetMonsterLevel(monsterId, CalculateLittleMonsterLevel(stage, monsterId));
        }

        var (special, perDay) = (plan.GetTotalGenSpecialMonsters(), stage.AddMonstersPerRound);
        plan.totalMonsters = day * perDay < special ? special + perDay : day * perDay;
        foreach (var entry in EntriesOf(stage.SpecialMonsterSendDelaySecondsPerRound, day, parts: 2))
            plan.SpecialMonsterSendDelaySeconds = StringUtils.ToSingle(entry[1]);
    }

    static int LevelIn(BackpackStageConf? stage, int monsterId) => EntriesOf(stage?.LittleMonsterLevels ?? [], monsterId, parts: 2)
        .Select(entry => Math.Max(1, StringUtils.ToInt32(entry[1])))
        .FirstOrDefault();

    static IEnumerable<string[]> EntriesOf(string[] list, int key, int parts) =>
        list.Select(entry => entry.Split(':')).Where(entry => entry.Length == parts && StringUtils.ToInt32(entry[0]) == key);
}
