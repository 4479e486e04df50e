using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic;

using Zolm.Role;

/// <summary>
/// Logs in, by the local game server, the cached token or the login server, and keeps the link alive afterwards.
/// This file begins, ends and repeats attempts; the one beside it holds the steps of an attempt on a remote server.
/// </summary>
public sealed partial class GameLoginManager : SingletonComponent<GameLoginManager>
{
    const int loginTimeoutSeconds = 20;
    const int AutoQuickReconnectRetryCount = 3;
    const int SilentSecondsBeforePing = 10;

    /// <summary>A link that is lost sooner than this after its login was never really restored.</summary>
    const float SteadyLinkSeconds = 10;

    const int LongestPauseSeconds = 10;

    /// <summary>After so many, it may be another program with this account that ends them, and is itself thrown out each time.</summary>
    const int MostBriefLinks = 5;

    const string CannotReconnectKey = LanguageKeysConst.ui_text_login_cannot_reconnect;
    const string LinkLostKey = LanguageKeysConst.ui_text_login_link_lost;
    const string TimedOutKey = LanguageKeysConst.ui_text_login_timed_out;
    const string NoLinkKey = LanguageKeysConst.ui_text_login_no_link;
    const string RefusedKey = LanguageKeysConst.ui_text_login_refused;

    readonly PingReq _pingReq = new();
    TimerTask? roleLoginTimerTask;
    int AutoQuickReconnectRetriedNumber;
    bool ManuallyLogin;
    bool _reconnectFlag;
    bool _connectionToServerOk;

    /// <summary>Stays set while the dialog is shown, so that nothing reconnects behind it.</summary>
    bool logining;

    /// <summary>Rises whenever an attempt ends, which makes its late replies void.</summary>
    int attempt;

    float loggedInAt;
    int briefLinksInRow;

    static NetClientManager Client => NetClientManager.Instance;

    /// <summary>The current attempt restores a lost login.</summary>
    public bool IsReconnect() => _reconnectFlag;

    [Offered] public string GetChannelId() => AppChannelConst.ChannelId;

    /// <summary>Begins an attempt, in place of a running one. It reports through <see cref="ZolmEvent.RoleLoginProgress"/>.</summary>
    public void StartLoginFlow(bool reconnect)
    {
        EngineLog.Info($"StartLoginFlow reconnect {reconnect}");
        _connectionToServerOk = false;
        _reconnectFlag = reconnect;
        if (reconnect && !ManuallyLogin && AutoQuickReconnectRetriedNumber++ >= AutoQuickReconnectRetryCount)
        {
            EngineLog.Info("Reach max auto retry count, switch to manually login");
            AskUnlessPlaying(CannotReconnectKey);
            return;
        }

        logining = true;
        EndAttempt();
        Client.Close(SocketId.Main);
        roleLoginTimerTask = Timer.Instance.AddTimerTask(loginTimeoutSeconds, () => Fail(_reconnectFlag ? LinkLostKey : TimedOutKey));
        if (Client.IsLocalPlay)
        {
            ServerMocker.Instance!.MockLogin();
            return;
        }
        if (!reconnect || ManuallyLogin) SharedRuns.CloseQuitRun();
        if (!AutoLoginByToken()) doLogin();
    }

    /// <summary>For the dialog's button: forgets the last login and goes back to the start screen, which logs in anew.</summary>
    public void DoManuallyReLogin()
    {
        ManuallyLogin = _reconnectFlag = true;
        briefLinksInRow = 0;
        ClearCachedLastLoginAccountData();

        // Under the new home screen a replay would play on, and a window would show again as soon as a run hides that screen.
        BackpackDataService.ClearCachedBattleResultNotifyData();
        UIManager.CloseAllBut(nameof(UIGameEnter), nameof(UIGameHome));
        UIManager.OpenUIAsync<UIGameEnter>();
    }

    public void ClearCachedLastLoginAccountData() => LoginCache.Clear();

    protected override void OnWake()
    {
        LogUtil.Debug("GameLoginManager awake");
        ZolmDataResponse.AddCallback<AuthenticateResp>(HandleAuthenticateResp);
        ZolmDataResponse.AddCallback<PlayerEnterGameResp>(HandlePlayerEnterGameResp);
        ListenToMainSocket(ZolmEvent.EventNetworkConnectToServer, () => HandleSocketOpened(isFirstOpen: true));
        ListenToMainSocket(ZolmEvent.EventNetworkReconnectToServer, () => HandleSocketOpened(isFirstOpen: false));
        ListenToMainSocket(ZolmEvent.EventNetworkDisconnectToServer, HandleEventNetworkDisconnectToServer);
    }

    // The servers expect a ping in every frame of a silence, until anything comes in.
    protected override void OnUpdate()
    {
        if (_connectionToServerOk && Client.IsWebSocketOk() && Client.IsTooLongTimeNotReceiveServerData(SilentSecondsBeforePing))
            SocketManager.SendReq(_pingReq);
    }

    static void ListenToMainSocket(string eventType, Action listener) => EventManager.AddListener(eventType, data =>
    {
        if (data.Param1 is (int)SocketId.Main) listener();
    });

    static void ReportProgress(double progress) => EventManager.FireEvent(ZolmEvent.RoleLoginProgress, progress);

    static void ShowNetworkHint(bool isShown) => UISystemNotify.Instance?.NetworkErrorHintCtrl.SceneObject.SetActive(isShown);

    void HandlePlayerEnterGameResp(PlayerEnterGameResp resp)
    {
        ReportProgress(.9);
        Role.MyRole.SinkData(resp);
        OnFetchedRoleData();
        ReportProgress(1);
    }

    void OnFetchedRoleData()
    {
        var wasRestored = _reconnectFlag;
        EndAttempt();
        logining = _reconnectFlag = _lastLoginByToken = ManuallyLogin = false;
        _connectionToServerOk = true;
        loggedInAt = Time.RealTime;
        if (!wasRestored) return;
        EventManager.FireEvent(ZolmEvent.PlayerDataReadyForReconnectToServer);

        // Answers that the lost link has swallowed never come by themselves.
        MailDataService.Instance.ReqMails();
        PlayerDataService.RequestShopPayData();
        BackpackDataService.ReqAllStageRewardData();
    }

    void HandleEventNetworkDisconnectToServer()
    {
        ShowNetworkHint(true);
        if (!logining) DoAutoQuickReconnect();
    }

    void DoAutoQuickReconnect()
    {
        AutoQuickReconnectRetriedNumber = 0;

        // A server that takes each login and hangs up at once would otherwise be called without rest.
        briefLinksInRow = Time.RealTime - loggedInAt < SteadyLinkSeconds ? briefLinksInRow + 1 : 0;
        var pauseSeconds = Math.Min(briefLinksInRow - 1, LongestPauseSeconds);
        if (briefLinksInRow > MostBriefLinks) AskUnlessPlaying(LinkLostKey);
        else if (pauseSeconds > 0) roleLoginTimerTask = Timer.Instance.AddTimerTask(pauseSeconds, () => StartLoginFlow(reconnect: true));
        else StartLoginFlow(reconnect: true);
    }

    /// <summary>A run needs no server, and the dialog would end it: behind one, the attempts go on.</summary>
    void AskUnlessPlaying(string textKey)
    {
        logining = true;
        if (!SharedRuns.IsPlaying)
        {
            ProcessLoginFail(forceManuallyLogin: true, textKey);
            return;
        }
        EndAttempt();
        Client.Close(SocketId.Main);
        AutoQuickReconnectRetriedNumber = 0;
        roleLoginTimerTask = Timer.Instance.AddTimerTask(LongestPauseSeconds, () => StartLoginFlow(reconnect: true));
    }

    void Fail(string textKey) => ProcessLoginFail(forceManuallyLogin: false, textKey);

    void ProcessLoginFail(bool forceManuallyLogin, string textKey)
    {
        if (_reconnectFlag && !ManuallyLogin && !forceManuallyLogin)
        {
            StartLoginFlow(reconnect: true);
            return;
        }
        EndAttempt();
        ClearCachedLastLoginAccountData();
        SocketMainConnectedThenFirstSendMessage = null;
        Client.Close(SocketId.Main);
        GuideManager.Instance.ForceEndGuiding();
        UiUtil.ShowManualReLoginHint(LanguageTextManager.GetText(textKey));
    }

    void EndAttempt()
    {
        attempt++;
        Timer.Instance.CancelTimerTask(roleLoginTimerTask);
    }
}
