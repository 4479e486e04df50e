namespace Zolm.Logic.Ui.MockServer;

public sealed partial class PlayersBean
{
    public bool IsAbleToUseInitWeaponItem(int itemId) => AbleToUseInitItems.Contains(itemId);

    /// <summary>The chosen starting weapon; a player who has chosen none is given the default.</summary>
    public int GetPlayerUsingInitWeaponItem()
    {
        if (InitBagWeapons.Count == 0) InitBagWeapons.Add(ConstConfTable.GetInt(ConstConf.BackpackPlayerInitWeaponItemId));
        return InitBagWeapons[0];
    }

    public void SetPlayerUsingInitWeaponItem(int itemId) => InitBagWeapons = [itemId];
}
