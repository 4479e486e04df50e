namespace Zolm.Logic.Ui;

/// <summary>Lets its object bob for ever.</summary>
public sealed class StageIconGroupAnimationCtrl : Component
{
    public float moveY = 10;

    /// <summary>Of one way, in seconds.</summary>
    public float moveDuration = 1;

    protected override void OnStart() => Transform
        .TweenAnchoredY(Transform.AnchoredPosition.Y + moveY, moveDuration).Eased(Ease.InOutSine).Looped(Tween.Endless, backAndForth: true);
}
