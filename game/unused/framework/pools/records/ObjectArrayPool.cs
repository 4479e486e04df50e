namespace Velk.Pool;

/// <summary>Lends arrays of objects, for lists of arguments, from any thread.</summary>
public static class ObjectArrayPool
{
    static readonly PerWorld<Dictionary<int, SimpleObjectPool<object?[]>>> PoolsByLength = new(() => []);

    public static object?[] GetObjectArray(int arraySize)
    {
        if (arraySize <= 0) throw new ArgumentException("Invalid argument, array size should > 0");
        lock (PoolsByLength.Value)
        {
            if (!PoolsByLength.Value.TryGetValue(arraySize, out var pool))
                PoolsByLength.Value[arraySize] = pool = new() { Factory = () => new object?[arraySize] };
            return pool.Get();
        }
    }

    /// <summary>Takes an array back and lets go of the objects in it; numbers and enumeration values stay.</summary>
    public static void BackObjectArray(object?[]? objectArray)
    {
        if (objectArray is null or []) throw new ArgumentException("Invalid argument, array size should > 0 and not null");
        lock (PoolsByLength.Value)
        {
            var pool = PoolsByLength.Value.GetValueOrDefault(objectArray.Length)
                ?? throw new InvalidOperationException($"Invalid state, not found object array pool for size: {objectArray.Length}");
            foreach (ref var slot in objectArray.AsSpan())
                if (slot?.GetType() is { IsPrimitive: false, IsEnum: false }) slot = null;
            pool.Put(objectArray);
        }
    }

    public static string DumpObjectArrayPool()
    {
        lock (PoolsByLength.Value) return string.Concat(PoolsByLength.Value.Select(pool => $"object[{pool.Key}] pool : {pool}\n"));
    }
}
