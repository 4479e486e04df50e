namespace Zolm.Logic.Ui;

/// <summary>Takes a block off the shop's page once it has been bought.</summary>
public sealed class HomeShopItemBoughtDisplayCtrl : Component
{
    /// <summary>Left out, the page that this lies on.</summary>
    public PanelHomeShopCtrl? HomeShopCtrl;

    public SceneObject? displayGo;
    public int[] anyPayItemIdsBoughtToNotDisplay = [];

    /// <summary>Counts only while the other list is empty.</summary>
    public int[] allPayItemIdsBoughtToNotDisplay = [];

    bool IsBought => anyPayItemIdsBoughtToNotDisplay is not []
        ? Array.Exists(anyPayItemIdsBoughtToNotDisplay, HasBought)
        : allPayItemIdsBoughtToNotDisplay is not [] && Array.TrueForAll(allPayItemIdsBoughtToNotDisplay, HasBought);

    protected override void OnWake() => HomeShopCtrl ??= GetComponentInParent<PanelHomeShopCtrl>();

    protected override void OnUpdate()
    {
        if (displayGo is not { ActiveSelf: true } || !IsBought) return;
        displayGo.SetActive(false);
        HomeShopCtrl?.RefreshScrollViewLayout();
    }

    static bool HasBought(int payItemId) => PlayerDataService.GetBoughtCountTotal(payItemId) > 0;
}
