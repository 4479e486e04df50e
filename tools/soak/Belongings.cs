using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>What the player sees that he has: at home, and in a run with all that it will pay.</summary>
sealed record Belongings(long Coins, long Diamonds, long SoulStones, int StagesWon)
{
    /// <param name="before">What he saw a moment ago. The prizes on show at a run's end are those that it had earned by then.</param>
    public static Belongings Now(Belongings? before = null)
    {
        var stored = MockDb.getPlayerBackpackData();
        var owned = new Belongings(
            Purse.CountOf(ItemConf.Coin), Purse.Diamonds, Purse.CountOf(ItemConf.SoulStone), stored.StageBeansDict.Count);
        if (BWar.Instance.BattleRoundHome is not { } run || string.IsNullOrEmpty(stored.battleMode)) return owned;
        if (run.Course.IsOver) return before ?? owned;

        var isFirstWin = BWarSceneCtrl.Instance.HasWon
            && !stored.StageBeansDict.ContainsKey(BackpackDataService.GetCurrentStageConf().StageCode);
        return owned with
        {
            Coins = owned.Coins + BWarSceneCtrl.Instance.GetCurrentCapsRewardTempVal(),
            StagesWon = owned.StagesWon + (isFirstWin ? 1 : 0),
        };
    }

    public bool Covers(Belongings other) =>
        Coins >= other.Coins && Diamonds >= other.Diamonds && SoulStones >= other.SoulStones && StagesWon >= other.StagesWon;
}
