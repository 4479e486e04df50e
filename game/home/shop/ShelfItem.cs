namespace Zolm.Logic.Ui;

/// <summary>A heap on a shelf of the shop: its picture, its amount and its price.</summary>
public abstract class ShelfItem : Component
{
    public Image ImageDiamond = null!;
    public Label TextGotCount = null!;
    public ShopItemDiscountCtrl? DiscountCtrl;
    public PayBuyButtonCtrl payBuyButtonCtrl = null!;

    /// <summary>Shows an offer's picture at its own size.</summary>
    public static void ShowPicture(Image image, PayItemConf offer) =>
        UiUtil.LoadImageSpriteAsOriginalSize(image.Transform, image, $"shopimages/{offer.ShowIcon}.png", useOriginalSize: true);

    protected void Show(PayItemConf offer, string amount)
    {
        payBuyButtonCtrl.SetPayItemInfo(offer.Id);
        TextGotCount.Text = amount;
        ShowPicture(ImageDiamond, offer);
        DiscountCtrl?.SetDiscountData(offer.DisplayDiscountInfo);
    }
}
