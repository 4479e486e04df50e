/*
 * Copies an icon and a number template next to themselves and starts each copy, which then moves
 * on its own. No tally is kept: the limits are checked against the child counts of the two
 * parents, templates included. A gain sends both kinds, but either can be sent alone.
 */
namespace Zolm.Logic.Ui.Animation;

/// <summary>Sends copies of an icon and of a number on their way, but never so many that they would crowd the screen.</summary>
sealed class GainFlights(AnimationUIFlyIconEffectCtrl iconTemplate, AnimationUIFlyResGotNumCtrl numberTemplate)
{
    public const int UsualScatter = 100;
    public const float NumberDelay = .4f;
    public const float NumberRise = 300;

    const int MostIconsOfOneGain = 5;
    const int MostIconsInAll = 100;
    const int MostNumbersInAll = 20;
    const int LeastScatterOfSeveral = 70;
    const float SecondsBetweenIcons = .06f;

    public bool AreAnyInTheAir =>
        iconTemplate.Transform.Parent!.GetComponentsInChildren<AnimationUIFlyIconEffectCtrl>().Any(icon => icon.IsGainInTheAir);

    public void FlyGain(ItemTimesChangedEvent? change, int itemId, long amount, Vector3 from, Vector3 to, int scatter)
    {
        // The clamp comes before the cast because a large amount would not fit an int: 3 gives 3
        // icons, 5,000,000,000 gives 5.
        FlyIcons(change, null, itemId, (int)Math.Clamp(amount, 0, MostIconsOfOneGain), from, to, scatter);
        FlyNumber(amount, from, NumberDelay, scatter, NumberRise, itemId);
    }

    public void FlyIcons(ItemTimesChangedEvent? change, Sprite? sprite, int itemId, int count, Vector3 from, Vector3 to, int scatter)
    {
        var icons = iconTemplate.Transform.Parent!;
        // With 98 children a request for 5 shrinks to 2; at 100 or more nothing is left to send.
        count = Math.Min(count, MostIconsInAll - icons.ChildCount);
        // No icon will carry the change, so the bars are told at once.
        if (count <= 0 && change is { } unseen) ItemChangeNotices.RefreshDisplayValue(unseen);
        if (count > 1) scatter = Math.Max(scatter, LeastScatterOfSeveral);
        for (var index = 0; index < count; index++)
        {
            var icon = iconTemplate.CopyTo(icons);
            if (index == 0) icon.ItemChangedEvent = change;
            icon.ShowFlyItem(icons, sprite, itemId, from, to, scatter, index * SecondsBetweenIcons);
        }
    }

    public void FlyNumber(long amount, Vector3 from, float delay, int scatter, float rise, int itemId = 0)
    {
        var numbers = numberTemplate.Transform.Parent!;
        // A number over the limit is dropped, not queued.
        if (numbers.ChildCount >= MostNumbersInAll) return;
        numberTemplate.CopyTo(numbers).ShowFlyGotNum(amount, numbers, from, delay, scatter, rise, itemId);
    }
}
