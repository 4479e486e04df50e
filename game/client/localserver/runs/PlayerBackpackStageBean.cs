namespace Zolm.Logic.Ui.MockServer;

/// <summary>The stored record of a stage that has been won. Its flags are 0 or 1.</summary>
public sealed class PlayerBackpackStageBean
{
    public int stageCode;
    public int passedFlag;
    /// <summary>The rounds of the quickest win.</summary>
    public int passedMinRound;
    public int claimedRewardPass;
    public int claimedRewardBigWin;
    public int claimedRewardPassPerfect;

    internal ref int ClaimFlag(int rewardType)
    {
        if (rewardType == StageChests.Pass) return ref claimedRewardPass;
        return ref rewardType == StageChests.BigWin ? ref claimedRewardBigWin : ref claimedRewardPassPerfect;
    }
}
