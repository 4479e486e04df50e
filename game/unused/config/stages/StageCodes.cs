namespace zolm.confapi;

/// <summary>The boons of the run's shop.</summary>
public enum BackpackBattleShopEventType
{
    ExtraOneReTryLife = 1,
    OneRandomQualityItem = 2,
    OneGeneratedQualityItem = 3,
    OneSpecifiedItem = 4,
    ExtraCoin = 5,
    ExtraRandomCoin = 6,
    ExtraHealth = 7,
    ExtraRandomHealth = 8,
    ExtraOwnUniqueItemCount = 9,
    ReduceHeroAwakeItemRound = 10,
    ExtraNaiLi = 11,
}

/// <summary>What such a boon costs.</summary>
public enum BackpackShopEventCostType
{
    Adv = 1,
    Free = 2,
}

/// <summary>What an item does when the run's shop opens.</summary>
public enum BackpackEnterShopActionType
{
    UpgradeOneAdjacentItemByType = 1,
    GenerateOneOfRandomList = 2,
    GenerateItems = 3,
    CostCoin = 4,
    ReceiveCoin = 5,
    UpItemChance = 6,
    UpQualityItemChance = 7,
    ShopSellItemsOfNeedThisItem = 8,
    GenerateOneLowLevelGemstone = 9,
    ReplaceCoinRewardAsMoreValueableItem = 10,
    GotOneRandomItemByItemType = 11,
    AddOwnMaxUniqueItemCount = 13,
    ReduceHatchCountByItemType = 14,
    AddOneItemRarity = 15,
    GenerateOneItemByCompositeItem = 16,
}
