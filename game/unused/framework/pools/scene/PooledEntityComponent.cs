namespace Velk.Pool;

public partial class PooledEntityComponent
{
    public bool isEnableUpdate() => enableUpdate;

    /// <summary>Lets <see cref="OnInit"/> run again.</summary>
    public virtual void OnRelease() => hasInit = false;
}
