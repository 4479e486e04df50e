using System.Globalization;

namespace Zolm.Logic.Ui.Animation;

/// <summary>The motions with which panels and their parts appear.</summary>
public static partial class UiAnimationUtil
{
    /// <summary>Lets a root swing up into its place from below, fading in if it has a canvas group.</summary>
    public static void ShowUIPopAnimation(
        Transform uiRootTransform, float beginAlpha = 0, float defaultFirstMoveDownY = 40, float animationTime = 1.5f,
        Ease ease = Ease.OutElastic) =>
        PopMotion.Play(uiRootTransform, beginAlpha, defaultFirstMoveDownY, animationTime, ease);

    /// <summary>Lets a root grow to its full size, fading in if it has a canvas group.</summary>
    public static void ShowUIZoomForOpenAnimation(
        Transform uiRootTransform, float beginAlpha, float defaultFirstBeginScale, float animationTime, Ease ease)
    {
        uiRootTransform.StopTweens();
        uiRootTransform.LocalScale = new Vector3(defaultFirstBeginScale);
        uiRootTransform.TweenScale(1, animationTime).Eased(ease).OnSeenTime();
        PopMotion.FadeIn(uiRootTransform, beginAlpha, animationTime);
    }

    /// <summary>Lets a part swell from its full size and shrink back, so many seconds each way, in place of any other motion.</summary>
    public static void Pulse(this Transform part, float scale, float seconds)
    {
        part.StopTweens();
        part.LocalScale = Vector3.One;
        part.TweenScale(scale, seconds).Looped(2, backAndForth: true);
    }

    /// <summary>Counts a label up from 0.</summary>
    public static void ShowTextNumChangeToAnimationFromZero(Label text, long toNum, float animationTime)
    {
        text.Text = "0";
        text.TweenCount(() => 0, number => text.Text = number.ToString(CultureInfo.InvariantCulture), toNum, animationTime);
    }

    public static void DoImageFade(Image image, float beginAlpha, float toAlpha, float animationTime, Ease ease)
    {
        image.Alpha = beginAlpha;
        image.TweenAlpha(toAlpha, animationTime).Eased(ease);
    }

    /// <summary>Lets a rectangle slide to its resting place from a distance, with an overshoot.</summary>
    public static void ShowFlyInAnimation(
        Transform rectTrans, FlyInAnimationDir dir, Vector2 originalAp, float distance, float flyInTime, Action? callback = null)
    {
        var side = dir switch
        {
            FlyInAnimationDir.TopToBottom => Vector2.UnitY,
            FlyInAnimationDir.BottomToTop => -Vector2.UnitY,
            FlyInAnimationDir.RightToLeft => Vector2.UnitX,
            _ => -Vector2.UnitX,
        };
        rectTrans.StopTweens();
        rectTrans.AnchoredPosition = originalAp + side * distance;
        rectTrans.TweenAnchoredPosition(originalAp, flyInTime).Eased(Ease.OutBack).Then(() => callback?.Invoke());
    }
}
