namespace Zolm.Logic.Ui.MockServer;

/// <summary>The chests of stages that were won on the device. A remote server knows nothing of them, so they are opened here.</summary>
sealed class OwnChests
{
    readonly HashSet<int> serversStages = [];

    public bool Contain(int stageCode) => !serversStages.Contains(stageCode);

    /// <summary>Notes which stages the server knows of, and adds the others to its list.</summary>
    public void Complete(ProtoGetAllPVEStageRewardInfoRes told)
    {
        foreach (var stage in told.StageRewardInfo) Note(stage);
        var own = MockDb.getPlayerBackpackData().StageBeansDict.Values.Where(stage => Contain(stage.stageCode));
        told.StageRewardInfo.Add(own.Select(MockBackpackService.toProtoPVEStageRewardInfo));
    }

    public void Note(ProtoPVEStageRewardInfo? stage)
    {
        if (stage is { Passed: true }) serversStages.Add(stage.StageCode);
    }
}
