using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>The home page. This file shows one stage at a time and starts its run; the one beside it holds the buttons around it.</summary>
public sealed partial class PanelChallengeCtrl : ComponentBase
{
    public const int StagePassed = 0;
    public const int StageOpen = 1;
    public const int StageLocked = 2;

    const float DuskSeconds = 2;

    /// <summary>Until what was in a chest has been seen, and has left it.</summary>
    const float ChestSeconds = 1.2f;

    /// <summary>An answer that comes sooner must not make the start button flicker.</summary>
    const float SecondsUnnoticed = .4f;

    public Button ButtonLeft = null!;
    public Button ButtonRight = null!;
    public SceneObject NextStageLockGo = null!;
    public Label TextStageName = null!;
    public Label TextStageSurviveRecord = null!;
    public SceneObject TextStageNotOpenYetGo = null!;
    public StageDioramaCtrl Diorama = null!;
    public StageSceneryCtrl Scenery = null!;
    public PVEStageRewardCtrl Chests = null!;

    public Button ButtonRank = null!;
    public Button pveButton = null!;
    public Label TextCostTiLiPve = null!;
    public SceneObject PriceGo = null!;

    /// <summary>In place of the price while the server still has to say whether the run begins.</summary>
    public SceneObject AwaitedGo = null!;

    public Image ImageDayNightBlackMask = null!;

    float awaitedSeconds;

    /// <summary>The stage that is shown.</summary>
    public int currentStageCode { get; private set; } = 1;

    static int StaminaCost => BackpackBattleModeConfTable.Instance.GetRecord((int)BackpackBattleMode.PVEStory)?.CostTiLi ?? 0;

    /// <summary>The highest stage that the player has entered.</summary>
    public static int GetCurrentProgressPVEMaxStageCode() =>
        BackpackDataService.LatestBackpackData is { PveMaxStageCode: not "" } run ? StringUtils.ToInt32(run.PveMaxStageCode) : 1;

    public static bool IsPVEMaxStageCodePassed() => BackpackDataService.LatestBackpackData is { PveMaxStagePassed: true };

    /// <summary><see cref="StagePassed"/>, <see cref="StageOpen"/> or <see cref="StageLocked"/>; the stage need not exist.</summary>
    public static int GetStagePassStateInfo(int stageCode)
    {
        var open = GetCurrentProgressPVEMaxStageCode() + (IsPVEMaxStageCodePassed() ? 1 : 0);
        return stageCode < open ? StagePassed : stageCode == open ? StageOpen : StageLocked;
    }

    /// <summary>Whether a stage follows that one, and may be played.</summary>
    public static bool AbleToBattleNextStage(int stageCode) =>
        HasStage(stageCode + 1) && GetStagePassStateInfo(stageCode + 1) != StageLocked;

    /// <summary>Loads the place that the home screen will open on. Opened right after, it is whole from its first frame.</summary>
    public static IEnumerator PreloadOngoingStage()
    {
        if (BackpackStageConfTable.Instance.GetRecord(OngoingStageCode()) is not { } stage) yield break;
        yield return PlaceTemplates.Preload(StageDioramaCtrl.Folder, stage.StageImageIcon);
        yield return PlaceTemplates.Preload(StageSceneryCtrl.Folder, stage.StageImageIcon);
    }

    /// <summary>Goes to the stage that the player has come to, and shows the offers that go with it.</summary>
    public void ShowInitStageInfo()
    {
        ShowStage(OngoingStageCode());
        ShowButtons();
    }

    /// <summary>Shows any stage; one that is locked or unknown has no start button.</summary>
    public void ShowStage(int stageCode)
    {
        currentStageCode = stageCode;
        RefreshStageInfoUI();
    }

    /// <summary>Asks for a run of the stage that is shown. Whether the stamina is enough is for the server to say.</summary>
    public void StartPVEGame()
    {
        if (GetStagePassStateInfo(currentStageCode) == StageLocked)
        {
            UiUtil.ShowRefusalOfKey(LanguageKeysConst.ui_text_hint_not_unlock_not_able_to_challenge);
            return;
        }

        // Asked first, as the local server takes the price at once.
        var price = (ItemCategoryConf.Item, ItemConf.Hp, (long)StaminaCost);
        var (owns, canPay) = (Purse.CanPay(price), Purse.CanPayServer(price));
        if (!CurrentRun.Instance.TryAskFor(currentStageCode) || canPay) return;

        // Stamina never returns by itself, so the refusal that is on its way would be a dead end.
        UIManager.OpenUIAsync<UIPanelBuyTiLi>();
        if (owns) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_server_cannot_charge);
    }

    protected override void OnWake()
    {
        ButtonLeft.OnTap(ShowPreviousStage);
        ButtonRight.OnTap(ShowNextStage);
        ButtonRank.OnTap(ShowRanks);
        pveButton.OnTap(StartPVEGame);
        BindButtons();
        Listen<ProtoClaimPVEStageRewardRes>(reply => StartTask(GoOnFrom(reply.StageCode)));
        Listen<ProtoBuyShopPayItemRes>(HideBoughtOffer);
        Listen<ProtoGetShopPayItemDataRes>(_ => RefreshShopItemsState());
    }

    protected override void OnEnable() => ShowInitStageInfo();

    protected override void OnStart()
    {
        ShowCost();
        ShowDiscounts();
        ShowCoinRate();
    }

    protected override void OnUpdate()
    {
        ShowCoinRate();
        awaitedSeconds = CurrentRun.Instance.IsAwaited ? awaitedSeconds + Time.RealDeltaTime : 0;
        AwaitedGo.SetActive(awaitedSeconds > SecondsUnnoticed);
        PriceGo.SetActive(!AwaitedGo.ActiveSelf);
        var hasBegun = CurrentRun.Instance.State == RunState.Begun;
        if (ImageDayNightBlackMask.SceneObject.ActiveSelf != hasBegun) ShowDusk(hasBegun);
    }

    protected override void OnDisable() => GuideManager.Instance.StopWeakGuideClickHint();

    void RefreshStageInfoUI()
    {
        var stage = BackpackStageConfTable.Instance.GetRecord(currentStageCode);
        var state = stage == null ? StageLocked : GetStagePassStateInfo(currentStageCode);
        TextStageName.Text = stage == null ? "" : NameOf(stage);
        LanguageTextManager.Instance.UpdateDynamicLanguageKeyValue(LanguageTextManager.CurrentStageNameKey, TextStageName.Text);
        TextStageSurviveRecord.Text = stage == null || state == StageLocked ? "" : RecordOf(stage, state);
        Diorama.Show(stage, state);
        if (stage != null) Scenery.Show(stage.StageImageIcon);
        Chests.RefreshUI(currentStageCode);

        pveButton.SceneObject.SetActive(state != StageLocked);
        TextStageNotOpenYetGo.SetActive(state == StageLocked);
        ButtonLeft.SceneObject.SetActive(stage != null);
        ButtonRight.SceneObject.SetActive(stage != null);
        UiUtil.GreyOut(ButtonLeft, !HasStage(currentStageCode - 1));
        UiUtil.GreyOut(ButtonRight, !HasStage(currentStageCode + 1));
        NextStageLockGo.SetActive(HasStage(currentStageCode + 1) && !AbleToBattleNextStage(currentStageCode));
    }

    /// <summary>Who has turned back only for chests would otherwise set out for a stage that is won already.</summary>
    IEnumerator GoOnFrom(int stageCode)
    {
        yield return new WaitForSeconds(ChestSeconds);
        yield return new WaitUntil(() =>
            !UIManager.IsUIOpenOrLoading<UIGotRewardHint>() && !UIManager.IsUIOpenOrLoading<UIHeroNewGotHint>());
        var (ongoing, run) = (OngoingStageCode(), CurrentRun.Instance);
        var isStillHere = currentStageCode == stageCode && !run.IsAwaited && !run.IsUnderWay;
        if (!isStillHere || stageCode >= ongoing || PVEStageRewardCtrl.HasWaitingRewardBefore(ongoing)) yield break;
        ShowInitStageInfo();
        pveButton.GetComponent<MustBeSeen>()!.ComeAnew();
    }

    void ShowCost() => TextCostTiLiPve.Text = StaminaCost > 0 ? $"X{StaminaCost}" : "";

    void ShowDusk(bool isFalling)
    {
        ImageDayNightBlackMask.SceneObject.SetActive(isFalling);
        ImageDayNightBlackMask.StopTweens();
        ImageDayNightBlackMask.Alpha = 0;
        if (isFalling) ImageDayNightBlackMask.TweenAlpha(1, DuskSeconds).Eased(Ease.OutQuart);
    }

    void ShowPreviousStage()
    {
        if (HasStage(currentStageCode - 1)) ShowStage(currentStageCode - 1);
    }

    void ShowNextStage()
    {
        if (AbleToBattleNextStage(currentStageCode)) ShowStage(currentStageCode + 1);
        else if (HasStage(currentStageCode + 1)) UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_please_pass_current_stage_first);
    }

    void ShowRanks()
    {
        UIRankPVE.PVERankStageCode = currentStageCode;
        UIManager.OpenUIAsync<UIRankPVE>();
    }

    static int OngoingStageCode()
    {
        var highest = BackpackStageConfTable.Instance.LastUpTo(GetCurrentProgressPVEMaxStageCode()).StageCode;
        return AbleToBattleNextStage(highest) ? highest + 1 : highest;
    }

    static bool HasStage(int stageCode) => BackpackStageConfTable.Instance.GetRecord(stageCode) != null;

    static string NameOf(BackpackStageConf stage) =>
        $"{stage.StageCode}.{LanguageTextManager.GetText(LanguageKeysConst.StageName(stage.StageCode))}";

    static string RecordOf(BackpackStageConf stage, int state)
    {
        var survived = BackpackDataService.LatestBackpackData?.PveCurrentStageMaxRound ?? 0;
        var days = state == StagePassed ? stage.Rounds.ToString(CultureInfo.InvariantCulture) : $"{survived}/{stage.Rounds}";
        return LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_the_day_survior_record, days) ?? "";
    }
}
