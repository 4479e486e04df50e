namespace Zolm.Logic.Ui.MockServer;

/// <summary>Hands out the ids of the warehouse's records.</summary>
public static class IdGenerator
{
    static readonly PerWorld<long> lastId = new(1);

    /// <summary>The id that comes next.</summary>
    public static ref long LastId => ref lastId.Value;

    public static long nextId() => LastId++;

    internal static void ContinueAfter(PlayerItemsDb warehouse) => LastId = warehouse.ItemsDict.Keys.DefaultIfEmpty().Max() + 1;
}
