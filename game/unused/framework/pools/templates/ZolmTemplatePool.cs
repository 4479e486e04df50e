namespace Velk.Pool;

/// <summary>Pools of objects that are at hand, such as a list's cell. They go by the object's name: give each kind its own.</summary>
public sealed class ZolmTemplatePool : SingletonComponent<ZolmTemplatePool>
{
    readonly Dictionary<string, ZolmObjectPool> poolDict = [];

    /// <summary>Makes the template's pool unless there is one.</summary>
    public void InitPool(SceneObject? template, int size, PoolInflationType type)
    {
        if (template == null) EngineLog.Error("[ZolmTemplatePool] Invalide template null value");
        else if (!poolDict.ContainsKey(template.Name)) poolDict[template.Name] = new(template.Name, template, SceneObject, size, type);
    }

    public SceneObject? GetObjectFromPool(SceneObject template, bool autoActive)
    {
        if (!poolDict.ContainsKey(template.Name)) InitPool(template, 1, PoolInflationType.INCREMENT);
        if (!poolDict.TryGetValue(template.Name, out var pool))
        {
            EngineLog.Error($"[ZolmTemplatePool]:Invalid pool name specified: {template.Name}");
            return null;
        }
        var copy = pool.NextAvailableObject(autoActive);
        if (copy == null) EngineLog.Error($"[ZolmTemplatePool]:No object available in {template.Name}");
        return copy;
    }

    public void ReturnObjectToPool(SceneObject go)
    {
        if (go.GetComponent<PoolSceneObject>() is not { } copy) EngineLog.Error($"Specified object is not a pooled instance: {go.Name}");
        else if (poolDict.TryGetValue(copy.poolName, out var pool)) pool.ReturnObjectToPool(copy);
        else EngineLog.Error($"No pool available with name: {copy.poolName}");
    }

    public void ReturnTransformToPool(Transform? t)
    {
        if (t == null) EngineLog.Error("[ZolmTemplatePool] try to return a null transform to pool!");
        else ReturnObjectToPool(t.SceneObject);
    }

    /// <inheritdoc cref="ZolmObjectPool.Destroy"/>
    public void ClearPool(string poolName) => poolDict.GetValueOrDefault(poolName)?.Destroy();

    public void ClearPool(SceneObject template) => ClearPool(template.Name);

    protected override void OnWake() => AssetManager.Initialized += DropAllPools;

    protected override void OnDestroy() => AssetManager.Initialized -= DropAllPools;

    // After a relaunch the copies have lost their pictures and fonts.
    void DropAllPools()
    {
        poolDict.Clear();
        HSceneUtil.DestroyImmediateChilds(Transform);
    }
}
