using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui;

/// <summary>The picture and the name of each battle attribute. A template gets all pictures from the piece "AttributeIcons".</summary>
public sealed partial class BattleAttrIconContainerCtrl : Component
{
    public Sprite? SpriteHp;
    public Sprite? SpritePower;
    public Sprite? SpriteAttackSpeed;
    public Sprite? SpriteCriticalChance;
    public Sprite? SpriteCriticalDamage;
    public Sprite? SpriteRange;
    public Sprite? SpriteDistanceDamage;
    public Sprite? SpriteBlastRadius;
    public Sprite? SpriteKnockback;
    public Sprite? SpriteHPRegen;
    public Sprite? SpriteMaxHP;
    public Sprite? SpriteDefense;
    public Sprite? SpriteReflectDamage;
    public Sprite? SpriteLifeSteal;
    public Sprite? SpriteShieldGain;
    public Sprite? SpriteCoinGain;
    public Sprite? SpriteCapsRate;
    public Sprite? SpriteLuck;
    public Sprite? SpriteCoinNightIncome;
    public Sprite? SpriteCapsNightIncome;
    public Sprite? SpriteBagExpansion;
    public Sprite? SpriteDodge;
    public Sprite? SpriteHit;
    public Sprite? SpriteReduceDamage;
    public Sprite? SpriteBattleSpeed;

    /// <summary>The name in the current language; empty for an attribute that players never see.</summary>
    public static string GetBattleAttrName(BattleAttr attr) =>
        LanguageTextManager.GetText(LanguageKeysConst.AttributeName((int)attr)) ?? "";

    /// <summary>The value that is in effect, as the profile and a run show it.</summary>
    public static string FormatBattleAttrDisplayVal(BattleAttr attr, float val) => AttributeFormats.General(attr, val);

    /// <summary>A card's value on top of the neutral base.</summary>
    public static string FormatBattleAttrDisplayValForCard(BattleAttr attr, float val) => AttributeFormats.OnCard(attr, val);

    public static string FormatBattleAttrDisplayValForTraining(BattleAttr attr, float val) => AttributeFormats.Trained(attr, val);

    /// <summary>A factor shares the picture of what it multiplies; an attribute that players never see has none.</summary>
    public Sprite? GetBattleAttrSprite(BattleAttr attr) => attr switch
    {
        BattleAttrHp => SpriteHp,
        BattleAttrPowerFactor or BattleAttrAtkExtra => SpritePower,
        BattleAttrAtkSpeedFactor => SpriteAttackSpeed,
        BattleAttrCriticalChanceRate => SpriteCriticalChance,
        BattleAttrCriticalDamage => SpriteCriticalDamage,
        BattleAttrRange or BattleAttrRangeFactor => SpriteRange,
        BattleAttrDistanceDamageFactor => SpriteDistanceDamage,
        BattleAttrBlastRadius or BattleAttrBlastRadiusFactor => SpriteBlastRadius,
        BattleAttrKnockbackRate => SpriteKnockback,
        BattleAttrHPRegenFactor => SpriteHPRegen,
        BattleAttrMaxHP or BattleAttrMaxHPAddPercentage => SpriteMaxHP,
        BattleAttrDefense or BattleAttrDefenseFactor => SpriteDefense,
        BattleAttrReflectDMGFactor => SpriteReflectDamage,
        BattleAttrLifestealPercentageFactor => SpriteLifeSteal,
        BattleAttrShieldGainFactor => SpriteShieldGain,
        BattleAttrCoinGainFactor => SpriteCoinGain,
        BattleAttrCapsRate => SpriteCapsRate,
        BattleAttrLuck => SpriteLuck,
        BattleAttrNightIncome or BattleAttrNightIncomeFactor => SpriteCoinNightIncome,
        BattleAttrEarnsCapNightly or BattleAttrEarnsCapNightlyFactor => SpriteCapsNightIncome,
        BattleAttrBagExpansion => SpriteBagExpansion,
        BattleAttrDodgePercentageRate => SpriteDodge,
        BattleAttrNormalExtraHitRate => SpriteHit,
        BattleAttrDamageReducePer => SpriteReduceDamage,
        BattleAttrBattleAnimationSpeedUp => SpriteBattleSpeed,
        _ => null,
    };
}
