using System.Threading;

namespace Velk.Util;

/// <summary>The base of a plain object that exists once. It is made on first use, from any thread.</summary>
public abstract class Singleton<T> where T : class, new()
{
    static T? instance;
    static object? creationLock;

    public static T Instance => LazyInitializer.EnsureInitialized(ref instance, ref creationLock, static () => new T());
}
