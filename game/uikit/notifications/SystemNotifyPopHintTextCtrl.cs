namespace Zolm.Logic.Ui;

/// <summary>One pop-up hint: it rises, stays two seconds, rises on and is gone.</summary>
public sealed partial class SystemNotifyPopHintTextCtrl : Component
{
    const float Rise = 100;
    const float LeavingSeconds = .25f;
    const float LastAlpha = .3f;

    public Label TextHintInfo = null!;
    public Image bgImage = null!;

    /// <summary>The key of the hint that shows; null once it has ended or was cut.</summary>
    public string? ShowingKey { get; private set; }

    /// <summary>Shows a text at a point of the world, in place of the one before.</summary>
    public void ShowHintInfo(Vector3 beginPos, string? msgKey, string? info)
    {
        EndPreHint();
        ShowingKey = msgKey;
        TextHintInfo.Text = info ?? "";
        TextHintInfo.Alpha = bgImage.Alpha = 1;
        Transform.Position = beginPos;
        SceneObject.SetActive(true);
        Layout.Rebuild(Transform);
        StartTask(RiseAndLeave());
    }

    /// <summary>Takes the hint away at once.</summary>
    public void EndPreHint()
    {
        ShowingKey = null;
        Transform.StopTweens();
        bgImage.StopTweens();
        TextHintInfo.StopTweens();
        SceneObject.SetActive(false);
    }

    IEnumerator RiseAndLeave()
    {
        var start = Transform.AnchoredPosition.Y;
        Transform.TweenAnchoredY(start + Rise, .4f).Eased(Ease.OutBack);
        yield return PerformanceUtil.NewWaitForSeconds(2);
        Transform.TweenAnchoredY(start + 2 * Rise, LeavingSeconds);
        bgImage.TweenAlpha(LastAlpha, LeavingSeconds);
        TextHintInfo.TweenAlpha(LastAlpha, LeavingSeconds).Then(EndPreHint);
    }
}
