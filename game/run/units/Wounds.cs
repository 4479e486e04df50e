using System.Collections.Immutable;
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.Battle;

/// <summary>What damage does to a unit, and through it to the attacker.</summary>
readonly struct Wounds(BUnitCtrl unit)
{
    /// <summary>What hurts every second, once for each layer.</summary>
    public static readonly ImmutableArray<(BattleAttr Layers, Constant<int> DamagePerLayer, PopTextColorType Colour)> Lingering =
    [
        (BattleAttrBurning, ConstConf.BackpackBattleBurningDamagePerLayer, PopTextColorType.DamageBurning),
        (BattleAttrGreenPoison, ConstConf.BackpackBattleGreenPoisonDamagePerLayer, PopTextColorType.DamageRed),
        (BattleAttrPurplePoison, ConstConf.BackpackBattlePurplePoisonDamagePerLayer, PopTextColorType.DamagePurple),
    ];

    UnitData Data => unit.GetUnitData();

    public void Take(BUnitCtrl? from, UnitData fromData, float damage, bool crit, bool reflectable, float extraLifesteal)
    {
        // A shot that is still in the air when the day is won must not fell the hero: he would begin the next with full life.
        if (unit.IsPlayerRole() && from is not { Legion: UnitLegion.Own } && !BWar.Instance.battling) return;
        if (damage < 1)
        {
            if (!unit.IsDeath()) BWar.Instance.ShowDamageVoFlyText(unit, damage, crit);
            return;
        }

        var blocked = Math.Min(Data.GetShield(), damage);
        Data.SubAttrVal(BattleAttrShield, blocked);
        var lost = damage > blocked ? Lose(damage - blocked) : 0;
        if (from?.GetHeroConf() is { Code: var monster }) Note(LanguageKeysConst.ui_text_felled_by_blow, lost, monster);
        else Note(LanguageKeysConst.ui_text_felled_by_shot, lost);
        var shown = unit.IsPlayerRole() ? lost : blocked + lost;
        if (shown >= 1)
        {
            BWar.Instance.ShowDamageVoFlyText(unit, shown, crit);
            unit.Flinch();
        }

        if (from != null && reflectable) Reflect(from, fromData, blocked);
        if (from != null && !from.IsDeath()) FeedAttacker(from, fromData, damage, extraLifesteal);
        var canBeMoved = !unit.IsPlayerRole() && unit.GetHeroConf() is { IgnoreCtrl: 0 };
        if (canBeMoved && GameUtil.odds(fromData.GetKnockbackRate() / 100)) unit.OnKnockback();
        unit.CheckDeathOrNot();
    }

    /// <summary>Burning and poison pass by shield, defence and immunity.</summary>
    public bool Fester()
    {
        var power = unit.Legion == UnitLegion.Enemy ? BWar.Instance.BattlePlayerCtrl.UnitCtrl.GetUnitData().GetSingleDamageRate() : 1;
        foreach (var (attr, damagePerLayer, colour) in Lingering)
            if (GameUtil.Whole(Data.GetAttrVal(attr)) is > 0 and var layers)
                Suffer(GameUtil.Whole(layers * ConstConfTable.GetInt(damagePerLayer) * power), colour);
        return Data.GetHp() > 0;
    }

    public void Suffer(int damage, PopTextColorType colour)
    {
        if (damage <= 0 || Data.GetHp() <= 0) return;
        var lost = Lose(damage);
        var isBurnt = colour == PopTextColorType.DamageBurning;
        Note(isBurnt ? LanguageKeysConst.ui_text_felled_by_fire : LanguageKeysConst.ui_text_felled_by_poison, lost);
        BWar.Instance.ShowTimerDamageVoFlyText(unit, damage, colour);
    }

    float Lose(float damage)
    {
        var life = Data.GetHp();
        Data.SetAttrVal(BattleAttrHp, WholeGains.LifeLeft(life, damage));
        return Math.Min(life, damage);
    }

    void Note(string story, float lost, int monster = 0)
    {
        if (lost > 0 && unit.IsPlayerRole()) BWar.Instance.BattlePlayerCtrl.OnLifeLost(new(story, monster, lost));
    }

    void Reflect(BUnitCtrl from, UnitData fromData, float blocked)
    {
        if (blocked * Data.GetReflectBlockedDamagePercentage() / 100 is > 0 and var share)
            ThrowBack(from, share - (Data.GetAttrVal(BattleAttrStateIgnoreDefense) > 0 ? 0 : fromData.GetDefense()));
        if (from.Legion == UnitLegion.Enemy && !from.IsDeath() && GameUtil.odds(Data.GetAttrVal(BattleAttrNormalReflectRate) / 100))
            ThrowBack(from, Data.GetHpMax() * Data.GetReflectDMGFactor());
    }

    void ThrowBack(BUnitCtrl attacker, float damage)
    {
        damage = attacker.GetUnitData().ApplyDamageReduce(damage);
        if (damage < 1) return;
        BWar.Instance.ShowBlastReflectDamageEffect(attacker.HitPointTransform.Position);
        attacker.OnDamage(unit, damage, crit: false, reflectable: false);
    }

    // From the whole damage, also what the shield took.
    void FeedAttacker(BUnitCtrl from, UnitData fromData, float damage, float extraPercent)
    {
        var stolen = WholeGains.Stolen(damage, Math.Max(extraPercent, 0) + fromData.GetLifestealPercentageFactor());
        if (stolen == 0) return;
        from.Heal(stolen);
        BWarSceneCtrl.Instance.OnHitEffectCtrl.ShowXiXueEffect(unit.HitPointTransform.Position, from.HitPointTransform.Position);
    }
}
