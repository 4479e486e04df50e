namespace Zolm.Logic.Ui;

/// <summary>The trader's small booth: the day's free diamonds, and two heaps to buy.</summary>
public sealed class UIHomeShop : UIPanelLogic
{
    public Transform RootTransform = null!;
    public Button ButtonClose = null!;
    public ShopItemDiamondCtrl DiamondCtrl1 = null!;
    public ShopItemDiamondCtrl DiamondCtrl2 = null!;
    public ShopItemDiamondFreeCtrl DiamondFreeCtrl = null!;

    public override void OnUIAwake() => CloseOn(ButtonClose);

    public override void OnUIEnable()
    {
        var offers = PayItemConfTable.Instance.Dict;
        PopIn(RootTransform);
        DiamondCtrl1.LoadItem(offers[PayItemConf.PayDiamond1]);
        DiamondCtrl2.LoadItem(offers[PayItemConf.PayDiamond3]);
        DiamondFreeCtrl.LoadItem(offers[PayItemConf.PayDiamondAdv]);
    }
}
