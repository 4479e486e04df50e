using System.Threading;

namespace Velk.Pool;

/// <summary>Reuses records of one type, from any thread. The one returned last is taken first.</summary>
public sealed class SimpleObjectPool<T> : AbstractObjectPool where T : class
{
    readonly Lock gate = new();
    readonly Stack<T> free = [];
    readonly HashSet<T> freeAudit = new(ReferenceEqualityComparer.Instance);
    int lastInstanceId;
    int totalCreate;
    int totalGet;
    int totalBack;

    /// <summary>Makes a record; without it the parameterless constructor does.</summary>
    public Func<T>? Factory { get; set; }

    int ObjectsInUse => totalGet - totalBack;

    public T Get()
    {
        T record;
        lock (gate)
        {
            if (free.Count == 0) AddPooledObjects(1);
            record = free.Pop();
            freeAudit.Remove(record);
            totalGet++;
        }
        (record as ISimpleObjectPoolItem)?.OnGetFromPool();
        return record;
    }

    /// <summary>Takes a record back. One that is free already is refused with an error in the log.</summary>
    public void Put(T item)
    {
        ArgumentNullException.ThrowIfNull(item);
        lock (gate)
        {
            if (freeAudit.Contains(item))
            {
                EngineLog.Error($"Pool back already in pool object: {item}");
                return;
            }
            (item as ISimpleObjectPoolItem)?.OnBackToPool();
            // The hook may have returned the record itself, as a scene object's disable hook can.
            if (Park(item)) totalBack++;
        }
    }

    public override void Init(int size) => AddPooledObjects(size);

    public void AddPooledObjects(int size)
    {
        lock (gate)
        {
            for (var i = 0; i < size; i++) Park(CreateObj());
        }
    }

    /// <summary>Makes a record without adding it to the free ones.</summary>
    public T CreateObj()
    {
        var record = Factory?.Invoke() ?? Activator.CreateInstance<T>();
        (record as ISimpleObjectPoolItem)?.SetPoolObjectInstanceId(GetNextPoolObjectInstanceId());
        totalCreate++;
        return record;
    }

    public int GetNextPoolObjectInstanceId() => ++lastInstanceId;

    public override int Size() => free.Count;

    public override void Destroy()
    {
        lock (gate)
        {
            while (free.TryPop(out var record)) (record as ISimpleObjectPoolItem)?.OnPoolDestroy();
            freeAudit.Clear();
            if (ObjectsInUse > 0)
                EngineLog.Error($"Pool destroyed but still some pool objects in use outside {typeof(T)} using count {ObjectsInUse}");
        }
    }

    public override string ToString() =>
        $"Pool {typeof(T).Name} Left={free.Count}, TC={totalCreate}, Using={ObjectsInUse}, Get={totalGet}, Back={totalBack}";

    internal override void PutRecord(object record) => Put((T)record);

    bool Park(T record)
    {
        if (!freeAudit.Add(record)) return false;
        free.Push(record);
        return true;
    }
}
