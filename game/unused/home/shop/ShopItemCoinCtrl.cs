namespace Zolm.Logic.Ui;

public sealed partial class ShopItemCoinCtrl
{
    public void LoadItem(PanelHomeShopCtrl shop, PayItemConf payItemConf) => LoadItem(payItemConf);
}
