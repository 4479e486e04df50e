namespace Zolm.Logic.Ui;

/// <summary>All about one attribute card: what it does, and its value at every level.</summary>
public sealed class UIBattleAttrCardInfo : UIPanelLogic
{
    static readonly PerWorld<BattleAttr> Card = new(BattleAttr.BattleAttrPowerFactor);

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
        Card.Value = battleAttr;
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
        var level = CardOwnCtrl.LoadContent(null, attrIconContainerCtrl, Card.Value, activatedPurpose: false);
        CardOwnCtrl.ButtonViewInfo.SceneObject.SetActive(false);
        TextAttrDesc.Text = LanguageTextManager.GetText(LanguageKeysConst.CardDescription((int)Card.Value)) ?? "";
        TextQualityName.Text = QualityNameOf(Card.Value);
        UiUtil.RemoveAllChildren(LevelInfoRootTransform, immediate: true);
        foreach (var row in BattleAttrCardLevelConfTable.Instance.List.Where(row => row.AttrId == (int)Card.Value))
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
