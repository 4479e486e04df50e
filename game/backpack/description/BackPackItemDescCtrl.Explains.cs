namespace Zolm.Logic.Ui;

// The rows that explain an item's key words. They stand in the order of the template, not in that of the keys.
public sealed partial class BackPackItemDescCtrl
{
    public const string ExplainKeyWeapon = "Weapon";
    public const string ExplainKeyWeaponNoWeaponWord = "WeaponNoWeaponWord";
    public const string ExplainKeySlow = "Slow";
    public const string ExplainKeyArmor = "Armor";
    public const string ExplainKeyKnockback = "Knockback";
    public const string ExplainKeyHealing = "Healing";
    public const string ExplainKeyPoison = "Poison";
    public const string ExplainKeyPoisonExplosion = "PoisonExplosion";
    public const string ExplainKeyMoneyGain = "MoneyGain";
    public const string ExplainKeyAoE = "AoE";
    public const string ExplainKeyPenetrateDamage = "PenetrateDamage";

    public SceneObject ExplainWeaponGo = null!;
    public SceneObject ExplainWeaponNoWeaponWordGo = null!;
    public SceneObject ExplainSlowGo = null!;
    public SceneObject ExplainArmorGo = null!;
    public SceneObject ExplainKnockbackGo = null!;
    public SceneObject ExplainHealingGo = null!;
    public SceneObject ExplainPoisonGo = null!;
    public SceneObject ExplainPoisonExplosionGo = null!;
    public SceneObject ExplainMoneyGainGo = null!;
    public SceneObject ExplainAoEGo = null!;
    public SceneObject ExplainPenetrateDamageGo = null!;

    Dictionary<string, SceneObject> ExplainsByKey => field ??= new()
    {
        [ExplainKeyWeapon] = ExplainWeaponGo,
        [ExplainKeyWeaponNoWeaponWord] = ExplainWeaponNoWeaponWordGo,
        [ExplainKeySlow] = ExplainSlowGo,
        [ExplainKeyArmor] = ExplainArmorGo,
        [ExplainKeyKnockback] = ExplainKnockbackGo,
        [ExplainKeyHealing] = ExplainHealingGo,
        [ExplainKeyPoison] = ExplainPoisonGo,
        [ExplainKeyPoisonExplosion] = ExplainPoisonExplosionGo,
        [ExplainKeyMoneyGain] = ExplainMoneyGainGo,
        [ExplainKeyAoE] = ExplainAoEGo,
        [ExplainKeyPenetrateDamage] = ExplainPenetrateDamageGo,
    };

    void HideAllExplains()
    {
        foreach (var row in ExplainsByKey.Values) row.SetActive(false);
    }

    void ShowExplainsOf(BackpackItemConf item)
    {
        var keys = item.ExtraDisplayExplainsUI.Where(ExplainsByKey.ContainsKey).ToList();
        if (item.Aoe == 1) keys.Add(ExplainKeyAoE);
        if (keys.Count == 0) keys.Add(ExplainKeyWeapon);

        // Piercing doesn't say what kind of thing an item is, so it never stands in for "Weapon".
        if (item.PenetrateDamage == 1) keys.Add(ExplainKeyPenetrateDamage);
        foreach (var key in keys) ExplainsByKey[key].SetActive(true);
    }
}
