namespace Velk.UI;

/// <summary>Opens, hides and closes panels by class name. It stands on the boot scene and hosts tasks that outlive a panel.</summary>
public sealed partial class UIManager : ComponentBase
{
    const string RootName = "Canvas";

    static readonly PerWorld<UIManager> instance = new();

    readonly Dictionary<string, UIAsset> mapUI = [];
    readonly Queue<UIAsset> loading = [];
    Transform? uiRootTransform;

    public static UIManager Instance { get => instance.Value; private set => instance.Value = value; }

    public Canvas canvas { get; private set; } = null!;

    public Camera camera => GetComponent<Camera>() ?? Camera.Main!;

    /// <summary>Opens the panel on top, in place of an open one of its kind; inside this call if it was ever open before.</summary>
    /// <returns>A task that ends when the panel is there or has failed.</returns>
    public static TaskHandle OpenUIAsync(string uiName, bool autoVisible = true) => Instance.StartTask(Instance.Open(uiName, autoVisible));

    /// <inheritdoc cref="OpenUIAsync(string, bool)"/>
    public static TaskHandle OpenUIAsync<T>(bool autoVisible = true) where T : UIPanelLogic => OpenUIAsync(typeof(T).Name, autoVisible);

    /// <summary>Has the panel's template and pictures made ready, so that its first opening is as quick as any other.</summary>
    public static void Expect<T>() where T : UIPanelLogic => World.Current.Expect(new UIAsset(typeof(T).Name).UITemplate);

    /// <summary>Destroys the panel at the end of the frame, unless it is loading. The close event is fired now, in any case.</summary>
    public static void CloseUI(string name)
    {
        Instance.UnloadUI(name);
        EventManager.FireEvent(ZolmEvent.UICloseEvent, name);
    }

    /// <inheritdoc cref="CloseUI(string)"/>
    public static void CloseUI<T>() where T : UIPanelLogic => CloseUI(typeof(T).Name);

    /// <summary>Closes all panels that lie over an open one, but for another and those that outlive the screens.</summary>
    public static void CloseAllOver(UIPanelLogic panel, UILogic? except = null)
    {
        if (panel.IsClosed) return;
        foreach (var child in panel.Transform.Parent!.Children.Skip(panel.Transform.SiblingIndex + 1).ToList())
        {
            if (child.GetComponent<UIPanelLogic>() is not { OutlivesScreens: false, IsClosed: false } window) continue;
            if (window != except) CloseUI(window.Name);
        }
    }

    /// <summary>Closes all panels that have loaded, hidden ones too, but for the named and those that outlive the screens.</summary>
    public static void CloseAllBut(params string[] names)
    {
        foreach (var record in Instance.mapUI.Values.ToList())
            if (record.LogicScript is UIPanelLogic { OutlivesScreens: false } && !names.Contains(record.Name)) CloseUI(record.Name);
    }

    /// <summary>Makes the panel inactive; it keeps its state.</summary>
    public static void HideUI<T>() where T : UIPanelLogic => RecordOf<T>()?.UISceneObjectInstance?.SetActive(false);

    /// <summary>Open and not hidden.</summary>
    public static bool HasUIOpen<T>() where T : UIPanelLogic => RecordOf<T>() is { UISceneObjectInstance.ActiveSelf: true };

    /// <summary>A hidden panel counts, too.</summary>
    public static bool IsUIOpenOrLoading(string uiName) => Instance.OrNull()?.GetUIAsset(uiName)
        is { UISceneObjectInstance: not null } or { State: UIAssetState.Loading or UIAssetState.ReadyToUse };

    /// <inheritdoc cref="IsUIOpenOrLoading(string)"/>
    public static bool IsUIOpenOrLoading<T>() where T : UIPanelLogic => IsUIOpenOrLoading(typeof(T).Name);

    /// <summary>Names come from tables, too: they can reach the registered panel classes and nothing else.</summary>
    public static Type? PanelClassNamed(string? uiName) =>
        ComponentType.Named(uiName ?? "")?.Type is { } type && type.IsSubclassOf(typeof(UIPanelLogic)) ? type : null;

    public UIAsset? GetUIAsset(string uiName) => mapUI.GetValueOrDefault(uiName);

    public UILogic? GetUILogicScript(string uiName) => GetUIAsset(uiName)?.LogicScript;

    /// <summary>What all panels stand under.</summary>
    public Transform GetUIRootTransform() => uiRootTransform = uiRootTransform.OrNull()
        ?? SceneObject.Find(RootName)?.Transform
        ?? throw new InvalidOperationException($"The scene has no object \"{RootName}\".");

    protected override void OnWake()
    {
        Instance = this;
        SceneObject.KeepAcrossScenes();
        canvas = GetComponent<Canvas>() ?? GetUIRootTransform().GetComponent<Canvas>()!;
    }

    static UIAsset? RecordOf<T>() => Instance.OrNull()?.GetUIAsset(typeof(T).Name);

    IEnumerator Open(string uiName, bool autoVisible)
    {
        EngineLog.Info($"==========> load ui: {uiName}");
        var record = GetUIAsset(uiName) ?? (mapUI[uiName] = new UIAsset(uiName));
        if (record.State != UIAssetState.Loading)
        {
            record.Unload();
            StartTask(Load(record, autoVisible, isAsked: World.Current.Input.IsBeingAnswered));
        }
        // Not "until it is ready": somebody may close the panel before this task has seen it so.
        while (record.State == UIAssetState.Loading) yield return null;
    }

    IEnumerator Load(UIAsset record, bool autoVisible, bool isAsked)
    {
        record.State = UIAssetState.Loading;
        var loader = AssetLoader.LoadAsync(record.UITemplate)!;
        if (!loader.IsCompleted)
        {
            // Each in its turn, or the panel with the most pictures would end up on top.
            loading.Enqueue(record);
            yield return new WaitUntil(() => loader.IsCompleted && loading.Peek() == record);
            loading.Dequeue();
        }
        if (!Instantiate(record, loader.Asset as SceneObject))
        {
            record.State = UIAssetState.Error;
            loader.Release();
            yield break;
        }
        EngineLog.Info($"Load ui {record.Name} async completed");
        record.State = UIAssetState.ReadyToUse;
        record.AssetLoader = loader;
        record.UISceneObjectInstance?.SetActive(autoVisible);

        // A screen that the player has waited for has a mark of its own.
        if (!isAsked && record.UISceneObjectInstance is { } panel && panel.GetComponent<MustBeSeen>() == null)
            panel.AddComponent<MustBeSeen>().ComeAnew(isSurprise: true);
    }

    bool Instantiate(UIAsset record, SceneObject? template)
    {
        if (template == null)
        {
            EngineLog.Error($"Load ui asset template error : {record.UITemplate}");
            return false;
        }
        var instance = record.UISceneObjectInstance = template.CopyTo(GetUIRootTransform(), record.Name);
        record.LogicScript = instance.GetComponent<UIPanelLogic>();
        if (record.LogicScript != null) return true;

        EngineLog.Error(record.Name);
        if (PanelClassNamed(record.Name) is { } type) record.LogicScript = (UILogic)instance.AddComponent(type);
        else EngineLog.Error($"Load ui {record.Name} async error : can not load ui logic script");
        return record.LogicScript != null;
    }

    void UnloadUI(string uiName)
    {
        if (GetUIAsset(uiName) is not { } record)
        {
            // A panel that was placed in the scene by hand.
            GetUIRootTransform().Children.FirstOrDefault(child => child.Name == uiName)?.SceneObject.Destroy();
        }
        else if (record.State == UIAssetState.Loading)
        {
            EngineLog.Error($"Unload ui {uiName} error : why do you want unload a loading ui");
        }
        else if (record.LogicScript is not { CacheInMemory: true })
        {
            if (record.UISceneObjectInstance is { } panel) Afterimage.Leave(panel);
            record.Unload();
            mapUI.Remove(uiName);
            EngineLog.Info($"Unload ui {uiName} completed");
        }
    }
}
