namespace zolm.confapi;

/// <summary>How fortunate an event is.</summary>
public enum EventLuckyType
{
    NoLucky = 0,
    LittleLucky = 1,
    BigLucky = 2,
    HugeLucky = 3,
    BadLucky = 4,
}

/// <summary>The actions that an event is made of.</summary>
public enum EventButtonLogicType
{
    ExecuteSkill = 1,
    OperSkillChooseZhuJue = 2,
    OperSkillGotAllByChest = 3,
    OperSkillChooseByMeet = 4,
    OperSkillGetByMeetCost = 5,
    BigTurnTable = 7,
    BattleEliteRewardBoxDrop = 8,
    ExecuteSkillByChestDrop = 11,
    MonsterComing = 21,
    BagWeaponSupplyChoose = 31,
    BagWeaponSupplySuperSupply = 32,
}

/// <summary>How the offered skills are taken.</summary>
public enum EventSkillSelectActionType
{
    ChooseOneInThree = 0,
    GotDirectly = 1,
    UpgradeOne = 2,
    CompositeOne = 3,
    ExchangeForOne = 4,
}
