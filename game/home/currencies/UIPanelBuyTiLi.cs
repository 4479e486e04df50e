namespace Zolm.Logic.Ui;

/// <summary>A picnic of three dishes of stamina: the day's free one, one for advert points and one for diamonds.</summary>
public sealed class UIPanelBuyTiLi : UIPanelLogic
{
    public Transform root = null!;
    public Button ButtonClose = null!;

    public Button ButtonDailyClaim = null!;
    public Label TextDailyFreeGot = null!;
    public Label TextDailyLeftCount = null!;

    public Button ButtonBuyAdv = null!;
    public Label TextAdvGot = null!;
    public Label TextAdvLeftCount = null!;
    public Label TextBuyCostAdv = null!;

    public Button ButtonBuyDiamond = null!;
    public Label TextDiamondGot = null!;
    public Label TextBuyCostDiamond = null!;

    /// <summary>The dish, or the bone that is left of it.</summary>
    public MultiForOneObject DailyDish = null!;

    public MultiForOneObject AdvDish = null!;
    public FontMultiColor AdvPriceColour = null!;
    public FontMultiColor DiamondPriceColour = null!;

    /// <summary>Today's purchases by the offer's id, as far as replies have told of them.</summary>
    public Dictionary<int, int> BoughtCountDict { get; } = [];

    static PayItemConf AdvOffer => PayItemConfTable.Instance.Dict[PayItemConf.PayTiLiAdv];

    static PayItemConf DiamondOffer => PayItemConfTable.Instance.Dict[PayItemConf.PayTiLiDiamond];

    int DailyLeft => BoughtCountDict.GetValueOrDefault(PayItemConf.PayTiLiFree) > 0 ? 0 : 1;

    int AdvLeft => Math.Max(0, AdvOffer.DailyLimitBuyCount - BoughtCountDict.GetValueOrDefault(PayItemConf.PayTiLiAdv));

    /// <inheritdoc cref="PayUtil.FirstCount"/>
    public static string GetFirstRewardItemCount(string[] rewards) => PayUtil.FirstCount(rewards);

    public static void DoBuyItem(int id) => PayBuyButtonCtrl.DoBuyItem(id);

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose);
        Listen<ProtoBuyShopPayItemRes>(reply => OnBoughtCountRefreshed(reply.Id, reply.DailyBoughtCount));
        Listen<ProtoGetShopPayItemDataRes>(reply =>
        {
            foreach (var item in reply.ShopItem) OnBoughtCountRefreshed(item.Id, item.DailyBoughtCount);
        });
        Sell(ButtonDailyClaim, PayItemConf.PayTiLiFree, () => DailyLeft > 0 ? null : LanguageKeysConst.ui_text_today_free_adv_tili_claimed);
        Sell(ButtonBuyAdv, PayItemConf.PayTiLiAdv, () => AdvLeft > 0 ? null : LanguageKeysConst.ui_text_today_free_adv_cost_over);
        Sell(ButtonBuyDiamond, PayItemConf.PayTiLiDiamond, () => null);

        TextDailyFreeGot.Text = GetFirstRewardItemCount(PayItemConfTable.Instance.Dict[PayItemConf.PayTiLiFree].DirectRewards);
        TextAdvGot.Text = GetFirstRewardItemCount(AdvOffer.DirectRewards);
        TextDiamondGot.Text = GetFirstRewardItemCount(DiamondOffer.DirectRewards);
        TextBuyCostAdv.Text = $"X{PayUtil.PriceText(AdvOffer)}";
        TextBuyCostDiamond.Text = $"X{PayUtil.PriceText(DiamondOffer)}";
        ShowWhatIsLeft();
    }

    public override void OnUIStart()
    {
        PopIn(root);
        PlayerDataService.RequestShopPayData();
    }

    public override void OnUIUpdate()
    {
        var (hasPoints, hasDiamonds) = (PayUtil.IsAffordable(AdvOffer), PayUtil.IsAffordable(DiamondOffer));
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonDailyClaim, DailyLeft == 0);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonBuyAdv, AdvLeft == 0 || !hasPoints);
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonBuyDiamond, !hasDiamonds);
        AdvPriceColour.SetColorIndex(hasPoints ? 0 : 1);
        DiamondPriceColour.SetColorIndex(hasDiamonds ? 0 : 1);
    }

    /// <summary>Notes how often an offer has been bought today.</summary>
    public void OnBoughtCountRefreshed(int itemId, int boughtCount)
    {
        BoughtCountDict[itemId] = boughtCount;
        ShowWhatIsLeft();
    }

    // Whether the player can pay is for the server to say.
    static void Sell(Button button, int payItemId, Func<string?> refusalKey) => button.OnTap(() =>
    {
        if (!PurchaseLock.TryBegin(button, payItemId)) return;
        if (refusalKey() is { } key) UiUtil.ShowRefusalOfKey(key);
        else DoBuyItem(payItemId);
    });

    void ShowWhatIsLeft()
    {
        Show(TextDailyLeftCount, DailyDish, DailyLeft);
        Show(TextAdvLeftCount, AdvDish, AdvLeft);

        static void Show(Label counter, MultiForOneObject dish, int left)
        {
            counter.Text = LanguageTextManager.GetText(LanguageKeysConst.ui_text_stamina_left_today, left) ?? "";
            dish.SetObjectIndex(left > 0 ? 0 : 1);
        }
    }
}
