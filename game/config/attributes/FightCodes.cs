/*
 * Gives fights between two backpacks their numbered codes: which attribute is meant, why it
 * changed, what effects can react to, and what a record entry tells and about what. Nothing is
 * computed here; callers pick a member. Each number is written out, so moving lines or filling a
 * gap leaves the others as they are, while changing a number gives a value already held elsewhere
 * another meaning. The enums are numbered separately, so a number means something only together
 * with its enum.
 */
namespace zolm.confapi;

/// <summary>The attributes in a fight between two backpacks; numbered unlike <see cref="BattleAttr"/>.</summary>
public enum BackpackAttr
{
    Damage = 1,
    Hp = 2,
    CoolDownTime = 3,
    Stamina = 4,
    HpMax = 5,
    StaminaMax = 6,
    DamageIncreasePer = 7,
    Accuracy = 8,
    Empower = 9,
    Heat = 10,
    Luck = 11,
    Mana = 12,
    Regeneration = 13,
    Spikes = 14,
    Vampirism = 15,
    Blind = 16,
    Cold = 17,
    Poison = 18,
    Block = 19,
    BattleRage = 20,
    DamageExtraValue = 21,
    Invulnerability = 22,
    /// <summary>
    /// The numbers jump here from 22 to 25, with more gaps below. C# lets a cast from 23 succeed
    /// although no member has that number.
    /// </summary>
    Reincarnate = 25,
    Stun = 27,
    TimeSpeedUpRate = 28,
    HealResult = 31,
    Crit = 32,
    StaminaSpeedUpRate = 33,
    TriggerLimitNumFixUpValue = 34,
    DamageReducePer = 35,
    PossibleTriggerRate = 43,
    SelfBaseDamageAddPercentageRate = 44,
    PoisonGotExtraAddPercentageRate = 45,
    Crit100 = 46,
    DoubleAttackFlag = 47,
    CritDamageExtraPercentageRate = 48,
    ResistDebuffRate = 49,
    AntiResistDebuffRate = 50,
    PlayCardOpenSpeed = 51,
    BlockGotExtraAddPercentageRate = 52,
    VampirismIncreaseExtraPercentageRate = 57,
    ChuanCiDamageFlag = 58,
    StaminaFixupTo = 61,
    CoolDownTimeFixupTo = 62,
    HealAndDamageEnemy = 63,
    ResistDebuffCounterX = 65,
    TempNoNeedToCostPotion = 66,
    DamageIgnoreBlock = 70,
    DamageNotTriggerSpike = 71,
    StaminaCostReduceRate = 72,
    EffectTriggerAgainRate = 73,
    HealExtraAddAmount = 74,
    BattleRageExtraTimeSecond = 75,
    NextAttackCountCrit100 = 76,
    ForceHitTarget = 77,
    ProtectPoisonClearedRate = 78,
    TriggerLimitNumAddExtraValue = 79,
    StaminaCostAddRate = 80,
    ProtectMyBuffRemovedRate = 81,
}

/// <summary>The attributes that a player brings to such a fight.</summary>
public enum PlayerBackpackAttr
{
    /// <summary>
    /// 4 is CoinInit here but Stamina in BackpackAttr. The other members share name and number with
    /// BackpackAttr, so a cast carries Crit, 32, across unchanged but turns CoinInit into Stamina.
    /// </summary>
    CoinInit = 4,
    HpMax = 5,
    StaminaMax = 6,
    DamageIncreasePer = 7,
    Accuracy = 8,
    Empower = 9,
    Heat = 10,
    Luck = 11,
    Mana = 12,
    Regeneration = 13,
    Spikes = 14,
    Vampirism = 15,
    Blind = 16,
    Cold = 17,
    Poison = 18,
    Block = 19,
    HealResult = 31,
    Crit = 32,
    StaminaSpeedUpRate = 33,
    DamageReducePer = 35,
    CritDamageExtraPercentageRate = 48,
}

/// <summary>Why an attribute changed in such a fight.</summary>
public enum BackpackAttrChangeReason
{
    /// <summary>
    /// 0 is also the value of an unset field, so a reason that was not filled in reads as General.
    /// The other enums here name no 0.
    /// </summary>
    General = 0,
    Damage = 1,
    PoisonDamage = 2,
    PiBeiDamage = 3,
    RegenerationHp = 4,
    Vampirism = 5,
    StoleHp = 6,
    RecoverHp = 7,
    Effect = 8,
    BuffStart = 9,
    BuffEnd = 10,
    StaminaTimerRecover = 11,
    SpikesDamage = 12,
    EffectConvertAToB = 13,
    PlayerInitAttrs = 14,
}

/// <summary>What effects can react to in such a fight.</summary>
public enum BackpackBattleEventType
{
    /// <summary>
    /// BattleStart is 1 here and 2 in BackpackFightSyncEventType, and ItemActivate is 12 here and 3
    /// there, so convert between the two by member and not by number.
    /// </summary>
    BattleStart = 1,
    HitTarget = 2,
    MissTarget = 3,
    AttackDamage = 4,
    Reincarnate = 7,
    StaminaCostOver = 8,
    PiBeiStart = 9,
    AttrAdd = 10,
    AttrSub = 11,
    ItemActivate = 12,
    PlayingCardOpen = 13,
    PotionUsed = 14,
    EnterBattleRage = 15,
    ExitBattleRage = 16,
    AttackDamageTotalWithVampirism = 17,
}

/// <summary>The kinds of entry in a fight's record.</summary>
public enum BackpackFightSyncEventType
{
    AttackMissTarget = 1,
    BattleStart = 2,
    ItemActivate = 3,
    ItemAttrAdd = 4,
    ItemAttrSub = 7,
    ItemDamageZero = 8,
    ItemDiXiaoDamage = 9,
    PibeiStart = 10,
    PlayerAttrAdd = 11,
    PlayerAttrSub = 12,
    PotionUsed = 13,
    StaminaCostOver = 14,
    SyncAttrs = 15,
    SyncAllSceneObjects = 16,
    SyncItemCd = 17,
    SyncItemDead = 18,
}

/// <summary>What an entry of a fight's record is about.</summary>
public enum BackpackFightSyncObjectType
{
    Legion = 1,
    Item = 2,
}
