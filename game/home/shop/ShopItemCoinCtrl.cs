namespace Zolm.Logic.Ui;

/// <summary>A heap of coins.</summary>
public sealed class ShopItemCoinCtrl : ShelfItem
{
    public void LoadItem(PanelHomeShopCtrl shop, PayItemConf payItemConf) =>
        Show(payItemConf, PayUtil.FirstCount(payItemConf.DirectRewards));
}
