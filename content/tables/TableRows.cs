namespace Pip.Content;

/// <summary>Lets a maker work from the rows of a table, which have passed all checks of the tables by then.</summary>
static class TableRows
{
    /// <summary>The row classes, which a maker that reads rows lists among its inputs.</summary>
    public const string Classes = "../game/config";

    /// <summary>The file that a maker lists among its inputs.</summary>
    public static string FileOf<TTable>() where TTable : ConfTable => $"tables/{typeof(TTable).Name}.json";

    /// <summary>The tables as they are written, by the paths at which the game finds them.</summary>
    public static IEnumerable<AssetFile> WrittenTables(this ContentFolder content) => content.Files("tables", "*.json")
        .Select(file => new AssetFile(ConfTable.AssetFolder + Path.GetFileName(file), content.ReadBytes(file)));

    public static TTable Table<TTable>(this ContentFolder content) where TTable : ConfTable => (TTable)content.Table(typeof(TTable));

    public static ConfTable Table(this ContentFolder content, Type tableType) =>
        ConfJson.Read(tableType, content.ReadBytes($"tables/{tableType.Name}.json"));
}
