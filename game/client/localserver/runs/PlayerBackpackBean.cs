namespace Zolm.Logic.Ui.MockServer;

/// <summary>The stored run, and the progress through the stages that outlasts it.</summary>
public sealed class PlayerBackpackBean : IStoredDocument
{
    /// <summary>The warehouse record of the hero who plays; 0 before there is one.</summary>
    public long heroObjectId;
    public int heroConfId;
    public int finishTrainingMode;
    public int continueWins;
    public int extraAddHealth;
    public int extraAddStamina;
    public int extraOwnUniqueItemCount;
    public string? battleId;
    /// <summary>A <see cref="BackpackBattleMode"/> as a decimal text; null or empty between runs.</summary>
    public string? battleMode;
    public int coin;
    public int health;
    public int stamina;
    public int round;
    public int tries;
    public int wins;
    public int shopEnterFlag;
    public int objectIdIndex;
    public BackpackItemsData? items;
    /// <summary>The stage being played.</summary>
    public string? pveUsingStageCode;
    /// <summary>The highest stage reached.</summary>
    public string? pveMaxStageCode;
    public int pveMaxStagePassed;
    public int pveBossDirectly;
    /// <summary>The best round on the highest stage: 1 when it is reached, 0 once it is won.</summary>
    public int pveCurrentStageMaxRound;
    public int forgeCount;
    public int forgeAdvCount;
    public int tempRewardCaps;
    public Dictionary<int, int> SelectedTalentsDict = [];
    /// <summary>A record for each stage that has been won.</summary>
    public Dictionary<int, PlayerBackpackStageBean> StageBeansDict = [];
    public bool hasDoNewUserGuideForge;

    internal bool IsUnderWay => !string.IsNullOrEmpty(battleMode);

    static string IStoredDocument.Key => "PlayerBackpackBean";

    bool IStoredDocument.IsSound =>
        new[] { battleMode, pveUsingStageCode, pveMaxStageCode }.All(StringUtils.IsReadable<int>)
        && (items?.items.Values.All(item => StringUtils.IsReadable<int>(item.qianRuToObjectId)) ?? true);

    /// <summary>Records a first or a quicker win of the stage and tells the client; the caller saves.</summary>
    public void onPlayerPassStage(int stageCode, int passRound)
    {
        if (StageBeansDict.TryGetValue(stageCode, out var record) && passRound >= record.passedMinRound) return;
        record ??= StageBeansDict[stageCode] = new() { stageCode = stageCode, passedFlag = 1 };
        record.passedMinRound = passRound;
        var info = MockBackpackService.toProtoPVEStageRewardInfo(record);
        ServerMocker.Push(new ProtoNotifyPVEStageRewardInfoUpdatedReq { StageRewardInfo = info });
    }

    /// <summary>Grants what is in one of a stage's <see cref="StageChests"/>, once, and saves.</summary>
    public PlayerBackpackStageBean claimReward(int stageCode, int rewardType)
    {
        var record = StageBeansDict.GetValueOrDefault(stageCode);
        BusinessException.RefuseIf(record is null);
        var stage = BackpackStageConfTable.Instance.GetRecord(stageCode) ?? throw BusinessException.create(GameExceptionCode.SYS_ERROR);
        var rewardTexts = StageChests.RewardsOf(stage, rewardType);
        BusinessException.RefuseIf(rewardTexts is null || record.passedMinRound > StageChests.MostRoundsFor(rewardType));
        ref var claimed = ref record.ClaimFlag(rewardType);
        BusinessException.RefuseIf(claimed == 1 || record.passedFlag != 1);
        var rewards = MockItemDataService.Instance.Unpack(RewardItem.GetRewardsItem(rewardTexts));

        claimed = 1;
        MockDb.SavePlayerBackpackBean(this);
        MockItemDataService.Instance.Grant(rewards, LogAction.MapWorldReward, $"claim-{stageCode}-{rewardType}", push: true);
        return record;
    }
}
