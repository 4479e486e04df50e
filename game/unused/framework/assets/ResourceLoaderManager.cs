namespace Velk.Asset;

public static partial class ResourceLoaderManager
{
    public static T? FindLoader<T>(string? url) where T : AbstractResourceLoader
    {
        if (!string.IsNullOrEmpty(url)) return (T?)LoadersPool.Value.GetValueOrDefault(KeyOf<T>(url));
        EngineLog.Error($"[{typeof(T)}:FindLoader]url为空");
        return null;
    }

    public static int GetCount<T>() where T : AbstractResourceLoader => LoadersPool.Value.Values.OfType<T>().Count();

    public static int GetRefCount<T>(string url) where T : AbstractResourceLoader => FindLoader<T>(url)?.RefCount ?? 0;

    public static void DumpLoaderRefInfo()
    {
        foreach (var ofClass in LoadersPool.Value.Values.GroupBy(loader => loader.GetType()))
        {
            EngineLog.Info($"_loaderPool: {ofClass.Key} => {ofClass.Count()}");
            foreach (var loader in ofClass) EngineLog.Info($"_loaderPool: {ofClass.Key} => {loader.Url} => {loader.RefCount}");
        }
        EngineLog.Info($"UnUsesLoaders: {UnusedSince.Value.Count}");
        foreach (var loader in UnusedSince.Value.Keys) EngineLog.Info($"UnUsesLoaders: {loader.Url} => {loader.RefCount}");
        var last = LastGcTime.Value;
        EngineLog.Info(last > 0 ? $"Last asset gc time: {Time.GameTime - last} seconds ago" : "Has not do asset gc!");
    }
}
