/// <summary>The bridge to the advert agent: calls go out as methods and come back as texts, "name:first,second".</summary>
public sealed class NativeCodeManager : Component
{
    const string ObjectName = "GameManagers";

    static readonly PerWorld<NativeCodeManager?> Existing = new();
    static readonly PerWorld<bool> HasInitialized = new();
    static readonly PerWorld<IAdvertAgent> serverConfAgent = new(() => new DesktopAdvertAgent());

    readonly Dictionary<string, Action<string[]>> _functions = [];

    public static NativeCodeManager Instance => Existing.Value = Existing.Value.OrNull()
        ?? (SceneObject.Find(ObjectName) ?? new SceneObject(ObjectName)).GetOrAddComponent<NativeCodeManager>();

    /// <summary>A build with a real service sets it before the launch.</summary>
    public static ref IAdvertAgent ServerConfAgent => ref serverConfAgent.Value;

    /// <summary>Starts the advert service, once a run.</summary>
    public static void DoAdvInit(string advAppId, string appName, string advPlacementId, string userId, bool debug)
    {
        if (HasInitialized.Value) return;
        HasInitialized.Value = true;
        ServerConfAgent.InitAdv(advAppId, appName, advPlacementId, userId, debug);
    }

    /// <summary>True when an advert is being shown.</summary>
    public static bool showAd() => ServerConfAgent.ShowRewardAdv();

    public static void loadAd() => ServerConfAgent.LoadRewardAdv();

    /// <exception cref="ArgumentException">The name has a handler already.</exception>
    public void AddNativeFunctionCallback(string functionTag, Action<string[]> handler)
    {
        EngineLog.Info($"====AddNativeFunctionCallback======{functionTag}");
        _functions.Add(functionTag, handler);
    }

    /// <summary>The agent's way back. A text without a colon is ignored.</summary>
    public void OnNativeMessage(string arg)
    {
        EngineLog.Info($"OnNativeMessage {arg}");
        if (arg.Split(':') is not [var name, var arguments, ..]) return;
        if (_functions.TryGetValue(name, out var handler)) handler(arguments.Split(','));
        else EngineLog.Error($"Not found native callback handler for message:{name}");
    }

    // The handlers are registered once a run and must outlive the scene.
    protected override void OnWake() => SceneObject.KeepAcrossScenes();
}
