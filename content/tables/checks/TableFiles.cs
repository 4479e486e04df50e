using System.Runtime.CompilerServices;

namespace Pip.Content;

/// <summary>The tables among the finished assets, read as the game reads them but apart from its registry.</summary>
sealed class TableFiles
{
    /// <summary>One that loops is a fault of its own.</summary>
    const int LongestChain = 10;

    static readonly ConditionalWeakTable<AssetSet, TableFiles> Known = [];

    readonly Dictionary<Type, ConfTable> tablesByRowType = [];
    readonly Dictionary<Type, HashSet<string>> keysByRowType = [];
    readonly Lazy<HashSet<string>> givenItems;

    TableFiles(AssetSet assets)
    {
        Assets = assets;
        givenItems = new(FindGivenItems);
        foreach (var tableType in ConfTableRegistry.LoadList) Read(tableType);
    }

    public AssetSet Assets { get; }

    /// <summary>What is wrong with the form of the files.</summary>
    public List<string> Faults { get; } = [];

    public bool AreAllReadable => tablesByRowType.Count == ConfTableRegistry.LoadList.Count;

    public IEnumerable<ConfTable> All => tablesByRowType.Values;

    public static TableFiles In(AssetSet assets) => Known.GetValue(assets, assets => new TableFiles(assets));

    public static string FileOf(Type rowType) => $"tables/{rowType.Name}Table.json";

    public static string PlaceOf(KeyAbleConf row, string field) => $"{FileOf(row.GetType())}: row {row.KeyText}, {field}";

    public IEnumerable<TRow> Rows<TRow>() => tablesByRowType[typeof(TRow)].Rows.Cast<TRow>();

    public bool Has<TRow>(string keyText) => keysByRowType[typeof(TRow)].Contains(keyText);

    /// <summary>Whether any row has a reward of this item.</summary>
    public bool Gives(string itemId) => givenItems.Value.Contains(itemId);

    /// <summary>The levels of each backpack item, the lowest first.</summary>
    public IEnumerable<List<BackpackItemConf>> ItemChains()
    {
        var items = Rows<BackpackItemConf>().ToLookup(item => $"{item.Id}");
        var higher = Rows<BackpackItemConf>().Select(item => item.NextHighLevelItem).ToHashSet();
        foreach (var first in Rows<BackpackItemConf>().Where(item => !higher.Contains($"{item.Id}")))
        {
            List<BackpackItemConf> chain = [first];
            while (chain.Count < LongestChain && items[chain[^1].NextHighLevelItem].FirstOrDefault() is { } next) chain.Add(next);
            yield return chain;
        }
    }

    HashSet<string> FindGivenItems() =>
    [
        .. from table in All
        from field in table.RowType.GetFields().Where(field => field.FieldType == typeof(string[]))
        from row in table.Rows
        from entry in (string[])field.GetValue(row)!
        let parts = entry.Split(':')
        where parts.Length >= 3 && parts[0] == $"{ItemCategoryConf.Item}"
        select parts[1],
    ];

    void Read(Type tableType)
    {
        var path = ConfTable.AssetPath(tableType);
        try
        {
            if (!Assets.Contains(path)) throw new ConfTableException(tableType, "the file is missing");
            var table = ConfJson.Read(
                tableType, Assets.Bytes(path), (row, member, fault) => Faults.Add($"{PlaceOf(row, member)}: {fault}"));
            var keys = keysByRowType[table.RowType] = [];
            foreach (var row in table.Rows)
                if (!keys.Add(row.KeyText)) Faults.Add($"{PlaceOf(row, "key")}: an earlier row has the same");
            tablesByRowType[table.RowType] = table;
        }
        catch (ConfTableException fault)
        {
            Faults.Add($"tables/{fault.Message}");
        }
    }
}
