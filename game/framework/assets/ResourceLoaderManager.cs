using System.Diagnostics;

namespace Velk.Asset;

/// <summary>The cache of shared loaders, by class and path. It frees those that nobody has held for a while.</summary>
public static partial class ResourceLoaderManager
{
    /// <summary>Seconds of game time for which a released loader can still be revived.</summary>
    public const float LoaderDisposeTime = 10;

    const string WatchKeyAssetGC = "WatchKeyAssetGC";

    static readonly PerWorld<Dictionary<(Type Class, string Url), AbstractResourceLoader>> LoadersPool = new(() => []);
    static readonly PerWorld<Dictionary<AbstractResourceLoader, float>> UnusedSince = new(() => []);
    static readonly PerWorld<float> LastGcTime = new(-1);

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
        if (!LoadersPool.Value.TryGetValue(key, out var loader))
        {
            LoadersPool.Value[key] = loader = new T();
            loader.Init(key.Url, assetType);
        }
        UnusedSince.Value.Remove(loader);
        loader.Retain();
        loader.AddCallback(callback, initArgs);
        return (T)loader;
    }

    /// <summary>Frees the loaders that are due, unless that was done less than an interval ago.</summary>
    public static void CheckGcCollect(float gcIntervalTime)
    {
        if (LastGcTime.Value >= 0 && Time.GameTime - LastGcTime.Value < gcIntervalTime) return;
        LastGcTime.Value = Time.GameTime;
        GProfiler.BeginWatch(WatchKeyAssetGC);
        if (UnusedSince.Value.Count > 0) DoGarbageCollect();
        GProfiler.EndWatch(WatchKeyAssetGC);
    }

    /// <summary>Frees every loader, held or not. Pending callbacks are never called.</summary>
    public static void ForceDestroyAllCachedLoaders()
    {
        foreach (var loader in LoadersPool.Value.Values.ToList()) Free(loader);
        LastGcTime.Value = -1;
    }

    internal static void MarkResourceLoaderAsUnUsed(AbstractResourceLoader loader)
    {
        if (UnusedSince.Value.ContainsKey(loader)) LogUtil.Error($"[{loader.GetType()}]UnUsesLoader exists: {loader.GetType()}");
        UnusedSince.Value[loader] = Time.GameTime;
    }

    static (Type Class, string Url) KeyOf<T>(string url) => (typeof(T), url.Replace('\\', '/'));

    static void DoGarbageCollect()
    {
        var begin = Stopwatch.GetTimestamp();
        var due = UnusedSince.Value.Where(unused => unused.Key.IsCompleted && Time.GameTime - unused.Value >= LoaderDisposeTime).ToList();
        foreach (var (loader, _) in due) Free(loader);
        var seconds = Stopwatch.GetElapsedTime(begin).TotalSeconds;
        LogUtil.Debug("Asset gc end UnUsesLoaders: {0} time: {1} second", UnusedSince.Value.Count, seconds);
    }

    static void Free(AbstractResourceLoader loader)
    {
        LoadersPool.Value.Remove((loader.GetType(), loader.Url));
        UnusedSince.Value.Remove(loader);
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
