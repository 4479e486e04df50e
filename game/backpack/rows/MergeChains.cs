namespace ScriptsGame.Util;

/// <summary>The links and levels that follow from the items' <see cref="BackpackItemConf.NextHighLevelItem"/>.</summary>
sealed class MergeChains
{
    const int MostStepsBack = 10;

    /// <summary>What acts once in a battle counts as if it did so each time that these have passed.</summary>
    const float SecondsOfBattle = 30;

    static readonly PerWorld<MergeChains?> Known = new();

    readonly BackpackItemConfTable table;

    MergeChains(BackpackItemConfTable table)
    {
        this.table = table;
        var linked = table.List.Where(item => item.Disable != 1 && item.NextHighLevelItem != "").ToList();
        foreach (var item in linked) PreviousById.TryAdd(StringUtils.ToInt32(item.NextHighLevelItem), item.Id);
        foreach (var first in linked.Where(item => !PreviousById.ContainsKey(item.Id)))
        {
            FirstIds.Add(first.Id);
            CountLevels(first);
        }
    }

    /// <summary>Those of the item table, worked out anew whenever that has been loaded.</summary>
    public static MergeChains Current =>
        Known.Value?.table == BackpackItemConfTable.Instance ? Known.Value : Known.Value = new(BackpackItemConfTable.Instance);

    public List<int> FirstIds { get; } = [];

    public Dictionary<int, int> PreviousById { get; } = [];

    public Dictionary<int, int> LevelById { get; } = [];

    public static BackpackItemConf? NextLevelOf(BackpackItemConf? row) =>
        row is { NextHighLevelItem: not "" } ? BackpackItemConfTable.Instance.GetRecord(row.NextHighLevelItem) : null;

    /// <summary>By how much more an item would strike, heal and shield in a second if it were a level higher.</summary>
    public static float GainOfNextLevel(BackpackItemConf row)
    {
        return NextLevelOf(row) is { } next ? EffectOf(next) - EffectOf(row) : 0;

        static float EffectOf(BackpackItemConf row) =>
            (row.DamageVal + row.HealValPer + row.ShieldVal) / (row.CoolDownTime > 0 ? row.CoolDownTime : SecondsOfBattle);
    }

    /// <summary>The second level of an item of the first; any other is itself.</summary>
    public static BackpackItemConf? RaisedToSecondLevel(BackpackItemConf? row) =>
        row != null && BackpackItemConfUtil.GetBackpackItemLevel(row.Id) == 1 ? NextLevelOf(row) ?? row : row;

    public int FirstOf(int itemId)
    {
        for (var step = 0; step < MostStepsBack && PreviousById.TryGetValue(itemId, out var previous); step++) itemId = previous;
        return itemId;
    }

    void CountLevels(BackpackItemConf item)
    {
        var visited = new HashSet<int>();
        while (true)
        {
            visited.Add(item.Id);
            LevelById[item.Id] = visited.Count;
            if (item.NextHighLevelItem == "") return;

            var next = table.GetRecord(item.NextHighLevelItem);
            if (next is null || visited.Contains(next.Id))
            {
                EngineLog.Error($"The merge chain ends at item {item.Id}: {item.NextHighLevelItem} is missing or leads back.");
                return;
            }
            item = next;
        }
    }
}
