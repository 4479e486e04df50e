using System.Globalization;
using static zolm.confapi.BattleAttr;

namespace Zolm.Logic.Ui;

/// <summary>How each battle attribute's value is written, in the places that show it.</summary>
static class AttributeFormats
{
    public static string General(BattleAttr attr, float value) => Format(FormatsOf(attr).General, value);

    public static string OnCard(BattleAttr attr, float value) => Format(FormatsOf(attr).Card, value);

    public static string Trained(BattleAttr attr, float value) => Format(FormatsOf(attr).Training, value);

    /// <summary>What something adds to it. A factor grows by a percentage.</summary>
    public static string Gain(BattleAttr attr, float value) => Format(
        FormatsOf(attr).Card switch
        {
            ['x', ..] => "+{0:0.##%}",
            [.., '%'] => "+{0:0.##}%",
            _ => "+{0:0.##}",
        },
        value);

    static string Format(string format, float value) =>
        string.Format(CultureInfo.InvariantCulture, format, value, GameUtil.Whole(value)).Replace("+-", "-");

    // {0} is the value, {1} its whole part.
    static (string General, string Card, string Training) FormatsOf(BattleAttr attr) => attr switch
    {
        BattleAttrPowerFactor => ("x{0:F2}", "x{0:F2}", "x{0:F2}"),
        BattleAttrAtkSpeedFactor => ("x{0:F2}", "x{0:F2}", "x{0:F2}"),
        BattleAttrCriticalChanceRate => ("{0:F1}%", "+{0:F2}%", "+{0:F2}%"),
        BattleAttrCriticalDamage => ("{0:F1}%", "+{0:F2}%", "+{0:F2}%"),
        BattleAttrDistanceDamageFactor => ("x{0:F2}", "x{0:F2}", "x{0:F2}"),
        BattleAttrBlastRadius => ("{1}", "+{0:F2}", "{0:F2}"),
        BattleAttrKnockbackRate => ("{0:F1}%", "+{0:F1}%", "{0:F1}%"),
        BattleAttrHPRegenFactor => ("{0:F1}%", "+{0:F2}%", "{0:F2}%"),
        BattleAttrMaxHP => ("{1}", "+{0:F2}", "{0:F2}"),
        BattleAttrDefense => ("{0:F1}", "+{0:F2}", "+{0:F2}"),
        BattleAttrReflectDMGFactor => ("x{0:F2}", "x{0:F2}", "+{0:F2}"),
        BattleAttrLifestealPercentageFactor => ("{0:F1}%", "+{0:F2}%", "{0:F2}%"),
        BattleAttrShieldGainFactor => ("x{0:F2}", "+{0:F2}%", "+{0:F2}%"),
        BattleAttrCoinGainFactor => ("x{0:F2}", "x{0:F2}", "x{0:F2}"),
        BattleAttrCapsRate => ("+{0:F1}%", "+{0:F2}%", "+{0:F2}%"),
        BattleAttrLuck => ("+{1}", "+{1}", "+{1}"),
        BattleAttrNightIncome => ("+{0:F1}", "+{0:F2}", "{0:F2}"),
        BattleAttrEarnsCapNightly => ("+{0:F1}", "+{0:F2}", "{0:F2}"),
        BattleAttrBagExpansion => ("+{1}", "+{1}", "+{1}"),
        BattleAttrMaxHPAddPercentage => ("{0:F2}", "x{0:F2}", "x{0:F2}"),
        BattleAttrRangeFactor => ("{0:F2}", "x{0:F2}", "x{0:F2}"),
        BattleAttrBlastRadiusFactor => ("{0:F2}", "x{0:F2}", "x{0:F2}"),
        BattleAttrDefenseFactor => ("{0:F2}", "x{0:F2}", "{0:F2}"),
        BattleAttrNightIncomeFactor => ("{0:F2}", "x{0:F2}", "{0:F2}"),
        BattleAttrEarnsCapNightlyFactor => ("{0:F2}", "x{0:F2}", "{0:F2}"),
        BattleAttrBattleAnimationSpeedUp => ("{0:F2}", "x{0:F2}", "x{0:F2}"),
        _ => ("{0:F2}", "+{0:F2}", "{0:F2}"),
    };
}
