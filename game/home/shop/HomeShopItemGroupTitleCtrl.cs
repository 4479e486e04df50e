namespace Zolm.Logic.Ui;

/// <summary>Shows a title of the shop's page only while something of its group is on offer.</summary>
public sealed class HomeShopItemGroupTitleCtrl : Component
{
    /// <summary>Left out, the page that this lies on.</summary>
    public PanelHomeShopCtrl? HomeShopCtrl;

    public SceneObject? TitleGo;
    public SceneObject[] GroupSceneObjects = [];

    protected override void OnWake() => HomeShopCtrl ??= GetComponentInParent<PanelHomeShopCtrl>();

    // Late, so that a title goes in the same frame as the last of its group.
    protected override void OnLateUpdate()
    {
        var isNeeded = Array.Exists(GroupSceneObjects, static block => block.ActiveSelf);
        if (TitleGo == null || TitleGo.ActiveSelf == isNeeded) return;
        TitleGo.SetActive(isNeeded);
        HomeShopCtrl?.RefreshScrollViewLayout();
    }
}
