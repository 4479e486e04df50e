using static zolm.confapi.BattleAttr;

namespace Pip.Tools;

/// <summary>What a lasting gain is worth: by how much it would strengthen a player with the pack that he carried last.</summary>
/// <param name="hero">As he sets out now.</param>
public sealed class Appraisal(UnitData hero, IReadOnlyList<BackpackItemConf> pack)
{
    /// <summary>What no strength tells: how much one more of it helps, by what it buys or makes room for.</summary>
    static readonly Dictionary<BattleAttr, float> Guesses = new()
    {
        [BattleAttrBagExpansion] = .08f,
        [BattleAttrNightIncome] = .01f,
        [BattleAttrCoinGainFactor] = .3f,
        [BattleAttrCapsRate] = .003f,
        [BattleAttrEarnsCapNightly] = .004f,
        [BattleAttrLuck] = .002f,
        [BattleAttrRangeFactor] = .1f,
        [BattleAttrBlastRadiusFactor] = .1f,
    };

    readonly float before = StrengthOf(hero, pack);

    public float Of(BattleAttr attribute, float gain)
    {
        if (Guesses.TryGetValue(attribute, out var guess)) return guess * gain;
        var raised = new UnitData();
        raised.CopyFrom(hero);
        raised.AddAttrVal(attribute, gain);
        return StrengthOf(raised, pack) / before - 1;
    }

    static float StrengthOf(UnitData hero, IReadOnlyList<BackpackItemConf> pack) =>
        new FightingStrength(hero, hero.GetHpMax(), NightsLeft: 0).With(pack);
}
