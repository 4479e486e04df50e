namespace Velk.Pool;

public sealed partial class SceneObjectPool
{
    readonly Dictionary<string, int> preInitSizeDict = [];

    /// <summary>Calls back at once with a parked object, else when the template has loaded; never if that fails.</summary>
    public void SpawnSceneObjectAsync(string template, SpawnCallback? callback, params object[] callbackArgs)
    {
        var entry = PoolOf(template).Get();
        if (entry.IsUsable) HandOut(entry, "callback2 ", callback, callbackArgs);
        else Fill(entry, template, callback, callbackArgs);
    }

    public void SetPreInitSceneObjectSize(string template, int size) => preInitSizeDict[template] = size;

    public int GetInitSize(string template) => preInitSizeDict.GetValueOrDefault(template, 1);

    /// <summary>Tops the parked objects up to the count or, without one, to the template's set size.</summary>
    public void PreInitPooledSceneObjects(string template, int count)
    {
        var pool = PoolOf(template);
        for (var missing = (count > 0 ? count : GetInitSize(template)) - pool.Size(); missing > 0; missing--)
        {
            // An empty entry on top, or the take would only get an object that is parked already.
            pool.AddPooledObjects(1);
            Fill(pool.Get(), template, (_, made, _) => BackSceneObject(made), []);
        }
    }

    /// <summary>Destroys all parked objects, at once or one template a frame.</summary>
    public void Destroy(bool async)
    {
        LogUtil.Info("Destroy SceneObjectPool async:{0}", async);
        if (async) AssetManager.Instance.StartTask(DoDestroyTask());
        else SyncDestroy();
    }

    public void SyncDestroy()
    {
        LogUtil.Info("SyncDestroy SceneObjectPool");
        foreach (var pool in poolGroup.Values.Reverse()) pool.Destroy();
        poolGroup.Clear();
    }

    public IEnumerator DoDestroyTask()
    {
        foreach (var pool in poolGroup.Values.Reverse())
        {
            pool.Destroy();
            yield return null;
        }
        poolGroup.Clear();
    }
}
