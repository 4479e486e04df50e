namespace Zolm.Logic.Ui;

/// <summary>The meteor staff, with diamonds and coins.</summary>
public sealed class UIShopMagicMeteorPackage : WeaponPackPanel
{
    public Label TextCoinGot = null!;

    public UIShopMagicMeteorPackage() => backpackItemId = 328;

    protected override int PayItemId => PayItemConf.MagicMeteorPackage;

    public override void OnUIEnable()
    {
        base.OnUIEnable();
        UIEffectManagerCtrl.Instance?.BeginShowMagicStaffUIEffect();
    }

    public override void OnUIDisable() => UIEffectManagerCtrl.Instance?.StopShowMagicStaffUIEffect();

    protected override void ShowContents(string diamonds, string firstReward) =>
        (TextDiamondGot.Text, TextCoinGot.Text) = (diamonds, firstReward);
}
