namespace Zolm.Logic.Ui.Animation;

/// <summary>Fades a group in each time it is enabled; the object's own group goes to the alpha that it has in its template.</summary>
public sealed class AnimationCanvasGroupAlphaChangeCtrl : Component
{
    public CanvasGroup? canvasGroup;
    public float animationTime = .35f;
    public float toAlpha = 1;

    protected override void OnWake()
    {
        if (canvasGroup != null) return;
        canvasGroup = GetComponent<CanvasGroup>();
        toAlpha = canvasGroup?.Alpha ?? toAlpha;
    }

    protected override void OnEnable() => UiAnimationUtil.ShowCanvasGroupFadeHideAnimation(canvasGroup, toAlpha, 0, animationTime);
}
