using System.Globalization;

namespace Zolm.Logic.Ui.Battle;

/// <summary>The pause, from which the run can be given up for the coins gathered so far.</summary>
public sealed class PanelBattleGiveupCtrl : RunSubPanel
{
    public Label TextDay = null!;
    public Label TextDayRecord = null!;
    public Label TextCapsNum = null!;
    public Button ButtonGiveup = null!;
    public Button ButtonContinue = null!;
    public GamePause Pause = null!;

    /// <param name="days">The day that the run has reached.</param>
    /// <param name="maxDay">The stage's last day.</param>
    /// <param name="caps">The coins gathered.</param>
    public void Show(int days, int maxDay, int caps)
    {
        TextDay.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_the_day_today, days) ?? "";
        TextDayRecord.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_run_goal, maxDay) ?? "";
        TextCapsNum.Text = caps.ToString(CultureInfo.InvariantCulture);
        Open(isAsked: true);
    }

    /// <summary>Pays the coins and ends the run. The panel stays until the round home closes.</summary>
    public void DoGiveUp()
    {
        ButtonGiveup.Interactable = false;
        Pause.Enabled = false;
        var (course, stageCode) = (RoundHome.Course, BackpackDataService.GetCurrentStageConf().StageCode);
        BuriedPointService.Instance.OnPVEBattleGiveUp(stageCode.ToString(CultureInfo.InvariantCulture), course.Day);
        var coins = new RewardItem(ItemCategoryConf.Item, ItemConf.Coin, BWarSceneCtrl.Instance.CalculateCapsRewardNum(win: false));
        course.Close(win: false, course.Day, LogAction.BagEvent, "battlegiveup", coins);
    }

    protected override void OnWake()
    {
        ButtonContinue.OnTap(Hide);
        ButtonGiveup.OnTap(DoGiveUp);
    }

    protected override void OnEnable()
    {
        ButtonGiveup.Interactable = true;
        Pause.Enabled = true;
    }

    protected override void OnUpdate() => IsInReach(ButtonGiveup);
}
