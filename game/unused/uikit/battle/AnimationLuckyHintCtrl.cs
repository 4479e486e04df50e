using static Zolm.Logic.AppSetting;

namespace Zolm.Logic.Ui.Animation;

/// <summary>A gauge of luck that sparkles when it moves.</summary>
public sealed class AnimationLuckyHintCtrl : Component
{
    public Image ImageMask = null!;
    public SceneObject vfx = null!;

    /// <summary>Fills the gauge to a share from 0 to 1.</summary>
    public void ShowAnimation(float maskProgress, bool showAnimation)
    {
        ImageMask.StopTweens();
        if (!showAnimation)
        {
            ImageMask.FillAmount = maskProgress;
            return;
        }
        ImageMask.TweenFill(maskProgress, .35f);
        UiUtil.Restart(vfx);
    }

    public void Test() => ForDevelopers(() =>
    {
        ShowAnimation(.9f, showAnimation: false);
        ShowAnimation(.5f, showAnimation: true);
    });

    protected override void OnEnable() => vfx.SetActive(false);
}
