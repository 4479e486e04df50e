/*
 * Chooses the language key for a battle log line about an attribute that rose or fell, and passes
 * it to Words with the amount and mostly the name. Rise and Fall pick by attribute, with a general
 * wording for layers as the default; the reason, a duration or a critical hit refines the choice
 * for some. NameOf supplies the name, as a picture code where there is one.
 */
using static zolm.confapi.BackpackAttr;
using static zolm.confapi.LanguageKeysConst;
using static Zolm.Logic.Ui.FightChronicle;
using Reason = zolm.confapi.BackpackAttrChangeReason;

namespace Zolm.Logic.Ui;

/// <summary>How the battle log words the rise and the fall of a side's attribute.</summary>
static class AttrChangeWords
{
    /// <summary>What stands in a line for the attributes that are shown as pictures.</summary>
    public static readonly IReadOnlyDictionary<BackpackAttr, string> PictureCodes = new Dictionary<BackpackAttr, string>
    {
        [Blind] = "[0]",
        [Block] = "[1]",
        [Cold] = "[3]",
        [Empower] = "[5]",
        [Heat] = "[6]",
        [Luck] = "[7]",
        [Mana] = "[8]",
        [Poison] = "[9]",
        [Regeneration] = "[10]",
        [Spikes] = "[11]",
        [Vampirism] = "[13]",
    };

    /// <summary>The amount of a timed rise is its seconds.</summary>
    public static string Rise(BackpackAttr attr, string amount, Reason reason, bool isTimed) => Words(attr switch
    {
        Hp when reason is Reason.RegenerationHp or Reason.Vampirism => fight_log_life_regained,
        Hp => reason == Reason.RecoverHp ? fight_log_life_healed : fight_log_life_gained,
        Stamina => fight_log_stamina_regained,
        HpMax => fight_log_max_life_gained,
        StaminaMax => fight_log_max_stamina_gained,
        Mana => fight_log_mana_gained,
        Blind or Cold or Poison => fight_log_layers_suffered,
        Block => fight_log_shield_gained,
        BattleRage => fight_log_rage,
        Invulnerability => isTimed ? fight_log_invulnerable_for : fight_log_invulnerable,
        Reincarnate => fight_log_reborn,
        Stun => isTimed ? fight_log_stunned_for : fight_log_stunned,
        _ => fight_log_layers_gained,
    }, amount, NameOf(attr));

    /// <summary>
    /// The or patterns all belong to reason, so the test for Hp covers the four of them: Hp lost to
    /// PoisonDamage gets the damage wording, Hp lost for another reason goes on to LossKey.
    /// isCritical counts in the first case only.
    /// </summary>
    public static string Fall(BackpackAttr attr, string amount, Reason reason, bool isCritical) =>
        attr == Hp && reason is Reason.Damage or Reason.PoisonDamage or Reason.SpikesDamage or Reason.PiBeiDamage
            ? Words(isCritical ? fight_log_critical_damage : fight_log_damage, amount)
            : Words(LossKey(attr), amount, NameOf(attr));

    /// <summary>Empty for a reason that isn't named.</summary>
    public static string Cause(Reason reason) => Words($"fight_log_cause_{(int)reason}");

    /// <summary>
    /// Blind, Cold and Poison are worded as cleansed rather than lost. An attribute without an arm
    /// of its own, such as Heat or Luck, gets the wording for layers.
    /// </summary>
    static string LossKey(BackpackAttr attr) => attr switch
    {
        Hp => fight_log_life_lost,
        Stamina => fight_log_stamina_spent,
        HpMax => fight_log_max_life_lost,
        StaminaMax => fight_log_max_stamina_lost,
        Mana => fight_log_mana_lost,
        Blind or Cold or Poison => fight_log_layers_cleansed,
        Block => fight_log_shield_lost,
        BattleRage => fight_log_rage_over,
        Invulnerability => fight_log_invulnerable_over,
        Stun => fight_log_stun_over,
        _ => fight_log_layers_lost,
    };

    /// <summary>
    /// Mana gives [8] from PictureCodes; Stamina, which has no picture there, is looked up under
    /// fight_log_attr_ and its number. A new attribute needs one or the other to be named.
    /// </summary>
    static string NameOf(BackpackAttr attr) => PictureCodes.GetValueOrDefault(attr) ?? Words($"fight_log_attr_{(int)attr}");
}
