namespace zolm.confapi;

/// <summary>The ways to play a run.</summary>
public enum BackpackBattleMode
{
    Ranked = 1,
    UnRanked = 2,
    PVEStory = 3,
    Expedition = 4,
    NewUserGuide = 5,
}

/// <summary>Whether a stage belongs to the main line or to an activity.</summary>
public enum StageType
{
    Main = 0,
    Activity1 = 1,
    Activity2 = 2,
    Activity3 = 3,
    Activity4 = 4,
}

/// <summary>What can happen at the start of a run or after a day.</summary>
public enum BattleRoundEventType
{
    DayEnd = 0,
    SupplyBoxDrop = 1,
    SuperSupply = 2,
    SelectFood = 3,
    BigTurnTable = 4,
    ChestFindTreasureBlue = 5,
    ChestFindTreasurePurple = 6,
    ChestFindTreasureGolden = 7,
    MeetAngel = 8,
    MeetEvil = 9,
    ChestFindTreasureNormalBox1 = 10,
    ChestFindTreasureNormalBox2 = 11,
    ChestFindTreasureNormalBox3 = 12,
    LuckyGot = 13,
    SelectBuildingSkillQualityLow = 14,
    SelectBuildingSkillQualityMiddle = 15,
    SelectBuildingSkillQualityHigh = 16,
    SelectBuildingSkillQualityRandom = 17,
    SelectManualSkill = 18,
}

/// <summary>Where a drawn item is offered.</summary>
public enum BackpackItemRefreshDropPosType
{
    ShopStorageNormal = 0,
    ShopStorageAdv = 1,
    SupplyBase = 2,
    SupplyAdv = 3,
}
