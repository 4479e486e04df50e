namespace zolm.confapi;

/// <summary>The kinds of unit.</summary>
public enum HeroCategory
{
    Hero = 0,
    Monster = 1,
    Pet = 2,
    Building = 3,
    TeamMember = 4,
}

/// <summary>The classes of heroes and of their items.</summary>
public enum RoleClass
{
    Neutral = 0,
    Ranger = 1,
    Reaper = 2,
    Berserker = 3,
    Pyromancer = 4,
}

/// <summary>How rare a hero is.</summary>
public enum HeroQuality
{
    WHITE = 1,
    GREEN = 2,
    BLUE = 3,
    PURPLE = 4,
    GOLDEN = 5,
    GLARING = 6,
}

/// <summary>The kinds of tower.</summary>
public enum BuildingCategory
{
    ArrowTower = 0,
    TeslaTower = 1,
    BingShuangTower = 2,
    BombTower = 3,
    PowerTower = 4,
    SpeedTower = 5,
    DefenseTower = 6,
}

/// <summary>How a unit or an item picks its target.</summary>
public enum BattleAffectTarget
{
    EnemyRandom = 0,
    EnemyNearby = 1,
    EnemyDistant = 2,
    EnemyWeakest = 3,
    EnemyStrongest = 4,
    MySelf = 5,
}

/// <summary>How a unit's death looks.</summary>
public enum BattleOnDeathEffectType
{
    DeathDefault = 0,
    BossDeath1 = 3,
}
