namespace zolm.confapi;

/// <summary>A unit of any kind: hero, monster, boss, pet, companion or building.</summary>
public sealed class HeroConf : KeyAbleConf<int>
{
    public int Code;

    /// <summary>Shown where there is no text for it, like <see cref="Description"/>.</summary>
    public string Name = "";

    public HeroCategory SubCategory;
    public BuildingCategory BuildingCategory;

    /// <summary>Buildings of one kind rise level by level; summons are drawn from level 1.</summary>
    public int Level;

    /// <summary>The unit whose growth rows this one borrows; empty for its own.</summary>
    public string MonsterLevelDataRef = "";

    /// <summary>Not 0: nothing knocks, blasts or pulls the unit about.</summary>
    public int IgnoreCtrl;

    /// <summary>A <see cref="HeroQuality"/>.</summary>
    public int Quality;

    /// <summary>Weight when a pet or companion is drawn.</summary>
    public int SummonWeight;

    /// <summary>Further attributes that the unit starts with.</summary>
    public AttrBonus<BattleAttr>[] InitPlayerAttrs = [];

    /// <summary>The skill cast in place of a plain hit, if any.</summary>
    public string ActiveSkillCode = "";

    /// <summary>The skill cast on revival, if any.</summary>
    public string OnReviveSkillCode = "";

    /// <summary>Where a stage gives the monster no level, it gains one for each stage that the player is past this one.</summary>
    public int FirstShowStageId;

    public int InitShield;
    public int InitHp;
    public int InitDamage;
    public int InitDefense;

    /// <summary>In percent.</summary>
    public int InitDodge;

    public BattleAffectTarget AtkAffectTarget;
    public float AttackRange;

    /// <summary>1: range is the true distance; 0: against the player only the depth counts.</summary>
    public int DistantAttack;

    /// <summary>Seconds between two attacks.</summary>
    public float InitAttackCooltime;

    public float InitMoveSpeed;
    public BattleOnDeathEffectType OnDeathEffectType;
    public string Description = "";

    /// <summary>1: the hero is released and listed.</summary>
    public int OpenFlag;

    /// <summary>The skeleton below "animation/qird/", or a building's picture below "battleunits/building/".</summary>
    public string Appearance = "";

    /// <summary>0 counts as 1.</summary>
    public float AvatarScale;

    /// <summary>Empty plays "wait", here and in the next two.</summary>
    public string AttackAnimationName = "";

    public string WalkAnimationName = "";
    public string IdleAnimationName = "";

    /// <summary>Picture below "rolecardbigimage/".</summary>
    public string CardBigImage = "";

    /// <summary>Picture below "roleheadicon/".</summary>
    public string HeadIcon = "";

    /// <summary>A <see cref="confapi.RoleClass"/>; 0 for all that cannot be played.</summary>
    public int RoleClass;

    /// <summary>The <see cref="ItemConf"/> that the hero's level-ups cost.</summary>
    public string FragmentItemId = "";

    /// <summary>The <see cref="ItemConf"/> that <see cref="BuyPrice"/> is paid in; 0 when the hero is not for sale.</summary>
    public int BuyType;

    public int BuyPrice;

    /// <summary>Entries "cell:item" with which the lineup editor starts a pack of the hero's class.</summary>
    public string[] InitItems = [];

    /// <summary>The hero's own sub-class item, which is sold for coins instead of an advert.</summary>
    public int SubClassItem;

    /// <summary>The backpack items shown as typical of the hero's class.</summary>
    public int[] SubRoleClassDisplayItems = [];

    /// <summary>The main stage to reach before the hero can be had.</summary>
    public int UnLockPveStageCode;

    // Part of the file's form, but without effect on the game.
    public int Fragments;
    public string SubRoleClassDisplayTemplate = "";

    public override int GetConfKey() => Code;
}

public sealed class HeroConfTable : ConfTable<HeroConfTable, int, HeroConf>;
