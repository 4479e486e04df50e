namespace Zolm.Logic.Ui;

/// <summary>Describes one offer of the shop, to be bought for notes or for an advert.</summary>
public sealed class PanelShopBuyCtrl : Component
{
    public BackPackItemDescCtrl ItemDescCtrl = null!;
    public Button ButtonClose = null!;
    public Button ButtonBuyNormal = null!;
    public Button ButtonBuyAdv = null!;

    int offerId;

    public void ShowBuyItem(int objectId, int itemId)
    {
        offerId = objectId;
        SceneObject.SetActive(true);
        ItemDescCtrl.ShowItemDesc(itemId);
    }

    public void DoBuyAction(bool adv)
    {
        if (offerId > 0) StallPurchase.Buy(PanelBackPackBattleShopSellerCtrl.GetShopSellingItemByObjectId(offerId), adv);
    }

    /// <summary>Asks for an offer to be put on a cell, without looking at its price.</summary>
    public void SendBuyItemReq(int objectId, bool inBag, int posIndex) =>
        SocketManager.SendReq(new ProtoBackpackShopBuyItemReq { ObjectId = objectId, InBag = inBag, SpaceIndex = posIndex });

    protected override void OnWake()
    {
        ButtonClose.OnTap(() => SceneObject.SetActive(false));
        ButtonBuyNormal.OnTap(() => DoBuyAction(adv: false));
        ButtonBuyAdv.OnTap(() => DoBuyAction(adv: true));
    }
}
