namespace Zolm.Logic.Ui;

public static partial class BackPackForgeUtil
{
    /// <summary>The same, by a stream of chance of its own.</summary>
    public static int SelectOneRandomWeightedItemIntValue(IReadOnlyDictionary<int, int>? items, RandomUtilWithSeed? randomUtilWithSeed) =>
        Pick(items, randomUtilWithSeed == null ? Chance.Range : randomUtilWithSeed.Next);

    /// <summary>A key by its weight; null if there is none.</summary>
    public static string? SelectOneRandomWeightedItemStringValue(IReadOnlyDictionary<string, int>? items) => Pick(items, Chance.Range);

    /// <inheritdoc cref="SelectOneRandomWeightedItemStringValue"/>
    public static string? SelectOneRandomWeightedItem(IReadOnlyDictionary<string, int>? items) => Pick(items, Chance.Range);

    /// <inheritdoc cref="DoForgeItems"/>
    public static List<BackpackItemConf> GetRefreshForgeItems(int forgeCount) => DoForgeItems(forgeCount);

    /// <summary>Up to so many different items that have a next level, all equally likely.</summary>
    public static List<BackpackItemConf> DoForgeItems(int forgeCount)
    {
        var candidates = BackpackItemConfTable.Instance.List.Where(item => item.Disable != 1 && item.NextHighLevelItem != "").ToList();
        GameUtil.RandomList(candidates);
        return [.. candidates.Take(forgeCount)];
    }
}
