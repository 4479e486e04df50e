namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// With a remote server there is one purse all the same: the warehouse on the device. That server can't learn of what is earned and
/// spent here, so of each total that it tells only the change since the last one counts, and the client hears the warehouse's own.
/// </summary>
static class SharedPurse
{
    /// <summary>A sum of two such counts is still a number.</summary>
    const long MostOfAnItem = long.MaxValue / 2;

    static PlayerItemsDb Warehouse => MockDb.GetPlayerItemsDb();

    /// <summary>Whether a remote server knows of all that it would have to take.</summary>
    public static bool IsKnownToServer(ReadOnlySpan<(int Category, int ItemId, long Count)> price)
    {
        if (NetClientManager.Instance.IsLocalPlay) return true;
        foreach (var (category, itemId, count) in price)
            if (count > 0 && !(MockDb.getPlayerItem(category, itemId)?.serverCount >= count)) return false;
        return true;
    }

    /// <summary>Takes the server's warehouse, and completes the message by what is owned only here.</summary>
    public static void Take(ProtoPlayerWarehouseRes told)
    {
        var unnamed = Warehouse.ItemsDict.Values.ToHashSet();
        foreach (var item in told.Items.Where(item => IsShared(item.ItemType)))
        {
            var record = Take(item.ItemType, item.ItemId, item.Id, item.TotalCount);
            unnamed.Remove(record);
            (item.Id, item.TotalCount) = (ClientIdOf(record), record.count);
        }
        foreach (var record in unnamed)
        {
            Forget(record);
            if (!IsHeard(record)) continue;
            var item = MockItemDataService.Instance.buildItemInfo(record);
            item.Id = ClientIdOf(record);
            told.Items.Add(item);
        }
        MockDb.SaveItemsToDbDisk();
    }

    /// <summary>Takes the server's changes.</summary>
    public static void Take(ProtoPlayerItemChangedNotifyRes told)
    {
        foreach (var change in told.ChangedEvent)
        {
            NameItem(change);
            if (!IsShared(change.ItemType)) continue;
            if (change.ChangeType != (int)ItemChangeEventType.Delete)
            {
                var record = Take(change.ItemType, change.ItemId, change.ItemUniqueId, change.LatestTotalTimes);
                (change.ItemUniqueId, change.LatestTotalTimes) = (ClientIdOf(record), record.count);
            }
            else if (MockDb.getPlayerItem(change.ItemType, change.ItemId) is { } record)
            {
                change.ItemUniqueId = ClientIdOf(record);
                Forget(record);
                if (IsHeard(record)) (change.ChangeType, change.LatestTotalTimes) = ((int)ItemChangeEventType.Update, record.count);
            }
        }
        MockDb.SaveItemsToDbDisk();
    }

    /// <summary>Puts a message of the device's own changes into the terms of the server's records.</summary>
    public static void Address(ProtoPlayerItemChangedNotifyRes own)
    {
        foreach (var change in own.ChangedEvent.ToList())
        {
            if (Warehouse.getPlayerItemByPK(change.ItemUniqueId) is not { } record || !IsHeard(record))
            {
                own.ChangedEvent.Remove(change);
                continue;
            }
            // Not the count at the time of the change: the server may have told of a later one since.
            (change.ItemUniqueId, change.LatestTotalTimes) = (ClientIdOf(record), record.count);
            if (ItemDataService.Instance.GetItem(change.ItemUniqueId) is not { } known) continue;
            (change.LatestLevel, change.ExtraData) = (known.Level, known.ExtraData);
            (change.HeroAttrInfo, change.McardData) = (known.HeroAttrInfo, known.McardData);
        }
    }

    /// <summary>A server may name an item that it has told of by its id alone, and most items have another id in the client.</summary>
    static void NameItem(ProtoPlayerItemChangedEvent change)
    {
        if (change.ItemType != 0 || change.ItemUniqueId == 0) return;
        if (Warehouse.ItemsDict.Values.FirstOrDefault(record => record.serverId == change.ItemUniqueId) is { } known)
            (change.ItemType, change.ItemId) = (known.itemCategory, known.itemId);
    }

    static PlayerItemsBean Take(int category, int itemId, long serverId, long count)
    {
        var record = MockDb.getPlayerItem(category, itemId);
        if (record is null) Warehouse.save(record = MockItemDataService.Instance.createPlayerItem(category, itemId, 0));

        Settle(record, Math.Clamp(count, 0, MostOfAnItem));
        record.serverId = serverId;
        return record;
    }

    // A server can take back only what there is. The rest is owed, or an outdated total, once set right, would give back what was spent.
    static void Settle(PlayerItemsBean record, long told)
    {
        var change = told - record.serverCount;
        var gain = change < 0 ? Math.Max(change, -record.count) : Math.Max(change - record.serverDebt, 0);
        record.count += gain;
        record.serverDebt += gain - change;
        record.serverCount = told;
    }

    /// <summary>What the server has taken away goes altogether, unless some was earned here: a few items count even at 0.</summary>
    static void Forget(PlayerItemsBean record)
    {
        if (record is { serverId: 0, serverCount: 0 }) return;
        Settle(record, 0);
        record.serverId = 0;
        if (record is { count: 0, serverDebt: 0 }) Warehouse.ItemsDict.Remove(record.id);
    }

    static bool IsShared(int category) => ItemCategoryConfTable.Instance?.GetRecord(category) is { Overlap: true };

    /// <summary>Requests name heroes by the server's ids; other ids only have to differ from those.</summary>
    static long ClientIdOf(PlayerItemsBean record) => record.itemCategory == ItemCategoryConf.Hero ? record.serverId : -record.id;

    /// <summary>A hero whom the server doesn't know can't play; copies won here wait for him.</summary>
    static bool IsHeard(PlayerItemsBean record) =>
        Warehouse.ItemsDict.ContainsKey(record.id) && (record.itemCategory != ItemCategoryConf.Hero || record.serverId != 0);
}
