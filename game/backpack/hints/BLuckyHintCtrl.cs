namespace Zolm.Logic.Ui.Battle;

/// <summary>The badge that floats up from an item that luck has brought. It hides itself on waking, so its object starts active.</summary>
public sealed partial class BLuckyHintCtrl : Component
{
    const float FadeInSeconds = .4f;

    public CanvasGroup canvasGroup = null!;

    public void ShowHint(Vector3 position)
    {
        SceneObject.SetActive(true);
        FloatingHint.SpringUp(Transform, position);
        FloatingHint.FloatAway(Transform, 100, 150, FadeInSeconds);
        canvasGroup.StopTweens();
        canvasGroup.Alpha = 0;
        canvasGroup.TweenAlpha(1, FadeInSeconds).Then(() => canvasGroup.TweenAlpha(.4f, FloatingHint.FloatSeconds).Eased(Ease.InQuint));
    }

    protected override void OnWake() => SceneObject.SetActive(false);
}
