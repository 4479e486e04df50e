using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>A run's screen, over the battlefield: it holds the run's panels. What happens is up to the small classes it makes.</summary>
public sealed partial class UIBackPackBattleRoundHome : UIPanelLogic, IGuidedBoard
{
    /// <summary>A skill with this icon, or with <see cref="TagStringMaxHP"/>, flies to the life bar.</summary>
    public const string TagStringHp = "hp";

    public const string TagStringMaxHP = "MaxHP";

    const float BattleButtonDeafSeconds = 1;
    const float DefaultFastSpeed = 1.5f;

    public SceneObject topAreaGroupGo = null!;
    public SceneObject panelBattleGo = null!;
    public SceneObject bottomGroupGo = null!;
    public SceneObject BottomButtonsGo = null!;
    public SceneObject ButtonHelp = null!;
    public SceneObject BottomDialogGuideDragHintGo = null!;
    public SceneObject PanelBuZhen = null!;
    public Image ImageFullBlackNight = null!;

    public Button ButtonBattle = null!;
    public Button ButtonGiveup = null!;
    public Button ButtonPlayerProfile = null!;
    public Button ButtonFightOpen = null!;
    public Button ButtonFightClose = null!;
    public Image ImageHead = null!;

    public SceneObject BattleSpeedUpRootGo = null!;
    public Button ButtonSpeedUpSub = null!;
    public Button ButtonSpeedUpAdd = null!;
    public Label TextSpeedUp = null!;

    public PanelBackPackBuJuCtrl BuJuCtrl = null!;
    public BackPackGeZiManager backPackGeZiManager = null!;
    public PlayerTalkDialogCtrl playerTalkDialogCtrl = null!;

    public PanelHowToPlayHintCtrl HowToPlayHintCtrl = null!;
    public PanelEnlargeBagSpaceCtrl EnlargeBagSpaceCtrl = null!;
    public PanelBattleGiveupCtrl BattleGiveupCtrl = null!;
    public PanelBattleReviveCtrl BattleReviveCtrl = null!;
    public PanelBattleResultWinCtrl BattleResultWinCtrl = null!;
    public PanelBattleResultFailCtrl BattleResultFailCtrl = null!;

    public PanelEventSelectCtrl EventSelectCtrl = null!;
    public PanelBattleSupplyCtrl BattleSupplyCtrl = null!;
    public PanelSuperSupplySelectCtrl SuperSupplySelectCtrl = null!;
    public PanelFoodSelectCtrl FoodSelectCtrl = null!;
    public PanelSkillSelectCtrl SkillSelectCtrlMeet = null!;
    public PanelSkillSelectCtrl SkillSelectCtrlZhuJue = null!;
    public PanelSkillSelectCtrl SkillSelectCtrlMeetCost = null!;
    public PanelSkillSelectCtrl SkillSelectCtrlChest = null!;
    public PanelChestFindTreasureCtrl ChestFindTreasureCtrl = null!;
    public PanelLuckyResultHintCtrl LuckyResultHintCtrl = null!;
    public PanelBigTurnTableCtrl BigTurnTableCtrl = null!;

    public PanelBackPackBattleRoundResCtrl resCtrl = null!;
    public Button ButtonForge = null!;
    public Label TextForgePriceHint = null!;
    public SceneObject ownDiamondHintGo = null!;
    public Label TextOwnDiamond = null!;
    public SceneObject? ownTempCapsHintGo;
    public PanelDiamondRefreshCtrl DiamondRefreshCtrl = null!;
    public Transform DayNightCoinFlyPosTransform = null!;
    public Transform DayNightCapsFlyPosTransform = null!;
    public SceneObject resCoinPosGo = null!;
    public SceneObject resShangRenPosGo = null!;

    float deafUntil;

    public UIBackPackBattleRoundHome()
    {
        Course = new RunCourse(this);
        Money = new RunMoney(this);
        Box = new StorageStock(this);
        Skills = new ChosenSkills(this);
        Events = new RoundEvents(this);
        Layout = new RoundLayout(this);
        Guide = new RunGuide(this);
    }

    public RunCourse Course { get; }

    public RunMoney Money { get; }

    public StorageStock Box { get; }

    public ChosenSkills Skills { get; }

    public RoundEvents Events { get; }

    internal RoundLayout Layout { get; }

    internal RunGuide Guide { get; }

    public RunPhase Phase => Course.Phase;

    /// <summary>The player's attributes in this run, with the chosen skills but without the backpack's items.</summary>
    public UnitData unitDataPlayer { get; } = new();

    /// <summary>The ids of the items that the run began with.</summary>
    public List<int> playerInitItems { get; } = [];

    /// <inheritdoc cref="RunCourse.Day"/>
    public int GetCurrentRound() => Course.Day;

    public void CloseBuZhenUIShop() => StartTask(Layout.CloseShop());

    public int FindOneGeZiWithNotBagItem(int[] geziList) => backPackGeZiManager.FindOneGeZiWithNotBagItem(geziList);

    public void ForceGeZiItemToSpaceIndexAndJiaoDu(int[] geziList, int[] posAndJiaoDu) =>
        backPackGeZiManager.ForceGeZiItemToSpaceIndexAndJiaoDu(geziList, posAndJiaoDu);

    public override void OnUIAwake()
    {
        BWar.Instance.BattleRoundHome = this;
        BWar.Instance.EnlargeBagSpaceCtrl = EnlargeBagSpaceCtrl;
        // Heard, so that the reply doesn't count as one that nobody handles.
        Listen<ProtoBackpackEnterShopRes>(_ => { });
        Listen<ProtoBackpackStartToBattleRes>(reply => UIBattleMatching.ShowSearchingPanel(reply.Matching));
        Listen<ProtoBackpackGiveUpOngoingBattleRes>(_ => LeaveGivenUpRun());
        Listen(ZolmEvent.GuideGroupDone, RunGuide.HandleEventGuideGroupDone);
        Listen(ZolmEvent.GuideGroupEnded, Guide.BringButtonsBack);
        Listen(ZolmEvent.UICloseEvent, OnUIClose);
        Listen(ZolmEvent.ItemTimesChanged, _ => Money.ShowRefreshPrice());

        ButtonBattle.OnTap(PressBattle);
        ButtonForge.OnTap(Box.Refresh);
        ButtonGiveup.OnTap(ShowGiveUpUI);
        ButtonPlayerProfile.Opens<UIPlayerProfileBattle>();
        ButtonFightOpen.OnTap(Layout.HideShopDoors);
        ButtonFightClose.OnTap(CloseBuZhenUIShop);
        ButtonSpeedUpSub.OnTap(() => SetCurrentTimeSpeedUp(add: false, save: true));
        ButtonSpeedUpAdd.OnTap(() => SetCurrentTimeSpeedUp(add: true, save: true));
    }

    public override void OnUIEnable() => BattleCameraCtrl.Instance?.ResetPosToOriginalPos();

    public override void OnUIStart()
    {
        // A window that was opened right after the start button was pressed would lie between this screen and the battlefield.
        if (UIGameHome.Instance is { } home) UIManager.CloseAllOver(home, except: this);
        UIManager.HideUI<UIGameHome>();
        CurrentRun.Instance.Open();
        if (BackpackDataService.LatestBackpackData != null) StartTask(OpenRun());
    }

    public override void OnUIDestroy()
    {
        if (!ReferenceEquals(BWar.Instance.BattleRoundHome, this)) return;
        BWar.Instance.BattleRoundHome = null;
        BWar.Instance.EnlargeBagSpaceCtrl = null;

        if (World.Current.IsQuitting) return;
        RunGuide.End();

        // A new login closes this screen in the middle of a run, and the battle must not go on behind the home screen.
        if (BWarSceneCtrl.Instance is { IsRunning: true } field) field.OnExitBattle();
    }

    /// <summary>Fills a record with the player's attributes and those that the items in the backpack add.</summary>
    public void SinkAllBattleTotalAttrsData(UnitData unitData)
    {
        unitData.CopyFrom(unitDataPlayer);
        unitData.AddAttrVal(BuJuCtrl.bagEquipedOnlyUnitData);
    }

    /// <summary>The speed holds for the nights, too. Its own button is grey, as it changes nothing.</summary>
    public void SetCurrentTimeSpeedUp(bool add, bool save)
    {
        var speed = add ? unitDataPlayer.GetAttrVal(BattleAttr.BattleAttrBattleAnimationSpeedUp, DefaultFastSpeed) : 1;
        Time.Scale = speed;
        TextSpeedUp.Text = PanelBackPackBattleRoundResCtrl.TimesText(speed);
        UiUtil.GreyOut(ButtonSpeedUpAdd, add);
        UiUtil.GreyOut(ButtonSpeedUpSub, !add);
        if (!save) return;
        MockDb.ChangePlayer(player =>
        {
            player.BattleTimeSpeedUp = add;
            player.AddOpenedFunction(NewFunctionOpenConf.f_battle_speedup); // It is no news any more.
        });
    }

    public void ShowGiveUpUI()
    {
        if (Course.IsOver || BWarSceneCtrl.Instance.HasWon) return;
        var days = BackpackDataService.GetCurrentStageConf().Rounds;
        BattleGiveupCtrl.Show(Course.Day, days, BWarSceneCtrl.Instance.GetCurrentCapsRewardTempVal());
    }

    /// <summary>Ends the run, and opens the panel of a win or a defeat.</summary>
    public void ShowBattleEndUI(
        bool win, int caps, int diamonds, int bangBangTang, MonsterGenContext genContext, bool showDiamonds, bool showBangBangTang)
    {
        Course.End();
        // Giving up from a pause that is still open would forfeit the prizes.
        BattleGiveupCtrl.Hide();
        var result = new RunResult(genContext, Course.Day, caps, diamonds, bangBangTang);
        if (win) result.ShowWon(BattleResultWinCtrl, showDiamonds, showBangBangTang);
        else result.ShowLost(BattleResultFailCtrl);
    }

    /// <summary>The screen fades to black.</summary>
    public void ShowBattleSceneGoneEffect(float animationTime) => Layout.Fade(from: 0, to: 1, animationTime);

    IEnumerator OpenRun()
    {
        // As a task of its own, so that this one goes on when a step throws.
        var opening = StartTask(new RunOpening(this).Play());
        yield return opening;
        if (opening.Failure != null) RunCourse.CallOff();
    }

    void PressBattle()
    {
        if (Time.RealTime < deafUntil || Phase != RunPhase.Arranging) return;
        deafUntil = Time.RealTime + BattleButtonDeafSeconds;
        Box.SellAll();
        Course.BeginBattle();
    }

    void LeaveGivenUpRun()
    {
        if (Course.IsClosed) return;
        BattleGiveupCtrl.Hide();
        Course.End();
        Course.GoHome();
    }

    void OnUIClose(EventData data)
    {
        if (data.Param1 is "UIBackPackItemTuJian" or "UIBackPackItemComposite" or nameof(UIBackPackHelp) or "UIStagePreView")
            PanelBuZhen.SetActive(true);
        if (data.Param1 is nameof(UIBackPackItemDescription)) BuJuCtrl.SetAllItemsEffectShowState(true);
    }
}
