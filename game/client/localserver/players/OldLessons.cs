using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// The training's lessons were few and large at first, then many and small, and some of those gave nothing that could be felt.
/// A save of either time is made to count the lessons of today.
/// </summary>
static class OldLessons
{
    const string SmallKey = "counts_small_lessons";
    const string TodaysKey = "counts_lessons_that_are_felt";

    public static void MarkAsConverted(PlayersBean player) => player.setPlayerVariable(TodaysKey, 1);

    /// <summary>Gives the fewest lessons of today that are worth what was bought, but never past the top of a ladder.</summary>
    public static void Convert(PlayersBean player)
    {
        if (player.getPlayerVariable(TodaysKey, 0) == 1) return;
        var areSmall = player.getPlayerVariable(SmallKey, 0) == 1;
        foreach (BattleAttr attribute in player.TrainBattleAttrsLevelDict.Keys.ToList())
        {
            var small = player.GetBattleAttrTrainLevel(attribute) * (areSmall ? 1 : SmallInLarge(attribute));
            var top = BattleAttrTrainConfTable.Instance.List.Count(row => row.TrainAttrId == (int)attribute && row.Level > 0);
            player.SetBattleAttrTrainLevel(attribute, Math.Min((int)MathF.Ceiling(small / SmallInTodays(attribute)), top));
        }
    }

    static float SmallInLarge(BattleAttr attribute) => attribute switch
    {
        BattleAttrDefense or BattleAttrEarnsCapNightly => 2,
        BattleAttrCriticalChanceRate or BattleAttrLifestealPercentageFactor or BattleAttrLuck => 2.5f,
        BattleAttrPowerFactor or BattleAttrDistanceDamageFactor or BattleAttrAtkSpeedFactor => 3,
        BattleAttrHPRegenFactor or BattleAttrShieldGainFactor or BattleAttrCoinGainFactor => 3,
        BattleAttrCriticalDamage => 3.5f,
        BattleAttrKnockbackRate or BattleAttrCapsRate => 4,
        _ => 1,
    };

    static float SmallInTodays(BattleAttr attribute) => attribute switch
    {
        BattleAttrDefense => 2,
        BattleAttrHPRegenFactor or BattleAttrShieldGainFactor => 3,
        BattleAttrLifestealPercentageFactor => 7.5f,
        BattleAttrCoinGainFactor => 10,
        _ => 1,
    };
}
