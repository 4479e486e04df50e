namespace Pip.Content;

/// <summary>Lets a maker work from the rows of a table.</summary>
static class TableRows
{
    /// <summary>The row classes, which a maker that reads rows lists among its inputs.</summary>
    public const string Classes = "../game/config";

    /// <summary>The file that a maker lists among its inputs.</summary>
    public static string FileOf<TTable>() where TTable : ConfTable => $"tables/{typeof(TTable).Name}.json";

    public static TTable Table<TTable>(this ContentFolder content) where TTable : ConfTable => (TTable)content.Table(typeof(TTable));

    public static ConfTable Table(this ContentFolder content, Type tableType)
    {
        try
        {
            return ConfJson.Read(
                tableType, content.ReadBytes($"tables/{tableType.Name}.json"),
                (row, member, fault) => throw new ContentException($"{TableFiles.PlaceOf(row, member)}: {fault}"));
        }
        catch (ConfTableException fault)
        {
            throw new ContentException($"tables/{fault.Message}");
        }
    }

    /// <summary>The backpack items, checked first: makers run before the checks, and a wrong shape or quality would crash them.</summary>
    public static IReadOnlyList<BackpackItemConf> CheckedItems(this ContentFolder content)
    {
        var tables = new AssetSet(new TableMaker().Make(content));
        var fault = new TableFormCheck().FindFaults(tables).Concat(new ItemCheck().FindFaults(tables)).FirstOrDefault();
        return fault is null ? content.Table<BackpackItemConfTable>().List : throw new ContentException(fault);
    }
}
