namespace zolm.confapi;

// The vocabulary of turn-based hero fights, which only a server computes.
public enum FightSide
{
    SELF = 1,
    TARGET = 2,
}

public enum SkillCondition
{
    IGNORE = 0,
    ROUND_GT = 1,
    ROUND_LTE = 2,
    FC_PK_GT = 3,
    FC_PK_LTE = 4,
    SELF_HIT_GT = 5,
    SELF_HIT_LTE = 6,
    SELF_CRIT_GT = 7,
    SELF_CRIT_LTE = 8,
    SELF_DEF_GT = 9,
    SELF_DEF_LTE = 10,
    SELF_DODGE_GT = 11,
    SELF_DODGE_LTE = 12,
    SELF_ETHOS_GT = 13,
    SELF_ETHOS_LTE = 14,
    SELF_SPEED_GT = 15,
    SELF_SPEED_LTE = 16,
    TARGET_HIT_GT = 17,
    TARGET_HIT_LTE = 18,
    TARGET_CRIT_GT = 19,
    TARGET_CRIT_LTE = 20,
    TARGET_DEF_GT = 21,
    TARGET_DEF_LTE = 22,
    TARGET_DODGE_GT = 23,
    TARGET_DODGE_LTE = 24,
    TARGET_ETHOS_GT = 25,
    TARGET_ETHOS_LTE = 26,
    TARGET_SPEED_GT = 27,
    TARGET_SPEED_LTE = 28,
    HIT_PK_GT = 29,
    HIT_PK_LTE = 30,
    CRIT_PK_GT = 31,
    CRIT_PK_LTE = 32,
    DEF_PK_GT = 33,
    DEF_PK_LTE = 34,
    DODGE_PK_GT = 35,
    DODGE_PK_LTE = 36,
    ETHOS_PK_GT = 37,
    ETHOS_PK_LTE = 38,
    SPEED_PK_GT = 39,
    SPEED_PK_LTE = 40,
    SELF_FC_PCT_GT = 41,
    SELF_FC_PCT_LTE = 42,
    TARGET_FC_PCT_GT = 43,
    TARGET_FC_PCT_LTE = 44,
    FIXED_VALUE_GT = 45,
    FIXED_VALUE_LTE = 46,
}

public enum FightEventNoActionReason
{
    Stun = 1,
}

public enum SkillType
{
    PASSIVE = 1,
    COMMON = 2,
    RELIVE = 3,
}

public enum EffectTarget
{
    SELF = 1,
    TARGET = 2,
}

public enum EffectCategory
{
    AttrAdd = 0,
    Damage = 1,
    CURE = 2,
    Buff = 3,
}

public enum AttributeType
{
    CritDamage = 0,
    Speed = 1,
    Hp = 2,
    Fc = 3,
    Def = 4,
    Crit = 5,
    Dodge = 6,
    Hit = 7,
    Resistance = 8,
    PoJie = 9,
    DizzyState = 10,
    SilentState = 11,
    BurnState = 12,
    PoisonState = 13,
    BleedingState = 14,
}

public enum EffectValueAttrType
{
    NO_ATTR_TYPE = 0,
    SELF_FC = 1,
    SELF_DEFENSE = 2,
    SELF_HP_MAX = 3,
    SELF_LOSS_HP = 4,
    TARGET_FC = 5,
    TARGET_DEFENSE = 6,
    TARGET_HP_MAX = 7,
    TARGET_LOSS_HP = 8,
}

public enum EffectValueType
{
    NOVALUE = 0,
    NORMAL = 1,
    TARGET_FULL_FC = 2,
    TARGET_FC = 3,
    TARGET_LOSS_FC = 4,
    SELF_FULL_FC = 5,
    SELF_FC = 6,
    SELF_LOSS_FC = 7,
    REAL_FC = 8,
}

public enum BufferType
{
    SEAL = 1,
    STUN = 2,
    Damage = 3,
    HEAL = 4,
    AttrUp = 5,
    AttrDown = 6,
}

public enum ProtoFightEventType
{
    RoundStart = 1,
    HeroAction = 2,
    BuffLogic = 3,
}
