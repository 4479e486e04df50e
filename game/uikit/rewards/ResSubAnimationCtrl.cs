using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>Lets a currency's icon and the amount spent drop out of a bar.</summary>
public sealed partial class ResSubAnimationCtrl : Component
{
    const float Fall = 100;

    public Transform SubIconTransform = null!;
    public Transform TextSubTransform = null!;
    public Label TextSub = null!;

    (Vector2 Icon, Vector2 Text)? starts;

    // Lazy, as a bar may hear of a spending while this part of it has never been shown.
    (Vector2 Icon, Vector2 Text) Starts => starts ??= (SubIconTransform.AnchoredPosition, TextSubTransform.AnchoredPosition);

    /// <summary>Drops the number as it is given, so a spending is passed as a negative one.</summary>
    public void ShowSubEffect(long subCount)
    {
        TextSub.Text = subCount.ToString(CultureInfo.InvariantCulture);
        Drop(SubIconTransform, Starts.Icon, 1.4f);
        Drop(TextSubTransform, Starts.Text, 1.5f);
    }

    protected override void OnWake()
    {
        SubIconTransform.SceneObject.SetActive(false);
        TextSubTransform.SceneObject.SetActive(false);
    }

    static void Drop(Transform part, Vector2 start, float largestScale)
    {
        part.StopTweens();
        part.AnchoredPosition = start;
        part.LocalScale = Vector3.One;
        part.SceneObject.SetActive(true);
        part.TweenAnchoredY(start.Y - Fall, .5f).Eased(Ease.InBack).Then(() => part.SceneObject.SetActive(false));
        part.TweenScale(largestScale, .3f).Then(() => part.TweenScale(1, .2f));
    }
}
