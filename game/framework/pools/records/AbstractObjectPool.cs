namespace Velk.Pool;

/// <summary>A pool, whatever the type of its records.</summary>
public abstract class AbstractObjectPool
{
    /// <summary>Makes this many free records.</summary>
    public abstract void Init(int size);

    /// <summary>The number of free records.</summary>
    public abstract int Size();

    /// <summary>Drops the free records; those in use stay with their holders.</summary>
    public abstract void Destroy();

    internal abstract void PutRecord(object record);
}
