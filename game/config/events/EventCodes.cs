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

/// <summary>What an event brings about.</summary>
public enum BattleEventActionType
{
    ShowDialog = 0,
    BuildSpecifiedNewBuilding = 1,
    BuildRandomNewBuilding = 2,
    BuildAllNewBuilding = 3,
    UpgradeSpecifiedBuilding = 4,
    UpgradeRandomBuilding = 5,
    UpgradeAllBuildings = 6,
    UpgradeWall = 7,
    TakeARest = 8,
    PickUpLostWallet = 9,
    OpenChest = 10,
    TakeSurvivors = 11,
    AwakeTop = 12,
    EnterShopRelic = 13,
    EnterShopFood = 14,
    EnterShopBagWeapon = 15,
    GotExp = 16,
    MonsterComingLittleMonster = 21,
    MonsterComingRandomMonster = 22,
    MonsterComingEliteMonster = 23,
    MonsterComingSuperEliteMonster = 24,
    MonsterComingWeakEliteMonster = 25,
    MonsterComingBoss = 26,
    BagWeaponSupplyChoose = 31,
    BagWeaponSupplySuperSupply = 32,
    SummonHero = 41,
    SummonManuallyReleaseSkill = 42,
    MakeWishEquip = 51,
    MakeWishGem = 52,
}

/// <summary>How an event goes on to its next step.</summary>
public enum EventButtonActionType
{
    ExecuteNextStepDirectly = 0,
    ClickThenExecuteNextStep = 1,
    NeedManuallyClickNextDay = 2,
    HideWhileChoosing = 3,
}

/// <summary>Where an event's dialogue comes from.</summary>
public enum EventDialogType
{
    NoneOrDynamicGen = 0,
    SpecifiedInGroup = 1,
    RandomBuff = 2,
    RandomDeBuff = 3,
    RandomBattle = 4,
}

/// <summary>Who presents a choice of skills.</summary>
public enum EventSkillSelectHintRoleType
{
    Normal = 0,
    DropBox = 1,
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
