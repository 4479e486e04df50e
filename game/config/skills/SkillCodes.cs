namespace zolm.confapi;

/// <summary>Where a skill is offered and how it is used.</summary>
public enum BattleSkillCategory
{
    Internal = -1,
    Food = 0,
    SuperSupply = 1,
    SummonBuilding = 2,
    ChangeBuilding = 3,
    SummonHero = 4,
    SummonPet = 5,
    BattleEventDirectly = 8,
    ManuallyOper = 9,
}

/// <summary>What an effect does.</summary>
public enum BattleSkillEffectCategory
{
    AttrAdd = 0,
    Damage = 1,
    Cure = 2,
    Buff = 3,
    UpgradeItem = 4,
    BuildOrUpgradeBuilding = 5,
    ReplaceBuilding = 6,
    SummonHero = 7,
    SummonPet = 8,
}

/// <summary>What an effect acts on.</summary>
public enum BattleSkillEffectTarget
{
    Self = 0,
    Enemy = 1,
    BagItem = 2,
    LegionPropSelf = 3,
    LegionPropEnemy = 4,
    OurBuilding = 5,
    OurTroop = 6,
}

/// <summary>How an effect finds its target.</summary>
public enum BattleSkillEffectTargetCondition
{
    Random = 0,
    Nearby = 1,
    Distant = 2,
    Weakest = 3,
    Strongest = 4,
    MySelf = 5,
    BagInternalItems = 10,
    BagItemTile1 = 11,
    BagItemTile2 = 12,
    BagItemTile3 = 13,
    BagItemTile4 = 14,
}

/// <summary>How an effect moves or holds its targets.</summary>
public enum BattleSkillEffectFrameCtrlTargetType
{
    NotCtrl = 0,
    BlastFly = 1,
    Vortex = 2,
    KnockBack = 3,
    ApplyAttrs = 4,
}

/// <summary>What an effect's value is a percentage of, if anything.</summary>
public enum BattleSkillEffectValType
{
    Fix = 0,
    HpMaxPercentage = 1,
    LostHpPercentage = 2,
    CurrentShieldPercentage = 3,
    CurrentDefensePercentage = 4,
}
