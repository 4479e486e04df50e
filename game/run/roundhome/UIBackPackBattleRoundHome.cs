using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>
/// The screen of a run, over the battlefield, and the keeper of its state. This file leads through the days; those beside it offer
/// the night's events, the money, and the developers' operations.
/// </summary>
public sealed partial class UIBackPackBattleRoundHome : UIPanelLogic, IGuidedBoard
{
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

    readonly RoundLayout layout;
    readonly RoundEvents events;
    readonly StorageStock stock;
    readonly RunGuide guide;
    int round = 1;
    float deafUntil;

    public UIBackPackBattleRoundHome()
    {
        layout = new RoundLayout(this);
        events = new RoundEvents(this, BeginArranging);
        stock = new StorageStock(this);
        guide = new RunGuide(this);
    }

    public RunPhase Phase { get; private set; }

    /// <summary>The player's attributes in this run, with the chosen skills but without the backpack's items.</summary>
    public UnitData unitDataPlayer { get; } = new();

    /// <summary>The ids of the items that the run began with.</summary>
    public List<int> playerInitItems { get; } = [];

    public override void OnUIAwake()
    {
        BWar.Instance.BattleRoundHome = this;
        BWar.Instance.EnlargeBagSpaceCtrl = EnlargeBagSpaceCtrl;
        // Heard, so that the reply doesn't count as one that nobody handles.
        Listen<ProtoBackpackEnterShopRes>(_ => { });
        Listen<ProtoBackpackStartToBattleRes>(reply => UIBattleMatching.ShowSearchingPanel(reply.Matching));
        Listen<ProtoBackpackGiveUpOngoingBattleRes>(LeaveGivenUpRun);
        Listen(ZolmEvent.GuideGroupDone, RunGuide.HandleEventGuideGroupDone);
        Listen(ZolmEvent.GuideGroupEnded, guide.BringButtonsBack);
        Listen(ZolmEvent.UICloseEvent, OnUIClose);
        Listen(ZolmEvent.ItemTimesChanged, _ => RefreshForgeButtonState());

        ButtonBattle.OnTap(PressBattle);
        ButtonForge.OnTap(RefreshStorageSpaceItems);
        ButtonGiveup.OnTap(ShowGiveUpUI);
        ButtonPlayerProfile.Opens<UIPlayerProfileBattle>();
        ButtonFightOpen.OnTap(OnButtonOpen);
        ButtonFightClose.OnTap(CloseBuZhenUIShop);
        ButtonSpeedUpSub.OnTap(() => SetCurrentTimeSpeedUp(add: false, save: true));
        ButtonSpeedUpAdd.OnTap(() => SetCurrentTimeSpeedUp(add: true, save: true));
    }

    public override void OnUIEnable() => BattleCameraCtrl.Instance?.ResetPosToOriginalPos();

    public override void OnUIStart()
    {
        TempRoundRefreshTalentAttrCount = 0;
        // A window that was opened right after the start button was pressed would lie between this screen and the battlefield.
        if (UIGameHome.Instance is { } home) UIManager.CloseAllOver(home, except: this);
        UIManager.HideUI<UIGameHome>();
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

    /// <summary>The day whose battle is being fought, or comes next.</summary>
    public int GetCurrentRound() => round;

    [Offered] public UnitData GetPlayerCurrentAttrData() => unitDataPlayer;

    /// <summary>Fills a record with the player's attributes and those that the items in the backpack add.</summary>
    public void SinkAllBattleTotalAttrsData(UnitData unitData)
    {
        unitData.CopyFrom(unitDataPlayer);
        unitData.AddAttrVal(BuJuCtrl.bagEquipedOnlyUnitData);
    }

    public bool IsGameRoundAsLastEndRound() => BackpackDataService.GetCurrentStageConf().Rounds is > 0 and var last && round >= last;

    /// <summary>Whether this is one of the days that begin with an advert.</summary>
    [Offered]
    public bool IsNeedToShowForceAdvBeforeBattling() =>
        !MockDb.GetPlayersBean().EnableNoForcedAds
        && NewFunctionUtil.IsFunctionOpenEnable(NewFunctionOpenConf.f_battle_force_watch_adv)
        && ConstConfTable.GetInts(ConstConf.BackpackBattleForceWatchAdvRounds).Contains(round);

    /// <summary>The speed holds for the nights, too.</summary>
    public void SetCurrentTimeSpeedUp(bool add, bool save)
    {
        var speed = add ? unitDataPlayer.GetAttrVal(BattleAttr.BattleAttrBattleAnimationSpeedUp, DefaultFastSpeed) : 1;
        Time.Scale = speed;
        TextSpeedUp.Text = PanelBackPackBattleRoundResCtrl.TimesText(speed);
        if (save) MockDb.ChangePlayer(player => player.BattleTimeSpeedUp = add);
    }

    public void DoStartBattle()
    {
        if (Phase is RunPhase.Battle or RunPhase.Over) return;
        Phase = RunPhase.Battle;
        BuriedPointService.Instance.OnPlayerEventSurvivorToDay(round);

        var stage = BackpackDataService.GetCurrentStageConf();
        var plan = BattlePlan.Of(stage, round);
        BackPackForgeUtil.GeneratedBaseNewItemsForShopStorage(round, playerInitItems, stage, plan.monsterDropItems);
        BWar.Instance.TaskMissionCtrl.SetMissionData(plan.totalMonsters, stage.Rounds, round);
        backPackGeZiManager.DisableAllAdvGeZiHint();
        layout.ShowBattle();
        GameSoundManager.Instance.PlayMusicBattleFightBgm();
        BWarSceneCtrl.Instance.OnWarStart(plan, unitDataPlayer);
    }

    [Offered]
    public IEnumerator IEDoStartBattle()
    {
        DoStartBattle();
        yield return null;
    }

    /// <summary>The night after a won battle: its drops fill the box, and its events begin.</summary>
    public void OnRoundEnterAfterBattle(IReadOnlyList<string>? monsterDrops)
    {
        if (Phase == RunPhase.Over) return;
        var won = round;
        GameSoundManager.Instance.PlayMusicBattleBuZhenBgm();
        ResetForgeCounter();
        ShowTryToOpenGeZiEvent();
        DoForgeRefreshAction(monsterDrops);
        SaveRoundInfo(won + 1);
        AnnounceDay();
        layout.ShowNight();
        BeginEvents(BackpackRoundParametersConfTable.Instance.GetRecord(won)?.RoundEndEvent);
    }

    public void SaveRoundInfo(int day)
    {
        round = day;
        RunPurse.Store(run => run.Round = day, stored => stored.round = day);
    }

    /// <summary>The box comes into view, the items can be dragged, and the battle can be started.</summary>
    public void ShowBuZHenStorageSpaceOnNotBattle()
    {
        Phase = RunPhase.Arranging;
        layout.ShowArranging();
    }

    public void ShowBattleRevivalUI()
    {
        if (Phase != RunPhase.Over) BattleReviveCtrl.ShowRevive();
    }

    public void ShowGiveUpUI()
    {
        if (Phase == RunPhase.Over || BWarSceneCtrl.Instance.HasWon) return;
        var days = BackpackDataService.GetCurrentStageConf().Rounds;
        BattleGiveupCtrl.Show(round, days, BWarSceneCtrl.Instance.GetCurrentCapsRewardTempVal());
    }

    /// <summary>Opens the panel of a win or a defeat, unless the run has ended in another way before.</summary>
    public void ShowBattleEndUI(
        bool win, int caps, int diamonds, int bangBangTang, MonsterGenContext genContext, bool showDiamonds, bool showBangBangTang)
    {
        if (Phase == RunPhase.Over) return;
        End();
        // Giving up from a pause that is still open would forfeit the prizes.
        BattleGiveupCtrl.Hide();
        var result = new RunResult(genContext, round, caps, diamonds, bangBangTang);
        if (win) result.ShowWon(BattleResultWinCtrl, showDiamonds, showBangBangTang);
        else result.ShowLost(BattleResultFailCtrl);
    }

    /// <summary>The run is over, and its screen fades to black.</summary>
    public void ShowBattleSceneGoneEffect(float animationTime)
    {
        End();
        layout.Fade(from: 0, to: 1, animationTime);
    }

    /// <inheritdoc cref="RunGuide.IsDue"/>
    public bool IsNeedToGuideNewUserBattle() => guide.IsDue;

    public void ShowHowToPlayHint() => HowToPlayHintCtrl.Show();

    public void CheckAutoPopHowPlayHint()
    {
        if (IsNeedToGuideNewUserBattle()) ShowHowToPlayHint();
    }

    /// <inheritdoc cref="RunGuide.Begin"/>
    public void ShowGuideDragHint() => guide.Begin();

    public void SetBottomButtonsSceneObjectState(bool show) => BottomButtonsGo.SetActive(show);

    public void SetBottomDialogGuideDragHintSceneObjectState(bool show) => BottomDialogGuideDragHintGo.SetActive(show);

    [Offered] public void SetButtonBattleState(bool show) => layout.SetBattleButton(show);

    public void SetPlayerTalkDataShowState(bool show) => playerTalkDialogCtrl.SetPlayerTalkDataShowState(show);

    public void UpdatePlayerTalkData(int totalRound, int currentRound, bool hasBoss, bool showAnimation) =>
        playerTalkDialogCtrl.UpdatePlayerTalkData(totalRound, currentRound, hasBoss, showAnimation);

    public List<BackPackItemGeZiCtrl> FindBagUsingItem(
        BattleSkillEffectTargetCondition targetSearchCondition, int affectCount) =>
        BuJuCtrl.FindBagUsingItem(targetSearchCondition, affectCount);

    public int FindOneGeZiWithNotBagItem(int[] geziList) => backPackGeZiManager.FindOneGeZiWithNotBagItem(geziList);

    public void ForceGeZiItemToSpaceIndexAndJiaoDu(int[] geziList, int[] posAndJiaoDu) =>
        backPackGeZiManager.ForceGeZiItemToSpaceIndexAndJiaoDu(geziList, posAndJiaoDu);

    /// <summary>Shows the day that comes next on the mission's bar and in the hero's words.</summary>
    internal void AnnounceDay()
    {
        var stage = BackpackDataService.GetCurrentStageConf();
        BWar.Instance.TaskMissionCtrl.SetMissionData(0, stage.Rounds, round);
        UpdatePlayerTalkData(stage.Rounds, round, stage.BossMonsterId != "", showAnimation: true);
    }

    IEnumerator OpenRun()
    {
        // As a task of its own, so that this one goes on when a step throws.
        var opening = StartTask(new RunOpening(this, layout).Play());
        yield return opening;
        if (opening.Failure != null) RunExit.CallOff();
    }

    void PressBattle()
    {
        if (Time.SeenTime < deafUntil || Phase != RunPhase.Arranging) return;
        deafUntil = Time.SeenTime + BattleButtonDeafSeconds;
        SellAllStorageItems();
        DoStartBattle();
    }

    void BeginArranging()
    {
        ShowBuZHenStorageSpaceOnNotBattle();
        CheckAutoPopHowPlayHint();
    }

    void ShowTryToOpenGeZiEvent()
    {
        if (EnlargeBagSpaceCtrl.GetEnlargeCounter() < ConstConfTable.GetInt(ConstConf.BackpackEnlargeBagSpaceAdvMaxCount)
            && GameUtil.odds(ConstConfTable.GetFloat(ConstConf.BackpackEnlargeBagSpaceAdvChanceOddsPerRound)))
            backPackGeZiManager.TryOpenGeZiByAdv();
    }

    // What is still under way, the opening or the pay for the box, must not write into a run that is closed.
    void End()
    {
        Phase = RunPhase.Over;
        StopAllTasks();
        RunGuide.End();
    }

    void LeaveGivenUpRun(ProtoBackpackGiveUpOngoingBattleRes reply)
    {
        BackpackDataService.LatestBackpackData = reply.BackpackData;
        if (RunExit.HasBegun) return;
        BattleGiveupCtrl.Hide();
        BWarSceneCtrl.Instance.OnGiveUp();
        RunExit.Begin(this);
    }

    void OnUIClose(EventData data)
    {
        if (data.Param1 is "UIBackPackItemTuJian" or nameof(UIBackPackItemComposite) or nameof(UIBackPackHelp) or nameof(UIStagePreView))
            PanelBuZhen.SetActive(true);
        if (data.Param1 is nameof(UIBackPackItemDescription)) BuJuCtrl.SetAllItemsEffectShowState(true);
    }
}
