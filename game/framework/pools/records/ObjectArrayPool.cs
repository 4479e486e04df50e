using System.Threading;

namespace Velk.Pool;

/// <summary>Lends arrays of objects, for lists of arguments, from any thread.</summary>
public static class ObjectArrayPool
{
    static readonly Lock Gate = new();
    static readonly Dictionary<int, SimpleObjectPool<object?[]>> PoolsByLength = [];

    public static object?[] GetObjectArray(int arraySize)
    {
        if (arraySize <= 0) throw new ArgumentException("Invalid argument, array size should > 0");
        lock (Gate)
        {
            if (!PoolsByLength.TryGetValue(arraySize, out var pool))
                PoolsByLength[arraySize] = pool = new() { Factory = () => new object?[arraySize] };
            return pool.Get();
        }
    }

    /// <summary>Takes an array back and lets go of the objects in it; numbers and enumeration values stay.</summary>
    public static void BackObjectArray(object?[]? objectArray)
    {
        if (objectArray is null or []) throw new ArgumentException("Invalid argument, array size should > 0 and not null");
        lock (Gate)
        {
            var pool = PoolsByLength.GetValueOrDefault(objectArray.Length)
                ?? throw new InvalidOperationException($"Invalid state, not found object array pool for size: {objectArray.Length}");
            foreach (ref var slot in objectArray.AsSpan())
                if (slot?.GetType() is { IsPrimitive: false, IsEnum: false }) slot = null;
            pool.Put(objectArray);
        }
    }

    public static string DumpObjectArrayPool()
    {
        lock (Gate) return string.Concat(PoolsByLength.Select(pool => $"object[{pool.Key}] pool : {pool}\n"));
    }
}
