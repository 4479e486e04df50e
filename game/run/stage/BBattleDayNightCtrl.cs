/*
 * Darkens the field through the alpha of one mask, from 0 by day to nightAlpha by night, with each
 * fade starting at the alpha it finds.
 */
namespace Zolm.Logic.Ui.Battle;

/// <summary>Lets night fall over the field, and the day break.</summary>
public sealed class BBattleDayNightCtrl : Component
{
    const float TwilightSeconds = .5f;

    public Image ImageMask = null!;

    /// <summary>What shines brighter as it gets darker.</summary>
    public CanvasGroup? NightLights;

    public float nightAlpha = .5f;

    public void ShowEnterDayNightEffectByFullyDark()
    {
        ImageMask.Alpha = 1;
        // InExpo barely moves at first, so full darkness lingers before it thins.
        FadeTo(nightAlpha, 1).Eased(Ease.InExpo);
    }

    public void ShowEnterDayNightEffect() => FadeTo(nightAlpha, TwilightSeconds);

    public void ShowEnterDayEffect() => FadeTo(0, TwilightSeconds);

    protected override void OnWake() => BWar.Instance.BattleDayNightCtrl = this;

    Tween FadeTo(float alpha, float seconds)
    {
        // Otherwise an earlier fade would go on writing the same alpha.
        ImageMask.StopTweens();
        return ImageMask.TweenAlpha(alpha, seconds).EachStep(() => NightLights?.Alpha = ImageMask.Alpha / nightAlpha);
    }
}
