namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    public void CostCoin(long num, bool pushNotify, bool saveToDbDisk) => CostItemRes(ItemConf.Coin, num, pushNotify, saveToDbDisk);

    public void CostSoulStone(long num, bool pushNotify, bool saveToDbDisk) =>
        CostItemRes(ItemConf.SoulStone, num, pushNotify, saveToDbDisk);

    /// <summary>Throws <see cref="ItemNotEnoughException"/> unless the player can pay the whole list.</summary>
    public void checkPlayerItemCountEnough(List<RewardItem> consumeItemList)
    {
        foreach (var cost in Merged(consumeItemList)) RecordHolding(cost.category, cost.itemId, cost.itemCount);
    }

    /// <summary>Throws <see cref="ItemNotEnoughException"/> unless the item has a record with this count; even 0 needs a record.</summary>
    public void checkPlayerItemCountEnough(int itemCategory, int itemId, long count) => RecordHolding(itemCategory, itemId, count);

    public void CostDiamond(long num, bool pushNotify, bool saveToDbDisk) => CostItemRes(ItemConf.Money, num, pushNotify, saveToDbDisk);

    /// <summary>Consumes a currency, or throws <see cref="ItemNotEnoughException"/>.</summary>
    public void CostItemRes(int itemId, long num, bool pushNotify, bool saveToDbDisk) =>
        subItem(ItemCategoryConf.Item, itemId, num, LogAction.BagEvent, "cost", pushNotify, saveToDbDisk);

    /// <summary>Consumes one item, or throws <see cref="ItemNotEnoughException"/>.</summary>
    public List<PlayerItemsBean> subItem(
        int itemCategory, int itemId, long count, LogAction action, string note, bool pushNotify, bool saveToDbDisk) =>
        subItem([new(itemCategory, itemId, count)], action, note, pushNotify, saveToDbDisk);

    /// <inheritdoc cref="Consume"/>
    public List<PlayerItemsBean> subItem(
        List<RewardItem> consumeItemList, LogAction action, string note, bool pushNotify, bool saveToDbDisk)
    {
        var records = Consume(consumeItemList, action, note);
        if (saveToDbDisk) MockDb.SaveItemsToDbDisk();
        if (pushNotify) pushPlayerItemsChangeNotifyRes(records, action, add: false);
        return records;
    }
}
