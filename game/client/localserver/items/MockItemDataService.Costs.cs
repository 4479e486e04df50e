namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    public void CostDiamond(long num, bool pushNotify, bool saveToDbDisk) => CostItemRes(ItemConf.Money, num, pushNotify, saveToDbDisk);

    /// <summary>Consumes a currency, or throws <see cref="ItemNotEnoughException"/>.</summary>
    public void CostItemRes(int itemId, long num, bool pushNotify, bool saveToDbDisk) =>
        subItem(ItemCategoryConf.Item, itemId, num, LogAction.BagEvent, "cost", pushNotify, saveToDbDisk);

    /// <summary>Consumes one item, or throws <see cref="ItemNotEnoughException"/>.</summary>
    public List<PlayerItemsBean> subItem(
        int itemCategory, int itemId, long count, LogAction action, string note, bool pushNotify, bool saveToDbDisk) =>
        subItem([new(itemCategory, itemId, count)], action, note, pushNotify, saveToDbDisk);

    /// <summary>Consumes all of the list and returns the changed records, or throws and consumes nothing.</summary>
    public List<PlayerItemsBean> subItem(
        List<RewardItem> consumeItemList, LogAction action, string note, bool pushNotify, bool saveToDbDisk)
    {
        var costs = Merged(consumeItemList);
        var records = costs.ConvertAll(cost => RecordHolding(cost.category, cost.itemId, cost.itemCount));
        BusinessException.RefuseIf(consumeItemList.Exists(cost => cost.itemCount < 0));

        foreach (var (record, cost) in records.Zip(costs)) subPlayerItem(record, cost.itemCount, action, note);
        if (saveToDbDisk) MockDb.SaveItemsToDbDisk();
        if (pushNotify) pushPlayerItemsChangeNotifyRes(records, action, add: false);
        return records;
    }

    /// <summary>Lowers one record, without saving or pushing.</summary>
    public void subPlayerItem(PlayerItemsBean item, long count, LogAction action, string note)
    {
        BusinessException.RefuseIf(count < 0);
        if (item.count < count) throw new ItemNotEnoughException(item.itemCategory, item.itemId);
        item.count -= count;
        item.tempChangeVo = count;
        LogUtil.Info("subPlayerItem {0}-{1} {2} {3} {4}, after {5}", item.itemCategory, item.itemId, count, action, note, item.count);
    }

    /// <summary>Takes a price from a table, where 0 means free, and tells the client.</summary>
    internal void Charge(LogAction action, string note, params IEnumerable<RewardItem> price) =>
        subItem([.. price.Where(cost => cost.itemCount != 0)], action, note, pushNotify: true, saveToDbDisk: true);

    PlayerItemsBean RecordHolding(int category, int itemId, long count) =>
        getPlayerItem(category, itemId) is { } record && record.count >= count
            ? record
            : throw new ItemNotEnoughException(category, itemId);
}
