namespace Zolm.Logic.Ui;

/// <summary>The guide's finger: it taps on one place, or slides from one to another.</summary>
public sealed partial class GuideClickFingerCtrl : Component
{
    const float TapSeconds = .4f;
    const float DragSeconds = 2;

    public Transform FingerTransform = null!;
    public Transform HuanTransform = null!;

    Vector2 restingPlace;

    /// <summary>0 turns the finger upside down.</summary>
    public void SetGuideClickFingerDirection(int dirType) => Transform.LocalScale = new Vector3(1, dirType == 0 ? -1 : 1, 1);

    public void ShowFingerClickHintAnimation(Vector3 pos) =>
        ShowAt(pos).TweenScale(new Vector3(1.3f, 1.5f, 1.3f), TapSeconds).Looped(Tween.Endless, backAndForth: true);

    /// <summary>Taps twice, and goes.</summary>
    public void ShowFingerClickHintAnimationOnce(Vector3 pos) =>
        ShowAt(pos).TweenScale(new Vector3(1.5f, 1.7f, 1.5f), TapSeconds).Looped(4, backAndForth: true).Then(StopFingerClickHintAnimation);

    public void ShowFingerHintDragFromTo(Transform fromTrans, Transform toTrans) =>
        ShowAt(fromTrans.Position).TweenPosition(toTrans.Position, DragSeconds).Looped(Tween.Endless);

    public void StopFingerClickHintAnimation() => SceneObject.SetActive(false);

    protected override void OnWake()
    {
        restingPlace = FingerTransform.AnchoredPosition;
        HuanTransform.SceneObject.SetActive(false);
        SceneObject.SetActive(false);
    }

    protected override void OnDisable() => Rest();

    Transform ShowAt(Vector3 place)
    {
        // A finger that was hidden before it woke wakes here, and hides itself once more.
        SceneObject.SetActive(true);
        Rest();
        Transform.Position = place;
        SceneObject.SetActive(true);
        return FingerTransform;
    }

    void Rest()
    {
        FingerTransform.StopTweens();
        FingerTransform.AnchoredPosition = restingPlace;
        FingerTransform.LocalScale = Vector3.One;
    }
}
