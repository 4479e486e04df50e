namespace Zolm.Logic.Ui;

/// <summary>A window that sells one offer. What the offer gives is for the server to hand over.</summary>
public abstract class PackPanel : UIPanelLogic
{
    public Transform rootTransform = null!;
    public Button ButtonClose = null!;
    public Button ButtonClose2 = null!;
    public PayBuyButtonCtrl payBuyButtonCtrl = null!;
    public ShopItemPriceOldCtrl? PriceOldCtrl;
    public ShopItemDiscountCtrl? DiscountCtrl;
    public GameResCtrl? gameResCtrl;

    protected abstract int PayItemId { get; }

    public override void OnUIAwake()
    {
        CloseOn(ButtonClose, ButtonClose2);
        payBuyButtonCtrl.SetPayItemInfo(PayItemId);
        Listen<ProtoBuyShopPayItemRes>(reply => OnBought(reply.Id));

        // A lost link can swallow the receipt.
        Listen<ProtoGetShopPayItemDataRes>(counts =>
        {
            foreach (var item in counts.ShopItem.Where(item => item.TotalBoughtCount > 0)) OnBought(item.Id);
        });
    }

    public override void OnUIEnable()
    {
        var pack = PayItemConfTable.Instance.Dict[PayItemId];
        gameResCtrl?.SetShowAdvPointState(PayUtil.IsPayItemAsAdvPointBuy(PayItemId));
        gameResCtrl?.SetNeedAdjustAdvPointSortingLayer(true);
        ShowContents($"{pack.Diamonds}", PayUtil.FirstCount(pack.DirectRewards));
        PriceOldCtrl?.SetOldPrice(PayItemId);
        DiscountCtrl?.SetDiscountData(pack.DisplayDiscountInfo);
        PopIn(rootTransform);
    }

    /// <summary>Prints the pack's diamonds and the count of its first reward.</summary>
    protected abstract void ShowContents(string diamonds, string firstReward);

    /// <summary>Hears of every purchase, wherever it was made. Most packs are sold once, and close upon their own.</summary>
    protected virtual void OnBought(int payItemId)
    {
        if (payItemId == PayItemId) UIManager.CloseUI(GetType().Name);
    }
}
