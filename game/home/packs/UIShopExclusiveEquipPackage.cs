namespace Zolm.Logic.Ui;

/// <summary>The thunder orb, with diamonds.</summary>
public sealed class UIShopExclusiveEquipPackage : WeaponPackPanel
{
    public UIShopExclusiveEquipPackage() => backpackItemId = 325;

    protected override int PayItemId => PayItemConf.ExclusiveEquipPackage;

    public override void OnUIEnable()
    {
        base.OnUIEnable();
        UIEffectManagerCtrl.Instance?.BeginShowElectricOrbUIEffect();
    }

    public override void OnUIDisable() => UIEffectManagerCtrl.Instance?.StopShowElectricOrbUIEffect();

    protected override void ShowContents(string diamonds, string firstReward) => TextDiamondGot.Text = diamonds;
}
