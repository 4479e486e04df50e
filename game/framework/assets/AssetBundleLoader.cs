namespace Velk.Asset;

/// <summary>Opens one bundle and holds all those it depends on. Freeing it destroys every asset that was taken from it.</summary>
public sealed partial class AssetBundleLoader : AbstractResourceLoader
{
    static readonly PerWorld<Bundle?> MainAssetBundle = new();
    static readonly PerWorld<BundleManifest?> Manifest = new();

    List<AssetBundleLoader> depLoaders = [];
    BytesLoader? bytesLoader;
    Bundle? opened;
    bool hasReadOwnFile;

    public Bundle? Bundle => ResultObject as Bundle;

    internal static bool HasManifest => Manifest.Value != null;

    /// <summary>Starts or joins the load of a bundle, named in any letter case.</summary>
    public static AssetBundleLoader? Load(string url, LoaderDelgate? callback = null) =>
        ResourceLoaderManager.FactoryLoader<AssetBundleLoader>(StringCacher.GetLowerString(url), null, callback, []);

    internal static IEnumerator IEPreLoadManifest()
    {
        var file = BytesLoader.Load(AssetManager.BuildPlatformName)!;
        yield return file;
        file.Release();
        MainAssetBundle.Value = file.Bytes is { } bytes ? Bundle.FromBytes(bytes) : null;
        Manifest.Value = MainAssetBundle.Value?.Load(BundleManifest.AssetName) as BundleManifest;
        if (Manifest.Value == null) EngineLog.Error("AssetBundleManifest load failure!");
    }

    internal static void ClearLoadedManifest()
    {
        MainAssetBundle.Value?.Unload();
        MainAssetBundle.Value = null;
        Manifest.Value = null;
    }

    protected override IEnumerator Load(Action<object> succeed)
    {
        if (Manifest.Value == null)
        {
            EngineLog.Error($"[AssetBundleLoader]Error Load AssetBundle: {Url}");
            yield break;
        }

        depLoaders = [.. Manifest.Value.GetAllDependencies(Url).Select(name => Load(name)).OfType<AssetBundleLoader>()];
        opened = AssetBundleParser.OpenShipped(Url);
        if (opened == null)
        {
            bytesLoader = BytesLoader.Load(Url)!;
            yield return bytesLoader;
            Open(bytesLoader.Bytes);
            ReleaseBytes();
        }
        hasReadOwnFile = true;
        Progress = 0.5f;

        // The list holds the indirect dependencies too, so their files are all it takes. Waiting for their completion
        // would never end for bundles that depend on each other.
        yield return new WaitUntil(() => depLoaders.TrueForAll(dependency => dependency.hasReadOwnFile || dependency.IsCompleted));
        if (opened != null) succeed(opened);
    }

    protected override void DoDispose()
    {
        ReleaseBytes();
        opened?.Unload();
        opened = null;
        foreach (var dependency in depLoaders) dependency.Release();
        depLoaders.Clear();
    }

    void Open(byte[]? bytes)
    {
        if (bytes == null)
        {
            EngineLog.Error($"[AssetBundleLoader]Error Load AssetBundle: {Url}");
            return;
        }
        opened = AssetBundleParser.Parse(Url, bytes);
        if (opened == null) EngineLog.Error($"assetBundle is NULL: {Url}");
    }

    void ReleaseBytes()
    {
        bytesLoader?.Release();
        bytesLoader = null;
    }
}
