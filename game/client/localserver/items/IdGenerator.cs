namespace Zolm.Logic.Ui.MockServer;

/// <summary>Hands out the ids of the warehouse's records.</summary>
public static class IdGenerator
{
    /// <summary>The id that comes next.</summary>
    public static long LastId { get; set; } = 1;

    public static long nextId() => LastId++;

    internal static void ContinueAfter(PlayerItemsDb warehouse) => LastId = warehouse.ItemsDict.Keys.DefaultIfEmpty().Max() + 1;
}
