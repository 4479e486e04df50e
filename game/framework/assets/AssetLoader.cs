using System.Diagnostics;

namespace Velk.Asset;

/// <summary>Loads one asset by its path, in any letter case. Hold the loader while the asset, or a copy of it, is in use.</summary>
public sealed class AssetLoader : AbstractResourceLoader
{
    AssetBundleLoader? bundleLoader;

    /// <summary>The loaded asset, or none. A template is a dormant <see cref="SceneObject"/>, to be copied.</summary>
    public EngineObject? Asset => ResultObject as EngineObject;

    public override float Progress => bundleLoader?.Progress ?? 0;

    /// <summary>Starts or joins the load. The callback runs inside this call if the asset was loaded before or is unknown.</summary>
    /// <returns>The shared loader; none, and no callback, for an empty path.</returns>
    public static AssetLoader? LoadAsync(string? assetPath, LoaderDelgate? callback = null, params object[] initArgs) =>
        LoadAsyncByType(assetPath, null, callback, initArgs);

    /// <summary>The same, but an asset of another type is a failure. Only the type of a path's first request counts.</summary>
    public static AssetLoader? LoadAsync<T>(string? assetPath, LoaderDelgate? callback = null, params object[] initArgs)
        where T : EngineObject => LoadAsyncByType(assetPath, typeof(T), callback, initArgs);

    public static AssetLoader? LoadAsyncByType(string? assetPath, Type? type, LoaderDelgate? callback, params object[] initArgs)
    {
        if (!string.IsNullOrEmpty(assetPath))
            return ResourceLoaderManager.FactoryLoader<AssetLoader>(StringCacher.GetLowerString(assetPath), type, callback, initArgs);
        EngineLog.Error("LoadAsync invalid asset path argument null");
        return null;
    }

    protected override IEnumerator Load(Action<object> succeed)
    {
        var bundleName = AssetManager.GetAssetLoadBundleInfo(Url);
        if (Url == AssetManagerHelper.AssetBundleLoadMapFileName) bundleName ??= AssetManagerHelper.AssetBundleLoadMapFileAssetBundleName;
        if (string.IsNullOrEmpty(bundleName))
        {
            EngineLog.Error($"[AssetLoader] Not found asset bundle info to asset {Url} {Url.Length}");
            yield break;
        }

        bundleLoader = AssetBundleLoader.Load(bundleName)!;
        // Callers count on a first load not completing inside their call, even when its bundle is open already.
        yield return null;
        yield return bundleLoader;
        if (bundleLoader.Bundle is not { } bundle)
        {
            EngineLog.Error($"[AssetLoader]Load BundleLoader Failed(Error) when Finished: {Url}");
            DoDispose();
            yield break;
        }

        var begin = Stopwatch.GetTimestamp();
        var request = new AssetRequest(bundle, AssetManager.GetAssetRelativePath(Url));
        yield return request;
        var asset = request.Asset;
        if (asset == null || LoadAssetType?.IsInstanceOfType(asset) == false)
        {
            EngineLog.Error($"Assert Failed! {bundleName} holds no {LoadAssetType?.Name ?? "asset"} {Url}");
            yield break;
        }
        AssetManager.LogLoadTime(nameof(AssetLoader), Url, begin);
        succeed(asset);
    }

    protected override void DoDispose()
    {
        bundleLoader?.Release();
        bundleLoader = null;
    }
}
