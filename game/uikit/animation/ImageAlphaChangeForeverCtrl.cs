namespace Zolm.Logic.Ui;

/// <summary>Lets the image of its object blink for as long as it is enabled.</summary>
public sealed class ImageAlphaChangeForeverCtrl : Component
{
    Tween? blink;

    protected override void OnEnable()
    {
        if (GetComponent<Image>() is not { } image) return;
        image.Alpha = 1;
        blink = image.TweenAlpha(.3f, 1).Looped(Tween.Endless, backAndForth: true);
    }

    protected override void OnDisable() => blink?.Stop();
}
