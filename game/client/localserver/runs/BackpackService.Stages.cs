using System.Globalization;

namespace Zolm.Logic.Ui.MockServer;

public sealed partial class BackpackService
{
    const int FirstStageCode = 1;

    /// <summary>Ends a run that the client has played, records how far it got, and hands the client the new state at once.</summary>
    public void OnPlayerBattleFinalResult(PlayerBackpackBean bean, bool win, int round)
    {
        var mode = StringUtils.ToInt32(bean.battleMode);
        var isHighestStage = mode == BackpackBattleModeConf.PVEStory && bean.pveUsingStageCode == bean.pveMaxStageCode;

        // Once the highest stage is won, the best round is shown for the one after it.
        if (isHighestStage && bean.pveMaxStagePassed == 0)
            bean.pveCurrentStageMaxRound = win ? 0 : Math.Max(bean.pveCurrentStageMaxRound, round);
        if (mode == BackpackBattleModeConf.PVEStory && win) bean.onPlayerPassStage(StringUtils.ToInt32(bean.pveUsingStageCode), round);
        if (mode == BackpackBattleModeConf.NewUserGuide) FinishTraining(bean, win);
        if (isHighestStage && win) bean.pveMaxStagePassed = 1;
        EndRun(bean);
        CurrentRun.Instance.End();

        if (!isHighestStage || !win) return;
        BuriedPointService.Instance.OnPassPVEStage(bean.pveMaxStageCode ?? "");
        BuriedPointService.Instance.OnUserKeyProfileUpdated();
    }

    /// <summary>Puts a player who has no stage yet on the first; the caller saves.</summary>
    public void setPVEStageInitData(PlayerBackpackBean bean)
    {
        if (!string.IsNullOrEmpty(bean.pveMaxStageCode) && !string.IsNullOrEmpty(bean.pveUsingStageCode)) return;
        ReachStage(bean, BackpackStageConfTable.Instance.List[0].StageCode);
    }

    /// <summary>Whether the stage being played lies beyond the highest so far; an empty code counts as 0.</summary>
    public bool isUsingStageCodeAsNewMaxStageCode(string? maxStageCode, string? usingStageCode) =>
        StringUtils.ToInt32(usingStageCode) > StringUtils.ToInt32(maxStageCode);

    /// <summary>For developers: ends the run and moves the progress, forwards or back, to a stage of the main line.</summary>
    public void SetStageToStageIdForGmTool(int stageId)
    {
        var stage = BackpackStageConfTable.Instance.GetRecord(stageId);
        if (stage is not { StageTypeCode: StageType.Main })
        {
            var refusal = stage is null ? LanguageKeysConst.ui_text_gm_no_such_stage : LanguageKeysConst.ui_text_gm_not_a_main_stage;
            UiUtil.ShowNormalOperWhiteHintInfo(LanguageTextManager.GetText(refusal, stageId));
            return;
        }
        var bean = getPlayerBackpackData();
        ReachStage(bean, stageId);
        bean.pveCurrentStageMaxRound = 0;
        EndRun(bean);
        CurrentRun.Instance.End();
    }

    static BackpackStageConf StageNamed(string? code) =>
        (int.TryParse(code, CultureInfo.InvariantCulture, out var number) ? BackpackStageConfTable.Instance.GetRecord(number) : null)
        ?? throw BusinessException.create(GameExceptionCode.INVALID_OPERATION);

    void EnterStage(PlayerBackpackBean bean, BackpackStageConf stage)
    {
        if (string.IsNullOrEmpty(bean.pveMaxStageCode)) ReachStage(bean, FirstStageCode);
        bean.pveUsingStageCode = $"{stage.StageCode}";
        if (isUsingStageCodeAsNewMaxStageCode(bean.pveMaxStageCode, bean.pveUsingStageCode)) ReachStage(bean, stage.StageCode);
    }

    static void ReachStage(PlayerBackpackBean bean, int stageCode)
    {
        bean.pveMaxStageCode = bean.pveUsingStageCode = $"{stageCode}";
        bean.pveMaxStagePassed = 0;
        bean.pveCurrentStageMaxRound = 1;
    }

    void FinishTraining(PlayerBackpackBean bean, bool win)
    {
        setPVEStageInitData(bean);
        if (!win) return;
        bean.finishTrainingMode = 1;
        var key = PlayerClientSetting.GuideStepKey(PlayerClientSetting.NewUserGuideStepCategoryTrainingBattle);
        MockDb.ChangePlayer(player => player.setPlayerClientSetting(key, $"{PlayerClientSetting.NewUserGuideStepDoneTrainingBattle}"));
    }
}
