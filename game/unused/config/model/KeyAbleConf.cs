namespace zolm.confapi;

public abstract partial class KeyAbleConf
{
    /// <summary>Lets a row derive values from its columns; see <see cref="ConfTable.FixUp"/>.</summary>
    public virtual void fixUp()
    {
    }
}
