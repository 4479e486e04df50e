using System.Collections.Concurrent;

namespace Velk.Pool;

/// <summary>The process's pools of records, one a type, made on the first take. Any thread may use it.</summary>
public static partial class DataObjectPool
{
    static readonly PerWorld<ConcurrentDictionary<Type, AbstractObjectPool>> Pools = new(() => []);

    public static T Factory<T>() where T : class, new() => SafeGetPool<T>().Get();

    /// <summary>Gives a record back to the pool of its own class. Nobody may use it afterwards.</summary>
    public static void Back<T>(T obj) where T : class
    {
        ArgumentNullException.ThrowIfNull(obj);
        var type = obj.GetType();
        if (!Pools.Value.TryGetValue(type, out var pool))
        {
            EngineLog.Error($"DataObjectPool internal error: not init pool before: {typeof(T).FullName}");
            return;
        }
        if (type != typeof(T)) EngineLog.Info($">> Back to pool type not match: {type.FullName}:{typeof(T).FullName}");
        pool.PutRecord(obj);
    }

    /// <summary>Registers the pool in place of an earlier one and fills it.</summary>
    public static void CreatePool<T>(Type t, SimpleObjectPool<T> pool, int size) where T : class
    {
        Pools.Value[t] = pool;
        pool.Init(size);
    }

    public static void PreCreateSimpleObjectPool<T>(int size) where T : class, new() =>
        CreatePool(typeof(T), new SimpleObjectPool<T>(), size);

    public static SimpleObjectPool<T> SafeGetPool<T>() where T : class =>
        (SimpleObjectPool<T>)Pools.Value.GetOrAdd(typeof(T), static _ => new SimpleObjectPool<T>());
}
