namespace Zolm.Logic.Ui.MockServer;

/// <summary>The ledger of the warehouse. A grant or a consumption happens whole or not at all. This file holds the grants.</summary>
public sealed partial class MockItemDataService : Singleton<MockItemDataService>
{
    public PlayerItemsBean? getPlayerItem(int category, int itemId) => MockDb.getPlayerItem(category, itemId);

    /// <summary>Grants what a new player starts with.</summary>
    public void onAfterPlayerCreated()
    {
        var rewards = RewardItem.GetRewardsItem([.. ConstServerConfTable.GetStrings(ConstServerConf.RoleInitItems)]);
        Grant(Unpack(rewards), LogAction.Init, "RoleInit", push: false);
    }

    /// <summary>Grants the rewards, tells the client, and returns the changed records; null when there was nothing to grant.</summary>
    public List<PlayerItemsBean>? Give(LogAction action, string note, params IEnumerable<RewardItem> rewards) =>
        Grant(Unpack([.. rewards]), action, note, push: true);

    /// <summary>Stores one grant and returns the record that holds it; null for a map, which is only logged.</summary>
    public PlayerItemsBean? addPlayerItem(
        ItemCategoryConf categoryConf, int category, int itemId, long count, string? extraData, LogAction action, string note,
        bool saveToDbDisk)
    {
        PlayerItemsBean? record = null;
        if (category != ItemCategoryConf.Map)
        {
            record = createPlayerItem(category, itemId, 0);
            if (!string.IsNullOrEmpty(extraData)) record.extraData = extraData;
            if (categoryConf.Overlap) record = getPlayerItem(category, itemId) ?? record;
            record.count = Math.Max(record.count + count, 0);
            record.tempChangeVo = count;
            MockDb.SaveItemToDb(record, saveToDbDisk);
        }
        LogUtil.Info("addPlayerItem {0}-{1} {2} {3} {4}, after {5}", category, itemId, count, action, note, record?.count ?? 0);
        return record;
    }

    /// <summary>A record with a new id, not yet in the warehouse.</summary>
    public PlayerItemsBean createPlayerItem(int category, int itemId, long count)
    {
        MockDb.GetPlayerItemsDb(); // Loading it moves the counter past the stored ids.
        return new() { id = IdGenerator.nextId(), itemId = itemId, itemCategory = category, count = count };
    }

    /// <summary>The half of a grant that can fail, and changes nothing: do it before taking a price.</summary>
    internal List<RewardItem> Unpack(List<RewardItem>? rewards)
    {
        if (rewards is null) return [];
        fixUpDropRewardItems(rewards);
        foreach (var reward in rewards) CategoryOf(reward);
        return rewards;
    }

    /// <summary>The half that cannot fail.</summary>
    internal List<PlayerItemsBean>? Grant(List<RewardItem> unpacked, LogAction action, string note, bool push)
    {
        if (unpacked.Count == 0) return null;
        List<PlayerItemsBean> changed = [];
        foreach (var reward in unpacked)
        {
            var category = CategoryOf(reward);
            var (records, countOfEach) = category.Overlap ? (1L, reward.itemCount) : (reward.itemCount, 1L);
            for (var i = 0; i < records; i++)
            {
                var record = addPlayerItem(category, reward.category, reward.itemId, countOfEach, reward.extraData, action, note, false);
                if (record is not null) changed.Add(record);
            }
        }
        MockDb.SaveItemsToDbDisk();
        if (push) pushPlayerItemsChangeNotifyRes(changed, action, add: true);
        return changed;
    }

    static ItemCategoryConf CategoryOf(RewardItem reward) =>
        ItemCategoryConfTable.Instance.GetRecord(reward.category) ?? throw BusinessException.create(GameExceptionCode.SYS_ERROR);
}
