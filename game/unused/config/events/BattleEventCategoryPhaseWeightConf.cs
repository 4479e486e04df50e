namespace zolm.confapi;

public sealed partial class BattleEventCategoryPhaseWeightConfTable
{
    public BattleEventCategoryPhaseWeightConf? GetRecord(int phaseId, int eventCategory) => GetRecord(new(phaseId, eventCategory));
}
