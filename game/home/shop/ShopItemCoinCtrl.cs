namespace Zolm.Logic.Ui;

/// <summary>A heap of coins.</summary>
public sealed partial class ShopItemCoinCtrl : ShelfItem
{
    public void LoadItem(PayItemConf payItemConf) => Show(payItemConf, PayUtil.FirstCount(payItemConf.DirectRewards));
}
