namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    /// <summary>Lowers one record, without saving or pushing.</summary>
    public void subPlayerItem(PlayerItemsBean item, long count, LogAction action, string note)
    {
        BusinessException.RefuseIf(count < 0);
        if (item.count < count) throw new ItemNotEnoughException(item.itemCategory, item.itemId);
        item.count -= count;
        item.tempChangeVo = count;
        LogUtil.Info("subPlayerItem {0}-{1} {2} {3} {4}, after {5}", item.itemCategory, item.itemId, count, action, note, item.count);
    }

    /// <summary>Takes a price, of which 0 means free, and tells the client; or throws and takes nothing.</summary>
    internal void Charge(LogAction action, string note, params IEnumerable<RewardItem> price)
    {
        var records = Consume([.. price.Where(cost => cost.itemCount != 0)], action, note);
        MockDb.SaveItemsToDbDisk();
        pushPlayerItemsChangeNotifyRes(records, action, add: false);
    }

    /// <summary>Consumes all of the list and returns the changed records, or throws and consumes nothing.</summary>
    List<PlayerItemsBean> Consume(List<RewardItem> price, LogAction action, string note)
    {
        var costs = Merged(price);
        var records = costs.ConvertAll(cost => RecordHolding(cost.category, cost.itemId, cost.itemCount));
        BusinessException.RefuseIf(price.Exists(cost => cost.itemCount < 0));
        foreach (var (record, cost) in records.Zip(costs)) subPlayerItem(record, cost.itemCount, action, note);
        return records;
    }

    PlayerItemsBean RecordHolding(int category, int itemId, long count) =>
        getPlayerItem(category, itemId) is { } record && record.count >= count
            ? record
            : throw new ItemNotEnoughException(category, itemId);
}
