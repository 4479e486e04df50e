/*
 * Switches a tab between its chosen and unchosen looks. SetButtonState activates one of the two
 * objects and, for a chosen tab with animation, swells the caption and the icon and lets the icon
 * hop. The hop starts and ends at the height that OnWake recorded.
 */
namespace Zolm.Logic.Ui;

/// <summary>The two looks of a tab at the bottom of the home screen.</summary>
public sealed class MainHomeBottomButtonStateCtrl : Component
{
    const float RiseSeconds = .2f;
    const float SettleSeconds = .1f;

    public SceneObject RedPointGo = null!;
    public SceneObject NotSelectedButtonStateGo = null!;
    public SceneObject SelectedButtonStateGo = null!;
    public Transform? SelectedMenuIconRect;
    public Transform? TextSelectedRect;
    public float MoveYHeight = 50;

    /// <summary>
    /// Taken once on waking, so that a hop that is interrupted halfway can't become the new resting
    /// height.
    /// </summary>
    float iconRestingY;

    /// <summary>Shows one of the looks; with animation the chosen one hops.</summary>
    public void SetButtonState(bool selected, bool showAnimation)
    {
        SelectedButtonStateGo.SetActive(selected);
        NotSelectedButtonStateGo.SetActive(!selected);
        if (!selected || !showAnimation) return;

        if (TextSelectedRect is { } caption) Swell(caption, from: 0);
        if (SelectedMenuIconRect is not { } icon) return;
        // Swell stops the icon's running tweens, so it has to come before the hop is started.
        Swell(icon, from: .8125f);
        icon.AnchoredPosition = icon.AnchoredPosition with { Y = iconRestingY };
        icon.TweenAnchoredY(iconRestingY + MoveYHeight, RiseSeconds).Then(() => icon.TweenAnchoredY(iconRestingY, SettleSeconds));
    }

    protected override void OnWake() => iconRestingY = SelectedMenuIconRect?.AnchoredPosition.Y ?? 0;

    static void Swell(Transform part, float from)
    {
        part.StopTweens();
        part.LocalScale = new Vector3(from);
        part.TweenScale(1.1f, RiseSeconds).Eased(Ease.InExpo).Then(() => part.TweenScale(1, SettleSeconds));
    }
}
