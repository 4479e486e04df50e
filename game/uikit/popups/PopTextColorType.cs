namespace ScriptsGame.Util;

/// <summary>What a number or word over the battlefield tells of.</summary>
public enum PopTextColorType
{
    DamageNormalWhite = 0,
    DamageCritYellow = 1,
    DamageRed = 2,
    DamagePurple = 3,
    DamageBurning = 4,
    HealingGreen = 5,
    NotNumPurple = 6,
}
