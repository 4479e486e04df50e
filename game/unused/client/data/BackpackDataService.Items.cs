namespace ScriptsGame.DataService;

public sealed partial class BackpackDataService
{
    const int SubClassItem = 1;

    public static void SyncBackpackItemsToServer()
    {
        if (LatestBackpackData?.BackpackItems is { } items)
            SocketManager.SendReq(new ProtoBackpackSyncBackpackItemsReq { BackpackItems = items });
    }

    /// <summary>Brings the run's item of the same object id up to date.</summary>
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
    public static void FindTotalQianRuInItems(int objectId, List<ProtoBackpackItem> list) => list.AddRange(GemsIn(objectId));

    public static bool HasEmptySlotToQianRu(int objectId) =>
        GetBackpackObject(objectId) is { } item && FindTotalQianRuInItemCount(objectId) < RowOf(item)?.EmbedCount;

    /// <summary>The run's special items, of which a round allows only so many; a hero's own sub-class item doesn't count.</summary>
    public static int CalculateTotalUniqueItemsCount() =>
        RunItems.Count(item => RowOf(item) is { Quality: (int)BackpackItemQuality.Unique, SubClass: not SubClassItem });

    static IEnumerable<ProtoBackpackItem> GemsIn(int objectId) =>
        RunItems.Where(item => item.QianRuToObjectId != "" && StringUtils.ToInt32(item.QianRuToObjectId) == objectId);

    static BackpackItemConf? RowOf(ProtoBackpackItem item) => BackpackItemConfTable.Instance.GetRecord(item.ItemId);
}
