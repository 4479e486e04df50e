namespace Velk.Pool;

/// <summary>Receives a pooled object. A reused one comes inactive, a new one as its template is: always place and activate it.</summary>
public delegate void SpawnCallback(string template, SceneObject sceneObject, object[] callbackArgs);

/// <summary>Parks used objects by their template's path and hands them out again.</summary>
/// <param name="rootPath">The name of the object under which the parked ones wait.</param>
public sealed partial class SceneObjectPool(string rootPath)
{
    readonly OrderedDictionary<string, SimpleObjectPool<SceneObjectPoolItem>> poolGroup = [];
    SceneObject? root;

    public SceneObject objectPoolRootNode
    {
        get
        {
            if (root != null) return root;
            root = new SceneObject(rootPath);
            root.KeepAcrossScenes();
            return root;
        }
    }

    /// <summary>Always answers: with null if the template can't be loaded.</summary>
    public void SpawnOrFail(string template, Action<SceneObject?> arrived)
    {
        if (TakeParked(template) is { } parked) arrived(parked);
        else Fill(PoolOf(template).Get(), template, (_, made, _) => arrived(made), [], failed: () => arrived(null));
    }

    /// <summary>Hands out a parked object without allocating anything, or null if none is parked.</summary>
    public SceneObject? TakeParked(string template)
    {
        var pool = PoolOf(template);
        if (pool.Size() == 0) return null;
        var entry = pool.Get();
        if (entry.IsUsable) HandOut(entry, "", callback: null, []);
        else pool.Put(entry);
        return entry.IsUsable ? entry.go : null;
    }

    /// <summary>Parks a pooled object and answers true. Any other object is destroyed, a forced one at once.</summary>
    public bool BackSceneObject(SceneObject go, bool forceDestroy = false)
    {
        if (!forceDestroy && go.GetComponent<SceneObjectPoolItemTag>()?.poolItem is { pool: { } pool } entry)
        {
            go.Transform.SetParent(objectPoolRootNode.Transform, keepWorldPlacement: false);
            pool.Put(entry);
            return true;
        }
        if (forceDestroy) go.DestroyNow();
        else go.Destroy();
        return false;
    }

    static void HandOut(SceneObjectPoolItem entry, string step, SpawnCallback? callback, object[] callbackArgs)
    {
        foreach (var entity in entry.entityBehaviors) entity.OnSpawnFromPool();
        if (callback == null) return;
        LogUtil.Debug("SpawnSceneObjectAsync {0} template ==> {1} ==> {2}", step, entry.template, entry.pool);
        callback(entry.template, entry.go!, callbackArgs);
    }

    SimpleObjectPool<SceneObjectPoolItem> PoolOf(string template) => poolGroup.GetValueOrDefault(template) ?? (poolGroup[template] = new());

    void Fill(SceneObjectPoolItem entry, string template, SpawnCallback? callback, object[] callbackArgs, Action? failed = null)
    {
        var pool = PoolOf(template);
        LogUtil.Debug("SpawnSceneObjectAsync template ==> {0} ==> {1}", template, pool);
        (entry.template, entry.pool) = (template, pool);
        if (AssetLoader.LoadAsync(template, (_, result, _) => Arrive(result)) == null) Arrive(null);

        void Arrive(object? result)
        {
            if (result is SceneObject original)
            {
                LogUtil.Debug("SpawnSceneObjectAsync template ==> {0} ==> {1}", template, original.Name);
                entry.MakeObject(original, objectPoolRootNode.Transform);
                HandOut(entry, "callback1", callback, callbackArgs);
                return;
            }
            if (result != null) LogUtil.Error("Internal error: {0} is not SceneObject", template);
            pool.Put(entry);
            failed?.Invoke();
        }
    }
}
