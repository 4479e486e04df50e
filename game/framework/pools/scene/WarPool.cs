namespace Velk.Pool;

/// <summary>Where the battle gets its effects and projectiles, and where it gives them back.</summary>
public sealed partial class WarPool : Singleton<WarPool>
{
    static SceneObjectPool WorldPool => WorldSceneObjectPool.Instance.pool;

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
}
