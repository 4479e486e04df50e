namespace zolm.confapi;

public abstract partial class ConfTable
{
    public int RecordCount => Rows.Count;

    public void FixUp()
    {
        foreach (var row in Rows) row.fixUp();
    }
}

public abstract partial class ConfTable<TTable, TKey, TRow>
{
    /// <summary>An indexed table of these rows.</summary>
    public static TTable Of(params IEnumerable<TRow> rows)
    {
        var table = new TTable();
        table.SetRows([.. rows]);
        table.BuildDictionary();
        return table;
    }
}
