using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The attributes that every unit starts from.</summary>
public static class BaseAttributes
{
    static readonly PerWorld<UnitData> neutral = new(NewNeutral);

    /// <summary>The values that bonuses add to. The record is shared: read or copy it, never change it.</summary>
    public static UnitData Neutral => neutral.Value;

    public static UnitData NewNeutral() => new()
    {
        attrs =
        {
            [BattleAttrBattleAnimationSpeedUp] = 1.5f,
            [BattleAttrPowerFactor] = 1,
            [BattleAttrAtkSpeedFactor] = 1,
            [BattleAttrRangeFactor] = 1,
            [BattleAttrDistanceDamageFactor] = 1,
            [BattleAttrBlastRadiusFactor] = 1,
            [BattleAttrMaxHPAddPercentage] = 1,
            [BattleAttrDefenseFactor] = 1,
            [BattleAttrReflectDMGFactor] = 1,
            [BattleAttrCoinGainFactor] = 1,
            [BattleAttrNightIncomeFactor] = 1,
            [BattleAttrEarnsCapNightlyFactor] = 1,
        },
    };

    /// <summary>Replaces the record's values with those that a unit starts with; an unknown unit leaves it as it is.</summary>
    public static UnitData Fill(UnitData unitData, int heroId)
    {
        if (HeroConfTable.Instance.GetRecord(heroId) is not { } hero) return unitData;
        unitData.CopyFrom(Neutral);
        foreach (var (attr, value) in hero.InitPlayerAttrs) unitData.AddAttrVal(attr, value);

        unitData.SetIfGiven(BattleAttrMaxHP, hero.InitHp);
        unitData.SetIfGiven(BattleAttrMoveSpeed, hero.InitMoveSpeed);
        unitData.SetIfGiven(BattleAttrAtkExtra, hero.InitDamage);
        unitData.SetIfGiven(BattleAttrAtkCooltime, hero.InitAttackCooltime);
        unitData.SetIfGiven(BattleAttrRange, hero.AttackRange);
        unitData.SetIfGiven(BattleAttrShield, hero.InitShield);
        unitData.SetIfGiven(BattleAttrDefense, hero.InitDefense);
        unitData.SetIfGiven(BattleAttrDodgePercentageRate, hero.InitDodge);
        return unitData;
    }
}
