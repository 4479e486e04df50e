namespace Zolm.Logic.Ui;

/// <summary>The place of one pack on the shop's page.</summary>
public sealed class PanelHomeShopPayItemBuyCtrl : Component
{
    public int PayItemId;
    public PayBuyButtonCtrl payBuyButtonCtrl = null!;
    public ShopItemDiscountCtrl? DiscountCtrl;
    public ShopItemPriceOldCtrl? PriceOldCtrl;
    public Label? TextDiamondGot;

    /// <summary>The count of the pack's first reward, whatever that is.</summary>
    public Label? TextSoulStoneGot;

    PayItemConf? _payItemConf;

    protected override void OnEnable()
    {
        if (_payItemConf != null || PayItemConfTable.Instance.GetRecord(PayItemId) is not { } pack) return;
        _payItemConf = pack;
        PriceOldCtrl?.SetOldPrice(pack.Id);
        payBuyButtonCtrl.SetPayItemInfo(pack.Id);
        DiscountCtrl?.SetDiscountData(pack.DisplayDiscountInfo);
        Show(TextDiamondGot, pack.Diamonds > 0 ? $"{pack.Diamonds}" : "");
        Show(TextSoulStoneGot, PayUtil.FirstCount(pack.DirectRewards));
    }

    static void Show(Label? label, string amount)
    {
        label?.Text = amount;
        label?.SceneObject.SetActive(amount != "");
    }
}
