using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Gives a monster the numbers of its level, and a boss those of its stage. A 0 keeps what its own row says.</summary>
static class MonsterStats
{
    /// <summary>What one that the day sends will have, with all that the run does to its monsters.</summary>
    public static UnitData Foresee(HeroConf monster, bool boss, MonsterGenContext day)
    {
        var data = BWar.SinkHeroBaseAttrs(new(), monster.Code);
        data.AddAttrVal(BWar.Instance.EnemyInitUnitData);
        Apply(data, monster, boss, day);
        return data;
    }

    public static void Apply(UnitData data, HeroConf monster, bool boss, MonsterGenContext day)
    {
        if (boss)
        {
            data.SetIfGiven(BattleAttrMaxHP, day.BossHp);
            data.SetIfGiven(BattleAttrAtkExtra, (int)day.BossDamage);
        }
        else if (GrowthOf(monster, day.GetMonsterLevel(monster.Code)) is { } growth)
        {
            data.SetIfGiven(BattleAttrMaxHP, growth.Hp);
            data.SetIfGiven(BattleAttrAtkExtra, growth.Damage);
            data.SetIfGiven(BattleAttrShield, growth.Shield);
            data.SetIfGiven(BattleAttrDefense, growth.Defense);
            data.SetIfGiven(BattleAttrDodgePercentageRate, growth.Dodge);
        }
        data.SetAttrVal(BattleAttrHp, data.GetHpMax());
    }

    static HeroLittleMonsterLevelGrowConf? GrowthOf(HeroConf monster, int level)
    {
        var code = monster.MonsterLevelDataRef == "" ? monster.Code : StringUtils.ToInt32(monster.MonsterLevelDataRef);
        var table = HeroLittleMonsterLevelGrowConfTable.Instance;
        return table.GetRecord(code, level) ?? table.List.Where(row => row.HeroMonsterCode == code).MaxBy(row => row.Level);
    }
}
