namespace Velk.Pool;

/// <summary>Gives its object back to the world's pool after some game time, counted anew from each activation.</summary>
public sealed class DelayDestroyToPool : Component
{
    /// <summary>Destroys the object instead of parking it.</summary>
    public bool forceDestroyFlag;

    public float delayTime = 2;

    float dueTime;
    bool isCounting;

    public event Action? OnBeforeDestroy;

    /// <summary>Setting it starts the countdown again.</summary>
    public float DelayTime
    {
        get => delayTime;
        set
        {
            delayTime = value;
            StartCountdown();
        }
    }

    /// <summary>
    /// Gives the whole object back without waiting. It hides the engine's method on purpose: as an override,
    /// <see cref="EngineObject.Destroy"/> would park the object instead of taking the countdown off it.
    /// </summary>
    public new void DestroyNow()
    {
        isCounting = false;
        OnBeforeDestroy?.Invoke();
        WorldSceneObjectPool.Instance.pool.BackSceneObject(SceneObject, forceDestroyFlag);
        SceneObject.SetActive(false);
    }

    protected override void OnEnable() => StartCountdown();

    protected override void OnUpdate()
    {
        if (isCounting && Time.GameTime > dueTime) DestroyNow();
    }

    void StartCountdown() => (isCounting, dueTime) = (true, Time.GameTime + delayTime);
}
