using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

// The buttons around the stage: functions, offers, and the multiplier of a run's coins.
public sealed partial class PanelChallengeCtrl
{
    public Button ButtonZhanBu = null!;
    public Button ButtonZuFu = null!;
    public Button ButtonInitWeapon = null!;
    public Button ButtonTuJian = null!;
    public Button ButtonJourney = null!;
    public Button ButtonSignIn = null!;
    public Button ButtonDiamondShop = null!;
    public Button? ButtonAdvPoint;
    public Button? ButtonGmTool;

    public Button? ButtonShopItemStarterPkg;
    public Button? ButtonShopItemProPkg;
    public Button ButtonShopItemMagicMeteor = null!;
    public Button ButtonShopItemExclusiveEquip = null!;
    public Button ButtonNoAds = null!;

    public ShopItemDiscountCtrl? DiscountCtrlStarterPkg;
    public ShopItemDiscountCtrl? DiscountCtrlProPkg;
    public ShopItemDiscountCtrl? DiscountCtrlMagicMeteor;
    public ShopItemDiscountCtrl? DiscountCtrlExclusiveEquip;
    public ShopItemDiscountCtrl? DiscountCtrlNoAds;

    public Button? ButtonCoinRewardMultiple;
    public Label TextCapsBonus = null!;

    int shownCoinRate;

    Offer[] Offers => field ??=
    [
        new(PayItemConf.StarterPackage, nameof(UIShopStarterPackage), ButtonShopItemStarterPkg, DiscountCtrlStarterPkg),
        new(PayItemConf.ProPackage, nameof(UIShopProPackage), ButtonShopItemProPkg, DiscountCtrlProPkg),
        new(PayItemConf.MagicMeteorPackage, nameof(UIShopMagicMeteorPackage), ButtonShopItemMagicMeteor, DiscountCtrlMagicMeteor),
        new(PayItemConf.ExclusiveEquipPackage, nameof(UIShopExclusiveEquipPackage), ButtonShopItemExclusiveEquip,
            DiscountCtrlExclusiveEquip),
        new(PayItemConf.NoAdsPackage, nameof(UIShopNoAdsPackage), ButtonNoAds, DiscountCtrlNoAds),
    ];

    /// <summary>Shows the offers that the player has reached and not yet bought.</summary>
    public void RefreshShopItemsState()
    {
        foreach (var offer in Offers) offer.Button?.SceneObject.SetActive(offer.IsAvailable);
    }

    void BindButtons()
    {
        ButtonZhanBu.Opens<UIHomeCard>();
        ButtonZuFu.Opens<UIHomeTraining>();
        ButtonInitWeapon.Opens<UIPlayerEquipWeapon>();
        ButtonTuJian.Opens<UIGuideItems>();
        ButtonJourney.Opens<UIBattlePass>();
        ButtonSignIn.Opens<UISignIn>();
        ButtonDiamondShop.Opens<UIHomeShop>();
        ButtonAdvPoint?.Opens<UIGetAdvPoint>();
        ButtonGmTool?.Opens<UIGmTool>();
        ButtonCoinRewardMultiple?.OnTap(OfferHigherCoinRate);
        foreach (var offer in Offers) offer.Button?.OnTap(() => UIManager.OpenUIAsync(offer.Panel));
    }

    void ShowButtons()
    {
        ButtonGmTool?.SceneObject.SetActive(AppSetting.IsEnableDevGmDebug());
        ButtonSignIn.SceneObject.SetActive(WaitingRewards.IsSignInWeek());
        RefreshShopItemsState();
    }

    void ShowDiscounts()
    {
        foreach (var offer in Offers) offer.Discount?.SetDiscountData(offer.Row?.DisplayDiscountInfo);
    }

    void HideBoughtOffer(ProtoBuyShopPayItemRes reply) =>
        Array.Find(Offers, offer => offer.PayItemId == reply.Id)?.Button?.SceneObject.SetActive(false);

    void ShowCoinRate()
    {
        var rate = ItemDataService.Instance.GetCoinRewardMultipleRate();
        if (rate == shownCoinRate) return;
        shownCoinRate = rate;
        TextCapsBonus.Text = Number2StringCacher.Int2String(rate, "x{0:F2}");
    }

    static void OfferHigherCoinRate()
    {
        if (PlayerDataService.GetBoughtCountTotal(PayItemConf.StarterPackage) <= 0) UIManager.OpenUIAsync<UIShopStarterPackage>();
        else if (PlayerDataService.GetBoughtCountTotal(PayItemConf.ProPackage) <= 0) UIManager.OpenUIAsync<UIShopProPackage>();
    }

    sealed record Offer(int PayItemId, string Panel, Button? Button, ShopItemDiscountCtrl? Discount)
    {
        public PayItemConf? Row => PayItemConfTable.Instance.GetRecord(PayItemId);

        public bool IsAvailable => PayItemId == PayItemConf.NoAdsPackage
            ? !MockPlayerDataService.HasBoughtPayItem(PayItemId)
            : Row is { } row && (row.OpenByNewFunctionKey == "" || NewFunctionUtil.IsFunctionOpenEnable(row.OpenByNewFunctionKey));
    }
}
