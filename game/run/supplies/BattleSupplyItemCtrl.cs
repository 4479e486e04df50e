namespace Zolm.Logic.Ui.Battle;

/// <summary>One item of a supply, with a word on whether the player has its like.</summary>
public sealed partial class BattleSupplyItemCtrl : Component
{
    public OfferedItem Item = null!;
    public MultiImage MultiImageSupplyItemQualityBg = null!;
    public Button ButtonGet = null!;
    public Button ButtonGetAdv = null!;
    public Label TextLevel = null!;
    public SceneObject HintGo = null!;
    public Label TextHint = null!;
    public MultiImage MultiImageHintCategoryBg = null!;

    PanelBattleSupplyCtrl panel = null!;

    public void RefreshContent(PanelBattleSupplyCtrl battleSupplyCtrl, int itemId, bool mergeAble, bool own, bool adv)
    {
        panel = battleSupplyCtrl;
        Item.Show(itemId);
        MultiImageSupplyItemQualityBg.SetImageIndex(adv ? 1 : 0);
        ButtonGetAdv.SceneObject.SetActive(adv);
        ButtonGet.SceneObject.SetActive(!adv);
        var level = BackpackItemConfUtil.GetBackpackItemLevel(itemId);
        TextLevel.Text = $"{LanguageTextManager.GetText(LanguageKeysConst.ui_text_content_level)}{level}";

        var hint = mergeAble ? LanguageKeysConst.ui_text_hint_able_to_composite : LanguageKeysConst.ui_text_hint_alreay_own;
        HintGo.SetActive(mergeAble || own);
        TextHint.Text = LanguageTextManager.GetText(hint) ?? "";
        MultiImageHintCategoryBg.SetImageIndex(mergeAble ? 1 : 0);
        SceneObject.SetActive(true);
    }

    public void OnGet()
    {
        if (Item.Row is { } item) panel.OnSelect(item);
    }

    protected override void OnWake()
    {
        ButtonGet.OnTap(OnGet);
        ButtonGetAdv.OnTap(() => panel.EarnByAdvert(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_SUPPLY, OnGet));
    }
}
