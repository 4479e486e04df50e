namespace Zolm.Logic.Ui;

/// <summary>Describes a backpack item and, outside a run, upgrades it for good.</summary>
public sealed partial class UIBackPackItemDescription : UIPanelLogic
{
    static readonly PerWorld<int> itemId = new();

    /// <summary>Set it before opening.</summary>
    public static ref int ItemId => ref itemId.Value;

    public Transform rootTransform = null!;
    public Button closeButton = null!;
    public Button closeButton2 = null!;
    public BackPackItemDescCtrl ItemDescCtrl = null!;
    public SceneObject HintEmptyGo = null!;
    public Button ButtonUpgrade = null!;
    public Label TextUpgrade = null!;
    public SceneObject UpgradePriceGo = null!;
    public SceneObject UpgradeUseGo = null!;
    public Label TextUpgradePrice = null!;
    public Color PriceColor;
    public Color ShortColor;
    public SceneObject UpgradedEffectGo = null!;

    public override void OnUIAwake()
    {
        CloseOn(closeButton, closeButton2);
        ButtonUpgrade.OnTap(DoUpgrade);
        LoadItemContent(ItemId);
    }

    public override void OnUIStart()
    {
        PopIn(rootTransform);
        ButtonUpgrade.SceneObject.SetActive(!UIManager.IsUIOpenOrLoading<UIBackPackBattleRoundHome>());
    }

    /// <summary>Shows an item and whether it can be upgraded.</summary>
    public void LoadItemContent(int itemId)
    {
        var isKnown = BackpackItemConfTable.Instance.GetRecord(itemId) != null;
        HintEmptyGo.SetActive(!isKnown);
        ItemDescCtrl.SceneObject.SetActive(isKnown);
        RefreshUpgradeButtonContentStateUI(itemId);
        if (itemId > 0) ItemDescCtrl.ShowItemDesc(itemId);
    }

    /// <summary>Whether a tap on the button would buy that item's next level.</summary>
    public bool IsAbleToUpgradeItem(int itemId) => new ItemUpgrade(itemId).RefusalKey == null;

    /// <summary>Raises the item shown by one level and shows that level, or says why not.</summary>
    public void DoUpgrade()
    {
        var upgrade = new ItemUpgrade(ItemDescCtrl.GetItemId());
        if (upgrade.RefusalKey is { } refusal)
        {
            UiUtil.ShowHintOfKey(refusal, LanguageTextManager.GetText(LanguageKeysConst.ItemName(ItemConf.SoulStone)));
            return;
        }
        var nextId = upgrade.Buy();
        LoadItemContent(nextId);
        ButtonUpgrade.GetComponent<MustBeSeen>()!.ComeAnew(isSurprise: true); // The next level costs many times as much.
        Celebrate();
        EventManager.FireEvent(ZolmEvent.BackpackItemUpgraded, nextId);
    }

    /// <summary>A grey button still takes a tap, and answers with the reason.</summary>
    public void RefreshUpgradeButtonContentStateUI(int itemId)
    {
        var upgrade = new ItemUpgrade(itemId);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonUpgrade, gray: !IsAbleToUpgradeItem(itemId));
        TextUpgrade.Text = LanguageTextManager.GetText(
            upgrade.IsToBeWon ? LanguageKeysConst.ui_text_item_to_be_won
            : upgrade.IsAtTop ? LanguageKeysConst.ui_text_item_top_level
            : upgrade.IsBought ? LanguageKeysConst.ui_text_weapons_sold
            : LanguageKeysConst.ui_text_item_upgrade) ?? "";
        TextUpgradePrice.Text = $"{upgrade.Price}";
        TextUpgradePrice.Color = upgrade.IsTooDear ? ShortColor : PriceColor;
        var isOffered = upgrade.Price != null && !upgrade.IsToBeWon && !upgrade.IsBought;
        UpgradePriceGo.SetActive(isOffered);
        UpgradeUseGo.SetActive(isOffered);
    }

    void Celebrate()
    {
        GameSoundManager.Instance.PlaySfxItemComposited();
        UiUtil.Restart(UpgradedEffectGo);
        var badge = ItemDescCtrl.MiddleLevelCtrl.Transform;
        badge.StopTweens();
        badge.LocalScale = new Vector3(.6f);
        badge.TweenScale(1, .8f).Eased(Ease.OutElastic);
    }
}
