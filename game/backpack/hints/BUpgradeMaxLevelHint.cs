namespace Zolm.Logic.Ui.Battle;

/// <summary>The word that floats up when a level is gained. It hides itself on waking, so its object starts active.</summary>
public sealed class BUpgradeMaxLevelHint : Component
{
    const float HoldSeconds = .5f;

    public Label TextVal = null!;
    public Transform hintTransform = null!;

    public void ShowHintMaxLevel(Vector3 pos)
    {
        hintTransform.SceneObject.SetActive(true);
        FloatingHint.SpringUp(hintTransform, pos);
        FloatingHint.FloatAway(hintTransform, 80, 120, HoldSeconds);
        TextVal.StopTweens();
        TextVal.Alpha = 1;
        TextVal.TweenAlpha(0, FloatingHint.FloatSeconds).Eased(Ease.InQuint).Delayed(HoldSeconds);
    }

    protected override void OnWake() => hintTransform.SceneObject.SetActive(false);
}
