namespace ScriptsGame.DataService;

/// <summary>
/// The client's copy of all that the player owns. The records are the messages' own: changing one changes the cache. Whether he can pay
/// is for the <see cref="Purse"/> to say.
/// </summary>
public sealed partial class ItemDataService : SingletonComponent<ItemDataService>
{
    static readonly PerWorld<Dictionary<long, ProtoItemInfo>> ItemsById = new(() => []);
    static readonly PerWorld<int> wareHouseSpace = new();

    /// <summary>The capacity that the last warehouse reply named.</summary>
    public static int WareHouseSpace { get => wareHouseSpace.Value; private set => wareHouseSpace.Value = value; }

    public static void RequestPlayerWarehouse() => SocketManager.SendReq(new ProtoPlayerWarehouseReq());

    public ProtoItemInfo? GetItem(long itemInstanceId) => ItemsById.Value.GetValueOrDefault(itemInstanceId);

    /// <summary>The first record of that item; what doesn't stack has several.</summary>
    public ProtoItemInfo? GetItem(int category, int itemId)
    {
        foreach (var item in ItemsById.Value.Values)
            if (item.ItemType == category && item.ItemId == itemId) return item;
        return null;
    }

    public long GetItemCount(int category, int itemId) => GetItem(category, itemId)?.TotalCount ?? 0;

    /// <summary>The count of a currency or another item of <see cref="ItemConf"/>.</summary>
    public long GetItemCount(int itemId) => GetItemCount(ItemCategoryConf.Item, itemId);
    public long GetDiamonds() => GetItemCount(ItemConf.Money);
    public long GetAdvPoint() => GetItemCount(ItemConf.AdvPoint);
    public long GetSoulStone() => GetItemCount(ItemConf.SoulStone);

    /// <summary>From 1 to 4. A bonus counts as soon as its record is there, even at a count of 0.</summary>
    public int GetCoinRewardMultipleRate() => 1 + BonusOf(ItemConf.CoinDoubleFlag, 1) + BonusOf(ItemConf.CoinTripleFlag, 2);

    protected override void OnWake()
    {
        SceneObject.KeepAcrossScenes();
        ZolmDataResponse.AddCallback<ProtoPlayerWarehouseRes>(TakeWarehouse);
        ZolmDataResponse.AddCallback<ProtoPlayerItemChangedNotifyRes>(TakeChanges);
    }

    int BonusOf(int flag, int bonus) => GetItem(ItemCategoryConf.Item, flag) != null ? bonus : 0;

    static void TakeWarehouse(ProtoPlayerWarehouseRes warehouse)
    {
        ItemsById.Value.Clear();
        foreach (var item in warehouse.Items) ItemsById.Value[item.Id] = item;
        WareHouseSpace = warehouse.MaxSpace;
    }

    static void TakeChanges(ProtoPlayerItemChangedNotifyRes push)
    {
        List<ItemTimesChangedEvent>? countChanges = null;
        foreach (var change in push.ChangedEvent)
        {
            if (change.ChangeType == (int)ItemChangeEventType.Delete) Delete(change);
            else if (Apply(change, (LogAction)push.ChangeLogActionType) is { } countChange) (countChanges ??= []).Add(countChange);
        }
        if (countChanges != null) EventManager.FireEvent(ZolmEvent.ItemTimesChanged, countChanges);
    }

    static void Delete(ProtoPlayerItemChangedEvent change)
    {
        ItemsById.Value.Remove(change.ItemUniqueId);
        EventManager.FireEvent(ZolmEvent.ItemDeleted, change.ItemUniqueId, change.ItemType, change.ItemId);
    }

    /// <returns>The change of count, if it is one to announce.</returns>
    static ItemTimesChangedEvent? Apply(ProtoPlayerItemChangedEvent change, LogAction action)
    {
        var known = ItemsById.Value.GetValueOrDefault(change.ItemUniqueId);
        var item = known ?? new() { Id = change.ItemUniqueId, ItemType = change.ItemType, ItemId = change.ItemId };
        ItemsById.Value[item.Id] = item;
        var (oldLevel, oldCount) = (item.Level, item.TotalCount);
        item.Level = change.LatestLevel;
        item.TotalCount = change.LatestTotalTimes;
        item.ExtraData = change.ExtraData;
        item.HeroAttrInfo = change.HeroAttrInfo;
        item.McardData = change.McardData;

        if (known != null && item.Level != oldLevel)
        {
            EventManager.FireEvent(ZolmEvent.ItemLevelChanged, item.Id, item.ItemType, item.ItemId, oldLevel, item.Level);
            return null;
        }
        if (known != null && item.TotalCount == oldCount) return null;

        // A draw and a fight against a lord show their prizes themselves, later.
        var isHeldBack = action switch
        {
            LogAction.Lottery => known == null || item.ItemType == ItemCategoryConf.Hero,
            LogAction.BattleLordFight => known != null && item.TotalCount > oldCount,
            _ => false,
        };
        return isHeldBack ? null : new(item.Id, item.ItemType, item.ItemId, oldCount, item.TotalCount);
    }
}
