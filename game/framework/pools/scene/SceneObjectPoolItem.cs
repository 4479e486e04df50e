namespace Velk.Pool;

/// <summary>The record that owns one object of a <see cref="SceneObjectPool"/>.</summary>
public sealed class SceneObjectPoolItem : AbstractSimpleObjectPoolItem
{
    SceneObject? copiedFrom;

    public string template { get; internal set; } = "";

    /// <summary>None until the template has loaded.</summary>
    public SceneObject? go { get; private set; }

    public SimpleObjectPool<SceneObjectPoolItem>? pool { get; internal set; }

    /// <summary>Those of the object itself; its children's are not told.</summary>
    public PooledEntityComponent[] entityBehaviors { get; private set; } = [];

    /// <summary>A relaunch destroys the template, and with it the pictures of all its copies.</summary>
    internal bool IsUsable => go != null && copiedFrom != null;

    public override void OnBackToPool()
    {
        if (go == null) return;
        foreach (var entity in entityBehaviors) entity.OnBackToPool();
        go.SetActive(false);
    }

    public override void OnPoolDestroy()
    {
        go?.Destroy();
        pool = null;
    }

    internal void MakeObject(SceneObject original, Transform parent)
    {
        go?.Destroy();
        copiedFrom = original;
        go = original.CopyTo(parent);
        go.AddComponent<SceneObjectPoolItemTag>().poolItem = this;
        entityBehaviors = [.. go.GetComponents<PooledEntityComponent>()];
    }
}

/// <summary>Leads from a pooled object back to its record. A copy of the object has none, and so is not pooled.</summary>
public sealed class SceneObjectPoolItemTag : Component
{
    public SceneObjectPoolItem? poolItem { get; internal set; }
}
