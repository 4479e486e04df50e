namespace Zolm.Logic.Ui;

public sealed partial class PlayerInitWeaponSellingItemCtrl
{
    /// <summary>Either panel takes up what is bought.</summary>
    public void LoadItem(PlayerInitWeaponConf conf, UIPlayerInitWeapon? initPanel, PanelWeaponShopCtrl? shopPage) =>
        LoadItem(conf, itemId =>
        {
            initPanel?.LoadBoughtItem(itemId, isNewBought: true);
            shopPage?.PlayerEquipWeapon.OnBoughtItem(itemId);
        });
}
