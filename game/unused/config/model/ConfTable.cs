namespace zolm.confapi;

public abstract partial class ConfTable
{
    public int RecordCount => Rows.Count;

    public void FixUp()
    {
        foreach (var row in Rows) row.fixUp();
    }
}
