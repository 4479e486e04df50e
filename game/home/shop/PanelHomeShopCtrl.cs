namespace Zolm.Logic.Ui;

/// <summary>The shop's page of the home screen. Diamonds and coins come from the table; the packs stand in the template.</summary>
public sealed partial class PanelHomeShopCtrl : Component
{
    const int DiamondCategory = 1;
    const int CoinCategory = 4;

    public Transform ScrollViewContentTransform = null!;
    public ScrollViewNevigation ScrollNevigation = null!;
    public Transform DiamondParentTransform = null!;
    public Transform CoinParentTransform = null!;
    public ShopItemDiamondCtrl ShopDiamondGo = null!;
    public ShopItemCoinCtrl ShopCoinGo = null!;
    public ShopItemDiamondFreeCtrl DiamondFreeCtrl = null!;
    public SceneObject GroupCapBonusPackageRootGo = null!;
    public SceneObject GroupCapBonusPackageTitleGo = null!;
    public SceneObject GroupAdvPackageRootGo = null!;
    public SceneObject GroupWeaponPackageRootGo = null!;
    public SceneObject GroupWeaponPackageTitleGo = null!;

    readonly Dictionary<int, ShopItemDiamondCtrl> _diamondDict = [];

    public static void DoBuyItem(int id) => PayBuyButtonCtrl.DoBuyItem(id);

    /// <summary>Fills the shelves of diamonds and coins.</summary>
    public void LoadShopItems()
    {
        LoadPayDiamonds();
        LoadPayCoins();
        RefreshScrollViewLayout();
    }

    /// <summary>Closes the gap of a block that was hidden, or makes room for one that was shown, inside this call.</summary>
    public void RefreshScrollViewLayout() => Layout.Rebuild(ScrollViewContentTransform);

    public void ScrollToDiamondCategory() => ScrollNevigation.ScrollTo(DiamondParentTransform);

    public void ScrollToCoinCategory() => ScrollNevigation.ScrollTo(CoinParentTransform);

    public void ScrollToWeaponPackageCategory() => ScrollNevigation.ScrollTo(GroupWeaponPackageRootGo.Transform);

    public void ScrollToCapBonusPackageCategory() => ScrollNevigation.ScrollTo(GroupCapBonusPackageRootGo.Transform);

    public void ScrollToNoAdvPackageCategory() => ScrollNevigation.ScrollTo(GroupAdvPackageRootGo.Transform);

    protected override void OnStart() => LoadShopItems();

    void LoadPayDiamonds()
    {
        foreach (var item in _diamondDict.Values) item.SceneObject.DestroyNow();
        _diamondDict.Clear();

        var hasGift = LoadDiamondAdv();
        foreach (var offer in PayItemConfTable.Instance.List)
        {
            if (offer is not { Category: DiamondCategory, PayCostType: PayCostType.RealMoney or PayCostType.AdvPoint }) continue;

            // The gift takes the place of the smallest heap.
            if (hasGift && offer.Id == PayItemConf.PayDiamond1) continue;
            var item = _diamondDict[offer.Id] = ShopDiamondGo.CopyTo(DiamondParentTransform, offer.Code);
            item.LoadItem(offer);
            item.SceneObject.SetActive(true);
        }
    }

    bool LoadDiamondAdv()
    {
        var gift = PayItemConfTable.Instance.GetRecord(PayItemConf.PayDiamondAdv);
        var isOffered = gift is { DailyLimitBuyCount: not 0 };
        DiamondFreeCtrl.SceneObject.SetActive(isOffered);
        if (isOffered) DiamondFreeCtrl.LoadItem(gift);
        return isOffered;
    }

    void LoadPayCoins()
    {
        UiUtil.RemoveAllChildren(CoinParentTransform, immediate: true);
        foreach (var offer in PayItemConfTable.Instance.List)
        {
            if (offer is not { Category: CoinCategory, PayCostType: PayCostType.Diamond }) continue;
            var item = ShopCoinGo.CopyTo(CoinParentTransform, offer.Code);
            item.LoadItem(offer);
            item.SceneObject.SetActive(true);
        }
    }
}
