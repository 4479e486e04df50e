/*
 * Picks one of three points at random, shows only that point's object and lets the box fall there.
 * Once the fall has ended, the box idles in a loop and the supply panel, if set, is told to show
 * its content.
 */
namespace Zolm.Logic.Ui.Animation;

/// <summary>Drops the supply box on one of three points, each time it is enabled.</summary>
public sealed class AnimationSupplyDropBoxCtrl : Component
{
    const string Falling = "xialuo";

    public Transform DropToPosTransform1 = null!;
    public Transform DropToPosTransform2 = null!;
    public Transform DropToPosTransform3 = null!;
    public Skeleton DropBox = null!;
    public PanelBattleSupplyCtrl? BattleSupplyCtrl;

    public void ShowAnimation(Transform dropToPosTransform)
    {
        DropBox.Transform.Position = dropToPosTransform.Position;
        DropBox.Reset();
        DropBox.SceneObject.SetActive(true);
        DropBox.Ended += HandleEnded;
        DropBox.Play(Falling);
    }

    protected override void OnEnable()
    {
        Transform[] points = [DropToPosTransform1, DropToPosTransform2, DropToPosTransform3];
        var chosen = Chance.ForLooks.OneOf(points);
        // Goes through all three, as the point of an earlier drop may still be on.
        foreach (var point in points) point.SceneObject.SetActive(point == chosen);
        ShowAnimation(chosen);
    }

    protected override void OnDisable() => UiUtil.SetSceneObjectActiveSilently(DropBox.SceneObject, false);

    void HandleEnded(string animation)
    {
        // Only the end of the fall counts; an end reported for idle would otherwise reveal the
        // content again.
        if (animation != Falling) return;
        DropBox.Play("idle", loop: true);
        BattleSupplyCtrl?.LetSupplyContentVisible();
    }
}
