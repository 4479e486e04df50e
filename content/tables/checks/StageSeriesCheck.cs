namespace Pip.Content;

/// <summary>Each stage beside the others: the bosses of the main road grow, and a chest holds what it holds everywhere.</summary>
sealed class StageSeriesCheck : TableCheck
{
    /// <summary>Of the life of the boss before. Tuning may let a boss give way a little; less is a slip of a digit.</summary>
    const float LeastShareOfLife = 0.75f;

    protected override void Check()
    {
        var lives = Tables.Rows<BackpackStageConf>().Where(stage => stage.StageTypeCode == StageType.Main)
            .ToLookup(stage => stage.StageCode, LifeOfBoss);
        foreach (var stage in Each<BackpackStageConf>())
        {
            if (stage is { StageTypeCode: StageType.Main, BossMonsterId: not "" })
            {
                var (life, before) = (LifeOfBoss(stage), lives[stage.StageCode - 1].FirstOrDefault());
                Field(stage.BossHp).Holds(
                    life >= LeastShareOfLife * before, $"the boss falls after {life:0} damage, the one before only after {before:0}");
            }
            CheckChest(Field(stage.PassRewards), other => other.PassRewards);
            CheckChest(Field(stage.PassBigWinRewards), other => other.PassBigWinRewards);
            CheckChest(Field(stage.PassPerfectWinRewards), other => other.PassPerfectWinRewards);
        }
    }

    /// <summary>The damage that it takes to beat the boss: its skin counts, and that it may get up again.</summary>
    float LifeOfBoss(BackpackStageConf stage)
    {
        if (Tables.Rows<HeroConf>().FirstOrDefault(unit => $"{unit.Code}" == stage.BossMonsterId) is not { } boss) return 0;
        var life = stage.BossHp > 0 ? stage.BossHp : boss.InitHp;
        return life * (1 + Sum(BattleAttr.BattleAttrReviveCounter)) / (1 - Sum(BattleAttr.BattleAttrDamageReducePer) / 100);

        float Sum(BattleAttr attr) => boss.InitPlayerAttrs.Where(bonus => bonus.Attr == attr).Sum(bonus => bonus.Value);
    }

    // Players know a chest by its first reward.
    void CheckChest(Cell rewards, Func<BackpackStageConf, string[]> chestOf)
    {
        if (rewards.Values is not [var first, ..]) return;
        var usual = Tables.Rows<BackpackStageConf>().Select(chestOf).Where(chest => chest is not [])
            .CountBy(chest => KindOf(chest[0])).MaxBy(kind => kind.Value).Key;
        rewards.Holds(KindOf(first) == usual, $"must begin with {usual}, as in the other stages");
    }

    static string KindOf(string reward) => string.Join(':', reward.Split(':').Take(2));
}
