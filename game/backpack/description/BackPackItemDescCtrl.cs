namespace Zolm.Logic.Ui;

/// <summary>All about one backpack item: its place in its chain, its figures, its description and what its key words mean.</summary>
public sealed class BackPackItemDescCtrl : Component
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

    public Label ItemNameText = null!;
    public Transform LevelsRect = null!;
    public BackpackItemLevelCtrl LeftLevelCtrl = null!;
    public BackpackItemLevelCtrl MiddleLevelCtrl = null!;
    public BackpackItemLevelCtrl RightLevelCtrl = null!;
    public BackpackItemFactsCtrl FactsCtrl = null!;
    public Label TextApplyTarget = null!;
    public Label DescriptionText = null!;
    public Transform scrollViewContent = null!;

    // The rows that explain key words. They stand in the order of the template, not in that of the keys.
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

    int shownId;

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

    /// <summary>The item's name in the player's language.</summary>
    public static string GetItemIconName(int itemId) =>
        LanguageTextManager.GetText(LanguageKeysConst.BackpackItemName(itemId))
        ?? BackpackItemConfTable.Instance.GetRecord(itemId)?.Name
        ?? "";

    /// <summary>The item's description in the player's language; empty when its row says that it has none.</summary>
    public static string GetItemDescription(BackpackItemConf itemConf) => itemConf.Description.Length == 0
        ? ""
        : LanguageTextManager.GetText(LanguageKeysConst.BackpackItemDescription(itemConf.Id)) ?? itemConf.Description;

    /// <summary>Whom the item acts on, in words.</summary>
    public static string GetItemApplyTargetInfo(BackpackItemConf itemConf) => LanguageTextManager.GetText(itemConf.AffectTarget switch
    {
        BattleAffectTarget.EnemyRandom => LanguageKeysConst.ui_text_backpackitem_apply_target_enemyrandom,
        BattleAffectTarget.EnemyNearby => LanguageKeysConst.ui_text_backpackitem_apply_target_enemynearby,
        BattleAffectTarget.EnemyDistant => LanguageKeysConst.ui_text_backpackitem_apply_target_enemydistant,
        BattleAffectTarget.EnemyWeakest => LanguageKeysConst.ui_text_backpackitem_apply_target_enemyweakest,
        BattleAffectTarget.EnemyStrongest => LanguageKeysConst.ui_text_backpackitem_apply_target_enemystrongest,
        BattleAffectTarget.MySelf => LanguageKeysConst.ui_text_backpackitem_apply_target_myself,
        _ => null,
    }) ?? "";

    /// <summary>The id that was last asked for, even one without a row.</summary>
    public int GetItemId() => shownId;

    /// <summary>Describes an item. An id without a row is logged, and only hides the explanations.</summary>
    public void ShowItemDesc(int itemId)
    {
        shownId = itemId;
        foreach (var row in ExplainsByKey.Values) row.SetActive(false);
        if (BackpackItemConfTable.Instance.GetRecord(itemId) is not { } item)
        {
            LogUtil.Error("Not found item: {0}", itemId);
            return;
        }

        ItemNameText.Text = GetItemIconName(itemId);
        FactsCtrl.Show(item);
        TextApplyTarget.Text = GetItemApplyTargetInfo(item);
        DescriptionText.Text = GetItemDescription(item);
        DescriptionText.SceneObject.SetActive(DescriptionText.Text.Length > 0);
        ShowExplainsOf(item);
        ShowLevel(LeftLevelCtrl, BackpackItemConfUtil.GetBackpackItemPreLevelItemId(itemId));
        ShowLevel(MiddleLevelCtrl, itemId);
        ShowLevel(RightLevelCtrl, StringUtils.ToInt32(item.NextHighLevelItem));
        CentreLevels();
        Layout.Rebuild(scrollViewContent);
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

    static void ShowLevel(BackpackItemLevelCtrl badge, int itemId)
    {
        var exists = BackpackItemConfTable.Instance.GetRecord(itemId) != null;
        if (exists) badge.ShowInfo(itemId);
        badge.SceneObject.SetActive(exists);
    }

    // Not a layout's work: the middle badge must come first, or its rays would lie over the left one.
    void CentreLevels()
    {
        const float HalfABadge = 100;
        var lean = (LeftLevelCtrl.SceneObject.ActiveSelf ? HalfABadge : 0) - (RightLevelCtrl.SceneObject.ActiveSelf ? HalfABadge : 0);
        LevelsRect.AnchoredPosition = LevelsRect.AnchoredPosition with { X = lean };
    }
}
