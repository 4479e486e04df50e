namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    /// <summary>A new list of the category's records; null when it has none.</summary>
    public List<PlayerItemsBean>? getPlayerItems(int category) => MockDb.GetPlayerItemsDb().getPlayerItems(category);

    public long GetCoin() => CountOf(ItemConf.Coin);

    public long GetDiamonds() => CountOf(ItemConf.Money);

    public long GetSoulStone() => CountOf(ItemConf.SoulStone);

    long CountOf(int currency) => getPlayerItem(ItemCategoryConf.Item, currency)?.count ?? 0;
}
