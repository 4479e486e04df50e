using Zolm.AssetPatch;

namespace Zolm.Logic.Ui;

// The way from the first frame to the home screen. It is walked again after a hot update, and for a login by hand.
public sealed partial class UIGameEnter
{
    const float SecondsBetweenRunRequests = 3;
    const int RunRequestsBeforeTrouble = 5;

    static readonly PerWorld<bool> HasInitConfFiles = new();

    bool isAskingForRun;

    /// <summary>The launch has nothing more to do: it has shown why, or is handing the screen over.</summary>
    bool HasEnded => Trouble.ActiveSelf || UIManager.Instance.GetUILogicScript(nameof(UIGameEnter)) != this;

    public void DoLoginToOurServer() => GameLoginManager.Instance.StartLoginFlow(GameLoginManager.Instance.IsReconnect());

    public IEnumerator Launch()
    {
        BundleStore.EndTrial();
        foreach (var step in new[] { HotUpdate(), CheckBundles(), OpenCommonPanels(), LoadConfiguration(), LogIn(), EnterHome() })
        {
            yield return step;
            if (HasEnded) yield break;
        }
    }

    IEnumerator LaunchOrSayWhyNot()
    {
        // The screen is drawn once before the other bundles are read.
        yield return null;

        // As a task of its own, so that this one goes on when a step throws.
        var launch = StartTask(Launch());
        yield return launch;
        if (launch.Failure is { } failure) yield return ShowDamage(failure.Message);
    }

    // After the hot update, which may bring what is missing. Found later, a gap would be a screen without its pictures.
    IEnumerator CheckBundles()
    {
        if (AssetManager.FindMissingBundle() is not { } missing) yield break;
        LogUtil.Error($"The bundle {missing} is missing or cut off");
        yield return ShowDamage(missing);
    }

    IEnumerator OpenCommonPanels()
    {
        RefreshProgress(.01f);
        UIManager.OpenUIAsync<UICommon>();
        UIManager.OpenUIAsync<UISystemNotify>();
        RefreshProgress(.07f);
        yield return WaitForPanel<UICommon>();
        yield return WaitForPanel<UISystemNotify>();
        FullScreenPanels.ReadAhead();
    }

    IEnumerator LoadConfiguration()
    {
        RefreshProgress(.1f);
        BuriedPointService.Instance.OnGameEnterLoadConfStart();
        if (HasInitConfFiles.Value)
        {
            ShowLoadingInfo(LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_loading));
            RefreshProgress(.3f);
        }
        else
        {
            yield return StartLoadingFiles();
        }
        if (!UIManager.IsUIOpenOrLoading<UIGuide>()) UIManager.OpenUIAsync<UIGuide>();

        var tables = ConfApiManager.Instance;
        yield return new WaitUntil(() => ConfApiManager.hasInit || tables.InitError != null);
        if (tables.InitError != null) yield return ShowDamage(tables.InitError);
        else BuriedPointService.Instance.OnGameEnterLoadConfEnd();
    }

    IEnumerator StartLoadingFiles()
    {
        HasInitConfFiles.Value = true;
        if (!LanguageTextLoader.Instance.IsFinished()) yield return LanguageTextLoader.Instance.InitLanguageLocaleResourceFile();
        RefreshProgress(.11f);
        yield return AppPropertyProvider.Instance.Init();

        ShowLoadingInfo(LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_loading));
        RefreshProgress(.12f);
        AppSetting.Instance?.InitKeyChannelProperties();
        AdvManager.Instance.InitializeSDK();
        ConfApiManager.Instance.ParallelInit(loaded =>
        {
            if (loaded < 1) return;
            BackpackItemConfUtil.InitBackPackItemCompositeData();
            RefreshProgress(.3f);
        });
    }

    // A login that fails opens its own dialog, whose button opens this panel anew.
    IEnumerator LogIn()
    {
        RefreshProgress(.4f);
        if (!AppStageEditor.IsEnableStageEditor()) DoLoginToOurServer();
        yield return new WaitUntil(() => playerDataReady);

        BuriedPointService.Instance.OnLogin();
        RefreshProgress(.6f);
        PlayerDataService.RequestShopPayData();
        RefreshProgress(.8f);
        yield return FetchRun();
        BackpackDataService.ReqAllStageRewardDataIfNeeded();
    }

    // A request that meets a lost connection is dropped, so one is not enough. The player may quit, but needn't: the asking goes on.
    IEnumerator FetchRun()
    {
        isAskingForRun = true;
        var requests = 0;
        do
        {
            if (requests++ == RunRequestsBeforeTrouble) ShowTrouble(NoAnswerKey);
            BackpackDataService.SendProtoBackpackDataReq();
            yield return WaitAtMost(SecondsBetweenRunRequests, () => BackpackDataService.LatestBackpackData != null);
        }
        while (BackpackDataService.LatestBackpackData == null);
        isAskingForRun = false;
        Trouble.SetActive(false);
    }

    void AskForRunAgain(EventData _)
    {
        if (isAskingForRun) BackpackDataService.SendProtoBackpackDataReq();
    }

    IEnumerator EnterHome()
    {
        RefreshProgress(1);
        yield return PanelChallengeCtrl.PreloadOngoingStage();
        yield return new WaitUntil(() => Walk.HasCaughtUp);
        if (UIManager.HasUIOpen<UIBackPackBattleRoundHome>()) UIManager.CloseUI<UIBackPackBattleRoundHome>();
        UiUtil.CloseConflictUIForEnterBattleShop();

        // This screen stays until the next one is there, so that no frame is empty.
        BundleStore.BeginTrial();
        UIManager.OpenUIAsync<UIGameHome>();
        yield return WaitForPanel<UIGameHome>();
        if (HasEnded) yield break;
        UIManager.CloseUI<UIGameEnter>();
        BuriedPointService.Instance.OnDeviceEnterHome();
    }

    IEnumerator WaitForPanel<T>() where T : UIPanelLogic
    {
        var panel = UIManager.Instance.GetUIAsset(typeof(T).Name)!;
        yield return new WaitUntil(() => panel.State != UIAssetState.Loading);
        if (panel.State == UIAssetState.Error) yield return ShowDamage(panel.UITemplate);
    }

    IEnumerator ShowDamage(string cause)
    {
        // The first fault tells what to do; by the next one its patches are gone.
        if (Trouble.ActiveSelf) yield break;
        if (!HasInitConfFiles.Value) yield return LanguageTextLoader.Instance.InitLanguageLocaleResourceFile();
        if (Platform.Current.HasRunOutOfMemory)
        {
            ShowTrouble(LanguageKeysConst.ui_text_start_no_memory);
            yield break;
        }
        ShowTrouble(BundleStore.DropPatches() ? LanguageKeysConst.ui_text_start_damaged_update : DamagedFilesKey, cause);
    }

    // In real time: a login by hand may begin in a paused battle.
    static WaitUntil WaitAtMost(float seconds, Func<bool> condition)
    {
        var end = Time.RealTime + seconds;
        return new WaitUntil(() => condition() || Time.RealTime >= end);
    }
}
