namespace Velk.Pool;

public static partial class DataObjectPool
{
    public static void DestroyPool<T>()
    {
        if (!Pools.Value.TryRemove(typeof(T), out var pool)) return;
        LogUtil.Debug("DataObjectPool destroy: {0} ==> {1}", typeof(T).FullName, pool);
        pool.Destroy();
    }

    public static string DumpPoolInfo<T>() where T : class => SafeGetPool<T>().ToString();
}
