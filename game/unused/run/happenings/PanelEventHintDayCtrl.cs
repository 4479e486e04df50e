namespace Zolm.Logic.Ui.Battle;

/// <summary>The caption of a day's events.</summary>
public sealed class PanelEventHintDayCtrl : Component
{
    public Label TextDay = null!;

    public void RefreshDayHint(string hint) => TextDay.Text = hint;
}
