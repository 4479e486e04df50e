namespace Velk.Pool;

/// <summary>The base of a pooled object's behaviour. It stands on the top object and rests while that is parked.</summary>
public partial class PooledEntityComponent : FrameRelay
{
    bool hasInit;

    protected bool enableUpdate { get; set; } = true;

    /// <summary>Each time the object is handed out, new or reused.</summary>
    public virtual void OnSpawnFromPool() => enableUpdate = true;

    /// <summary>Each time the object is returned.</summary>
    public virtual void OnBackToPool()
    {
        enableUpdate = false;
        OnReset();
    }

    protected virtual void OnAwake() { }

    /// <summary>Before the first update of the object's life, not of each use.</summary>
    protected virtual void OnInit() { }

    /// <summary>Every frame while the object is handed out and active.</summary>
    protected new virtual void OnUpdate() { }

    /// <summary>At each return: the place to clear what this use has left.</summary>
    protected virtual void OnReset() { }

    protected sealed override void OnWake() => OnAwake();

    private protected sealed override void OnFrame()
    {
        if (!enableUpdate) return;
        if (!hasInit)
        {
            hasInit = true;
            OnInit();
        }
        OnUpdate();
    }
}

/// <summary>Takes the engine's update hook, so that <see cref="PooledEntityComponent"/> can offer its own under the same name.</summary>
public abstract class FrameRelay : Component
{
    protected sealed override void OnUpdate() => OnFrame();

    private protected abstract void OnFrame();
}
