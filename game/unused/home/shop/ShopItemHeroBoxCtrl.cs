using System.Globalization;

namespace Zolm.Logic.Ui;

/// <summary>A box on a shelf that is bought by its name. Whether the player can pay is for the server to say.</summary>
public sealed class ShopItemHeroBoxCtrl : Component
{
    public Image ImageBoxIcon = null!;
    public Label TextTitleContent = null!;
    public Label TextBuyNumber = null!;
    public Button ButtonBuy = null!;

    PayItemConf? _payItemConf;
    PanelHomeShopCtrl? _panelHomeShopCtrl;

    public void LoadItem(PanelHomeShopCtrl shop, PayItemConf payItemConf)
    {
        (_panelHomeShopCtrl, _payItemConf) = (shop, payItemConf);
        TextTitleContent.Text = LanguageTextManager.GetText(LanguageKeysConst.PayItemTitle(payItemConf.Id)) ?? "";
        TextBuyNumber.Text = payItemConf.PayPrice.ToString(CultureInfo.InvariantCulture);
        ShelfItem.ShowPicture(ImageBoxIcon, payItemConf);
    }

    protected override void OnWake() => ButtonBuy.OnTap(() =>
    {
        if (_payItemConf is { } box && _panelHomeShopCtrl != null && PurchaseLock.TryBegin(ButtonBuy, box.Id))
            PanelHomeShopCtrl.DoBuyItem(box.Id);
    });
}
