namespace zolm.confapi;

public sealed partial class BackpackStageRoundCustomEventConfTable
{
    public BackpackStageRoundCustomEventConf? GetRecord(int stageCode, int round) => GetRecord(new(stageCode, round));
}
