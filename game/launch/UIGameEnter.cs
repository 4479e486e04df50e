namespace Zolm.Logic.Ui;

/// <summary>The start screen. This file is what it shows; the two beside it hold the launch and its hot update.</summary>
public sealed partial class UIGameEnter : UIPanelLogic
{
    const string DamagedFilesKey = LanguageKeysConst.ui_text_start_damaged_files;
    const string NoAnswerKey = LanguageKeysConst.ui_text_start_no_answer;

    public Slider? slilder;
    public Image? ImageProgress;
    public Label? TextInfo;
    public Label TextVersion = null!;
    public MultiForOneObject LogoMultiForOneObject = null!;
    public Button ButtonTapLogin = null!;
    public SceneObject hotUpdatingHintGo = null!;
    public LocalizationText TextUpdating = null!;
    public Button ButtonQuit = null!;
    public WalkingBar Walk = null!;
    public SceneObject Trouble = null!;
    public Transform TroubleFrame = null!;
    public LocalizationText TextTrouble = null!;
    public Label TextCause = null!;

    bool playerDataReady;

    public override void OnUIAwake()
    {
        Listen(ZolmEvent.RoleLoginProgress, HandleRoleLoginProgress);
        Listen(ZolmEvent.PlayerDataReadyForReconnectToServer, AskForRunAgain);
        Listen<ProtoBackpackStartNewBattleRes>(ProtoBackpackStartNewBattleRes);
        RefreshProgress(.01f);
        TextVersion.Text = Platform.Current.Version;
        ButtonQuit.Clicked.Add(Platform.Current.Quit);
        Trouble.SetActive(false);
    }

    public override void OnUIStart()
    {
        LogoMultiForOneObject.SetObjectIndex(UIGameSetting.GetLanguageLocaleDropdownIndex());
        ButtonTapLogin.SceneObject.SetActive(false);
        // Only others open it, so that its class isn't known here.
        UIManager.CloseUI("UIGameLogoSplash");
        StartTask(LaunchOrSayWhyNot());
    }

    public override void OnUIUpdate() => ShowHotUpdate();

    public void RefreshProgress(float p)
    {
        slilder?.Value = p;
        ImageProgress?.FillAmount = p;
    }

    public void ShowLoadingInfo(string? hintInfo) => TextInfo?.Text = hintInfo ?? "";

    public void HandleRoleLoginProgress(EventData eventData) => playerDataReady |= eventData.Param1 is double and >= 1d;

    /// <summary>Says why the game doesn't start, and offers to quit.</summary>
    void ShowTrouble(string textKey, string? cause = null)
    {
        ShowLoadingInfo(null);
        Walk.Halt();
        Trouble.SetActive(true);
        PopIn(TroubleFrame);
        TextTrouble.SetLanguageKey(textKey);
        TextCause.Text = cause ?? "";
    }

    /// <summary>A server may start a run for a new player, who then begins there and not at home.</summary>
    public void ProtoBackpackStartNewBattleRes(ProtoBackpackStartNewBattleRes res)
    {
        StopAllTasks();
        RefreshProgress(1);
        BackpackDataService.ReqAllStageRewardDataIfNeeded();

        // After a login by hand, the old home screen lies under the layers that are always open, and the run closes all over it.
        UIManager.CloseUI<UIGameHome>();
        UiUtil.CloseConflictUIForEnterBattleShop();
        UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();
        UIManager.CloseUI<UIGameEnter>();
        BuriedPointService.Instance.OnDeviceEnterNewUserBattle();
    }
}
