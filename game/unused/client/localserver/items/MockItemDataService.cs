namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    /// <summary>A new list of the category's records; null when it has none.</summary>
    public List<PlayerItemsBean>? getPlayerItems(int category) => MockDb.GetPlayerItemsDb().getPlayerItems(category);

    public long GetCoin() => CountOf(ItemConf.Coin);

    public long GetDiamonds() => CountOf(ItemConf.Money);

    public long GetSoulStone() => CountOf(ItemConf.SoulStone);

    long CountOf(int currency) => getPlayerItem(ItemCategoryConf.Item, currency)?.count ?? 0;

    /// <summary>Grants one reward and returns the changed records; null when there was nothing to grant.</summary>
    public List<PlayerItemsBean>? addItem(
        int itemCategory, int itemId, long count, LogAction action, string note, bool push, bool saveToDbDisk) =>
        Grant(Unpack([new(itemCategory, itemId, count)]), action, note, push);

    /// <summary>
    /// Grants the rewards and returns the changed records; null when there was nothing to grant. The list is rewritten to what was
    /// really granted. Every grant is saved, whatever <paramref name="saveToDbDisk"/> says.
    /// </summary>
    public List<PlayerItemsBean>? addItem(List<RewardItem>? rewardItemList, LogAction action, string note, bool push, bool saveToDbDisk) =>
        Grant(Unpack(rewardItemList), action, note, push);
}
