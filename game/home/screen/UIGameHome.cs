namespace Zolm.Logic.Ui;

using Zolm.Role;

/// <summary>The screen between runs. The files beside this one hold its bottom menu and the developers' operations.</summary>
public sealed partial class UIGameHome : UIPanelLogic
{
    const float DropHeight = 400;
    const float DropOvershoot = 10;

    public Transform TopButtonsRect = null!;
    public Button ButtonProfile = null!;
    public Image ImageHead = null!;
    public Button ButtonSetting = null!;
    public SceneObject? PanelHintOngoingBattle;
    public PanelChallengeCtrl ChallengeCtrl = null!;
    public PanelHomeShopCtrl? HomeShopCtrl;

    float topButtonsRestingY;

    /// <summary>The home screen, also while a run hides it.</summary>
    public static UIGameHome? Instance { get; private set; }

    /// <summary>Set before opening the screen, it keeps that one start from announcing anything.</summary>
    public static bool DisablePopWin { get; set; }

    public override void OnUIAwake()
    {
        Instance = this;
        topButtonsRestingY = TopButtonsRect.AnchoredPosition.Y;
        ButtonProfile.Opens<UIPlayerProfile>();
        ButtonSetting.Opens<UIGameSetting>();
        BindMenu();
        Listen<ProtoBackpackDataRes>(TakeRun);
        Listen<ProtoBackpackGiveUpOngoingBattleRes>(TakeGivenUpRun);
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
        ShowHead();
        GameSoundManager.Instance.PlayMusicHomeBgm();
        GameSoundManager.Preload(SoundNames.ButtonClick);
        PlayerDataService.SendProtoGetAllActivitiesReq();
        PlayerDataService.RequestShopPayData();
        CheckAutoTriggerOpenNewFunction();
        DisablePopWin = false;
    }

    public override void OnUIDestroy()
    {
        // After a reopening the new screen has woken, and so has chosen its page; but it has not yet started.
        DefaultMenu = MenuHome;
        if (ReferenceEquals(Instance, this)) (Instance, DisablePopWin) = (null, false);
    }

    /// <summary>Gives up a run that the server still holds, without asking.</summary>
    public void CheckLatestBackpackDataForOngoingGame()
    {
        var isUnfinished = BackpackDataService.LatestBackpackData is { BattleMode: not "" };
        if (isUnfinished) SocketManager.SendReq(new ProtoBackpackGiveUpOngoingBattleReq());
        else ShowBattleModelNotBattling();
    }

    /// <summary>Announces at most one new function or offer, unless that is switched off.</summary>
    public void CheckAutoTriggerOpenNewFunction()
    {
        if (!DisablePopWin) NewFunctionUtil.AutoPopNewFunctionUIOrPayGiftPackage();
    }

    /// <summary>Scrolls the shop's page to its diamonds, once that has had a moment to lay itself out.</summary>
    public void JumpToShopDiamond() => Timer.Instance.AddTimerTask(.1f, () => HomeShopCtrl.OrNull()?.ScrollToDiamondCategory());

    public void ShowBattleModeOnBattling(ProtoBackpackData data) => PanelHintOngoingBattle?.SetActive(true);

    public void ShowBattleModelNotBattling() => PanelHintOngoingBattle?.SetActive(false);

    void DropInTopButtons()
    {
        TopButtonsRect.StopTweens();
        TopButtonsRect.AnchoredPosition = TopButtonsRect.AnchoredPosition with { Y = topButtonsRestingY + DropHeight };
        TopButtonsRect.TweenAnchoredY(topButtonsRestingY - DropOvershoot, .3f)
            .Then(() => TopButtonsRect.TweenAnchoredY(topButtonsRestingY, .1f));
    }

    // The template's own picture stays for a player who hasn't chosen one.
    void ShowHead()
    {
        if (Role.MyRole.head != "") UiUtil.RefreshUIHeadIcon(ImageHead, Role.MyRole.head);
    }

    // This is heard behind a run, too, and gives it up: nobody may ask for the run's data while it is played.
    void TakeRun(ProtoBackpackDataRes reply)
    {
        BackpackDataService.LatestBackpackData = reply.BackpackData;
        ChallengeCtrl.ShowInitStageInfo();
        CheckLatestBackpackDataForOngoingGame();
    }

    void TakeGivenUpRun(ProtoBackpackGiveUpOngoingBattleRes reply)
    {
        BackpackDataService.LatestBackpackData = reply.BackpackData;
        ShowBattleModelNotBattling();
    }

    void TakeName(ProtoChangePlayerNameRes reply) => (Role.UsedFreeChangeName, Role.MyRole.name) = (reply.UsedFreeChangeName, reply.Name);

    void TakeHead(ProtoChangePlayerHeadImgRes reply)
    {
        (Role.MyRole.head, Role.MyRole.headFrame, Role.MyRole.chenHao) = (reply.HeadId, reply.HeadFrameItemId, reply.ChenHaoItemId);
        ShowHead();
    }
}
