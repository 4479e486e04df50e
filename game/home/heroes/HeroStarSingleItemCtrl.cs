namespace Zolm.Logic.Ui;

/// <summary>The place of one star; its first child is the lit star.</summary>
public sealed class HeroStarSingleItemCtrl : Component
{
    Transform StarLightTransform => Transform.GetChild(0);

    public void SetStarLight(bool light, bool showAnimation)
    {
        var star = StarLightTransform;
        star.SceneObject.SetActive(light);
        star.StopTweens();
        star.LocalScale = showAnimation ? Vector3.Zero : Vector3.One;
        if (showAnimation) star.TweenScale(1.7f, .25f).Then(() => star.TweenScale(1, .1f));
    }
}
