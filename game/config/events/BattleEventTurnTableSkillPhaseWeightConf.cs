namespace zolm.confapi;

/// <summary>The skills on the small wheel; phase 0 serves where a phase has no row.</summary>
public sealed class BattleEventTurnTableSkillPhaseWeightConf : KeyAbleConf<int>
{
    public int PhaseId;

    /// <summary>One is drawn when the wheel punishes.</summary>
    public string[] RandomPunishSkills = [];

    /// <summary>Fill the free places, by their weights.</summary>
    public string[] RandomNormalRewardSkills = [];

    /// <summary>One is drawn as the big prize.</summary>
    public string[] RandomBigRewardSkills = [];

    public override int GetConfKey() => PhaseId;
}

public sealed class BattleEventTurnTableSkillPhaseWeightConfTable
    : ConfTable<BattleEventTurnTableSkillPhaseWeightConfTable, int, BattleEventTurnTableSkillPhaseWeightConf>;
