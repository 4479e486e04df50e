/*
 * Reckons one number for how a hero would fare with a given pack, so that packs and gains can be
 * compared, as Appraisal does with the ratio of two. With adds the pack's attributes to a copy of
 * the hero, sums damage, life and notes over the items and multiplies the three together. BlowOf
 * gives it the damage of one use of an item, including skill and actions. Thrift and the constants
 * weigh the parts, so only numbers reckoned with the same ones compare.
 */
using static zolm.confapi.BattleAttr;

namespace Pip.Tools;

/// <summary>What a player expects of a hero, from the numbers that the screens show: the damage that he deals before he falls.</summary>
/// <param name="Attributes">The hero's, without his pack.</param>
/// <param name="Life">That he has left.</param>
/// <param name="NightsLeft">Without any, most blows fall on the boss, and notes have no more use.</param>
public readonly record struct FightingStrength(UnitData Attributes, float Life, int NightsLeft)
{
    const float FightSeconds = 30;

    const float WorthOfDefence = 4;
    /// <summary>
    /// Must stay below 100, because With divides by what is not evaded; at 80, life counts five
    /// times.
    /// </summary>
    const float MostEvaded = 80;

    /// <summary>How the player values life, notes and poison.</summary>
    public Thrift Thrift { get; init; } = new();

    /// <summary>
    /// Attributes that hurt by the layer, each with the constant that holds the damage of a layer.
    /// One that is missing here adds nothing to a blow.
    /// </summary>
    static readonly Dictionary<BattleAttr, Constant<int>> Festering = new()
    {
        [BattleAttrGreenPoison] = ConstConf.BackpackBattleGreenPoisonDamagePerLayer,
        [BattleAttrPurplePoison] = ConstConf.BackpackBattlePurplePoisonDamagePerLayer,
        [BattleAttrBurning] = ConstConf.BackpackBattleBurningDamagePerLayer,
    };

    /// <summary>How many monsters an area or a bouncing weapon hits, as a rule.</summary>
    float Crowd => NightsLeft == 0 ? 1.2f : 1.6f;

    /// <summary>
    /// Looking ahead, notes count for each night left, otherwise for one at most. With no nights
    /// left they are worth nothing either way.
    /// </summary>
    float WorthOfNote => Thrift.WorthOfNote * (Thrift.LooksAhead ? NightsLeft : Math.Min(NightsLeft, 1));

    /// <summary>How much more damage he deals than one without any bonus would, with the same weapons.</summary>
    public static float ForceOf(UnitData hero) => hero.GetSingleDamageRate() * hero.GetAtkSpeedFactor() * CriticalFactor(hero);

    public float With(IEnumerable<BackpackItemConf> pack)
    {
        var items = pack.ToList();
        var hero = new UnitData();
        hero.CopyFrom(Attributes);
        foreach (var (attribute, value) in items.SelectMany(item => item.EquipedAddAttr)) hero.AddAttrVal(attribute, value);

        var lifeAfterFall = hero.GetHpMax() * Revival.ShareOfLife(BackpackDataService.ChosenHero);
        // Damage starts at 1, so that a pack without weapons still has a strength above zero, in
        // which life can tell. Each revival adds the life that the hero would rise with.
        var (damage, life, notes) = (1f, Life + hero.GetAttrVal(BattleAttrReviveCounter) * lifeAfterFall, 0f);
        foreach (var item in items)
        {
            // An item with a cooldown of 5 is used 6 times at a speed factor of 1; one without a
            // cooldown counts as used once.
            var uses = item.CoolDownTime > 0 ? FightSeconds * hero.GetAtkSpeedFactor() / item.CoolDownTime : 1;
            var actions = HitAction.Read([.. item.ThrowEffect, .. item.HitTargetEffect]);
            var blow = BlowOf(item, actions, hero, uses) * CriticalFactor(hero);
            damage += uses * blow;
            life += uses * WholeGains.Raised(item.ShieldVal, hero.GetShieldGainExtraRate());
            life += uses * WholeGains.Raised(item.HealValPer, hero.GetHPRegenFactor());
            if (blow > 0) life += uses * WholeGains.Stolen(blow, hero.GetLifestealPercentageFactor());
            foreach (var action in actions)
                if (action.Kind == BattleActionEffectType.RecoverHpByHpMax)
                    life += uses * WholeGains.ShareOfLife(hero.GetHpMax(), action.First);
            notes += uses * WholeGains.Notes(item.MoneyVal, hero.GetCoinGainFactor());
        }
        // A dodge of 10, a knockback of 5 and a defence of 5 make 10 + 5 + 20 = 35, so life is
        // divided by 0.65.
        var evaded = Math.Min(hero.GetDodge() + hero.GetKnockbackRate() + WorthOfDefence * hero.GetDefense(), MostEvaded);
        // Caution is an exponent: at 1, twice the life doubles the strength; at 0.5 it adds about
        // 41%.
        return damage * MathF.Pow(life / (1 - evaded / 100), Thrift.Caution) * (1 + notes * WorthOfNote);
    }

    /// <summary>
    /// The average over many blows: a chance of 20 with critical damage of 150 gives 1 + 0.2 * 0.5
    /// = 1.1.
    /// </summary>
    static float CriticalFactor(UnitData hero) => 1 + Math.Min(hero.GetCritChance(), 100) / 100 * (hero.GetCritDamage() / 100 - 1);

    float BlowOf(BackpackItemConf item, HitAction[] actions, UnitData hero, float uses)
    {
        // Without damage of its own an item deals no blow, and its skill is not looked at either.
        if (item.DamageVal <= 0) return 0;
        var (one, many) = (hero.GetSingleDamageRate(), hero.GetRangeDamageRate() * Crowd);
        // With trigger type 1 the item's own damage is left out, and the blow is built from the
        // skill's effects and the actions.
        var blow = item.ReleaseSkillTriggerType == 1 ? 0 : item.DamageVal * (item.Aoe == 1 ? many : one);
        foreach (var code in SkillConfTable.Instance.GetRecord(StringUtils.ToInt32(item.ReleaseSkillCode))?.Effects ?? [])
        {
            var effect = SkillEffectConfTable.Instance.Dict[code];
            // Each extra ejection counts for the part of the crowd beyond the first: two of them
            // at a crowd of 1.6 make 1 + 2 * 0.6 = 2.2 hits.
            var hits = 1 + effect.BulletExtraEjectCount * (Crowd - 1);
            blow += hits * StringUtils.ToSingle(effect.EffectVal) * (effect.AoeRadius != "" ? many : one);
        }
        foreach (var action in actions)
        {
            // The order of the actions matters, as slowing takes its share of the blow reached so
            // far: 25 adds half of it. Added attack builds up with each use, so over the fight
            // half the uses count: 8 uses make 4 gains.
            blow += action.Kind switch
            {
                BattleActionEffectType.AddSelfAtk => WholeGains.AddedDamage(action.First) * uses / 2 * one,
                BattleActionEffectType.SlowTargetByPercentage => blow * action.First / 50,
                BattleActionEffectType.AddTargetAttr when Festering.TryGetValue((BattleAttr)action.First, out var perLayer) =>
                    (action.Second ?? 0) * ConstConfTable.GetInt(perLayer) * Thrift.FesterSeconds * one * (item.Aoe == 1 ? Crowd : 1),
                _ => 0,
            };
        }
        return blow;
    }
}
