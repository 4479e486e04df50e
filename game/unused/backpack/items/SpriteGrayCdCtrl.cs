namespace ScriptsGame.Util;

public sealed partial class SpriteGrayCdCtrl
{
    /// <summary>Binds the cover to the item whose root it stands under.</summary>
    public void AutoSetGrayInitDataAfterParentAsItemSprite() =>
        AutoSetGrayInitDataAfterParentAsItemSprite(BackPackItemGeZiCtrl.On(Transform.Parent!)!);

    public void StartToShowGrayCdAnimation(bool activateItemAfterDone, float subTotalTime) => StartCooldown(subTotalTime);

    public void ShowGrayCdAnimation() => StartCooldown();

    /// <summary>The same, and from now on nothing holds it.</summary>
    public void ShowGrayCdAnimation2()
    {
        isHeld = null;
        StartCooldown();
    }

    public bool IsCdAnimationOnGoing() => IsDraining;
}
