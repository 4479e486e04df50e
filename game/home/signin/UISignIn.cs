using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The calendar of the first week. Once a calendar day the next leaf is signed; an advert makes up for a day missed.</summary>
public sealed class UISignIn : UIPanelLogic
{
    public const int Days = 7;

    public Transform root = null!;
    public Button ButtonClose = null!;
    public Button ButtonClose2 = null!;
    public SignInItemCtrl Day1Ctrl = null!;
    public SignInItemCtrl Day2Ctrl = null!;
    public SignInItemCtrl Day3Ctrl = null!;
    public SignInItemCtrl Day4Ctrl = null!;
    public SignInItemCtrl Day5Ctrl = null!;
    public SignInItemCtrl Day6Ctrl = null!;
    public SignInItemCtrl Day7Ctrl = null!;
    public Label TextToday = null!;
    public Button ButtonSignIn = null!;
    public LocalizationText TextButtonSignIn = null!;
    public Button ButtonBuQian = null!;
    public HappyHop Signer = null!;

    (int Date, int Day) shown;

    /// <summary>The leaf to sign today or, once that is done, the last one signed.</summary>
    public static int Today => Math.Min(Player.GetDayOfTodaysSignIn(), Days);

    static PlayersBean Player => MockDb.GetPlayersBean();

    static bool IsWeekSigned => Player.GetNextDayToSignInSeqId() > Days;

    static bool CanMakeUp => !IsWeekSigned && Player.HasSignInMakeUpChance();

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose, ButtonClose2);
        PlayerDataService.InitSignInData();
        ButtonSignIn.OnTap(DoSignInToday);
        ButtonBuQian.OnTap(DoSignInMakeUp);
    }

    public override void OnUIEnable()
    {
        PopIn(root);
        ShowToday();
    }

    public override void OnUIUpdate()
    {
        if (shown != (DateUtil.dayInt(), Today)) ShowToday();
    }

    public override void OnUIDestroy()
    {
        // The start of a run and a new login close this window, too, and quick clicks open it anew. An offer would lie over what comes.
        if (World.Current.IsQuitting || UIManager.IsUIOpenOrLoading<UISignIn>()) return;
        if (UIManager.IsUIOpenOrLoading<UIBackPackBattleRoundHome>() || UIManager.IsUIOpenOrLoading<UIGameEnter>()) return;
        NewFunctionUtil.AutoPopNewFunctionUIOrPayGiftPackage();
    }

    public void ShowRewards()
    {
        for (var day = 1; day <= Days; day++) ShowRewardItem(CheckInServerOpenConfTable.Instance.Dict[day], day);
        TextToday.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_signin_the_day_today, Today) ?? "";
    }

    public void ShowRewardItem(CheckInServerOpenConf row, int day) => GetSignInItemCtrl(day)?.RefreshUI(day, row);

    public SignInItemCtrl? GetSignInItemCtrl(int day) =>
        day is >= 1 and <= Days ? new[] { Day1Ctrl, Day2Ctrl, Day3Ctrl, Day4Ctrl, Day5Ctrl, Day6Ctrl, Day7Ctrl }[day - 1] : null;

    public void RefreshSignInButtonState()
    {
        var isDone = IsWeekSigned || Player.HasTodayOperAutoSignIn();
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonSignIn, isDone);
        TextButtonSignIn.SetLanguageKey(
            isDone ? LanguageKeysConst.ui_text_hint_content_today_already_signin : LanguageKeysConst.ui_text_hint_content_signin);
    }

    public void RefreshSignInMakeUpButtonState() => ButtonBuQian.SceneObject.SetActive(CanMakeUp);

    public void DoSignInToday()
    {
        if (Player.HasTodayOperAutoSignIn()) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_please_signin_tomorrow);
        else DoSignInForDaySeqId(Player.GetNextDayToSignInSeqId());
    }

    public void DoSignInForDaySeqId(int day)
    {
        if (GetSignInItemCtrl(day) is { } leaf)
        {
            leaf.DoSignIn();
            Signer.Play();
        }
        RefreshSignInButtonState();
        RefreshSignInMakeUpButtonState();
    }

    public void DoSignInMakeUp()
    {
        if (!CanMakeUp) return;
        var day = Player.GetNextDayToSignInSeqId();
        if (Player.GetTodaySignInDaySeqId() < day) LogUtil.Info("Bug: should not happen!");
        else AdvManager.Instance.ShowRewardedAd(ConstConfTable.GetString(ConstConf.TOPON_ADV_SCENARIO_ID_SIGNIN_BUQIAN), Sign);

        void Sign() => DoSignInForDaySeqId(day);
    }

    void ShowToday()
    {
        shown = (DateUtil.dayInt(), Today);
        ShowRewards();
        RefreshSignInButtonState();
        RefreshSignInMakeUpButtonState();
    }
}
