namespace Velk.Pool;

public sealed partial class WarPool
{
    const int UnitDataRecords = 50;

    readonly Dictionary<string, int> poolResNumberDict = [];

    List<string> loadingDynamicList = [];

    int totalAssetsToLoad;

    /// <inheritdoc cref="SceneObjectPool.SpawnSceneObjectAsync"/>
    public void Spawn(string? template, SpawnCallback? callback, params object[] callbackArgs)
    {
        if (string.IsNullOrEmpty(template)) throw new ArgumentException("Bug warpool spawn null template");
        WorldPool.SpawnSceneObjectAsync(template, callback, callbackArgs);
    }

    /// <summary>Makes a stock of the battle's attribute records.</summary>
    public void InitPureDataPools() => DataObjectPool.PreCreateSimpleObjectPool<UnitData>(UnitDataRecords);

    /// <summary>Makes the attribute records and notes how many of each template to make ahead; only the first numbers count.</summary>
    public void PreInitPools(IReadOnlyDictionary<string, int>? resNumberDict)
    {
        if (poolResNumberDict.Count > 0) return;
        InitPureDataPools();
        if (resNumberDict == null) return;
        foreach (var (resource, number) in resNumberDict) poolResNumberDict[resource] = number;
    }

    public int GetResourceNeedPreInitNumber(string name) => poolResNumberDict.GetValueOrDefault(name, 1);

    public void PreInitPooledResourceSceneObjects(string resource)
    {
        WorldPool.SetPreInitSceneObjectSize(resource, GetResourceNeedPreInitNumber(resource));
        WorldPool.PreInitPooledSceneObjects(resource, 0);
    }

    /// <summary>Loads the assets ahead of their use and parks objects of the templates among them.</summary>
    public void LoadDynamicResources(IReadOnlyCollection<string> assets)
    {
        LogUtil.Info("LoadDynamicResources count: {0}", assets.Count);
        var loading = loadingDynamicList = [.. assets];
        totalAssetsToLoad = assets.Count;
        foreach (var path in assets)
        {
            var loader = AssetLoader.LoadAsync(path, (_, result, _) =>
            {
                if (result is SceneObject && !path.StartsWith(UIPanelObjectPool.UIPanelObjectPrefix, StringComparison.Ordinal))
                    PreInitPooledResourceSceneObjects(path);
                loading.Remove(path);
            });
            if (loader == null) loading.Remove(path);
        }
    }

    public void ClearAllLoadedDynamicListInfo() => loadingDynamicList.Clear();

    /// <summary>From 0 to 1; a load that failed counts as done.</summary>
    public float GetLoadingDynamicResourcesPercentage() =>
        loadingDynamicList.Count == 0 ? 1 : 1 - (float)loadingDynamicList.Count / totalAssetsToLoad;

    /// <summary>Destroys all parked objects, at once or over some frames.</summary>
    public void Destroy(bool sync)
    {
        if (sync) WorldPool.SyncDestroy();
        else WorldPool.Destroy(async: true);
    }
}
