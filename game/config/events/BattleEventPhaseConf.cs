namespace zolm.confapi;

/// <summary>A stretch of a run with event weights of its own.</summary>
public sealed class BattleEventPhaseConf : KeyAbleConf<int>
{
    public int PhaseId;

    /// <summary>The last day, which always brings monsters.</summary>
    public int TotalRounds;

    // Part of the file's form, but without effect on the game.
    public string PhaseName = "";
    public string PhaseDesc = "";
    public int EmptyWeight;
    public int BuildingWeight;
    public int HeroWeight;
    public int PetWeight;
    public int ActiveSkillWeight;
    public int BossPerRound;
    public int BossStageCode;
    public int[] MonsterStageCode = [];
    public int[] RandomMonsterStageCode = [];
    public int[] EliteMonsterStageCode = [];
    public int[] SuperEliteMonsterStageCode = [];
    public int[] WeakEliteMonsterStageCode = [];

    public override int GetConfKey() => PhaseId;
}

public sealed class BattleEventPhaseConfTable : ConfTable<BattleEventPhaseConfTable, int, BattleEventPhaseConf>;
