namespace ScriptsGame.Util;

public sealed partial class SpriteGrayCdCtrl
{
    /// <summary>Binds the cover to the item whose root it stands under.</summary>
    public void AutoSetGrayInitDataAfterParentAsItemSprite() =>
        AutoSetGrayInitDataAfterParentAsItemSprite(BackPackItemGeZiCtrl.On(Transform.Parent!)!);

    public void ShowGrayCdAnimation() => StartToShowGrayCdAnimation(false, 0);

    /// <summary>The same, and from now on nothing holds it.</summary>
    public void ShowGrayCdAnimation2()
    {
        isHeld = null;
        ShowGrayCdAnimation();
    }

    public bool IsCdAnimationOnGoing() => isDraining;
}
