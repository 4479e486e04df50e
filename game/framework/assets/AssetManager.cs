using System.Diagnostics;
using Zolm.AssetPatch;

namespace Velk.Asset;

/// <summary>The root of asset loading: knows which bundle holds which asset, hosts all loading tasks and frees unused loaders.</summary>
public sealed partial class AssetManager : SingletonComponent<AssetManager>
{
    /// <summary>Seconds of game time between two looks for unused loaders.</summary>
#if DEBUG
    public const float GcIntervalTime = 5;
#else
    public const float GcIntervalTime = 10;
#endif

    static readonly PerWorld<Dictionary<string, string>> AssetbundleLoadMap = new(() => []);
    static readonly PerWorld<Action?> initialized = new();

    /// <summary>Raised when <see cref="Initialize"/> has succeeded. All that was loaded before it is destroyed by then.</summary>
    public static event Action? Initialized
    {
        add => initialized.Value += value;
        remove => initialized.Value -= value;
    }

    /// <summary>True once <see cref="Initialize"/> has succeeded, false again while it runs anew.</summary>
    public bool Inited { get; private set; }

    /// <summary>Why the last <see cref="Initialize"/> failed, for start-up to show; it names the file.</summary>
    public string? InitError { get; private set; }

    public bool EnableAutoAssetGC { get; set; } = true;

    /// <summary>Destroys all that was loaded and reads the manifest and the map. It ends with <see cref="Inited"/> or an error.</summary>
    public IEnumerator Initialize(ResourcePathPriorityType resourcePathLookupPriorityType)
    {
        var begin = Stopwatch.GetTimestamp();
        Inited = false;
        InitError = null;
        ForgetEverything();
        Priority.Value = BundleStore.Recover() ? resourcePathLookupPriorityType : ResourcePathPriorityType.InAppPathPriority;

        yield return AssetBundleLoader.IEPreLoadManifest();
        if (!AssetBundleLoader.HasManifest)
        {
            FailOn(BuildPlatformName);
            yield break;
        }
        EngineLog.Info("Finish PreLoadManifest");

        var loader = AssetLoader.LoadAsync<TextAsset>(AssetManagerHelper.AssetBundleLoadMapFileName)!;
        yield return loader;
        loader.Release();
        if (loader.Asset is not TextAsset map)
        {
            FailOn(AssetManagerHelper.AssetBundleLoadMapFileAssetBundleName);
            yield break;
        }

        var lines = convertToLineStringList(map.Text);
        LogTimeCost("Step load meta data files time: ", begin);
        EngineLog.Info($"AssetManager LoadAssetBundleInfoMetaDataAsync count: {lines.Count}");
        foreach (var line in lines)
            if (line.Split(',') is [var asset, var bundle, ..]) SetAssetLoadBundleInfo(asset, bundle);
        Inited = true;
        initialized.Value?.Invoke();
    }

    /// <summary>The name of the bundle that holds a lower-case asset path, or none.</summary>
    public static string? GetAssetLoadBundleInfo(string asset) => AssetbundleLoadMap.Value.GetValueOrDefault(asset);

    public static void SetAssetLoadBundleInfo(string asset, string bundle) => AssetbundleLoadMap.Value[asset.Trim()] = bundle;

    /// <summary>The first bundle of the map whose file is missing or cut off, or none.</summary>
    public static string? FindMissingBundle() =>
        AssetbundleLoadMap.Value.Values.Distinct().FirstOrDefault(bundle => !Bundle.IsWhole(FileOf(bundle)));

    /// <inheritdoc cref="GameUtil.convertToLineStringList(string)"/>
    public static List<string> convertToLineStringList(string? text) => GameUtil.convertToLineStringList(text);

    /// <summary>At debug level, logs the time since a <see cref="Stopwatch"/> timestamp.</summary>
    public static void LogTimeCost(string action, long begin)
    {
        if (LogUtil.IsDebugEnable) EngineLog.Info($"[Action] {action}, {Stopwatch.GetElapsedTime(begin).TotalMilliseconds}ms");
    }

    /// <inheritdoc cref="LogTimeCost"/>
    public static void LogLoadTime(string resType, string resPath, long begin)
    {
        if (LogUtil.IsDebugEnable) EngineLog.Info($"{resType} [Load] {resPath} {Stopwatch.GetElapsedTime(begin).TotalSeconds}s");
    }

    protected override void OnWake()
    {
        var rule = new string('=', 80);
        EngineLog.Info($"{rule}Application platform {Platform.Current.SystemName}");
        EngineLog.Info($"AssetManager RootPathStreaming: {RootPathStreaming}");
        EngineLog.Info($"AssetManager RootPathPersistent: {RootPathPersistentString}");
        EngineLog.Info($"AssetManager RootUrlStreaming: {RootUrlStreaming}");
        EngineLog.Info($"AssetManager RootUrlPersistent: {RootUrlPersistent}");
        EngineLog.Info($"{rule}EnableAutoAssetGC {EnableAutoAssetGC}");
    }

    protected override void OnUpdate()
    {
        if (EnableAutoAssetGC) ResourceLoaderManager.CheckGcCollect(GcIntervalTime);
    }

    protected override void OnDestroy() => ForgetEverything();

    static void ForgetEverything()
    {
        AssetbundleLoadMap.Value.Clear();
        AssetBundleLoader.ClearLoadedManifest();
        ResourceLoaderManager.ForceDestroyAllCachedLoaders();
    }

    static string FileOf(string bundle)
    {
        GetResourceFullPath(bundle, sync: true, out var place);
        return PathOfFileUrl(place!);
    }

    void FailOn(string file)
    {
        InitError = $"A game file is missing or damaged: {FileOf(file)}";
        EngineLog.Error(InitError);
    }
}
