/*
 * Turns the guide's steps into something visible by driving the mask, the finger and the drop mark
 * together. The guide's manager reaches it through GetInstance, which yields nothing until the
 * window has woken. A forced hint first lays the mask's hole over the target and then places the
 * finger by that hole, so the order matters. A weak hint moves only the finger and leaves the mask
 * as it is.
 */
namespace Zolm.Logic.Ui;

/// <summary>What the player sees and feels of the guide: a mask with a hole, a finger, and a mark on where to drop.</summary>
public sealed partial class UIGuide : UIPanelLogic
{
    static readonly PerWorld<UIGuide?> Instance = new();

    public GuideMask GuideDarkMasker = null!;
    public GuideClickFingerCtrl ClickFingerCtrl = null!;
    public SceneObject HintDragToTargetGeZiGo = null!;

    public override bool OutlivesScreens => true;

    public static UIGuide? GetInstance() => Instance.Value.OrNull();

    public override void OnUIAwake()
    {
        GuideDarkMasker.Init();
        HintDragToTargetGeZiGo.SetActive(false);
        // Set last, so that whoever finds the window finds its mask already initialised and
        // closed.
        Instance.Value = this;
    }

    public void EnableMask() => GuideDarkMasker.Show();

    public void DisableMask() => GuideDarkMasker.Close();

    public Transform? GetMaskHintClickTargetAreaObject() => GuideDarkMasker.GetTarget();

    /// <summary>
    /// Leaves the mask itself up, so touches elsewhere stay blocked between steps; DisableMask
    /// lifts it.
    /// </summary>
    public void HideHintContent(bool resetTargetClickAreaToOriginalPos)
    {
        GuideDarkMasker.SetHintTargetClickAreaSceneObject(false);
        SetHintFingerShowState(false, resetTargetClickAreaToOriginalPos);
        HintDragToTargetGeZiGo.SetActive(false);
    }

    /// <summary>
    /// The flag counts only when hiding; without it the hole stays where the last step put it.
    /// </summary>
    public void SetHintFingerShowState(bool show, bool resetTargetClickAreaToOriginalPos)
    {
        ClickFingerCtrl.SceneObject.SetActive(show);
        if (show || !resetTargetClickAreaToOriginalPos) return;
        GuideDarkMasker.ResetTargetAreaToOriginalPos();
        // Before the first hint there is no hole to follow, and the finger stays put.
        if (GuideDarkMasker.GetTarget() is { } hole) ClickFingerCtrl.Transform.Position = hole.Position;
    }

    /// <summary>Lets only the target be pressed, and taps on it.</summary>
    public void SetHintForceClickTarget(Transform target, string? targetSceneObjectPathId)
    {
        GuideDarkMasker.PlayHintClickTarget(target, targetSceneObjectPathId);
        ClickFingerCtrl.ShowFingerClickHintAnimation(GuideDarkMasker.TargetArea.Position);
        HintDragToTargetGeZiGo.SetActive(false);
    }

    /// <summary>Lets only the target be pressed, and shows the whole drag from it.</summary>
    public void SetHintDragData(Transform target, SceneObject dragToSceneObject)
    {
        // Without a path the hole always takes the size of the target.
        GuideDarkMasker.PlayHintClickTarget(target, null);
        ClickFingerCtrl.ShowFingerHintDragFromTo(GuideDarkMasker.TargetArea, dragToSceneObject.Transform);
        HintDragToTargetGeZiGo.Transform.Size = dragToSceneObject.Transform.Size;
        HintDragToTargetGeZiGo.Transform.Position = dragToSceneObject.Transform.Position;
        HintDragToTargetGeZiGo.SetActive(true);
    }

    public void ShowWeakGuideClickTarget(Transform target, int dirType)
    {
        SetGuideClickFingerDirection(dirType);
        // Direction 0, which turns the finger upside down, points at the top edge; any other value
        // points at the bottom edge.
        ClickFingerCtrl.ShowFingerClickHintAnimationOnce(EdgeOf(target, dirType));
    }

    public void SetGuideClickFingerDirection(int dirType) => ClickFingerCtrl.SetGuideClickFingerDirection(dirType);

    public void StopFingerClickHintAnimation() => ClickFingerCtrl.StopFingerClickHintAnimation();

    // On its middle, the hand would hide what it points at.
    static Vector3 EdgeOf(Transform target, int dirType) =>
        target.TransformPoint(new Vector3(target.Rect.Center.X, dirType == 0 ? target.Rect.Max.Y : target.Rect.Min.Y, 0));
}
