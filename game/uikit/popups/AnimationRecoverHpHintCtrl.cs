namespace Zolm.Logic.Ui.Animation;

/// <summary>The number of a heal: it swells, rests, then drifts off and fades. It hides at the end, and can be used again.</summary>
public sealed partial class AnimationRecoverHpHintCtrl : Component
{
    const float SwellSeconds = .35f;
    const float RestSeconds = .5f;
    const float LeaveSeconds = .9f;
    const int MostDrift = 30;

    public SceneObject effectGo = null!;
    public Digits TextVal = null!;

    /// <summary>Without it, the number could be one of money.</summary>
    public Image Heart = null!;

    Vector2 drift;
    float age;

    public void ShowRecoverHpValEffect(int val)
    {
        (age, drift) = (0, new Vector2(Chance.ForLooks.Range(0, MostDrift), Chance.ForLooks.Range(0, MostDrift)));
        TextVal.Show(val);
        SceneObject.SetActive(true);
        UiUtil.Restart(effectGo);
    }

    protected override void OnLateUpdate()
    {
        age += Time.DeltaTime;
        var leaving = (age - RestSeconds) / LeaveSeconds;
        var swollen = float.Lerp(.5f, 1.2f, Ease.OutQuad.At(age / SwellSeconds));
        TextVal.Transform.LocalScale = new Vector3(float.Lerp(swollen, .7f, Ease.InQuint.At(age - SwellSeconds)));
        TextVal.Transform.AnchoredPosition = drift * Ease.OutBack.At(leaving);
        TextVal.Alpha = Heart.Alpha = 1 - Ease.InQuint.At(leaving);
        if (leaving >= 1) SceneObject.SetActive(false);
    }
}
