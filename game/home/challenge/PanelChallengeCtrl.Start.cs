using System.Globalization;
using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

// From the start button to the run's screen.
public sealed partial class PanelChallengeCtrl
{
    const float ReplyPatienceSeconds = 1;
    const int MockPassRounds = 15;

    public Button pveButton = null!;
    public Label TextCostTiLiPve = null!;
    public Image ImageDayNightBlackMask = null!;

    readonly TapPause startPause = new(ReplyPatienceSeconds);

    static int StaminaCost => BackpackBattleModeConfTable.Instance.GetRecord((int)BackpackBattleMode.PVEStory)?.CostTiLi ?? 0;

    public static void DoStartPVEGame(string pveStageCode) => BackpackDataService.DoStartPVEGame(pveStageCode);

    /// <summary>Asks for a run of the stage that is shown. Whether the stamina is enough is for the server to say.</summary>
    public void StartPVEGame()
    {
        if (GetStagePassStateInfo(currentStageCode) == StageLocked)
        {
            UiUtil.ShowHintInfoRed(LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_not_unlock_not_able_to_challenge));
            return;
        }

        // Each request costs stamina, so a double tap must send only one. After the reply the dusk covers the button.
        if (!startPause.TryBegin()) return;
        DoStartPVEGame(currentStageCode.ToString(CultureInfo.InvariantCulture));

        // Stamina never returns by itself, so the refusal that is on its way would be a dead end.
        if (ItemDataService.Instance.GetTiLi() < StaminaCost) UIManager.OpenUIAsync<UIPanelBuyTiLi>();
    }

    /// <summary>For developers: marks the stage of the last run as passed in the local store.</summary>
    public void MockPassStage()
    {
        if (!AppSetting.IsEnableDevGmDebug()) return;
        var run = MockDb.getPlayerBackpackData();
        run.onPlayerPassStage(StringUtils.ToInt32(run.pveUsingStageCode), MockPassRounds);
        MockDb.SavePlayerBackpackBean(run);
    }

    void ShowCost() => TextCostTiLiPve.Text = StaminaCost > 0 ? $"X{StaminaCost}" : "";

    void SetOut(ProtoBackpackStartNewBattleRes reply)
    {
        BackpackDataService.LatestBackpackData = reply.BackpackData;

        // The player may have chosen another tab meanwhile, and the stamina is paid.
        if (!IsRunning) UIGameHome.Instance?.SetMenuStateActive(UIGameHome.MenuHome, showAnimation: false);
        if (IsRunning) StartTask(EnterRun());
    }

    IEnumerator EnterRun()
    {
        var dusk = ImageDayNightBlackMask;
        dusk.SceneObject.SetActive(true);
        dusk.StopTweens();
        dusk.Alpha = 0;
        dusk.TweenAlpha(1, 2).Eased(Ease.OutQuart);

        var loading = StartTask(BattleScene.Load(BackpackDataService.GetCurrentStageConf().BattleMap));
        yield return new WaitForSeconds(1.5f);
        yield return loading;

        yield return UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();

        // If nothing has come to cover the dusk, nobody shall be left in the dark.
        if (!UIManager.HasUIOpen<UIBackPackBattleRoundHome>()) dusk.SceneObject.SetActive(false);
    }
}
