namespace Zolm.Logic.Ui.Animation;

/// <summary>Lets an advert's bubble breathe, each at a pace of its own.</summary>
public sealed class AnimationAdvQiPaoCtrl : Component
{
    protected override void OnEnable()
    {
        Transform.StopTweens();
        Transform.LocalScale = new Vector3(Chance.ForLooks.Range(.93f, .96f));
        Transform.TweenScale(1, Chance.ForLooks.Range(1, 1.5f)).Eased(Ease.Linear).Looped(Tween.Endless, backAndForth: true);
    }

    protected override void OnDisable()
    {
        Transform.StopTweens();
        Transform.LocalScale = Vector3.One;
    }
}
