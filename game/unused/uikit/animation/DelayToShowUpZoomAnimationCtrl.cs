namespace Zolm.Logic.Ui.Animation;

/// <summary>Keeps its object out of sight for a moment, then lets it spring up.</summary>
public sealed class DelayToShowUpZoomAnimationCtrl : Component
{
    public float delaySecondToShowUp = .5f;
    public float firstBeginScale = .95f;

    protected override void OnEnable() => StartTask(ShowUp());

    protected override void OnDisable() => StopAllTasks();

    IEnumerator ShowUp()
    {
        Transform.StopTweens();
        Transform.LocalScale = Vector3.Zero;
        if (delaySecondToShowUp > 0) yield return new WaitForSeconds(delaySecondToShowUp);
        UiAnimationUtil.ShowUIZoomForOpenAnimation(Transform, 0, firstBeginScale, 1.5f, Ease.OutElastic);
    }
}
