namespace Zolm.Logic.Ui;

/// <summary>Each time it is enabled, a figure flies in from the right and then says its line.</summary>
public class SpeakerEntrance : Component
{
    public Transform DialogRoleTransform = null!;
    public Transform DialogTransform = null!;

    Vector2 rolePlace;

    public void Cheer() => DialogRoleTransform.GetComponentInChildren<Skeleton>()?.Play("cheer", track: 1);

    protected override void OnWake() => rolePlace = DialogRoleTransform.AnchoredPosition;

    protected override void OnEnable()
    {
        DialogTransform.SceneObject.SetActive(false);
        UiAnimationUtil.ShowFlyInAnimation(DialogRoleTransform, FlyInAnimationDir.RightToLeft, rolePlace, 500, .35f, Speak);
    }

    void Speak()
    {
        DialogTransform.SceneObject.SetActive(true);
        UiAnimationUtil.ShowUIZoomForOpenAnimation(DialogTransform, beginAlpha: 1, defaultFirstBeginScale: 0, .4f, Ease.OutBack);
    }
}
