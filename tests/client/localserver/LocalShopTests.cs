/*
 * Checks purchases on the local server: price, goods, limits, and effects that last. Tests write
 * prices and rewards into the loaded offers through Offer, buy through Buy or expect an error
 * through RefusalOf, and compare the counts the client was told. Restart loads the tables again,
 * so changes to an offer hold until then, while the player's purchases are read back from storage.
 */
namespace Pip.Tests;

public sealed partial class LocalShopTests : LocalServerTest
{
    [Fact]
    public void The_price_is_pushed_before_the_goods_and_a_shortage_of_diamonds_sends_nothing()
    {
        (Offer(PayItemConf.PayCoin1).PayPrice, Offer(PayItemConf.PayCoin2).PayPrice) = (20, 31);
        Offer(PayItemConf.PayCoin1).DirectRewards = ["101:1:300"];
        Assert.Equal(new() { Id = PayItemConf.PayCoin1, TotalBoughtCount = 1 }, Buy(PayItemConf.PayCoin1));
        // Add is false for the price and true for the goods, so the order of the pushes is
        // checked, not just their number.
        Assert.Equal([false, true], Heard.OfType<ProtoPlayerItemChangedNotifyRes>().Select(push => push.ChangedEvent.Single().Add));
        // Spending diamonds does not count as a first payment; the next test shows that paying
        // with advert points does.
        Assert.False(Player.FirstPayDone);

        // Of 50 diamonds 30 are left, one short of the 31 this offer costs.
        Assert.Empty(Send(new ProtoBuyShopPayItemReq { Id = PayItemConf.PayCoin2 }));
        Restart();
        Assert.Equal((500, 30), (Owned(ItemConf.Coin), Owned(ItemConf.Money)));
    }

    [Fact]
    public void Real_money_offers_cost_advert_points_in_the_advert_only_edition_and_double_once()
    {
        var heap = Offer(PayItemConf.PayDiamond2);
        (heap.AdvPointPrice, heap.Diamonds, heap.ExtraDiamonds) = (60, 90, 10);
        // A shortage of advert points is answered with an error, unlike a shortage of diamonds.
        Assert.Equal(GameExceptionCode.ITEM_COUNT_NOT_ENOUGH, RefusalOf(new ProtoBuyShopPayItemReq { Id = heap.Id }));
        Give(ItemConf.AdvPoint, 61);
        Buy(PayItemConf.PayDiamond2);
        // The first purchase doubles the 90 diamonds but not the 10 extra: 2 * 90 + 10 = 190.
        Assert.Equal((1, 50 + 190, true), (Owned(ItemConf.AdvPoint), Owned(ItemConf.Money), Player.FirstPayDone));

        AppSetting.Instance!.enablePureIAA = false;
        Buy(PayItemConf.PayDiamond2);
        // Outside the advert-only edition no points are taken, and the second purchase gives the
        // plain 90 + 10.
        Assert.Equal((1, 240 + 100), (Owned(ItemConf.AdvPoint), Owned(ItemConf.Money)));
    }

    [Fact]
    public void A_pack_that_is_sold_once_is_refused_the_second_time_and_takes_nothing()
    {
        Give(ItemConf.AdvPoint, 100_000);
        Buy(PayItemConf.StarterPackage);
        // A day later the pack is still refused, so its limit is not a daily one.
        Restart(later: TimeSpan.FromDays(1));
        var before = (Owned(ItemConf.AdvPoint), Owned(ItemConf.Money));

        Assert.Equal(GameExceptionCode.EXCEED_UP_LIMIT, RefusalOf(new ProtoBuyShopPayItemReq { Id = PayItemConf.StarterPackage }));
        Assert.Equal(before, (Owned(ItemConf.AdvPoint), Owned(ItemConf.Money)));
    }

    [Fact]
    public void The_free_diamonds_run_out_for_the_day_and_come_back_the_next()
    {
        // The first purchase gives 10 diamonds and the next three 15 each; the fifth on the same
        // day is refused.
        const int offer = PayItemConf.PayDiamondAdv;
        (Offer(offer).FirstFreeNoAdvDiamonds, Offer(offer).Diamonds) = (10, 15);
        // Offers that were never bought are left out of the list.
        Assert.Empty(Counts());
        Assert.Equal([1, 2, 3, 4], Enumerable.Range(0, 4).Select(_ => Buy(offer).DailyBoughtCount).ToList());
        Assert.Equal(50 + 10 + 3 * 15, Owned(ItemConf.Money));
        Assert.Equal(GameExceptionCode.EXCEED_UP_LIMIT, RefusalOf(new ProtoBuyShopPayItemReq { Id = offer }));

        // The later start falls on the next day: the daily count goes back to 0 and the total
        // stays at 4. The diamonds set above are lost with the reloaded tables, so just the counts
        // are compared from here on.
        Restart(later: TimeSpan.FromHours(13));
        Assert.Equal([(offer, 0, 4)], Counts());
        Buy(offer);
        Assert.Equal([(offer, 1, 5)], Counts());
    }

    [Theory]
    [InlineData("77:1:1")]
    [InlineData("101:1")]
    [InlineData("999:2:1")]
    public void Goods_that_cannot_be_granted_are_not_charged_for(string reward)
    {
        Game.Log.AllowErrors("Bug: ");
        // Makes the drop behind 999:2:1 one that can't be rolled. The other two rewards fail
        // earlier, on an unknown category and on a missing count.
        DropConfTable.Instance.Dict[2].DropType = (ItemDropType)9;
        PayItemConfTable.Instance.Dict[PayItemConf.PayCoin1].DirectRewards = [reward];
        // RefusalOf also compares the stored items, so a price taken before the goods failed would
        // show.
        Assert.Equal(Failed, RefusalOf(new ProtoBuyShopPayItemReq { Id = PayItemConf.PayCoin1 }));
    }

    [Fact]
    public void An_unknown_offer_or_hero_is_a_logged_failure()
    {
        Assert.Equal(Failed, RefusalOf(new ProtoBuyShopPayItemReq { Id = 404 }));
        Assert.Equal(Failed, RefusalOf(new ProtoBackpackBuyHeroDirectlyReq { HeroConfId = 404 }));
        Game.Log.ExpectError("404");
    }

    [Fact]
    public void Packages_keep_their_effects_though_no_panel_heard_the_reply()
    {
        Give(ItemConf.AdvPoint, 100_000);
        Buy(PayItemConf.NoForcedAds2Package);
        Assert.Equal((false, true), (PlayerDataService.HasEnableNoAds(), Player.EnableNoForcedAds));
        Buy(PayItemConf.NoAdsPackage);
        Buy(PayItemConf.BattlePass);
        // Buying the pass does not set the flag, since no panel is there to act on the reply;
        // after the restart it is set from what was stored.
        Assert.False(Player.EnableBattlePass);

        Restart();
        Assert.Equal((true, true), (PlayerDataService.HasEnableNoAds(), Player.EnableBattlePass));
    }

    [Fact]
    public void A_pack_never_lowers_what_its_item_was_upgraded_to()
    {
        Give(ItemConf.AdvPoint, 100_000);
        Game.Log.AllowErrors("asset"); // without a launch, the window that shows the item cannot load
        // The upgrade is set before 325 is unlocked, so the pack has to add the unlock and still
        // leave 327 in place.
        Player.SetBackpackItemUpgradeToLevelItem(325, 327);
        Ask<ProtoBuyShopPayItemRes>(new ProtoBuyShopPayItemReq { Id = 29 });
        Assert.Equal((true, 327), (Player.HasUnlockedBackpackItem(325), Player.GetLevelOneBaseItemUpgradeToLevelItemId(325)));
    }

    static PayItemConf Offer(int id) => PayItemConfTable.Instance.Dict[id];

    ProtoBuyShopPayItemRes Buy(int offer) => Ask<ProtoBuyShopPayItemRes>(new ProtoBuyShopPayItemReq { Id = offer });

    /// <summary>
    /// Each triple is the offer's id, today's count and the total.
    /// </summary>
    IEnumerable<(int, int, int)> Counts() => Ask<ProtoGetShopPayItemDataRes>(new ProtoGetShopPayItemDataReq()).ShopItem
        .Select(offer => (offer.Id, offer.DailyBoughtCount, offer.TotalBoughtCount));
}
