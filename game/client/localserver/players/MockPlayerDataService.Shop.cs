namespace Zolm.Logic.Ui.MockServer;

public static partial class MockPlayerDataService
{
    const int LongestChain = 20;

    public static bool HasBoughtPayItem(int payItemId) => GetTotalBoughtCount(payItemId) > 0;

    public static int GetTotalBoughtCount(int payItemId) => PayCounters.Total(MockDb.GetPlayersBean(), payItemId);

    /// <summary>The reply that counts the purchases of every offer that has any.</summary>
    public static ProtoGetShopPayItemDataRes ProtoGetShopPayItemDataReq()
    {
        var player = MockDb.GetPlayersBean();
        var counts = PayItemConfTable.Instance.List.Select(offer => new ProtoShopPayItemInfo
        {
            Id = offer.Id,
            DailyBoughtCount = PayCounters.Today(player, offer),
            TotalBoughtCount = PayCounters.Total(player, offer.Id),
        });
        return new() { ShopItem = { counts.Where(count => count.DailyBoughtCount > 0 || count.TotalBoughtCount > 0) } };
    }

    /// <summary>Sells one offer. Neither real money nor the watching of an advert is checked here.</summary>
    public static ProtoBuyShopPayItemRes ProtoBuyShopPayItemReq(ProtoBuyShopPayItemReq req)
    {
        var player = MockDb.GetPlayersBean();
        var offer = PayItemConfTable.Instance.Dict[req.Id];
        BusinessException.RefuseIf(PayCounters.IsSoldOut(player, offer), GameExceptionCode.EXCEED_UP_LIMIT);
        var goods = Items.Unpack(GoodsOf(offer, player));

        // Once the price is taken, nothing can fail until all is saved.
        var (currency, price) = PayUtil.PriceOf(offer);
        var note = $"Item{offer.Id}";
        if (currency is { } itemId) Items.Charge(LogAction.BuyGoodShop, note, new RewardItem(ItemCategoryConf.Item, itemId, (int)price));
        Items.Grant(goods, LogAction.BuyGoodShop, note, push: true);
        var announce = HandOver(offer, player);
        player.FirstPayDone |= offer.PayCostType == PayCostType.RealMoney;
        PayCounters.CountPurchase(player, offer);
        MockDb.SavePlayerBean(player);

        announce();
        BuriedPointService.Instance.OnShopBuy(offer.Id, price);
        return new()
        {
            Id = offer.Id,
            DailyBoughtCount = PayCounters.Today(player, offer),
            TotalBoughtCount = PayCounters.Total(player, offer.Id),
        };
    }

    /// <summary>
    /// A remote server counts a purchase and grants its items. What the device keeps is handed over by that count; the result then
    /// tells the player.
    /// </summary>
    internal static Action? HandOverIfBought(int payItemId, int totalBoughtCount)
    {
        var player = MockDb.GetPlayersBean();
        var isNews = totalBoughtCount > PayCounters.Total(player, payItemId);
        if (!isNews || PayItemConfTable.Instance.GetRecord(payItemId) is not { } offer) return null;
        var announce = HandOver(offer, player);
        PayCounters.SetTotal(player, payItemId, totalBoughtCount);
        MockDb.SavePlayerBean(player);
        return announce;
    }

    /// <summary>Unlocks the offer's backpack item and ends the adverts, if it does that. The result tells the player.</summary>
    static Action HandOver(PayItemConf offer, PlayersBean player)
    {
        var backpackItemId = StringUtils.ToInt32(offer.UnLockBackpackItem);
        var newItem = player.NewItem(offer.UnLockBackpackItem);
        if (backpackItemId != 0) UnlockWithLowerLevels(player, backpackItemId);
        var hintKey = SwitchOffAdverts(player, offer);
        return () =>
        {
            if (newItem != null) UIBackpackItemGotHint.ShowUI(newItem.Id);
            if (hintKey is not null) UiUtil.ShowHintOfKey(hintKey);
        };
    }

    static List<RewardItem> GoodsOf(PayItemConf offer, PlayersBean player)
    {
        var diamonds = offer.Diamonds + offer.ExtraDiamonds;
        if (offer.FisrtDouble == 1 && PayCounters.Total(player, offer.Id) == 0) diamonds += offer.Diamonds;
        if (offer is { Id: PayItemConf.PayDiamondAdv, FirstFreeNoAdvDiamonds: > 0 } && PayCounters.Today(player, offer) == 0)
            diamonds = offer.FirstFreeNoAdvDiamonds;

        var goods = RewardItem.GetRewardsItem(offer.DirectRewards) ?? [];
        if (diamonds > 0) goods.Add(new(ItemCategoryConf.Item, ItemConf.Money, diamonds));
        return goods;
    }

    static void UnlockWithLowerLevels(PlayersBean player, int targetId)
    {
        var baseId = BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(targetId);
        var itemId = baseId;
        for (var step = 0; step < LongestChain && itemId != 0 && itemId != targetId; step++)
        {
            if (!player.HasUnlockedBackpackItem(itemId)) player.OnUnlockGuideItem(itemId);
            itemId = StringUtils.ToInt32(BackpackItemConfTable.Instance.GetRecord(itemId)?.NextHighLevelItem);
        }
        player.OnUnlockGuideItem(targetId);
        var heldLevel = BackpackItemConfUtil.GetBackpackItemLevel(player.GetLevelOneBaseItemUpgradeToLevelItemId(baseId));
        if (BackpackItemConfUtil.GetBackpackItemLevel(targetId) >= heldLevel) player.SetBackpackItemUpgradeToLevelItem(baseId, targetId);
    }

    /// <summary>Returns the key of the text that tells the player; null for an offer that leaves adverts alone.</summary>
    static string? SwitchOffAdverts(PlayersBean player, PayItemConf offer)
    {
        switch (offer.Id)
        {
            case PayItemConf.NoAdsPackage:
                player.EnableNoAds = true;
                return LanguageKeysConst.ui_text_hint_open_no_ads;
            case PayItemConf.NoForcedAds1Package or PayItemConf.NoForcedAds2Package:
                player.EnableNoForcedAds = true;
                return LanguageKeysConst.ui_text_hint_open_no_forced_ads;
            default:
                return null;
        }
    }
}
