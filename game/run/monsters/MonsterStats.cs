using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Gives a monster the numbers of its level, and a boss those of its stage. A 0 keeps what its own row says.</summary>
static class MonsterStats
{
    public static void Apply(UnitData data, HeroConf monster, bool boss, MonsterGenContext day)
    {
        if (boss)
        {
            SetIfGiven(BattleAttrMaxHP, day.BossHp);
            SetIfGiven(BattleAttrAtkExtra, (int)day.BossDamage);
        }
        else if (GrowthOf(monster, day.GetMonsterLevel(monster.Code)) is { } growth)
        {
            SetIfGiven(BattleAttrMaxHP, growth.Hp);
            SetIfGiven(BattleAttrAtkExtra, growth.Damage);
            SetIfGiven(BattleAttrShield, growth.Shield);
            SetIfGiven(BattleAttrDefense, growth.Defense);
            SetIfGiven(BattleAttrDodgePercentageRate, growth.Dodge);
        }
        data.SetAttrVal(BattleAttrHp, data.GetHpMax());

        void SetIfGiven(BattleAttr attr, float value)
        {
            if (value > 0) data.SetAttrVal(attr, value);
        }
    }

    static HeroLittleMonsterLevelGrowConf? GrowthOf(HeroConf monster, int level)
    {
        var code = monster.MonsterLevelDataRef == "" ? monster.Code : StringUtils.ToInt32(monster.MonsterLevelDataRef);
        var table = HeroLittleMonsterLevelGrowConfTable.Instance;
        return table.GetRecord(code, level) ?? table.List.Where(row => row.HeroMonsterCode == code).MaxBy(row => row.Level);
    }
}
