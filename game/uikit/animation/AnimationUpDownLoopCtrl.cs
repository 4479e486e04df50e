namespace Zolm.Logic.Ui.Animation;

/// <summary>Lets its object bob up and down.</summary>
public sealed class AnimationUpDownLoopCtrl : Component
{
    public float moveY = 10;
    public float moveDuration = 1;

    Vector2 rest;

    protected override void OnWake() => rest = Transform.AnchoredPosition;

    protected override void OnEnable()
    {
        Transform.AnchoredPosition = rest;
        Transform.TweenAnchoredY(rest.Y + moveY, moveDuration).Eased(Ease.Linear).Looped(Tween.Endless, backAndForth: true);
    }

    protected override void OnDisable()
    {
        Transform.StopTweens();
        Transform.AnchoredPosition = rest;
    }
}
