namespace Zolm.Logic.Ui.Animation;

public static partial class UiAnimationUtil
{
    /// <summary>Fades a group that may be missing. Mind the order: the last alpha comes first.</summary>
    public static void ShowCanvasGroupFadeHideAnimation(CanvasGroup? canvasGroup, float endAlpha, float beginAlpha, float animationTime)
    {
        if (canvasGroup == null) return;
        canvasGroup.StopTweens();
        canvasGroup.Alpha = beginAlpha;
        canvasGroup.TweenAlpha(endAlpha, animationTime);
    }
}
