namespace Zolm.Logic.Ui;

/// <summary>One talent on offer: an attribute and its bonus.</summary>
public sealed class ForgeTalentItemCtrl : Component
{
    public Button ButtonForge = null!;
    public PlayerAttrIconCtrl AttrIconCtrl = null!;
    public Label TextTitle = null!;
    public Label TextDesc = null!;
    public Label TextVal = null!;

    PanelForgeTalentCtrl? panel;

    public void RefreshContent(PanelForgeTalentCtrl forgeTalentCtrl, int attr, int value)
    {
        panel = forgeTalentCtrl;
        AttrIconCtrl.SetImageIcon(attr);
        TextVal.Text = PlayerAttrItemInfoCtrl.Gain(attr, $"{value}");
        TextTitle.Text = PlayerAttrIconCtrl.GetAttrExplainTitle(attr);
        TextDesc.Text = PlayerAttrIconCtrl.GetAttrExplainDesc(attr);
        SceneObject.SetActive(true);
    }

    protected override void OnWake() => ButtonForge.OnTap(() => panel?.OnSelectTalentAttr(this));
}
