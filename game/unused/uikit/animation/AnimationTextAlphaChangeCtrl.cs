namespace Zolm.Logic.Ui.Animation;

/// <summary>Lets a label fade in and out for as long as it is enabled.</summary>
public sealed class AnimationTextAlphaChangeCtrl : Component
{
    public Label? text;
    public float animationTime = 1;

    float restingAlpha;
    Tween? fade;

    protected override void OnWake()
    {
        text ??= GetComponent<Label>();
        restingAlpha = text?.Alpha ?? 1;
    }

    protected override void OnEnable()
    {
        if (text == null) return;
        text.Alpha = 0;
        fade = text.TweenAlpha(restingAlpha, animationTime).Eased(Ease.Linear).Looped(Tween.Endless, backAndForth: true);
    }

    protected override void OnDisable() => fade?.Stop();
}
