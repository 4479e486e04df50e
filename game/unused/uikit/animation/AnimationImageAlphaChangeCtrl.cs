namespace Zolm.Logic.Ui.Animation;

/// <summary>Fades an image in to the alpha that it had, each time it is enabled.</summary>
public sealed class AnimationImageAlphaChangeCtrl : Component
{
    public Image? image;
    public float animationTime = .35f;

    float restingAlpha;
    Tween? fade;

    protected override void OnWake() => image ??= GetComponent<Image>();

    protected override void OnEnable()
    {
        if (image == null) return;
        if (fade is not { IsDone: false }) restingAlpha = image.Alpha;
        fade?.Stop();
        image.Alpha = 0;
        fade = image.TweenAlpha(restingAlpha, animationTime).Eased(Ease.OutCubic);
    }
}
