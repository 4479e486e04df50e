namespace Zolm.Logic;

/// <summary>Rewarded adverts, one at a time. This file shows them and pays their rewards; the one beside it follows the agent.</summary>
public sealed partial class AdvManager : SingletonComponent<AdvManager>
{
    const float RetrySeconds = .5f;
    const float GiveUpSeconds = 10;

    static readonly PerWorld<bool> isInited = new();

    Action? _rewardCallback;
    string _lastScenarioId = "";
    TaskHandle? showTask;

    /// <summary>An advert has been shown and not been paid for yet, so that no stray or repeated notice pays.</summary>
    bool isRewardOwed;

    /// <summary>The advert service has been started.</summary>
    public static bool IsInited { get => isInited.Value; private set => isInited.Value = value; }

    /// <summary>An advert is on screen, or is being waited for.</summary>
    public bool IsShowing { get; private set; }

    public bool DebugMode => AppProperty.GetInt(GameChannelPropertyConf.ToponDebugMode, 1) == 1;

    public string SdkAppId => Setting(GameChannelPropertyConf.ToponSdkAppIdTest, GameChannelPropertyConf.ToponSdkAppIdProd) ?? "";

    public string PlacementId => Setting(GameChannelPropertyConf.ToponPlacementIdTest, GameChannelPropertyConf.ToponPlacementIdProd) ?? "";

    /// <summary>Starts the advert service. The app properties must have loaded.</summary>
    public void InitializeSDK()
    {
        EngineLog.Info($"SDK Start InitializeSdk, isDebug {DebugMode}, SdkAppId {SdkAppId},PlacementId {PlacementId}");
        NativeCodeManager.DoAdvInit(SdkAppId, Platform.ProductName, PlacementId, DeviceUtil.GetDeviceID(), DebugMode);
        IsInited = true;
    }

    /// <summary>
    /// Blocks input and shows an advert. The callback runs once, after the reward is earned; never when no advert comes
    /// within ten seconds, or when a later call takes its place.
    /// </summary>
    public void ShowRewardedAd(string scenarioId, Action? callback)
    {
        SetWaitMask(true);
        EngineLog.Info($"ShowRewardedAd for {scenarioId}");
        (_rewardCallback, _lastScenarioId) = (callback, scenarioId);
        showTask?.Stop();
        showTask = StartTask(IEShowRewardAd(scenarioId));
    }

    /// <summary>
    /// Gives what an advert pays: after one, or at once to who has bought freedom from them, with the points that any other would get.
    /// </summary>
    public void Earn(string scenarioId, Action grant)
    {
        if (!PlayerDataService.HasEnableNoAds())
        {
            ShowRewardedAd(scenarioId, grant);
            return;
        }
        GrantExtraPoints(scenarioId);
        grant();
    }

    /// <summary>Pays the reward of the last advert, once. Some services tell of it only after the advert has closed.</summary>
    public void OnRewardNotifyCallback(string? publisherRevenue, string? currency)
    {
        if (!isRewardOwed)
        {
            EngineLog.Warning("Ignored an advert reward that no advert has earned");
            return;
        }
        isRewardOwed = false;
        showTask?.Stop();
        (AdvRewardReady, AdvRewardReadyBeginTime) = (true, Time.RealTime);
        StartTask(PayReward(publisherRevenue, currency));
    }

    public void OnAdvClosed() => SetWaitMask(false);

    void SetWaitMask(bool isShown)
    {
        IsShowing = isShown;
        UISystemNotify.Instance?.SetPayOperMaskSceneObjectState(isShown);
    }

    string? Setting(string inDebugMode, string otherwise) => AppProperty.GetString(DebugMode ? inDebugMode : otherwise);

    IEnumerator IEShowRewardAd(string scenarioId)
    {
        BuriedPointService.Instance.OnWatchAdvBegin(scenarioId);
        if (TryShow()) yield break;

        var giveUpAt = Time.RealTime + GiveUpSeconds;
        while (Time.RealTime < giveUpAt)
        {
            if (TryShow())
            {
                EngineLog.Info($"Adv Manager IEShowRewardAd retry show ok {scenarioId}");
                yield break;
            }
            // Real time: adverts are offered while the battle stands still, and the mask would then stay for ever.
            for (var retryAt = Time.RealTime + RetrySeconds; Time.RealTime < retryAt;) yield return null;
        }
        GiveUp(scenarioId);
    }

    bool TryShow()
    {
        var isShown = NativeCodeManager.showAd();
        isRewardOwed |= isShown;
        return isShown;
    }

    void GiveUp(string scenarioId)
    {
        EngineLog.Info($"Adv Manager IEShowRewardAd timeout!!! {scenarioId}");
        (_rewardCallback, isRewardOwed) = (null, false);
        SetWaitMask(false);
        NativeCodeManager.loadAd();
        EngineLog.Info("Adv Manager request adv load again!");
        BuriedPointService.Instance.OnWatchAdvNoAdvShow(scenarioId);
    }

    IEnumerator PayReward(string? publisherRevenue, string? currency)
    {
        yield return null;
        SetWaitMask(false);
        if (!string.IsNullOrEmpty(_lastScenarioId))
        {
            BuriedPointService.Instance.OnWatchAdvSuccess(_lastScenarioId, publisherRevenue, currency);
            GrantExtraPoints(_lastScenarioId);
        }
        RunRewardCallback();
    }

    static void GrantExtraPoints(string scenarioId)
    {
        if (!AppSetting.IsEnablePureIAA() || scenarioId == ConstConfTable.GetString(ConstConf.TOPON_ADV_SCENARIO_ID_ADV_POINT)) return;
        var points = ConstConfTable.GetInt(ConstConf.NormalAdvRewardExtraAdvPoint);
        if (points > 0) Purse.Give(ItemConf.AdvPoint, points, LogAction.ClaimBattleResultRewardByAdv, "battleadvextra");
    }

    void RunRewardCallback()
    {
        if (_rewardCallback is not { } callback) return;
        // Cleared first, since the callback may ask for the next advert.
        _rewardCallback = null;
        EngineLog.Info("OnRewardNotifyCallback invoke callback");
        try
        {
            callback();
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Failed to do OnRewardNotifyCallback callback, error: {failure.Message}");
        }
    }
}
