namespace Zolm.Logic.Ui.Battle;

public sealed partial class PanelBattleResultWinCtrl
{
    /// <summary>Closes the run, and pays nothing for it.</summary>
    public static void EndBattleAndBackToMainHome(bool win, int totalRounds) =>
        RoundHome.Course.Close(win, totalRounds, LogAction.BagEvent, "");
}
