namespace Velk.UI;

/// <summary>Turns the engine's hooks into a panel's.</summary>
public abstract partial class UILogic : ComponentBase
{
    /// <summary>Closing leaves such a panel as it is.</summary>
    public bool CacheInMemory;

    /// <summary>Closed or replaced in this frame, at whose end it is destroyed. It neither starts nor hears anything any more.</summary>
    public bool IsClosed { get; internal set; }

    /// <summary>Once: the place to <c>Listen</c>.</summary>
    public virtual void OnUIAwake() { }

    public virtual void OnUIEnable() { }

    /// <summary>Once, before the first update.</summary>
    public virtual void OnUIStart() { }

    public virtual void OnUIUpdate() { }

    public virtual void OnUIDisable() { }

    /// <summary>
    /// Once. When an open panel is opened again the new one has woken by now,
    /// so clear a static reference only if it still points here.
    /// </summary>
    public virtual void OnUIDestroy() { }

    protected sealed override void OnWake() => OnUIAwake();
    protected sealed override void OnEnable() => OnUIEnable();

    protected sealed override void OnStart()
    {
        if (!IsClosed) OnUIStart();
    }

    protected sealed override void OnUpdate()
    {
        if (!IsClosed) OnUIUpdate();
    }

    protected sealed override void OnDisable() => OnUIDisable();
    protected sealed override void OnDestroy() => OnUIDestroy();
}
