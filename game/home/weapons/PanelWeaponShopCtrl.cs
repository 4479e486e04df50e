using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The trader's wall, with every starting weapon that is for sale.</summary>
public sealed class PanelWeaponShopCtrl : SpeakerEntrance
{
    public PlayerInitWeaponSellingItemCtrl sellingGo = null!;
    public Transform sellingRootTransform = null!;
    public UIPlayerEquipWeapon PlayerEquipWeapon = null!;

    public LocalizationText Line = null!;

    // Who buys should know how much can come along.
    protected override void OnEnable()
    {
        base.OnEnable();
        Line.SetKeyArguments(MockDb.GetPlayersBean().GetTotalAbleToEquipBackpackItemCounter());
    }

    protected override void OnStart() => sellingGo.OfferAll(sellingRootTransform, itemId =>
    {
        PlayerEquipWeapon.OnBoughtItem(itemId);
        Cheer();
    });
}
