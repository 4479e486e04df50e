namespace Zolm.Logic.Ui;

/// <summary>Explains every talent that any hero has, in the words of the attribute's card.</summary>
public sealed class UIBackTalentAttrDesc : UIPanelLogic
{
    public Transform root = null!;
    public Button ButtonClose = null!;
    public Transform Explanations = null!;
    public PlayerProfileBattleAttrCtrl ExplanationGo = null!;
    public BattleAttrIconContainerCtrl AttrIconContainerCtrl = null!;

    public override void OnUIAwake() => CloseOn(ButtonClose);

    public override void OnUIStart()
    {
        PopIn(root);
        foreach (var attr in HeroRoster.InOrder.SelectMany(hero => hero.InitPlayerAttrs).Select(talent => talent.Attr).Distinct())
            ExplanationGo.Explain(attr, AttrIconContainerCtrl, Explanations);
    }
}
