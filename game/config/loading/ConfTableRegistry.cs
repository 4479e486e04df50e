namespace zolm.confapi;

/// <summary>The loaded tables, by class.</summary>
public static partial class ConfTableRegistry
{
    static readonly PerWorld<Dictionary<Type, ConfTable>> RegisteredTableDict = new(() => []);

    /// <summary>Registers an indexed table in place of any earlier one of its class.</summary>
    public static void RegisterTableData(Type tableType, ConfTable table)
    {
        RegisteredTableDict.Value[tableType] = table;
        table.Publish(isLoaded: true);
    }

    /// <summary>Reads and indexes a table without registering it, on any thread.</summary>
    internal static ConfTable Build(Type tableType, ReadOnlySpan<byte> json)
    {
        var table = ConfJson.Read(tableType, json);
        table.BuildDictionary();
        return table;
    }
}
