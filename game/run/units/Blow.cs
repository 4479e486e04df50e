namespace Zolm.Logic.Ui.Battle;

/// <summary>What one hit does, whether a unit, an item or a skill deals it.</summary>
public static class Blow
{
    /// <summary>Rolls a hit without dealing it. If the target dodges or is immune, a word says so and the answer is false.</summary>
    /// <param name="area">The attacker's factor for areas counts in place of its power.</param>
    /// <param name="pierces">The target's defence doesn't count.</param>
    /// <param name="dealt">What to hand to <see cref="BUnitCtrl.OnDamageVo"/>; it can be below 0.</param>
    public static bool Strike(BUnitCtrl target, UnitData attacker, float damage, bool area, bool pierces, out float dealt, out bool crit)
    {
        var defender = target.GetUnitData();
        (dealt, crit) = (0, false);
        if (GameUtil.odds(ChanceToDodge(defender, attacker))) return Miss(target, LanguageKeysConst.ui_text_hint_shanbi);
        if (defender.HasStateWuDi()) return Miss(target, LanguageKeysConst.ui_text_hint_mianyi);
        dealt = Felt(defender, Force(attacker, damage, area, out crit), pierces);
        return true;
    }

    /// <summary>A damage with the attacker's power, and with luck its critical factor.</summary>
    public static float Force(UnitData attacker, float damage, bool area, out bool crit)
    {
        var force = PlainForce(attacker, damage, area);
        crit = GameUtil.odds(attacker.GetCritChance() / 100);
        return crit ? force * attacker.GetCritDamage() / 100 : force;
    }

    /// <summary>The same without luck.</summary>
    public static float PlainForce(UnitData attacker, float damage, bool area) =>
        damage * (area ? attacker.GetRangeDamageRate() : attacker.GetSingleDamageRate());

    /// <summary>What the target's defence lets through.</summary>
    public static float Felt(UnitData target, float force, bool pierces) =>
        target.ApplyDamageReduce(force - (pierces ? 0 : target.GetDefense()));

    /// <summary>From 0 to 1.</summary>
    public static float ChanceToDodge(UnitData target, UnitData attacker) =>
        Math.Clamp((target.GetDodge() - attacker.GetFixUpExtraHitRate()) / 100, 0, 1);

    static bool Miss(BUnitCtrl target, string textKey)
    {
        var over = BWar.ToUIWorldPos(target.HitPointTransform.Position);
        BWar.Instance.DamageTextHintEffectGroupCtrl.ShowTextHintNormal(LanguageTextManager.GetText(textKey)!, over);
        return false;
    }
}
