namespace Zolm.Logic.Ui;

/// <summary>Lists the attributes that have a card, and explains each in the words of its card.</summary>
public sealed class AttributeGlossary : Component
{
    public BattleAttrIconContainerCtrl AttrIconContainerCtrl = null!;
    public PlayerProfileBattleAttrCtrl ExplanationGo = null!;
    public Transform Explanations = null!;

    protected override void OnStart()
    {
        foreach (var attr in BattleAttrCardConfTable.Instance.List.Select(card => (BattleAttr)card.GetConfKey()).Order())
            ExplanationGo.Explain(attr, AttrIconContainerCtrl, Explanations);
    }
}
