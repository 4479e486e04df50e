namespace Zolm.Logic.Ui;

/// <summary>All about one attribute card: what it does, and its value at every level.</summary>
public sealed class UIBattleAttrCardInfo : UIPanelLogic
{
    static BattleAttr card = BattleAttr.BattleAttrPowerFactor;

    public Transform RootTransform = null!;
    public Button ButtonClose = null!;
    public Label TextQualityName = null!;
    public PanelHomeCardOwnCtrl CardOwnCtrl = null!;
    public Label TextAttrDesc = null!;
    public BattleAttrCardInfoLevelDataCtrl levelInfoGo = null!;
    public Transform LevelInfoRootTransform = null!;
    public BattleAttrIconContainerCtrl attrIconContainerCtrl = null!;

    public static void ShowUI(BattleAttr battleAttr)
    {
        card = battleAttr;
        UIManager.OpenUIAsync<UIBattleAttrCardInfo>();
    }

    public override void OnUIAwake() => CloseOn(ButtonClose);

    public override void OnUIStart()
    {
        LoadContent();
        PopIn(RootTransform);
    }

    public void LoadContent()
    {
        var level = CardOwnCtrl.LoadContent(null, attrIconContainerCtrl, card, activatedPurpose: false);
        TextAttrDesc.Text = LanguageTextManager.GetText(LanguageKeysConst.CardDescription((int)card)) ?? "";
        TextQualityName.Text = QualityNameOf(card);
        UiUtil.RemoveAllChildren(LevelInfoRootTransform, immediate: true);
        foreach (var row in BattleAttrCardLevelConfTable.Instance.List.Where(row => row.AttrId == (int)card))
        {
            var line = levelInfoGo.CopyTo(LevelInfoRootTransform);
            line.LoadContent(row, level);
            line.SceneObject.SetActive(true);
        }
    }

    /// <summary>A card's quality in words; empty for a code that is no card.</summary>
    static string QualityNameOf(BattleAttr attr) => LanguageTextManager.GetText(
        BattleAttrCardConfTable.Instance.GetRecord((int)attr)?.Quality switch
        {
            null => null,
            PanelHomeCardOwnCtrl.Legendary => LanguageKeysConst.ui_text_battle_attr_card_quality_legend,
            PanelHomeCardOwnCtrl.Rare => LanguageKeysConst.ui_text_battle_attr_card_quality_rare,
            _ => LanguageKeysConst.ui_text_battle_attr_card_quality_common,
        }) ?? "";
}
