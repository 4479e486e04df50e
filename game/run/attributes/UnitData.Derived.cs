/*
 * Turns the raw numbers in attrs into the values that a battle works with. Each getter reads the
 * dictionary anew and stores nothing, so a changed attribute shows at the next call. Factor, Share
 * and Has settle how a number is read and what a missing entry means: 1, 0 or false. AddAttrVal in
 * turn caps hit points with GetHpMax, so that getter must not change the record.
 */
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

public sealed partial class UnitData
{
    const float SmallestFactor = 0.1f;
    const float LargestHpShareLost = 0.95f;
    /// <summary>
    /// Counts only while the record has no entry; a stored value, even 0, replaces it.
    /// </summary>
    const float DefaultCritPercent = 150;
    const float DefaultBlastRadius = 200;

    public float GetHp() => GetAttrVal(BattleAttrHp);
    public float GetShield() => GetAttrVal(BattleAttrShield);
    public float GetDefense() => GetAttrVal(BattleAttrDefense) * Factor(BattleAttrDefenseFactor);
    /// <summary>
    /// Leaves out the power factor, which GetSingleDamageRate gives separately; defense and range
    /// come already multiplied.
    /// </summary>
    public float GetSingleDamage() => GetAttrVal(BattleAttrAtkExtra);
    public float GetAttackRange() => GetAttrVal(BattleAttrRange) * Factor(BattleAttrRangeFactor);
    public float GetCoinDayNightIncome() => GetAttrVal(BattleAttrNightIncome) * Factor(BattleAttrNightIncomeFactor);
    public float GetCapsDayNightIncome() => GetAttrVal(BattleAttrEarnsCapNightly) * Factor(BattleAttrEarnsCapNightlyFactor);

    // Factors and shares, where 1 is the whole.
    public float GetSingleDamageRate() => Factor(BattleAttrPowerFactor);
    public float GetRangeDamageRate() => Factor(BattleAttrDistanceDamageFactor);
    public float GetAtkSpeedFactor() => Factor(BattleAttrAtkSpeedFactor);
    public float GetReflectDMGFactor() => Factor(BattleAttrReflectDMGFactor);
    public float GetCoinGainFactor() => Factor(BattleAttrCoinGainFactor);
    /// <summary>
    /// Stored as a percentage, unlike the factors above: 25 gives 0.25, and a missing entry gives
    /// 0.
    /// </summary>
    public float GetCapsRate() => Share(BattleAttrCapsRate);

    // Percentages, whatever their names say.
    public float GetCritChance() => GetAttrVal(BattleAttrCriticalChanceRate);
    public float GetCritDamage() => GetAttrVal(BattleAttrCriticalDamage, DefaultCritPercent);
    public float GetDodge() => GetAttrVal(BattleAttrDodgePercentageRate);
    public float GetKnockbackRate() => GetAttrVal(BattleAttrKnockbackRate);
    public float GetShieldGainExtraRate() => GetAttrVal(BattleAttrShieldGainFactor);
    public float GetHPRegenFactor() => GetAttrVal(BattleAttrHPRegenFactor);
    public float GetLifestealPercentageFactor() => GetAttrVal(BattleAttrLifestealPercentageFactor);
    public float GetReflectBlockedDamagePercentage() => GetAttrVal(BattleAttrReflectBlockedDamagePercentage);

    /// <summary>
    /// States are counts: two effects that add 1 each make 2, so the state holds until both are
    /// taken back.
    /// </summary>
    public bool HasStateStun() => Has(BattleAttrStateStun);
    public bool HasStateIceSlow() => Has(BattleAttrStateIceSlowMoveSpeed);
    public bool HasStateFrozen() => Has(BattleAttrStateFrozen);
    public bool HasStateWuDi() => Has(BattleAttrStateWuDi);
    public bool HasStateInvisible() => Has(BattleAttrStateInvisible);
    public bool HasStateCrazy() => Has(BattleAttrStateCrazy);
    public bool HasStateGreenPoison() => Has(BattleAttrGreenPoison);
    public bool HasStatePurplePoison() => Has(BattleAttrPurplePoison);
    public bool HasStateBurning() => Has(BattleAttrBurning);

    /// <summary>In hundredths of a world unit.</summary>
    public float GetBlastRadius() => GetAttrVal(BattleAttrBlastRadius, DefaultBlastRadius) * Factor(BattleAttrBlastRadiusFactor);

    /// <summary>The maximum after gains and losses; a loss of nearly everything is ignored.</summary>
    public float GetHpMax()
    {
        var lost = Math.Abs(GetAttrVal(BattleAttrMaxHPSubPercentage));
        // The loss is a share, not a percentage: a factor of 1.2 and a loss of 0.5 leave 0.7. With
        // a factor of 1, a loss of 0.95 is raised from 0.05 to the floor of 0.1, while 0.96 is
        // dropped and leaves 1.
        var factor = Factor(BattleAttrMaxHPAddPercentage) - (lost <= LargestHpShareLost ? lost : 0);
        return GetAttrVal(BattleAttrMaxHP) * Math.Max(factor, SmallestFactor);
    }

    /// <summary>No slowing brings a unit to a stop.</summary>
    public float GetMoveSpeed()
    {
        // Slowing by 30 and speeding up by 10 give 0.8; at 0 or below, a tenth of the base speed
        // is used.
        var factor = 1 - Share(BattleAttrSlowDownMoveSpeedPercentage) + Share(BattleAttrSpeedUpMoveSpeedPercentage);
        return GetAttrVal(BattleAttrMoveSpeed) * (factor > 0 ? factor : SmallestFactor);
    }

    /// <summary>The percentage taken off a target's dodge; good luck adds to it, bad luck does nothing.</summary>
    public float GetFixUpExtraHitRate()
    {
        var luck = GetAttrVal(BattleAttrLuck);
        var byLuck = luck > 0 ? luck * ConstConfTable.GetFloat(ConstConf.BackpackBattleLuckToHitRate) : 0;
        return GetAttrVal(BattleAttrNormalExtraHitRate) + Math.Max(byLuck, 0);
    }

    /// <summary>
    /// A reduction of 20 turns 50 damage into 40; from 100 on the result is 0, never negative.
    /// </summary>
    public float ApplyDamageReduce(float damage) => damage * Math.Max(1 - Share(BattleAttrDamageReducePer), 0);

    /// <summary>The value that the player is shown, with its factors worked in.</summary>
    public float GetAttrFixUpVal(BattleAttr attr, float defaultVal = 0) => attr switch
    {
        BattleAttrRange => GetAttackRange(),
        BattleAttrBlastRadius => GetBlastRadius(),
        BattleAttrMaxHP => GetHpMax(),
        BattleAttrDefense => GetDefense(),
        BattleAttrShieldGainFactor => Share(attr) + 1,
        BattleAttrNightIncome => GetCoinDayNightIncome(),
        BattleAttrEarnsCapNightly => GetCapsDayNightIncome(),
        _ => GetAttrVal(attr, defaultVal),
    };

    /// <summary>
    /// AddAttrVal counts a missing entry as 0, not 1, so the 1s of BaseAttributes must be in place
    /// before a bonus of 0.2 can make 1.2.
    /// </summary>
    float Factor(BattleAttr attr) => GetAttrVal(attr, 1);

    float Share(BattleAttr percentage) => GetAttrVal(percentage) / 100;

    bool Has(BattleAttr state) => GetAttrVal(state) > 0;
}
