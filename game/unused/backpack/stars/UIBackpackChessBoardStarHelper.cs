/*
 * Judges whether a neighbouring item meets the condition of a star. IsAbleToLightStar picks the
 * rule for the star's shape from the item's row, and IsStarAbleToLight looks up the neighbour and
 * applies that rule. The small helpers below it compare types and numbers through
 * BackpackItemConfUtil.
 */
using static zolm.confapi.BackpackStarLightCondType;

namespace zolm.core.UI.GameLogic;

/// <summary>Which neighbour lights an item's star.</summary>
public static class UIBackpackChessBoardStarHelper
{
    /// <summary>An id that is empty or names no row stands for no neighbour.</summary>
    public static bool IsAbleToLightStar(BackpackItemConf myItemConf, string? otherItemId, bool rectStar)
    {
        // Both shapes have their own three columns in the row, so they have to be switched
        // together.
        var (excludeSelf, condType, condValue) = rectStar
            ? (myItemConf.StarRectExcludeSelf, myItemConf.StarRectLightCondType, myItemConf.StarRectLightCondVal)
            : (myItemConf.StarExcludeSelf, myItemConf.StarLightCondType, myItemConf.StarLightCondVal);
        return IsStarAbleToLight(rectStar, myItemConf, excludeSelf, condType, condValue, otherItemId);
    }

    /// <summary>Judges by the given rule, which reads the same for both shapes of star.</summary>
    public static bool IsStarAbleToLight(
        bool rectStar, BackpackItemConf myItemConf, int excludeSelf, BackpackStarLightCondType condType, string? condValue,
        string? otherItemId)
    {
        var other = string.IsNullOrEmpty(otherItemId) ? null : BackpackItemConfTable.Instance.GetRecord(otherItemId);
        // Without a neighbour only these three conditions hold. AnyItem is among them, so it
        // lights beside nothing as well.
        if (other == null) return condType is AnyItem or EmptyOnly or EmptyOrTypes;
        // Comes before the conditions, so an item that excludes itself isn't lit by another of the
        // same id, even under AnyItem.
        if (excludeSelf == 1 && other.Id == myItemConf.Id) return false;

        // Runs lazily, once for each case that asks for it; ids without an effect row drop out.
        var effects = other.EffectsBag.Select(BackpackSkillEffectConfTable.Instance.GetRecord).OfType<BackpackSkillEffectConf>();
        // EmptyOnly ends in the default here, since a neighbour was found. Under
        // SpecifiedItemQualities, the text "2|3" lights for a neighbour of quality 3 but not for
        // one of quality 4.
        return condType switch
        {
            DefaultSameCategory => hasAnyTypeOf(myItemConf.Type, other.Type),
            SpecifiedItemTypes or EmptyOrTypes => hasAnyTypeOfTypeArrayString(other.Type, condValue),
            SpecifiedItemQualities => hasQualityMatch(condValue, other.Quality),
            SpecifiedItems => hasQualityMatch(condValue, other.Id),
            ItemAbleToActivate => other.EffectsBag.Length > 0,
            ItemEffectTriggerTypeBattleStart => effects.Any(effect => effect.TriggerType == BackpackTriggerType.CheckEventBattleStart),
            ItemWithTriggerRate => effects.Any(effect => effect.Odds > 0),
            ItemWithTriggerSpeed => BackpackItemConfUtil.IsWeapon(other) || BackpackItemConfUtil.IsPlayingCard(other)
                || effects.Any(effect => effect.TriggerType is BackpackTriggerType.TimeAfterSecond or BackpackTriggerType.TimePerSecond),
            ItemByCrafted => other.ComposeByItems.Length > 0,
            AnyItem => true,
            _ => false,
        };
    }

    /// <summary>
    /// Null types become an empty span, which matches nothing, so the answer is false.
    /// </summary>
    public static bool hasAnyTypeOf(int[] myTypes, int[]? types) => BackpackItemConfUtil.hasAnyTypeOf(myTypes, types);

    public static bool hasTypeOf(int[] myTypes, int type) => BackpackItemConfUtil.hasTypeOf(myTypes, type);

    /// <summary>
    /// An empty or null text matches nothing.
    /// </summary>
    public static bool hasAnyTypeOfTypeArrayString(int[] myTypes, string? text) =>
        BackpackItemConfUtil.hasAnyTypeOfTypeArrayString(myTypes, text);

    /// <summary>Whether the value is among the numbers of a text like "2|3".</summary>
    public static bool hasQualityMatch(string? text, int value) => hasAnyTypeOfTypeArrayString([value], text);
}
