/*
 * Slides a banner in from the right, holds it for a second and hides it. The end of the flight
 * starts the timer, and a new call cancels a timer still pending. OnWake has to come first, since
 * it records where the flight ends.
 */
namespace Zolm.Logic.Ui.Battle;

/// <summary>A banner that flies in to tell who is coming.</summary>
public sealed partial class DangerHintCtrl : Component
{
    public const int White = 0;
    public const int Red = 1;

    const float FlyInDistance = 900;
    const float FlyInSeconds = .35f;
    const float HoldSeconds = 1;

    public Label TextHint = null!;
    public Color PlainColor = Color.White;
    public Color DangerColor = new(1, 0, 0);

    Vector2 originalPos;
    TimerTask? hiding;

    public void ShowHintAnimation(string? hintText, int hintColorType)
    {
        // Left running, the previous banner's timer could hide this one early.
        Timer.Instance.CancelTimerTask(hiding);
        SceneObject.SetActive(true);
        // Without a text, the previous text and its color stay.
        if (!string.IsNullOrEmpty(hintText))
            (TextHint.Text, TextHint.Color) = (hintText, hintColorType == White ? PlainColor : DangerColor);
        UiAnimationUtil.ShowFlyInAnimation(Transform, FlyInAnimationDir.RightToLeft, originalPos, FlyInDistance, FlyInSeconds,
            () => hiding = Timer.Instance.AddTimerTask(HoldSeconds, Hide));
    }

    protected override void OnWake()
    {
        BWar.Instance.DangerHintCtrl = this;
        originalPos = Transform.AnchoredPosition;
        Hide();
    }

    void Hide() => SceneObject.SetActive(false);
}
