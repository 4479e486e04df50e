using Zolm.Logic.Ui.MockServer;

namespace ScriptsGame.Util;

public static partial class BackpackItemConfUtil
{
    const int MostStepsBack = 10;

    static MergeChains? chains;

    static MergeChains Chains => chains?.Table == BackpackItemConfTable.Instance ? chains : chains = new(BackpackItemConfTable.Instance);

    /// <summary>Works out the merge chains ahead of the first question; the tables must be loaded.</summary>
    public static void InitBackPackItemCompositeData() => _ = Chains;

    /// <summary>The item's level in its merge chain; 1 for an item in none.</summary>
    public static int GetBackpackItemLevel(int itemId) => Chains.LevelById.GetValueOrDefault(itemId, 1);

    /// <summary>The item that merges into this one, or -1.</summary>
    public static int GetBackpackItemPreLevelItemId(int itemId) => Chains.PreviousById.GetValueOrDefault(itemId, -1);

    /// <summary>The first item of this one's chain, which may be itself.</summary>
    public static int FindBackpackItemLevelOneBaseItemId(int itemId)
    {
        for (var step = 0; step < MostStepsBack && Chains.PreviousById.TryGetValue(itemId, out var previous); step++) itemId = previous;
        return itemId;
    }

    /// <summary>How many chains there are. An item in no chain does not count.</summary>
    public static int GetAllLevel1ItemCount() => Chains.FirstIds.Count;

    /// <summary>Fills the list with the first item of every chain, in table order.</summary>
    public static void SinkAllLevel1BackpackItems(List<int> itemIds)
    {
        itemIds.Clear();
        itemIds.AddRange(Chains.FirstIds);
    }

    /// <summary>Fills the list with those first items that the player has unlocked, in table order.</summary>
    public static void SinkAllLevel1BackpackItemsByOwned(List<int> itemIds)
    {
        itemIds.Clear();
        itemIds.AddRange(Chains.FirstIds.Where(MockDb.GetPlayersBean().HasUnlockedBackpackItem));
    }
}
