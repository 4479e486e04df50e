namespace Velk.Pool;

/// <summary>Gives its object back to the world's pool when its time is up.</summary>
public sealed class DelayDestroyToPool : Countdown
{
    /// <summary>Destroys the object instead of parking it.</summary>
    public bool forceDestroyFlag;

    public event Action? OnBeforeDestroy;

    protected override void TakeAway()
    {
        OnBeforeDestroy?.Invoke();
        WorldSceneObjectPool.Instance.pool.BackSceneObject(SceneObject, forceDestroyFlag);
        SceneObject.SetActive(false);
    }
}
