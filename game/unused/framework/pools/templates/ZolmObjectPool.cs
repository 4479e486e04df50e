namespace Velk.Pool;

public enum PoolInflationType
{
    INCREMENT = 0,
    DOUBLE = 1,
}

/// <summary>Marks a copy that belongs to a <see cref="ZolmObjectPool"/>.</summary>
public sealed class PoolSceneObject : Component
{
    public string poolName = "";
    public bool isPooled;
}

/// <summary>Parked copies of one object. The last is never handed out: it is the pattern for more.</summary>
public sealed class ZolmObjectPool
{
    readonly Stack<PoolSceneObject> parked = [];
    readonly string poolName;
    readonly PoolInflationType inflationType;
    readonly Transform? root;
    int objectsInUse;

    public ZolmObjectPool(
        string poolName, SceneObject? poolObjectTemplate, SceneObject rootPoolObj, int initialCount, PoolInflationType type)
    {
        (this.poolName, inflationType) = (poolName, type);
        if (poolObjectTemplate == null)
        {
            EngineLog.Error("[ZolmObjectPool] null pool object template !");
            return;
        }
        root = new SceneObject(poolName + "Pool", rootPoolObj.Transform).Transform;
        var pattern = poolObjectTemplate.CopyTo(root).GetOrAddComponent<PoolSceneObject>();
        pattern.poolName = poolName;
        AddObjectToPool(pattern);
        populatePool(Math.Max(initialCount, 1));
    }

    /// <summary>The number of parked copies.</summary>
    public int Size => parked.Count;

    /// <summary>None only when the pool has no pattern left.</summary>
    public SceneObject? NextAvailableObject(bool autoActive)
    {
        if (Size < 2) populatePool(inflationType == PoolInflationType.DOUBLE ? Size + Math.Max(objectsInUse, 0) : 1);
        if (!parked.TryPop(out var copy)) return null;
        objectsInUse++;
        copy.isPooled = false;
        if (autoActive) copy.SceneObject.SetActive(true);
        return copy.SceneObject;
    }

    public void ReturnObjectToPool(PoolSceneObject po)
    {
        if (po.poolName != poolName)
        {
            EngineLog.Error($"Trying to add object to incorrect pool {po.poolName} {poolName}");
            return;
        }
        objectsInUse--;
        if (po.isPooled) EngineLog.Error($"{po.Name} is already in pool. Why are you trying to return it again? Check usage.");
        else AddObjectToPool(po);
    }

    public void AddObjectToPool(PoolSceneObject po)
    {
        po.SceneObject.SetActive(false);
        po.Name = poolName;
        po.isPooled = true;
        parked.Push(po);
        po.Transform.SetParent(root, keepWorldPlacement: false);
    }

    /// <summary>Parks this many more copies.</summary>
    public void populatePool(int initialCount)
    {
        for (var i = 0; i < initialCount && parked.TryPeek(out var pattern); i++) AddObjectToPool(pattern.CopyTo(root));
    }

    /// <summary>Destroys the parked copies, the pattern too, unless some are still out.</summary>
    public void Destroy()
    {
        if (objectsInUse > 0)
        {
            EngineLog.Error($"Not able to destroy on using pool {poolName}, using count {objectsInUse}");
            return;
        }
        while (parked.TryPop(out var copy)) copy.SceneObject.Destroy();
    }
}
