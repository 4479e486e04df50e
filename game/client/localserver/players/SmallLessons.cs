using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui.MockServer;

/// <summary>
/// The training's lessons were few and large once. A save of that time counts those, and is made to count the small ones of today.
/// </summary>
static class SmallLessons
{
    const string CountedKey = "counts_small_lessons";

    public static void MarkAsCounted(PlayersBean player) => player.setPlayerVariable(CountedKey, 1);

    /// <summary>Splits what was bought as large lessons, unless that is done. A part of a small one is given whole.</summary>
    public static void SplitLargeOnes(PlayersBean player)
    {
        if (player.getPlayerVariable(CountedKey, 0) == 1) return;
        foreach (BattleAttr attribute in player.TrainBattleAttrsLevelDict.Keys.ToList())
        {
            var large = player.GetBattleAttrTrainLevel(attribute);
            player.SetBattleAttrTrainLevel(attribute, (int)MathF.Ceiling(large * CountInLarge(attribute)));
        }
    }

    static float CountInLarge(BattleAttr attribute) => attribute switch
    {
        BattleAttrDefense or BattleAttrEarnsCapNightly => 2,
        BattleAttrCriticalChanceRate or BattleAttrLifestealPercentageFactor or BattleAttrLuck => 2.5f,
        BattleAttrPowerFactor or BattleAttrDistanceDamageFactor or BattleAttrAtkSpeedFactor => 3,
        BattleAttrHPRegenFactor or BattleAttrShieldGainFactor or BattleAttrCoinGainFactor => 3,
        BattleAttrCriticalDamage => 3.5f,
        BattleAttrKnockbackRate or BattleAttrCapsRate => 4,
        _ => 1,
    };
}
