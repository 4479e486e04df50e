namespace Zolm.Logic.Ui;

/// <summary>The shop's page of the home screen. This file keeps its blocks in order and scrolls to them.</summary>
public sealed partial class PanelHomeShopCtrl : Component
{
    public Transform ScrollViewContentTransform = null!;
    public Transform DiamondParentTransform = null!;
    public ScrollViewNevigation ScrollNevigation = null!;

    /// <summary>Closes the gap of a block that was hidden, or makes room for one that was shown, inside this call.</summary>
    public void RefreshScrollViewLayout() => Layout.Rebuild(ScrollViewContentTransform);

    public void ScrollToDiamondCategory() => ScrollNevigation.Nevigate(DiamondParentTransform);
}
