namespace Zolm.Logic.Ui.MockServer;

public sealed partial class PlayersBean
{
    public int getPlayerVariable(string key, int defVal) => PlayerVariableDataDict.GetValueOrDefault(key, defVal);

    public void setPlayerVariable(string key, int value) => PlayerVariableDataDict[key] = value;

    public void setPlayerClientSetting(string key, string val) => PlayerSettingDataDict[key] = val;

    public bool IsFirstTimeToLotteryCard() => AttrCardOwnDict.Count == 0;

    public int GetAttrCardOwnNum(BattleAttr battleAttr) => AttrCardOwnDict.GetValueOrDefault((int)battleAttr);

    public void AddAttrCardOwnNum(BattleAttr battleAttr, int num) => AttrCardOwnDict[(int)battleAttr] = GetAttrCardOwnNum(battleAttr) + num;

    /// <summary>Whether the attribute's card lies in a slot.</summary>
    public bool IsAttrCardUsing(BattleAttr battleAttr) => AttrCardsUsingSlotDict.ContainsKey((int)battleAttr);

    public void SetAttrCardUseSlot(BattleAttr battleAttr, int slotIndex) => AttrCardsUsingSlotDict[(int)battleAttr] = slotIndex;

    public void SetAttrCardNotUsing(BattleAttr battleAttr) => AttrCardsUsingSlotDict.Remove((int)battleAttr);

    public bool HasFreeNotUseEmptyCardSlot() => AttrCardsUsingSlotDict.Count < CardSlotUnLockCount;

    public int GetBattleAttrTrainLevel(BattleAttr battleAttr) => TrainBattleAttrsLevelDict.GetValueOrDefault((int)battleAttr);

    public void SetBattleAttrTrainLevel(BattleAttr battleAttr, int level)
    {
        TrainBattleAttrsLevelDict[(int)battleAttr] = level;
        OldLessons.MarkAsConverted(this);
    }

    public int GetTrainBattleAttrGroupUnlockLevel(int group) => TrainBattleAttrGroupUnlockLevelDict.GetValueOrDefault(group);

    public void SetTrainBattleAttrGroupUnlockLevel(int group, int level) => TrainBattleAttrGroupUnlockLevelDict[group] = level;

    /// <summary>Whether the training sells anything for so many coins.</summary>
    public bool CanTrainFor(long coins) => BattleAttrTrainUnlockConfTable.Instance.List.Any(
        step => (step.UnlockLevel - GetTrainBattleAttrGroupUnlockLevel(step.TrainAttrGroup)) switch
        {
            > 1 => false,
            1 => step.UnlockPrice <= coins,
            _ => step.UnlockOpenAttrs.Any(attr => BattleAttrTrainConfTable.Instance
                .GetRecord(attr, GetBattleAttrTrainLevel((BattleAttr)attr) + 1)?.TrainCoinPrice <= coins),
        });

    public bool HasClaimedBattlePassBasicReward(int id) => BattlePassBasicClaimedList.Contains(id);

    public void AddClaimedBattlePassBasicReward(int id) => AddOnce(BattlePassBasicClaimedList, id);

    public bool HasClaimedBattlePassSuperReward(int id) => BattlePassSuperClaimedList.Contains(id);

    public void AddClaimedBattlePassSuperReward(int id) => AddOnce(BattlePassSuperClaimedList, id);

    /// <summary>Whether the feature's opening has been shown.</summary>
    public bool HasFunctionOpened(string functionKey) => OpenedFunctions.Contains(functionKey);

    public void AddOpenedFunction(string functionKey) => AddOnce(OpenedFunctions, functionKey);
}
