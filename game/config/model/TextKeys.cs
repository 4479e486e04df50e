namespace zolm.confapi;

/// <summary>Rows and messages often name a numbered row by a text.</summary>
public static class TextKeys
{
    /// <summary>The row with that number, or null. An empty text stands for 0.</summary>
    public static TRow? GetRecord<TTable, TRow>(this ConfTable<TTable, int, TRow> table, string? key)
        where TTable : ConfTable<TTable, int, TRow>, new()
        where TRow : KeyAbleConf<int> =>
        table.GetRecord(StringUtils.ToInt32(key));
}
