namespace Velk.Pool;

/// <summary>What a pool tells its records. The hooks of return and destruction run inside the pool's lock.</summary>
public interface ISimpleObjectPoolItem
{
    void OnGetFromPool();
    void OnBackToPool();
    void OnPoolDestroy();
    void SetPoolObjectInstanceId(int id);
    int GetPoolObjectInstanceId();
}

/// <summary>The base of pooled records; as a rule one clears its fields in <see cref="OnBackToPool"/>.</summary>
public abstract class AbstractSimpleObjectPoolItem : ISimpleObjectPoolItem
{
    /// <summary>Counts from 1 in each pool; 0 for a record that no pool made.</summary>
    public int PooledObjectInstanceId { get; private set; }

    public virtual void OnGetFromPool() { }
    public virtual void OnBackToPool() { }
    public virtual void OnPoolDestroy() { }

    public virtual void SetPoolObjectInstanceId(int id) => PooledObjectInstanceId = id;
    public virtual int GetPoolObjectInstanceId() => PooledObjectInstanceId;
}
