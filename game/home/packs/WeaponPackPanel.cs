namespace Zolm.Logic.Ui;

/// <summary>A pack that unlocks a weapon: a tap on either of its pictures describes it.</summary>
public abstract class WeaponPackPanel : PackPanel
{
    public int backpackItemId;
    public Button ButtonItemInfo1 = null!;
    public Button ButtonItemInfo2 = null!;
    public Label TextDiamondGot = null!;

    public override void OnUIAwake()
    {
        base.OnUIAwake();
        ButtonItemInfo1.OnTap(Describe);
        ButtonItemInfo2.OnTap(Describe);
    }

    void Describe() => UiUtil.ShowUIBackPackItemDescription(backpackItemId);
}
