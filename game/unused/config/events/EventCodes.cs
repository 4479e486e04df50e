namespace zolm.confapi;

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
