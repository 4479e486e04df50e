namespace zolm.confapi;

public sealed partial class BattleEventSkillPhaseWeightConfTable
{
    public BattleEventSkillPhaseWeightConf? GetRecord(int phaseId, string skillCode) => GetRecord(new(phaseId, skillCode));
}
