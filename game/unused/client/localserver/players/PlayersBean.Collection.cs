namespace Zolm.Logic.Ui.MockServer;

public sealed partial class PlayersBean
{
    public bool IsAbleToUseInitWeaponItem(int itemId) => AbleToUseInitItems.Contains(itemId);
}
