using static zolm.confapi.BattleOnHitEffectType;

namespace Zolm.Logic.Ui.Battle;

/// <summary>Knows which effect goes with a hit, a death, a reflection, a revival and stolen life.</summary>
public sealed partial class BOnHitEffectCtrl : Component
{
    public const string e_revive = "new_e_revive";
    public const string e_fantan = "new_e_fantan";
    public const string e_xixue = "new_e_xixue";
    public const string e_heal_once = "new_e_heal_once";
    const string Critical = "hit_critical";

    public BattleSounds Sounds = null!;
    public float xiXueEffectFlySpeed = 10;

    public void NewEffect(string? name, Vector3 position) => BattleEffects.Show(name, position);

    public void ShowOnHitEffect(BattleOnHitEffectType type, Vector3 position) => NewEffect(NameOf(type), position);

    public void ShowOnDeathEffect(BattleOnDeathEffectType type, Vector3 position) => NewEffect(NameOf(type), position);

    public void ShowCriticalEffect(Vector3 position) => NewEffect(Critical, position);

    public void ShowFanTanEffect(Vector3 position) => NewEffect(e_fantan, position);

    public void ShowReviveEffect(Vector3 position) => NewEffect(e_revive, position);

    public void ShowHealOnceEffect(Vector3 position) => NewEffect(e_heal_once, position);

    /// <summary>A drop of stolen life flies from the victim to the thief.</summary>
    public void ShowXiXueEffect(Vector3 from, Vector3 to) => BattleEffects.Spawn(e_xixue, (from, to, speed: xiXueEffectFlySpeed),
        static (drop, flight) => drop?.GetOrAddComponent<XiXueEffectFlyCtrl>().DoFly(flight.from, flight.to, flight.speed));

    static string? NameOf(BattleOnHitEffectType type) => type switch
    {
        OnHitDefaultBlue => "new_e_hit_blue",
        OnHitPurple => "new_e_hit_purple",
        OnHitYellow => "new_e_hit_yellow",
        OnHitGray => "new_e_hit_gray",
        OnHitGreen => "new_e_hit_green",
        OnHitPoisonGreen => "new_e_green_poison_explore",
        OnHitPoisonPurple => "new_e_purple_poison_explore",
        ExplosionBlue => "new_e_explosion_round_blue",
        ExplosionPurple => "new_e_explosion_round_purple",
        ExplosionYellow => "new_e_explosion_round_yellow",
        ExplosionPoisonGreen => "new_e_green_poison_explore_range",
        ExplosionPoisonPurple => "new_e_purple_poison_explore_range",
        _ => null,
    };

    static string? NameOf(BattleOnDeathEffectType type) => type switch
    {
        BattleOnDeathEffectType.DeathDefault => "new_e_death_skull_disappear1",
        BattleOnDeathEffectType.BossDeath1 => "new_e_death_skull_disappear_boss1",
        _ => null,
    };
}
