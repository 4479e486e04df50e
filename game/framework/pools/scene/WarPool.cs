namespace Velk.Pool;

/// <summary>Where the battle gets its effects and projectiles, and where it gives them back.</summary>
public sealed class WarPool : Singleton<WarPool>
{
    const int UnitDataRecords = 50;

    readonly Dictionary<string, int> poolResNumberDict = [];
    List<string> loadingDynamicList = [];
    int totalAssetsToLoad;

    static SceneObjectPool WorldPool => WorldSceneObjectPool.Instance.pool;

    /// <inheritdoc cref="SceneObjectPool.SpawnSceneObjectAsync"/>
    [Offered]
    public void Spawn(string? template, SpawnCallback? callback, params object[] callbackArgs)
    {
        if (string.IsNullOrEmpty(template)) throw new ArgumentException("Bug warpool spawn null template");
        WorldPool.SpawnSceneObjectAsync(template, callback, callbackArgs);
    }

    /// <summary>False when the object was destroyed instead of parked.</summary>
    public bool Despawn(SceneObject? go, bool forceDestroy = false) => go == null || WorldPool.BackSceneObject(go, forceDestroy);

    public void BackChildObjectsToPool(Transform parent)
    {
        foreach (var child in parent.Children.Reverse())
        {
            if (child.GetComponent<DelayDestroyToPool>() is { } countdown) countdown.DestroyNow();
            else Despawn(child.SceneObject);
        }
    }

    /// <summary>Makes a stock of the battle's attribute records.</summary>
    public void InitPureDataPools() => DataObjectPool.PreCreateSimpleObjectPool<UnitData>(UnitDataRecords);

    /// <summary>Makes the attribute records and notes how many of each template to make ahead; only the first numbers count.</summary>
    [Offered]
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
    [Offered]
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

    [Offered] public void ClearAllLoadedDynamicListInfo() => loadingDynamicList.Clear();

    /// <summary>From 0 to 1; a load that failed counts as done.</summary>
    [Offered]
    public float GetLoadingDynamicResourcesPercentage() =>
        loadingDynamicList.Count == 0 ? 1 : 1 - (float)loadingDynamicList.Count / totalAssetsToLoad;

    /// <summary>Destroys all parked objects, at once or over some frames.</summary>
    [Offered]
    public void Destroy(bool sync)
    {
        if (sync) WorldPool.SyncDestroy();
        else WorldPool.Destroy(async: true);
    }
}
