using Zolm.AssetPatch;

namespace Zolm.Logic.Ui;

using Zolm.Role;

/// <summary>The screen between runs.</summary>
public sealed partial class UIGameHome : UIPanelLogic
{
    public const string MenuShop = nameof(MenuShop);
    public const string MenuHero = nameof(MenuHero);
    public const string MenuHome = nameof(MenuHome);
    public const string MenuTrain = nameof(MenuTrain);
    public const string MenuActivity = nameof(MenuActivity);

    const float DropHeight = 400;
    const float DropOvershoot = 10;
    const float SecondsOfDusk = 1.5f;

    static readonly PerWorld<UIGameHome?> instance = new();
    static readonly PerWorld<bool> disablePopWin = new();
    static readonly PerWorld<string> defaultMenu = new(MenuHome);

    public Transform TopButtonsRect = null!;
    public Button ButtonProfile = null!;
    public Image ImageHead = null!;
    public Button ButtonSetting = null!;
    public SceneObject? PanelHintOngoingBattle;
    public PanelChallengeCtrl ChallengeCtrl = null!;
    public PanelHomeShopCtrl? HomeShopCtrl;

    // The five tabs at the bottom, and their pages.
    public LayoutGroup LayoutGroupBottomButtons = null!;

    public Button ButtonMenuShop = null!;
    public Button ButtonMenuHero = null!;
    public Button ButtonMenuHome = null!;
    public Button ButtonMenuTrain = null!;
    public Button ButtonMenuActivity = null!;

    public MainHomeBottomButtonStateCtrl ButtonStateCtrlShop = null!;
    public MainHomeBottomButtonStateCtrl ButtonStateCtrlHero = null!;
    public MainHomeBottomButtonStateCtrl ButtonStateCtrlHome = null!;
    public MainHomeBottomButtonStateCtrl ButtonStateCtrlTrain = null!;
    public MainHomeBottomButtonStateCtrl ButtonStateCtrlActivity = null!;

    public Transform MenuShopRect = null!;
    public Transform MenuCardRect = null!;
    public Transform MenuHomeRect = null!;
    public Transform MenuTrainRect = null!;
    public Transform MenuActivityRect = null!;

    public SceneObject? PanelShopGo;
    public SceneObject? PanelHeroGo;
    public SceneObject PanelHomeGo = null!;
    public SceneObject? PanelTrainGo;
    public SceneObject? PanelActivityGo;

    float topButtonsRestingY;
    TaskHandle? departure;

    /// <summary>The home screen, also while a run hides it.</summary>
    public static UIGameHome? Instance
    {
        get => instance.Value is { IsClosed: false } home ? home : null;
        private set => instance.Value = value;
    }

    /// <summary>Set before opening the screen, it keeps that one start from announcing anything.</summary>
    public static ref bool DisablePopWin => ref disablePopWin.Value;

    /// <summary>The page with which the screen opens.</summary>
    public static ref string DefaultMenu => ref defaultMenu.Value;

    BottomMenu Menu => field ??= new(this);

    /// <summary>Neither a run nor the start screen covers it.</summary>
    bool IsInFront => IsRunning && !UIManager.IsUIOpenOrLoading<UIGameEnter>();

    public override void OnUIAwake()
    {
        Instance = this;
        topButtonsRestingY = TopButtonsRect.AnchoredPosition.Y;
        ButtonProfile.Opens<UIPlayerProfile>();
        ButtonSetting.Opens<UIGameSetting>();
        Menu.Bind();
        Menu.Show(DefaultMenu, isAnimated: false);
        Listen<ProtoBackpackDataRes>(_ => ShowRun());
        Listen<ProtoBackpackGiveUpOngoingBattleRes>(_ => ShowBattleModelNotBattling());
        // What was sent while the link was down has not arrived.
        Listen(ZolmEvent.PlayerDataReadyForReconnectToServer, _ => CatchUp());
        Listen<ProtoChangePlayerNameRes>(TakeName);
        Listen<ProtoChangePlayerHeadImgRes>(TakeHead);
    }

    public override void OnUIEnable()
    {
        CheckLatestBackpackDataForOngoingGame();
        UIEffectManagerCtrl.Instance?.EnableUIHomeEffectShow();
        DropInTopButtons();
    }

    public override void OnUIStart()
    {
        if (BackpackDataService.LatestBackpackData != null) ChallengeCtrl.ShowInitStageInfo();
        else BackpackDataService.SendProtoBackpackDataReq();
        UiUtil.ShowPlayersHead(ImageHead, Role.MyRole.head);
        GameSoundManager.Instance.PlayMusicHomeBgm();
        GameSoundManager.Preload(SoundNames.ButtonClick);
        PlayerDataService.SendProtoGetAllActivitiesReq();
        PlayerDataService.RequestShopPayData();
        if (!UILastRun.ShowIfDue()) CheckAutoTriggerOpenNewFunction();
        DisablePopWin = false;
        BundleStore.EndTrial();
    }

    public override void OnUIUpdate()
    {
        if (CurrentRun.Instance.State == RunState.Begun && IsInFront && departure is not { IsDone: false }) departure = StartTask(SetOut());
    }

    public override void OnUIDestroy()
    {
        // After a reopening the new screen has woken, and so has chosen its page; but it has not yet started.
        DefaultMenu = MenuHome;
        if (ReferenceEquals(instance.Value, this)) (Instance, DisablePopWin) = (null, false);
    }

    /// <inheritdoc cref="BottomMenu.Show"/>
    public void SetMenuStateActive(string menuActive, bool showAnimation) => Menu.Show(menuActive, showAnimation);

    /// <summary>Gives up a run that the server still holds, without asking, unless the player is about to set out on it.</summary>
    public void CheckLatestBackpackDataForOngoingGame()
    {
        CurrentRun.Instance.GiveUpIfLeft();
        if (BackpackDataService.LatestBackpackData is not { BattleMode: not "" }) ShowBattleModelNotBattling();
    }

    /// <summary>Announces at most one new function or offer, unless that is switched off.</summary>
    public void CheckAutoTriggerOpenNewFunction()
    {
        if (!DisablePopWin) NewFunctionUtil.AutoPopNewFunctionUIOrPayGiftPackage();
    }

    public void ShowBattleModelNotBattling() => PanelHintOngoingBattle?.SetActive(false);

    void DropInTopButtons()
    {
        TopButtonsRect.StopTweens();
        TopButtonsRect.AnchoredPosition = TopButtonsRect.AnchoredPosition with { Y = topButtonsRestingY + DropHeight };
        TopButtonsRect.TweenAnchoredY(topButtonsRestingY - DropOvershoot, .3f)
            .Then(() => TopButtonsRect.TweenAnchoredY(topButtonsRestingY, .1f));
    }

    void ShowRun()
    {
        ChallengeCtrl.ShowInitStageInfo();
        CatchUp();
    }

    void CatchUp()
    {
        if (IsInFront) CheckLatestBackpackDataForOngoingGame();
    }

    /// <summary>Dusk falls while the battlefield loads. A new home screen, as a change of language brings, begins it anew.</summary>
    IEnumerator SetOut()
    {
        // The player may have chosen another tab meanwhile.
        SetMenuStateActive(MenuHome, showAnimation: false);
        var loading = StartTask(BattleScene.Load(BackpackDataService.GetCurrentStageConf().BattleMap));
        yield return new WaitForSeconds(SecondsOfDusk);
        yield return loading;
        if (CurrentRun.Instance.State != RunState.Begun || !IsInFront) yield break;
        yield return UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();
        if (!UIManager.HasUIOpen<UIBackPackBattleRoundHome>()) RunCourse.CallOff();
    }

    void TakeName(ProtoChangePlayerNameRes reply) => (Role.UsedFreeChangeName, Role.MyRole.name) = (reply.UsedFreeChangeName, reply.Name);

    void TakeHead(ProtoChangePlayerHeadImgRes reply)
    {
        if (reply.HeadId != "") Role.MyRole.head = reply.HeadId;
        (Role.MyRole.headFrame, Role.MyRole.chenHao) = (reply.HeadFrameItemId, reply.ChenHaoItemId);
        UiUtil.ShowPlayersHead(ImageHead, Role.MyRole.head);
    }
}
