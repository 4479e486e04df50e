namespace zolm.confapi;

/// <summary>How likely a family of events is in a phase; phase 0 serves where no other row does.</summary>
public sealed class BattleEventCategoryPhaseWeightConf : KeyAbleConf<BattleEventCategoryPhaseWeightConfKey>
{
    public int PhaseId;
    public int EventCategory;
    public int Weight;

    /// <summary>The first day on which the row counts.</summary>
    public int MinRoundCond;

    public override BattleEventCategoryPhaseWeightConfKey GetConfKey() => new(PhaseId, EventCategory);
}

public readonly record struct BattleEventCategoryPhaseWeightConfKey(int PhaseId, int EventCategory)
{
    public override int GetHashCode() => ConfKey.Hash(PhaseId, EventCategory);

    public override string ToString() => ConfJson.Write(this);
}

public sealed partial class BattleEventCategoryPhaseWeightConfTable
    : ConfTable<BattleEventCategoryPhaseWeightConfTable, BattleEventCategoryPhaseWeightConfKey, BattleEventCategoryPhaseWeightConf>
{
}
