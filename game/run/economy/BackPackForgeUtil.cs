using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>Decides which items a run offers: first a quality by the day's weights, then an item of that quality by its own.</summary>
public static partial class BackPackForgeUtil
{
    public const string MaoHao = ":";

    /// <summary>The items of one refill of the storage box.</summary>
    public const int BoxItems = 3;

    const int Rare = (int)BackpackItemQuality.Rare;
    const int Epic = (int)BackpackItemQuality.Epic;
    const int Legendary = (int)BackpackItemQuality.Legendary;

    /// <summary>The weight of each quality on a day at a place; without a row, all is rare.</summary>
    public static Dictionary<int, int> ReBuildItemRefreshQualityWeights(int round, BackpackItemRefreshDropPosType dropPosType) =>
        BackpackShopConfTable.Instance.GetRecord(round, (int)dropPosType) is { } row
            ? new() { [Rare] = row.Rare, [Epic] = row.Epic, [Legendary] = row.Legendary }
            : new() { [Rare] = 100 };

    /// <summary>The items that can be drawn. Only a starting item may be above the first level.</summary>
    public static List<int> BuildItemRefreshPool(
        IEnumerable<int>? playerInitEquipItems, IEnumerable<int>? extraNewDropItems, int minQuality) =>
    [
        .. MockDb.GetPlayersBean().GetUnlockAllItems()
            .Concat(ConstConfTable.GetInts(ConstConf.BackpackStageRerollBaseItems))
            .Concat(extraNewDropItems ?? [])
            .Where(itemId => BackpackItemConfUtil.GetBackpackItemLevel(itemId) <= 1)
            .Concat(playerInitEquipItems ?? [])
            .Where(itemId => BackpackItemConfTable.Instance.GetRecord(itemId)?.Quality >= minQuality)
            .Distinct(),
    ];

    /// <summary>Draws an item, or answers null if there is none of that quality or better.</summary>
    public static BackpackItemConf? RefreshOneItem(
        int round, BackpackItemRefreshDropPosType dropPosType, IEnumerable<int>? playerInitEquipItems, IEnumerable<int>? extraNewDropItems,
        int minQuality, IEnumerable<string>? itemsExtraAddWeight)
    {
        var byQuality = BuildItemRefreshPool(playerInitEquipItems, extraNewDropItems, minQuality)
            .Select(itemId => BackpackItemConfTable.Instance.GetRecord(itemId)!)
            .ToLookup(item => item.Quality);
        if (byQuality.Count == 0) return null;

        var qualities = ReBuildItemRefreshQualityWeights(round, dropPosType).Where(entry => byQuality.Contains(entry.Key)).ToDictionary();
        var quality = qualities.Count > 0 ? SelectOneRandomWeightedItemIntValue(qualities) : byQuality.Min(items => items.Key);

        var factor = 1 + ConstConfTable.GetFloat(ConstConf.BackpackInitItemRefreshExtraWeightRate);
        var weights = byQuality[quality].ToDictionary(item => item.Id, item => GameUtil.Whole(factor * item.RefreshWeight));
        foreach (var entry in itemsExtraAddWeight ?? [])
        {
            // A lone id is its own weight.
            var parts = entry.Split(MaoHao);
            var (itemId, extra) = (StringUtils.ToInt32(parts[0]), StringUtils.ToInt32(parts[^1]));
            if (extra > 0 && weights.ContainsKey(itemId)) weights[itemId] += extra;
        }
        return BackpackItemConfTable.Instance.GetRecord(SelectOneRandomWeightedItemIntValue(weights));
    }

    /// <summary>
    /// Draws an item with all that a stage adds to the pool and its weights. Late in a run it comes at the second level: beside what has
    /// long been merged, the first is of no use.
    /// </summary>
    public static BackpackItemConf? DrawForStage(
        int round, BackpackItemRefreshDropPosType place, IEnumerable<int>? startingItems, BackpackStageConf stage, int minQuality = Rare)
    {
        var item = RefreshOneItem(round, place, startingItems, stage.NewDropItem, minQuality, stage.ExtraAddItemRefreshWeights);
        return round < ConstConfTable.GetInt(ConstConf.BackpackSecondLevelFromRound) ? item : MergeChains.RaisedToSecondLevel(item);
    }

    /// <summary>Replaces the list with what the monsters of a battle carry; an item may come more than once.</summary>
    public static void GeneratedBaseNewItemsForShopStorage(
        int round, IEnumerable<int>? playerInitEquipItems, BackpackStageConf stageConf, List<int> dropItemsToSink)
    {
        dropItemsToSink.Clear();
        for (var i = 0; i < BoxItems; i++)
            if (DrawForStage(round, BackpackItemRefreshDropPosType.ShopStorageNormal, playerInitEquipItems, stageConf) is { } item)
                dropItemsToSink.Add(item.Id);
    }

    /// <summary>A key by its weight; 0 if there is none. A lone key, or else the last, is taken when all weigh nothing.</summary>
    public static int SelectOneRandomWeightedItemIntValue(IReadOnlyDictionary<int, int>? items) => Pick(items, Chance.Range);

    static TKey? Pick<TKey>(IReadOnlyDictionary<TKey, int>? weights, Func<int, int, int> roll)
    {
        if (weights is not { Count: > 0 }) return default;
        if (weights.Count == 1) return weights.Keys.First();

        var total = weights.Values.Sum();
        var left = total > 0 ? roll(0, total) : 0;
        foreach (var (key, weight) in weights)
            if ((left -= weight) < 0) return key;
        return weights.Keys.Last();
    }
}
