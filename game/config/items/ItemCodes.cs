namespace zolm.confapi;

/// <summary>What a backpack item is and which element it has.</summary>
public enum BackpackItemType
{
    Accessory = 1,
    Armor = 2,
    Bag = 3,
    Food = 4,
    Gemstone = 5,
    Gloves = 6,
    Helmet = 7,
    MeleeWeapon = 8,
    Pet = 9,
    PlayingCard = 10,
    Potion = 11,
    RangedWeapon = 12,
    Shield = 13,
    Shoes = 14,
    SpellScroll = 15,
    DragEgg = 21,
    Dark = 51,
    Fire = 52,
    Holy = 53,
    Ice = 54,
    Magic = 55,
    Nature = 56,
    Vampiric = 57,
    Poison = 58,
    BlockGen = 59,
}

/// <summary>How rare a backpack item is.</summary>
public enum BackpackItemQuality
{
    Common = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
    Godly = 5,
    Unique = 6,
}

/// <summary>What must lie under an item's star to light it.</summary>
public enum BackpackStarLightCondType
{
    DefaultSameCategory = 0,
    SpecifiedItemTypes = 1,
    SpecifiedItemQualities = 2,
    SpecifiedItems = 3,
    ItemAbleToActivate = 4,
    ItemEffectTriggerTypeBattleStart = 5,
    ItemWithTriggerRate = 6,
    ItemWithTriggerSpeed = 7,
    ItemByCrafted = 8,
    AnyItem = 9,
    EmptyOnly = 10,
    EmptyOrTypes = 11,
}

/// <summary>What an item does besides damage when it is thrown or hits.</summary>
public enum BattleActionEffectType
{
    SlowTargetByPercentage = 0,
    RecoverHpByHpMax = 1,
    AddPlayerLegionAttr = 2,
    AddSelfAtk = 3,
    GotCoin = 4,
    AddTargetAttr = 5,
}

/// <summary>How an item's hit looks.</summary>
public enum BattleOnHitEffectType
{
    OnHitDefaultBlue = 0,
    OnHitPurple = 1,
    OnHitYellow = 2,
    OnHitGray = 3,
    OnHitGreen = 4,
    OnHitPoisonGreen = 5,
    OnHitPoisonPurple = 6,
    ExplosionBlue = 11,
    ExplosionPurple = 12,
    ExplosionYellow = 13,
    ExplosionPoisonGreen = 14,
    ExplosionPoisonPurple = 15,
}

/// <summary>Where an item stands in the player's collection.</summary>
public enum BackpackItemGuideState
{
    Locked = 0,
    UnLockedNotClaim = 1,
    Claimed = 2,
}
