namespace Zolm.Logic.Ui;

public sealed partial class PlayerInitWeaponSlotItemCtrl
{
    public void LoadItem(string itemId, UIPlayerEquipWeapon owner, bool equiped) => LoadItem(StringUtils.ToInt32(itemId), owner, equiped);
}
