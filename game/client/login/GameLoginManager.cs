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

    State state = State.Idle;

    /// <summary>Why there is an attempt; a failure is answered accordingly.</summary>
    Reason reason = Reason.Launch;

    /// <summary>When an attempt has taken too long, or a pause is over.</summary>
    float dueAt;

    /// <summary>Rises with each change of the state, which makes an attempt's late replies void.</summary>
    int stateChanges;

    int failuresInRow;
    float loggedInAt;
    int briefLinksInRow;

    enum State
    {
        /// <summary>Before the first attempt, and while the dialog waits for the player: nothing is tried behind it.</summary>
        Idle,

        /// <summary>Between two attempts.</summary>
        Pausing,

        Trying,
        LoggedIn,
    }

    enum Reason
    {
        Launch,
        LostLink,
        ByHand,
    }

    static NetClientManager Client => NetClientManager.Instance;

    /// <summary>The current attempt restores a lost login.</summary>
    public bool IsReconnect() => reason != Reason.Launch;

    /// <summary>Begins an attempt, in place of a running one. It reports through <see cref="ZolmEvent.RoleLoginProgress"/>.</summary>
    public void StartLoginFlow(bool reconnect)
    {
        EngineLog.Info($"StartLoginFlow reconnect {reconnect}");
        reason = !reconnect ? Reason.Launch : reason == Reason.ByHand ? Reason.ByHand : Reason.LostLink;
        Enter(State.Trying, loginTimeoutSeconds);
        Client.CloseAll();
        if (reason != Reason.LostLink) CurrentRun.Instance.Leave();
        if (Client.IsLocalPlay)
        {
            ServerMocker.Instance!.MockLogin();
            return;
        }
        if (!AutoLoginByToken()) doLogin();
    }

    /// <summary>For the dialog's button: forgets the last login and goes back to the start screen, which logs in anew.</summary>
    public void DoManuallyReLogin()
    {
        reason = Reason.ByHand;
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

    protected override void OnUpdate()
    {
        switch (state)
        {
            case State.Trying when Time.RealTime >= dueAt:
                Fail(reason == Reason.Launch ? TimedOutKey : LinkLostKey);
                break;
            case State.Pausing when Time.RealTime >= dueAt:
                StartLoginFlow(reconnect: true);
                break;

            // The servers expect a ping in every frame of a silence, until anything comes in.
            case State.LoggedIn when Client.IsWebSocketOk() && Client.IsTooLongTimeNotReceiveServerData(SilentSecondsBeforePing):
                SocketManager.SendReq(_pingReq);
                break;
        }
    }

    static void ListenToMainSocket(string eventType, Action listener) => EventManager.AddListener(eventType, data =>
    {
        if (data.Param1 is (int)SocketId.Main) listener();
    });

    static void ReportProgress(double progress) => EventManager.FireEvent(ZolmEvent.RoleLoginProgress, progress);

    static void ShowNetworkHint(bool isShown) => UISystemNotify.Instance?.NetworkErrorHintCtrl.SceneObject.SetActive(isShown);

    void Enter(State next, float seconds = 0)
    {
        (state, dueAt) = (next, Time.RealTime + seconds);
        stateChanges++;
    }

    void HandlePlayerEnterGameResp(PlayerEnterGameResp resp)
    {
        ReportProgress(.9);
        Role.MyRole.SinkData(resp);
        OnFetchedRoleData();
        ReportProgress(1);
    }

    void OnFetchedRoleData()
    {
        var wasRestored = IsReconnect();
        Enter(State.LoggedIn);
        (reason, _lastLoginByToken, loggedInAt) = (Reason.Launch, false, Time.RealTime);
        if (!wasRestored) return;
        EventManager.FireEvent(ZolmEvent.PlayerDataReadyForReconnectToServer);

        // Answers that the lost link has swallowed never come by themselves.
        MailDataService.Instance.ReqMails();
        PlayerDataService.RequestShopPayData();
        BackpackDataService.ReqAllStageRewardData();
    }

    // Whatever else has lost its link: an attempt ends by its time, and a pause goes on.
    void HandleEventNetworkDisconnectToServer()
    {
        ShowNetworkHint(true);
        if (state == State.LoggedIn) RestoreLink();
    }

    void RestoreLink()
    {
        (reason, failuresInRow) = (Reason.LostLink, 0);

        // A server that takes each login and hangs up at once would otherwise be called without rest.
        briefLinksInRow = Time.RealTime - loggedInAt < SteadyLinkSeconds ? briefLinksInRow + 1 : 0;
        if (briefLinksInRow > MostBriefLinks) AskUnlessPlaying(LinkLostKey);
        else Enter(State.Pausing, Math.Clamp(briefLinksInRow - 1, 0, LongestPauseSeconds));
    }

    void Fail(string textKey)
    {
        if (reason != Reason.LostLink) Ask(textKey);
        else if (++failuresInRow < AutoQuickReconnectRetryCount) Enter(State.Pausing);
        else
        {
            EngineLog.Info("Reach max auto retry count, switch to manually login");
            AskUnlessPlaying(CannotReconnectKey);
        }
    }

    /// <summary>A run needs no server, and the dialog would end it: behind one, the attempts go on.</summary>
    void AskUnlessPlaying(string textKey)
    {
        if (!CurrentRun.Instance.IsUnderWay)
        {
            Ask(textKey);
            return;
        }
        failuresInRow = 0;
        Client.CloseAll();
        Enter(State.Pausing, LongestPauseSeconds);
    }

    void Ask(string textKey)
    {
        Enter(State.Idle);
        ClearCachedLastLoginAccountData();
        SocketMainConnectedThenFirstSendMessage = null;
        Client.CloseAll();
        GuideManager.Instance.ForceEndGuiding();
        UiUtil.ShowManualReLoginHint(LanguageTextManager.GetText(textKey));
    }
}
