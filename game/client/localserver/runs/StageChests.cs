namespace Zolm.Logic.Ui.MockServer;

/// <summary>The three chests of a stage, by the codes in which screens and servers speak of them.</summary>
static class StageChests
{
    public const int Pass = 0, BigWin = 1, Perfect = 2;

    /// <summary>None for an unknown code.</summary>
    public static string[]? RewardsOf(BackpackStageConf stage, int chest) => chest switch
    {
        Pass => stage.PassRewards,
        BigWin => stage.PassBigWinRewards,
        Perfect => stage.PassPerfectWinRewards,
        _ => null,
    };

    /// <summary>A win that took longer doesn't earn the chest.</summary>
    public static int MostRoundsFor(int chest) => chest switch
    {
        BigWin => ConstConfTable.GetInt(ConstConf.PVEBigPassRewardRoundLimit),
        Perfect => ConstConfTable.GetInt(ConstConf.PVEPerfectPassRewardRoundLimit),
        _ => int.MaxValue,
    };
}
