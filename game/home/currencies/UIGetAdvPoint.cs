using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>The television: each advert earns points, a row of them a bonus, and now and then it needs a rest.</summary>
public sealed class UIGetAdvPoint : UIPanelLogic
{
    const int AdvertsBetweenPauses = 5;
    const int PauseSeconds = 600;

    /// <summary>With a longer row, the lamps would lie on each other.</summary>
    const int MostLamps = 6;

    public Transform RootTransform = null!;
    public Button ButtonClose = null!;
    public Button ButtonGotAdv = null!;
    public Label TextAdvPointNum = null!;
    public Label TextExtraTotalAdvNum = null!;
    public Slider SliderExtraReward = null!;
    public Label TextSliderProgress = null!;
    public Transform Lamps = null!;
    public MultiForOneObject LampGo = null!;
    public SceneObject Programme = null!;
    public SceneObject LeftTimeHintGo = null!;
    public Label TextHintFreeTime = null!;
    public SceneObject yanhuaGo = null!;
    public HappyHop Viewer = null!;
    public GameResCtrl? gameResCtrl;

    bool _needToEnableUIHomeEffectOnClose;
    long shownSeconds;

    static int Watched => MockDb.GetPlayersBean().totalWatchAdvCount;

    static int Points => ConstConfTable.GetInt(ConstConf.AdvPointRewardToSingleAdv);

    static int Bonus => ConstConfTable.GetInt(ConstConf.AdvPointExtraRewards);

    static int BonusPeriod => ConstConfTable.GetInt(ConstConf.AdvPointExtraRewardsNeedCount);

    /// <summary>What is left of the pause.</summary>
    public static long GetLeftSecondsToFreeClaim()
    {
        if (Watched <= 0 || Watched % AdvertsBetweenPauses != 0) return 0;
        var elapsed = DateUtil.CurrentTimeMillis() - PlayerDataService.GetPlayerLastWatchAdvTimeMs();
        return Math.Max(0, PauseSeconds - elapsed / TimeSpan.MillisecondsPerSecond);
    }

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        ButtonGotAdv.OnTap(Watch);
    }

    public override void OnUIEnable()
    {
        _needToEnableUIHomeEffectOnClose = UIEffectManagerCtrl.Instance?.IsUIHomeEffectEnableShow() == true;
        UIEffectManagerCtrl.Instance?.StopUIHomeEffectShow();
        gameResCtrl?.SetNeedAdjustAdvPointSortingLayer(true);
        RefreshContent();
        PopIn(RootTransform);
        RefreshHintFreeTime();
    }

    public override void OnUIUpdate() => RefreshHintFreeTime();

    public override void OnUIDisable()
    {
        if (_needToEnableUIHomeEffectOnClose) UIEffectManagerCtrl.Instance?.EnableUIHomeEffectShow();
    }

    /// <summary>Pays for an advert that has been watched, also if the window has gone meanwhile.</summary>
    public void ClaimAdvReward()
    {
        PlayerDataService.IncreasePlayerWatchAdvCounterStat();
        var earnsBonus = BonusPeriod > 0 && Watched % BonusPeriod == 0;
        Purse.Give(ItemConf.AdvPoint, Points + (earnsBonus ? Bonus : 0), LogAction.ClaimBattleResultRewardByAdv, "battleadv");
        if (!IsRunning) return;

        Gains.FlyFrom(Programme.Transform);
        yanhuaGo.SetActive(earnsBonus);
        Viewer.Play();
        RefreshSliderState();
    }

    public void RefreshContent()
    {
        RefreshSliderState();
        TextAdvPointNum.Text = $"{Points}";
        TextExtraTotalAdvNum.Text = $"{Bonus}";
    }

    /// <summary>Shows how near the bonus is.</summary>
    public void RefreshSliderState()
    {
        var period = Math.Max(BonusPeriod, 0);
        var progress = period == 0 ? 0 : Watched % period;
        SliderExtraReward.Value = period == 0 ? 0 : (float)progress / period;
        TextSliderProgress.Text = $"{progress}/{period}";

        UiUtil.RemoveAllChildren(Lamps, immediate: true);
        for (var place = 0; place < period && period <= MostLamps; place++)
        {
            var lamp = LampGo.CopyTo(Lamps);
            lamp.Transform.AnchoredPosition = new Vector2(Lamps.Width * (place + 1) / period, 0);
            lamp.SetObjectIndex(place < progress ? 1 : 0);
            lamp.SceneObject.SetActive(true);
        }
    }

    public void RefreshHintFreeTime()
    {
        var seconds = GetLeftSecondsToFreeClaim();
        if (seconds > 0 && seconds != shownSeconds) TextHintFreeTime.Text = DateUtil.GetLeftDayOrTime(seconds);
        shownSeconds = seconds;
        LeftTimeHintGo.SetActive(seconds > 0);
        Programme.SetActive(seconds == 0);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonGotAdv, seconds > 0);
    }

    void Watch()
    {
        if (GetLeftSecondsToFreeClaim() > 0) return;
        yanhuaGo.SetActive(false);
        AdvManager.Instance.ShowRewardedAd(ConstConfTable.GetString(ConstConf.TOPON_ADV_SCENARIO_ID_ADV_POINT), ClaimAdvReward);
    }
}
