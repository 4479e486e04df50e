/*
 * Runs the start-up steps in sequence as a coroutine: assets, texts and app properties are each
 * waited for, then come the settings and the SDK, and last the configuration tables. Their
 * progress callback carries on from there, starting the login and, after a short delay, the
 * requests for the player's data.
 */
namespace ScriptsGame.Util;

/// <summary>Gives a scene that starts without the launch its assets, texts, tables, a login and the player's first data.</summary>
public sealed class EditorEnvSetUp : Component
{
    const float SecondsToRequests = .3f;

    protected override void OnWake()
    {
        CurrentRun.Instance.RecordForEditor();
        StartTask(SetUp());
    }

    static IEnumerator SetUp()
    {
        var (assets, texts) = (AssetManager.Instance, LanguageTextLoader.Instance);
        if (!assets.Inited) yield return assets.Initialize(ResourcePathPriorityType.PersistentDataPathPriority);
        if (!texts.IsFinished()) yield return texts.InitLanguageLocaleResourceFile();
        yield return AppPropertyProvider.Instance.Init();
        AppSetting.Instance?.InitKeyChannelProperties();
        AdvManager.Instance.InitializeSDK();
        ConfApiManager.Instance.ParallelInit(LogInWhenLoaded);
    }

    static void LogInWhenLoaded(float progress)
    {
        // Called with progress along the way: .5 returns here, and only 1 lets the steps that need
        // the tables go ahead.
        if (progress < 1) return;
        EngineLog.Error("=========ENV ASSET CONF READY==========");
        BackpackItemConfUtil.InitBackPackItemCompositeData();
        GameLoginManager.Instance.StartLoginFlow(GameLoginManager.Instance.IsReconnect());
        Timer.Instance.AddTimerTask(SecondsToRequests, () =>
        {
            ItemDataService.RequestPlayerWarehouse();
            BackpackDataService.SendProtoBackpackDataReq();
            PlayerDataService.RequestShopPayData();
        });
    }
}
