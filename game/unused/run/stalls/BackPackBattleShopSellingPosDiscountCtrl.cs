using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>The price of a stall. A discount's badge flies in and strikes the full price out.</summary>
public sealed class BackPackBattleShopSellingPosDiscountCtrl : Component
{
    static readonly Vector2 BadgeStart = new(-90, 200);

    public Label TextOriginPrice = null!;
    public Label TextDiscountPrice = null!;
    public SceneObject originPriceRedLineGo = null!;
    public SceneObject discountTagGo = null!;
    public SceneObject discountImageBgGo = null!;

    Vector2? badgePlace;

    public void SetPrice(int price, int discountPrice, bool hasDiscount)
    {
        TextOriginPrice.Text = price.ToString(CultureInfo.InvariantCulture);
        TextDiscountPrice.Text = discountPrice.ToString(CultureInfo.InvariantCulture);
        UpdatePriceColorHint();
        discountImageBgGo.Transform.StopTweens();
        discountImageBgGo.SetActive(false);
        ShowDiscount(false);
        if (hasDiscount) ShowDiscountAnimation();
    }

    /// <summary>Marks each price that the run's notes don't reach.</summary>
    public void UpdatePriceColorHint()
    {
        ColourPrice(TextOriginPrice, tooDear: new Color(1, 0, 0, 1));
        ColourPrice(TextDiscountPrice, tooDear: new Color(0, 0, 0, 1));
    }

    public void ShowDiscountAnimation()
    {
        var badge = discountImageBgGo.Transform;
        var place = LoadOriginalAnchoredPos();
        ShowDiscount(false);
        discountImageBgGo.SetActive(true);
        badge.AnchoredPosition = place + BadgeStart;
        badge.TweenAnchoredPosition(place, .25f).Then(() =>
        {
            ShowDiscount(true);
            TextDiscountPrice.Transform.TweenScale(1.3f, .125f).Looped(2, backAndForth: true);
        });
    }

    /// <summary>Where the badge lands: its place before it first flew.</summary>
    public Vector2 LoadOriginalAnchoredPos() => badgePlace ??= discountImageBgGo.Transform.AnchoredPosition;

    internal static void ColourPrice(Label price, Color tooDear) =>
        price.Color = CurrentRun.Instance.Notes >= StringUtils.ToInt32(price.Text) ? Color.White : tooDear;

    void ShowDiscount(bool isShown)
    {
        originPriceRedLineGo.SetActive(isShown);
        discountTagGo.SetActive(isShown);
        TextDiscountPrice.SceneObject.SetActive(isShown);
    }
}
