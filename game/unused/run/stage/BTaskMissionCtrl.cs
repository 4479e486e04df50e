namespace Zolm.Logic.Ui.Battle;

public sealed partial class BTaskMissionCtrl
{
    public int GetTotalRound() => totalRound;

    public int GetCurrentRound() => currentRound;

    public bool IsAllMonstersKilled() => HasMonsterKilledByRate(1);
}
