namespace Zolm.Logic.Ui;

/// <summary>Shows the price of one offer, is grey while the player can't pay it, and asks the server for it.</summary>
public sealed class PayBuyButtonCtrl : Component
{
    const int AdvPointSymbol = 4;

    public Button ButtonBuy = null!;
    public Label TextPayPrile = null!;
    public Label TextCurrencySymbal = null!;
    public MultiForOneObject MultiForOneObjectCurrencySymbal = null!;
    public Shine? Shine;

    /// <summary>Its second colour is that of a price that can't be paid.</summary>
    public FontMultiColor? PriceColour;

    PayItemConf? _payItemConf;

    /// <summary>Which of the five currency pictures goes with the offer.</summary>
    public static int GetCurrencySymbal(PayItemConf payItemConf) => payItemConf.PayCostType switch
    {
        _ when PayUtil.IsPayItemAsAdvPointBuy(payItemConf.Id) => AdvPointSymbol,
        PayCostType.RealMoney => 0,
        PayCostType.Diamond => 1,
        PayCostType.Adv => 2,
        PayCostType.Coin => 3,
        var other => throw new InvalidOperationException($"Bug: please fix me: {(int)other}"),
    };

    public static void DoBuyItem(int id) => UiUtil.AskServer(new ProtoBuyShopPayItemReq { Id = id });

    /// <summary>Binds the button to an offer; to none, if there is no such row.</summary>
    public void SetPayItemInfo(int payItemId)
    {
        _payItemConf = PayItemConfTable.Instance.GetRecord(payItemId);
        if (_payItemConf == null) return;
        TextPayPrile.Text = PayUtil.PriceText(_payItemConf);
        TextCurrencySymbal.Text = ConstConfTable.GetString(ConstConf.PayPriceDisplaySymbal);
        MultiForOneObjectCurrencySymbal.SetObjectIndex(GetCurrencySymbal(_payItemConf));
        ShowAffordability();
    }

    /// <summary>Buys the offer, or says why not.</summary>
    public void DoBuy()
    {
        if (_payItemConf is not { } offer) return;
        if (offer.PayCostType == PayCostType.Adv)
            throw new InvalidOperationException($"Bug: please implemented it! {(int)offer.PayCostType}");
        if (!Enum.IsDefined(offer.PayCostType)) throw new InvalidOperationException($"Bug: not implemented it! {(int)offer.PayCostType}");

        // The lock comes first: the second tap of a double tap may find the money spent by the first.
        if (!PurchaseLock.TryBegin(ButtonBuy, offer.Id)) return;
        if (PayUtil.IsAffordable(offer)) DoBuyItem(offer.Id);
        else if (PayUtil.IsPayItemAsAdvPointBuy(offer.Id)) OfferAdverts();
        else PayUtil.ShowShortage(offer);
    }

    protected override void OnWake() => ButtonBuy.OnTap(DoBuy);

    protected override void OnUpdate() => ShowAffordability();

    static void OfferAdverts()
    {
        UIManager.OpenUIAsync<UIGetAdvPoint>();
        UiUtil.ShowHintOfKey(LanguageKeysConst.ui_text_hint_get_advpoint_by_watch_adv);
    }

    void ShowAffordability()
    {
        if (_payItemConf == null) return;
        var isAffordable = PayUtil.IsAffordable(_payItemConf);
        Shine?.Enabled = isAffordable;
        UiUtil.UpdateButtonImageGrayIfNeeded(ButtonBuy, !isAffordable);
        PriceColour?.SetColorIndex(isAffordable ? 0 : 1);
    }
}
