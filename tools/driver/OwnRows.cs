namespace Pip.Tools;

/// <summary>Gives a running game rows that the shipped tables lack. They go with the game.</summary>
public static class OwnRows
{
    public static void ReplaceWith<TTable, TKey, TRow>(this ConfTable<TTable, TKey, TRow> table, params IEnumerable<TRow> rows)
        where TTable : ConfTable<TTable, TKey, TRow>, new() where TKey : notnull where TRow : KeyAbleConf<TKey> =>
        ConfTableRegistry.RegisterTableData(table.GetType(), ConfTable<TTable, TKey, TRow>.Of(rows));

    public static void Add<TTable, TKey, TRow>(this ConfTable<TTable, TKey, TRow> table, params IEnumerable<TRow> rows)
        where TTable : ConfTable<TTable, TKey, TRow>, new() where TKey : notnull where TRow : KeyAbleConf<TKey> =>
        table.ReplaceWith([.. table.List, .. rows]);
}
