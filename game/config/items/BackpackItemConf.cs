namespace zolm.confapi;

/// <summary>A thing that goes into the backpack: its shape, its place in a merge chain and what it does in battle.</summary>
public sealed class BackpackItemConf : KeyAbleConf<int>
{
    public const string TemplateFolder = "backpackitems/template/";

    public int Id;

    /// <summary>For the stage editor; players see <see cref="LanguageKeysConst.BackpackItemName"/>.</summary>
    public string Name = "";

    /// <summary>Template below <see cref="TemplateFolder"/>.</summary>
    public string Template = "";

    /// <summary>Weight in a draw among the items of its quality.</summary>
    public int RefreshWeight;

    /// <summary>In cells, like <see cref="SpriteHeight"/>. Gems, cards and potions have fixed sizes whatever stands here.</summary>
    public int SpriteWidth;

    public int SpriteHeight;

    /// <summary>The covered cells as "x,y|x,y", y counting 0, -1, -2 downwards; empty for the whole rectangle.</summary>
    public string SpriteTakeUpXYs = "";

    /// <summary>1: neither fighting with the item nor winning it unlocks it in the collection.</summary>
    public int DisableUnlockInBattle;

    /// <summary>1: switched off: no list, no recipe and no chain of levels has it.</summary>
    public int Disable;

    /// <summary>The id that two of these merge into; empty at the top of a chain.</summary>
    public string NextHighLevelItem = "";

    /// <summary>A <see cref="BackpackItemQuality"/>.</summary>
    public int Quality;

    /// <summary><see cref="BackpackItemType"/> codes; an item can be a weapon and fire at once.</summary>
    public int[] Type = [];

    /// <summary>Units a second; an item that attacks needs more than 0.</summary>
    public int FlySpeed;

    /// <summary>The height of the throw's arc; 0 flies straight.</summary>
    public int ParabolicHeight;

    /// <summary>1: a hit strikes everything within the blast radius.</summary>
    public int Aoe;

    public BattleAffectTarget AffectTarget;

    /// <summary>Seconds between two actions. With 0, an item that acts on the player does so once, as the battle starts.</summary>
    public float CoolDownTime;

    public int DamageVal;

    /// <summary>1: hits ignore defence.</summary>
    public int PenetrateDamage;

    public int ShieldVal;

    /// <summary>Hit points healed per action: an amount, not a percentage.</summary>
    public int HealValPer;

    /// <summary>Notes earned per action.</summary>
    public int MoneyVal;

    /// <summary>What the player has while the item is packed.</summary>
    public AttrBonus<BattleAttr>[] EquipedAddAttr = [];

    /// <summary>Actions at the throw, each a <see cref="BattleActionEffectType"/> and its arguments joined by ":".</summary>
    public string[] ThrowEffect = [];

    /// <summary>Actions at the hit, written like <see cref="ThrowEffect"/>.</summary>
    public string[] HitTargetEffect = [];

    public BattleOnHitEffectType OnHitTargetEffectType;

    /// <summary>Seconds of camera shake at the hit.</summary>
    public float OnHitTargetShakeCameraTime;

    /// <summary>How high the item is tossed when it acts on the player; 0 for the usual height.</summary>
    public float ThrowHeightOnUpHead;

    /// <summary>1: the released skill takes the item's damage, or else its shield, as its value.</summary>
    public int SkillUseBagItemValue;

    /// <summary>1 releases the skill instead of a throw, 2 after the hit.</summary>
    public int ReleaseSkillTriggerType;

    /// <summary>The skill that the item releases, if any.</summary>
    public string ReleaseSkillCode = "";

    /// <summary>1: the skill aims at the item's target instead of finding its own.</summary>
    public int SkillUseMyTarget;

    /// <summary>The explanation blocks that the description panel adds.</summary>
    public string[] ExtraDisplayExplainsUI = [];

    /// <summary>Only tells whether there is one; the text is <see cref="LanguageKeysConst.BackpackItemDescription"/>.</summary>
    public string Description = "";

    /// <summary>The cells where stars can light, as "x,y|x,y"; a third part 1 marks a rectangle star.</summary>
    public string SpriteStarXYs = "";

    /// <summary>The motion in a replay: 1 thrust, 2 chop, 3 swing, else a throw.</summary>
    public int AttackAnimationType;

    /// <summary>The materials of the item's recipe.</summary>
    public int[] ComposeByItems = [];

    /// <summary>Above 0 the item hatches, and its recipe gives no hints on the board.</summary>
    public int HatchCount;

    /// <summary>Gem sockets.</summary>
    public int EmbedCount;

    /// <summary>1: the catalogue lists it among what the supplies bring. What they do bring is decided by the stages' rows.</summary>
    public int InShop;

    /// <summary>The item that must be owned before the shop sells this one; 0 for none.</summary>
    public int ShopSellNeedItem;

    /// <summary>1: a hero's sub-class item, which does not count as unique.</summary>
    public int SubClass;

    /// <summary>Shown as written while a sub-class is chosen.</summary>
    public string SubClassName = "";

    /// <summary>Codes of <see cref="BackpackSkillEffectConf"/> rows.</summary>
    public string[] EffectsBag = [];

    /// <summary>The <see cref="RoleClass"/> that it belongs to; 0 for all.</summary>
    public int RoleClassType;

    /// <summary>1: a copy of this item does not light its stars.</summary>
    public int StarExcludeSelf;

    public BackpackStarLightCondType StarLightCondType;

    /// <summary>The types, qualities or ids that the condition asks for, joined by "|".</summary>
    public string StarLightCondVal = "";

    /// <summary>This and the next two rule the rectangle stars in the same way.</summary>
    public int StarRectExcludeSelf;

    public BackpackStarLightCondType StarRectLightCondType;
    public string StarRectLightCondVal = "";

    /// <summary>What the item is drawn from, and its picture below "backpackitems/portrait/".</summary>
    public string Icon = "";

    // Part of the file's form, but without effect on the game.
    public int DisplayOrder;
    public int Category;
    public int TotalKong;
    public int ItemDescXOffset;
    public string ShopEnterActionVal = "";
    public int ShopBelongsToGenRate;
    public int LimitOnlyOne;
    public int SubClassGotRound;
    public string Damage = "";
    public float StaminaCost;
    public float Accuracy;
    public int LimitAtkNum;
    public string[] EffectsInArmor = [];
    public string[] EffectsInWeapon = [];
    public int AddSkillPoint;
    public int NeedSkillPoint;
    public int Price;
    public float PlayingCardOpenSpeed;
    public string StarRuleId = "";
    public string StarRectRuleId = "";
    public string PlaycardBackIcon = "";

    public override int GetConfKey() => Id;
}

public sealed class BackpackItemConfTable : ConfTable<BackpackItemConfTable, int, BackpackItemConf>;
