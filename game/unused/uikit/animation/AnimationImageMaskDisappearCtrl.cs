namespace Zolm.Logic.Ui.Animation;

/// <summary>Shows a veil, fades it away and hides it, each time it is enabled.</summary>
public sealed class AnimationImageMaskDisappearCtrl : Component
{
    public Image? image;
    public float animationTime = .35f;
    public float alphaBegin = .5f;
    public Ease ease = Ease.Linear;

    protected override void OnWake() => image ??= GetComponent<Image>();

    protected override void OnEnable()
    {
        if (image == null) return;
        image.SceneObject.SetActive(true);
        image.StopTweens();
        image.Alpha = alphaBegin;
        image.TweenAlpha(0, animationTime).Eased(ease).Then(() => image.SceneObject.SetActive(false));
    }
}
