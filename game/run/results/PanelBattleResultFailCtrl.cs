namespace Zolm.Logic.Ui.Battle;

/// <summary>The end of a run that was lost: how far it got, and the coins that are taken home all the same.</summary>
public sealed class PanelBattleResultFailCtrl : ResultPanel
{
    public Label TextDay = null!;
    public Label TextDayRecord = null!;
    public StageAdvice Advice = null!;

    protected override bool IsWin => false;

    public void ShowRewards(bool disableAdvReward, int days, int totalDays, int maxDay, int capsNormal, int capsAdv)
    {
        TextDay.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_the_day_today, days) ?? "";
        TextDayRecord.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_hint_the_day_survior_record, maxDay) ?? "";
        Advice.PayOfDefeat = capsNormal;
        Show(disableAdvReward, days, totalDays, new Prize(ItemConf.Coin, capsNormal, capsAdv, TextCapsNum, TextCapsNumNormal));
    }

    protected override void WalkThePath() => SliderDays.TweenSlider(Progress, CountingSeconds).EachStep(() =>
        TransformJueSe.AnchoredPosition = JueSeBeginPos + new Vector2(SliderDays.Transform.Width * SliderDays.Value, 0));
}
