namespace ScriptsGame.DataService;

// The items of the run under way. Without a run there are none. "QianRu" is the setting of a gem into an item's socket.
public sealed partial class BackpackDataService
{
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
}
