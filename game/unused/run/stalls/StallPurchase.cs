namespace Zolm.Logic.Ui;

/// <summary>Asks a server for an offer of its shop. Nothing changes here before it answers, and the local one never does.</summary>
static class StallPurchase
{
    const int AnyCell = -1;

    public static void Buy(ProtoBackpackShopSellingItem? offer, bool byAdvert)
    {
        if (offer is not { Sold: false }) return;
        var scenario = ConstConfTable.GetString(ConstConf.TOPON_ADV_SCENARIO_ID_BATTLE_GET_EXTRA_ITEM);
        if (byAdvert) AdvManager.Instance.ShowRewardedAd(scenario, Send);
        else if (CurrentRun.Instance.Notes >= (offer.Discounting ? offer.DiscountPrice : offer.Price)) Send();
        else UiUtil.ShowHintInfoCurrencyNotEnough(ItemConf.BattleZhiBi);

        void Send() =>
            SocketManager.SendReq(new ProtoBackpackShopBuyItemReq { ObjectId = offer.ObjectId, SpaceIndex = AnyCell, Adv = byAdvert });
    }
}
