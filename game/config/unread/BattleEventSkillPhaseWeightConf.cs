/*
 * Describes a weight row for one skill in one phase, the two-part key built from it, and the table
 * type that ties both together.
 */
namespace zolm.confapi;

/// <summary>How likely a skill is in a phase.</summary>
public sealed class BattleEventSkillPhaseWeightConf : KeyAbleConf<BattleEventSkillPhaseWeightConfKey>
{
    public int PhaseId;
    public string SkillCode = "";
    public int Weight;
    public int MinRoundCond;

    /// <summary>
    /// Weight and MinRoundCond stay out of the key, so rows differing only in those have equal
    /// keys.
    /// </summary>
    public override BattleEventSkillPhaseWeightConfKey GetConfKey() => new(PhaseId, SkillCode);
}

/// <summary>
/// Equality compares both parts, the skill code by exact letter case.
/// </summary>
public readonly record struct BattleEventSkillPhaseWeightConfKey(int PhaseId, string SkillCode)
{
    public override int GetHashCode() => ConfKey.Hash(PhaseId, SkillCode);

    public override string ToString() => ConfJson.Write(this);
}

public sealed partial class BattleEventSkillPhaseWeightConfTable
    : ConfTable<BattleEventSkillPhaseWeightConfTable, BattleEventSkillPhaseWeightConfKey, BattleEventSkillPhaseWeightConf>
{
}
