namespace zolm.confapi;

/// <summary>The skills on the big wheel, which asks for phase 1.</summary>
public sealed class BattleEventBigTurnTableSkillConf : KeyAbleConf<int>
{
    public int PhaseId;

    /// <summary>One is drawn when the wheel punishes.</summary>
    public string[] RandomPunishSkills = [];

    /// <summary>All stand on the wheel, in this order.</summary>
    public string[] NormalRewardSkills = [];

    /// <summary>One is drawn as the big prize.</summary>
    public string[] RandomBigRewardSkills = [];

    public override int GetConfKey() => PhaseId;
}

public sealed class BattleEventBigTurnTableSkillConfTable
    : ConfTable<BattleEventBigTurnTableSkillConfTable, int, BattleEventBigTurnTableSkillConf>;
