namespace ScriptsGame.Ui;

/// <summary>The crossed-out price that an offer had before, in money or in advert points.</summary>
public sealed class ShopItemPriceOldCtrl : Component
{
    public Label? TextPriceOld;
    public MultiForOneObject? MultiForOneObjectCurrencySymbal;
    public Label TextCurrencySymbal = null!;

    /// <summary>Shows the old price of a pay item, or hides itself where there is none.</summary>
    public void SetOldPrice(int payItemId)
    {
        var inAdvertPoints = PayUtil.IsPayItemAsAdvPointBuy(payItemId);
        var row = PayItemConfTable.Instance.GetRecord(payItemId);
        var price = inAdvertPoints ? row?.AdvPointPriceOldDisplay : row?.PayPriceOldDisplay;
        SceneObject.SetActive(!string.IsNullOrEmpty(price));
        if (string.IsNullOrEmpty(price)) return;

        TextCurrencySymbal.Text = ConstConfTable.GetString(ConstConf.PayPriceDisplaySymbal);
        (TextPriceOld ?? GetComponent<Label>())?.Text = price;
        (MultiForOneObjectCurrencySymbal ?? GetComponent<MultiForOneObject>())?.SetObjectIndex(inAdvertPoints ? 1 : 0);
    }
}
