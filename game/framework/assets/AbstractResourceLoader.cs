namespace Velk.Asset;

/// <summary>
/// Loads one thing once for all who ask for it. Each request holds one reference; a task may yield the loader to wait for it.
/// A loader is never reused for another load, so neither a late task nor a late release can reach somebody else's asset.
/// </summary>
public abstract partial class AbstractResourceLoader : IWaitable
{
    readonly List<ResourceLoaderCallback> afterFinishedCallbacks = [];
    TaskHandle? task;
    TaskHandle? load;
    bool isDisposed;

    /// <summary>Hears the result, or none after a failure, with the arguments of its own request.</summary>
    public delegate void LoaderDelgate(AbstractResourceLoader loader, object? resultObject, object[] arguments);

    /// <summary>The last moment at which the result can be used.</summary>
    public event Action? DisposeEvent;

    public string Url { get; private set; } = "";

    /// <summary>None while loading, after a failure and once the loader has been freed.</summary>
    public object? ResultObject { get; private set; }

    /// <summary>The load has ended, with or without a result.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>Nobody holds the loader any more: it waits to be freed.</summary>
    public bool IsReadyDisposed { get; private set; }

    public int RefCount { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public virtual float Progress { get; protected set; }

    public float InitTiming { get; private set; } = -1;
    public float FinishTiming { get; private set; } = -1;

    bool IWaitable.IsDone => IsCompleted;

    /// <summary>The type that the first request asked for, if any.</summary>
    protected Type? LoadAssetType { get; private set; }

    /// <summary>Calls back on completion, in the order of adding; at once if the load has completed already.</summary>
    public void AddCallback(LoaderDelgate? callback, object[] paras)
    {
        if (callback == null) return;
        if (!IsCompleted)
        {
            afterFinishedCallbacks.Add(new ResourceLoaderCallback(callback, paras));
            return;
        }
        if (ResultObject == null) EngineLog.Error($"Null ResultAsset {Url}");
        callback(this, ResultObject, paras);
    }

    /// <summary>Gives back the reference of one request. Ten seconds after the last, what was loaded is destroyed.</summary>
    public void Release()
    {
        // A relaunch frees loaders under their holders' hands.
        if (isDisposed) return;
        if (IsReadyDisposed) EngineLog.Error($"[{GetType().Name}]Too many dipose! {Url}, Count: {RefCount}");
        if (--RefCount > 0) return;
        if (RefCount < 0)
        {
            EngineLog.Error($"[{GetType().FullName}]RefCount< 0, {GetType().Name} : {Url}, NowRefCount: {RefCount}, Will be fix to 0");
            RefCount = 0;
        }
        ResourceLoaderManager.MarkResourceLoaderAsUnUsed(this);
        IsReadyDisposed = true;
        OnReadyDisposed();
    }

    internal void Init(string url, Type? assetType)
    {
        Url = url;
        LoadAssetType = assetType;
        InitTiming = Time.RealTime;
        task = AssetManager.Instance.StartTask(LoadAndFinish());
    }

    internal void Retain()
    {
        RefCount++;
        if (IsReadyDisposed) Revive();
    }

    /// <summary>A load that still runs is cut off: its callbacks are dropped, and whoever polls it finds it failed.</summary>
    internal void Dispose()
    {
        isDisposed = true;
        task?.Stop();
        load?.Stop();
        afterFinishedCallbacks.Clear();
        if (!IsCompleted && !World.Current.IsQuitting)
            EngineLog.Error($"[{GetType().Name}:Dispose] Bug: not completed state to dispose Url: {Url}, Cur RefCount: {RefCount}");
        try
        {
            DisposeEvent?.Invoke();
        }
        finally
        {
            IsCompleted = true;
            ResultObject = null;
            DoDispose();
        }
    }

    /// <summary>The last holder has let go.</summary>
    protected virtual void OnReadyDisposed()
    {
    }

    /// <summary>A new request has come before the loader was freed.</summary>
    protected virtual void Revive()
    {
        IsReadyDisposed = false;
        if (LogUtil.IsDebugEnable) EngineLog.Info($"[{GetType().Name}] revive {Url}, RefCount: {RefCount}");
    }

    /// <summary>The load as a task. It hands what it has loaded to <paramref name="succeed"/>; ending without that is failing.</summary>
    protected abstract IEnumerator Load(Action<object> succeed);

    /// <summary>Frees what the loader holds, whether or not the load has ended.</summary>
    protected abstract void DoDispose();

    IEnumerator LoadAndFinish()
    {
        // As a task of its own, so that a load that throws is a load that has failed.
        yield return load = AssetManager.Instance.StartTask(Load(result => ResultObject = result));
        FinishTiming = Time.RealTime;
        Progress = 1;
        IsCompleted = true;
        for (var i = 0; i < afterFinishedCallbacks.Count; i++) CallBack(afterFinishedCallbacks[i]);
        afterFinishedCallbacks.Clear();
    }

    // One that throws must not leave the others waiting.
    void CallBack(ResourceLoaderCallback waiting)
    {
        try
        {
            waiting.Callback(this, ResultObject, waiting.Arguments);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, $"A callback of the load of {Url}");
        }
    }

    readonly record struct ResourceLoaderCallback(LoaderDelgate Callback, object[] Arguments);
}
