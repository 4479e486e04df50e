namespace Zolm.Logic.Ui;

/// <summary>The trader's wall, with every starting weapon that is for sale.</summary>
public sealed class PanelWeaponShopCtrl : SpeakerEntrance
{
    public PlayerInitWeaponSellingItemCtrl sellingGo = null!;
    public Transform sellingRootTransform = null!;
    public UIPlayerEquipWeapon PlayerEquipWeapon = null!;

    protected override void OnStart() => sellingGo.OfferAll(sellingRootTransform, itemId =>
    {
        PlayerEquipWeapon.OnBoughtItem(itemId);
        Cheer();
    });
}
