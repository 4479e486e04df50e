namespace Zolm.Logic.Ui.Animation;

/// <summary>Lets a price tag wobble now and then.</summary>
public sealed class AnimationShopDiscountItemCtrl : Component
{
    const float LeastInterval = 5;

    /// <summary>The degrees that it swings to either side.</summary>
    public float fuDuRotation = 15;

    /// <summary>From the start of one wobble to the start of the next.</summary>
    public float loopIntervalSeconds = 6;

    float restingAngle;

    protected override void OnWake() => restingAngle = Transform.LocalAngle;

    protected override void OnEnable() => StartTask(WobbleNowAndThen());

    protected override void OnDisable() => StopAllTasks();

    IEnumerator WobbleNowAndThen()
    {
        while (true)
        {
            StartTask(Wobble());
            loopIntervalSeconds = Math.Max(loopIntervalSeconds, LeastInterval);
            yield return new WaitForSeconds(loopIntervalSeconds);
        }
    }

    IEnumerator Wobble()
    {
        Transform.StopTweens();
        Transform.LocalScale = new Vector3(.8f);
        Transform.LocalAngle = restingAngle;
        yield return Transform.TweenScale(1.1f, .1f);
        yield return Transform.TweenAngle(restingAngle - fuDuRotation, .25f).Eased(Ease.Linear);
        yield return Transform.TweenAngle(restingAngle + fuDuRotation, .5f).Eased(Ease.Linear).Looped(5, backAndForth: true);
        yield return Transform.TweenAngle(restingAngle, .25f).Eased(Ease.Linear);
        Transform.LocalScale = new Vector3(1.35f);
        Transform.TweenScale(1, .3f).Eased(Ease.InExpo);
    }
}
