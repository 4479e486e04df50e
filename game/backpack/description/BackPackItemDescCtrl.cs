namespace Zolm.Logic.Ui;

/// <summary>All about one backpack item: its place in its chain, its figures, its description and what its key words mean.</summary>
public sealed partial class BackPackItemDescCtrl : Component
{
    public Label ItemNameText = null!;
    public Transform LevelsRect = null!;
    public BackpackItemLevelCtrl LeftLevelCtrl = null!;
    public BackpackItemLevelCtrl MiddleLevelCtrl = null!;
    public BackpackItemLevelCtrl RightLevelCtrl = null!;
    public BackpackItemFactsCtrl FactsCtrl = null!;
    public Label TextApplyTarget = null!;
    public Label DescriptionText = null!;
    public Transform scrollViewContent = null!;

    int shownId;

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
        HideAllExplains();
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
