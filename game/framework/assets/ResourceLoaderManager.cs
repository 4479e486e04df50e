using System.Diagnostics;

namespace Velk.Asset;

/// <summary>The cache of shared loaders, by class and path. It frees those that nobody has held for a while.</summary>
public static class ResourceLoaderManager
{
    /// <summary>Seconds of game time for which a released loader can still be revived.</summary>
    public const float LoaderDisposeTime = 10;

    const string WatchKeyAssetGC = "WatchKeyAssetGC";

    static readonly Dictionary<(Type Class, string Url), AbstractResourceLoader> loadersPool = [];
    static readonly Dictionary<AbstractResourceLoader, float> unusedSince = [];
    static float lastGcTime = -1;

    /// <summary>Starts the load of a path or joins it, and counts one reference. An empty path gives none.</summary>
    public static T? FactoryLoader<T>(string? url, Type? assetType, AbstractResourceLoader.LoaderDelgate? callback, object[] initArgs)
        where T : AbstractResourceLoader, new()
    {
        if (string.IsNullOrEmpty(url))
        {
            EngineLog.Error($"[{typeof(T)}:FactoryLoader]url为空");
            return null;
        }

        var key = KeyOf<T>(url);
        if (!loadersPool.TryGetValue(key, out var loader))
        {
            loadersPool[key] = loader = new T();
            loader.Init(key.Url, assetType);
        }
        unusedSince.Remove(loader);
        loader.Retain();
        loader.AddCallback(callback, initArgs);
        return (T)loader;
    }

    public static T? FindLoader<T>(string? url) where T : AbstractResourceLoader
    {
        if (!string.IsNullOrEmpty(url)) return (T?)loadersPool.GetValueOrDefault(KeyOf<T>(url));
        EngineLog.Error($"[{typeof(T)}:FindLoader]url为空");
        return null;
    }

    public static int GetCount<T>() where T : AbstractResourceLoader => loadersPool.Values.OfType<T>().Count();

    public static int GetRefCount<T>(string url) where T : AbstractResourceLoader => FindLoader<T>(url)?.RefCount ?? 0;

    /// <summary>Frees the loaders that are due, unless that was done less than an interval ago.</summary>
    public static void CheckGcCollect(float gcIntervalTime)
    {
        if (lastGcTime >= 0 && Time.GameTime - lastGcTime < gcIntervalTime) return;
        lastGcTime = Time.GameTime;
        GProfiler.BeginWatch(WatchKeyAssetGC);
        if (unusedSince.Count > 0) DoGarbageCollect();
        GProfiler.EndWatch(WatchKeyAssetGC);
    }

    /// <summary>Frees every loader, held or not. Pending callbacks are never called.</summary>
    public static void ForceDestroyAllCachedLoaders()
    {
        foreach (var loader in loadersPool.Values.ToList()) Free(loader);
        lastGcTime = -1;
    }

    public static void DumpLoaderRefInfo()
    {
        foreach (var ofClass in loadersPool.Values.GroupBy(loader => loader.GetType()))
        {
            EngineLog.Info($"_loaderPool: {ofClass.Key} => {ofClass.Count()}");
            foreach (var loader in ofClass) EngineLog.Info($"_loaderPool: {ofClass.Key} => {loader.Url} => {loader.RefCount}");
        }
        EngineLog.Info($"UnUsesLoaders: {unusedSince.Count}");
        foreach (var loader in unusedSince.Keys) EngineLog.Info($"UnUsesLoaders: {loader.Url} => {loader.RefCount}");
        EngineLog.Info(lastGcTime > 0 ? $"Last asset gc time: {Time.GameTime - lastGcTime} seconds ago" : "Has not do asset gc!");
    }

    internal static void MarkResourceLoaderAsUnUsed(AbstractResourceLoader loader)
    {
        if (unusedSince.ContainsKey(loader)) LogUtil.Error($"[{loader.GetType()}]UnUsesLoader exists: {loader.GetType()}");
        unusedSince[loader] = Time.GameTime;
    }

    static (Type Class, string Url) KeyOf<T>(string url) => (typeof(T), url.Replace('\\', '/'));

    static void DoGarbageCollect()
    {
        var begin = Stopwatch.GetTimestamp();
        var due = unusedSince.Where(unused => unused.Key.IsCompleted && Time.GameTime - unused.Value >= LoaderDisposeTime).ToList();
        foreach (var (loader, _) in due) Free(loader);
        LogUtil.Debug("Asset gc end UnUsesLoaders: {0} time: {1} second", unusedSince.Count, Stopwatch.GetElapsedTime(begin).TotalSeconds);
    }

    static void Free(AbstractResourceLoader loader)
    {
        loadersPool.Remove((loader.GetType(), loader.Url));
        unusedSince.Remove(loader);
        try
        {
            loader.Dispose();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, $"Freeing {loader.Url}");
        }
    }
}
