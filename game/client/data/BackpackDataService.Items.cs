namespace ScriptsGame.DataService;

// The items of the run under way. Without a run there are none. "QianRu" is the setting of a gem into an item's socket.
public sealed partial class BackpackDataService
{
    const int SubClassItem = 1;

    static IEnumerable<ProtoBackpackItem> RunItems => LatestBackpackData?.BackpackItems?.Item ?? Enumerable.Empty<ProtoBackpackItem>();

    public static ProtoBackpackItem? GetBackpackObject(int objectId) => RunItems.FirstOrDefault(item => item.ObjectId == objectId);

    public static void OnBuyedNewItem(ProtoBackpackItem item)
    {
        if (LatestBackpackData is { } run) (run.BackpackItems ??= new()).Item.Add(item);
    }

    public static void RemoveBackpackObject(int objectId)
    {
        if (GetBackpackObject(objectId) is { } item) LatestBackpackData!.BackpackItems.Item.Remove(item);
    }

    [Offered]
    public static void SyncBackpackItemsToServer()
    {
        if (LatestBackpackData?.BackpackItems is { } items)
            SocketManager.SendReq(new ProtoBackpackSyncBackpackItemsReq { BackpackItems = items });
    }

    /// <summary>Brings the run's item of the same object id up to date.</summary>
    [Offered]
    public static void SyncLatestItemData(ProtoBackpackItem latestItem) =>
        SyncLatestItemData(GetBackpackObject(latestItem.ObjectId), latestItem);

    /// <summary>Copies where the item lies and what it is tied to; its kind, its cells and the number of its socket stay.</summary>
    public static void SyncLatestItemData(ProtoBackpackItem? oldItem, ProtoBackpackItem? latestItem)
    {
        if (oldItem == null || latestItem == null) return;
        oldItem.ComposeLocked = latestItem.ComposeLocked;
        oldItem.InBag = latestItem.InBag;
        oldItem.SpaceIndex = latestItem.SpaceIndex;
        oldItem.Rotation = latestItem.Rotation;
        oldItem.TriggerByObjectId = latestItem.TriggerByObjectId;
        oldItem.QianRuToObjectId = latestItem.QianRuToObjectId;
    }

    /// <summary>How many gems are set into the item.</summary>
    public static int FindTotalQianRuInItemCount(int objectId) => GemsIn(objectId).Count();

    /// <summary>Appends the gems that are set into the item.</summary>
    [Offered] public static void FindTotalQianRuInItems(int objectId, List<ProtoBackpackItem> list) => list.AddRange(GemsIn(objectId));

    [Offered]
    public static bool HasEmptySlotToQianRu(int objectId) =>
        GetBackpackObject(objectId) is { } item && FindTotalQianRuInItemCount(objectId) < RowOf(item)?.EmbedCount;

    /// <summary>The run's special items, of which a round allows only so many; a hero's own sub-class item doesn't count.</summary>
    public static int CalculateTotalUniqueItemsCount() =>
        RunItems.Count(item => RowOf(item) is { Quality: (int)BackpackItemQuality.Unique, SubClass: not SubClassItem });

    static IEnumerable<ProtoBackpackItem> GemsIn(int objectId) =>
        RunItems.Where(item => item.QianRuToObjectId != "" && StringUtils.ToInt32(item.QianRuToObjectId) == objectId);

    static BackpackItemConf? RowOf(ProtoBackpackItem item) => BackpackItemConfTable.Instance.GetRecord(item.ItemId);
}
