/*
 * Checks how the local server sells heroes, switches the hero in use and raises levels and stars.
 * The constructor asks for the run first, since that request grants the first hero, whose record
 * id most requests here need. Tests write known prices into the loaded tables, send requests
 * through the helpers of LocalServerTest, and restart the game where a result has to come from
 * storage.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class LocalHeroTests : LocalServerTest
{
    const int Short = GameExceptionCode.ITEM_COUNT_NOT_ENOUGH;

    readonly long pipsRecord;

    public LocalHeroTests() => pipsRecord = Ask<ProtoBackpackDataRes>(new ProtoBackpackDataReq()).BackpackData.HeroObjectId;

    static long CoinRecord => MockDb.getPlayerItem(ItemCategoryConf.Item, ItemConf.Coin)!.id;

    ProtoItemInfo PipAsShown => ItemDataService.Instance.GetItem(pipsRecord)!;

    [Fact]
    public void A_hero_for_sale_is_bought_once_for_the_price_in_the_table()
    {
        HeroConfTable.Instance.Dict[Bruna].BuyPrice = 150;
        var buy = new ProtoBackpackBuyHeroDirectlyReq { HeroConfId = Bruna };
        // A shortage of diamonds brings no message at all here, not even an error.
        Assert.Empty(Send(buy));
        Give(ItemConf.Money, 110);

        Assert.Equal(Bruna, Ask<ProtoBackpackBuyHeroDirectlyRes>(buy).HeroConfId);
        // A new player has 50 diamonds: 50 + 110 - 150 = 10.
        Assert.Equal((10, 1), (Owned(ItemConf.Money), ItemDataService.Instance.GetItemCount(ItemCategoryConf.Hero, Bruna)));
        // The 10 diamonds left would not pay again, yet an error comes instead of silence, so
        // ownership is checked before the price.
        Assert.Equal(Refused, RefusalOf(buy));
        Assert.Equal(Refused, RefusalOf(new ProtoBackpackBuyHeroDirectlyReq { HeroConfId = 2001 }));
    }

    [Fact]
    public void The_hero_and_the_portrait_are_switched_between_runs()
    {
        Give(Bruna, 1, ItemCategoryConf.Hero);
        var brunasRecord = MockDb.getPlayerItem(ItemCategoryConf.Hero, Bruna)!.id;
        // The coin record exists and belongs to the player, but it is no hero.
        Assert.Equal(Refused, RefusalOf(new ProtoSwitchBackpackClassReq { HeroObjectId = CoinRecord }));

        var reply = Ask<ProtoSwitchBackpackClassRes>(new ProtoSwitchBackpackClassReq { HeroObjectId = brunasRecord });
        Assert.Equal((brunasRecord, brunasRecord), (reply.HeroObjectId, reply.BackpackData.HeroObjectId));
        // The portrait is pushed ahead of the reply, which Ask takes from the end of Heard.
        Assert.Equal("1002", Assert.IsType<ProtoChangePlayerHeadImgRes>(Heard[0]).HeadId);
        Restart();
        Assert.Equal(("1002", Bruna), (Player.head, Runs.getPlayerBackpackData().heroConfId));

        Send(new ProtoBackpackStartNewBattleReq { BattleMode = 2 });
        // The same request would be valid between runs; the run started above is what blocks it.
        Assert.Equal(Refused, RefusalOf(new ProtoSwitchBackpackClassReq { HeroObjectId = pipsRecord }));
    }

    [Fact]
    public void Levels_cost_coins_and_later_fragments_too()
    {
        // The row of the level to be reached sets the price: levels 1, 2 and 3 cost 50, 100 and
        // 150 coins, and level 3 a fragment as well.
        foreach (var row in HeroGeneralLevelConfTable.Instance.List)
            (row.CostGold, row.CostSelfCardFragment) = (50 * row.Level, row.Level < 3 ? 0 : 1);
        var levelUp = new ProtoDoUpgradeLevelReq { HeroUniqueId = pipsRecord, HeroCode = FirstHero };
        Give(ItemConf.Coin, 100);
        Assert.Equal(new() { HeroUniqueId = pipsRecord, HeroCode = FirstHero, Level = 1 }, Ask<ProtoDoUpgradeLevelRes>(levelUp));
        Send(levelUp);
        // Of 200 + 100 coins 150 are left, enough for level 3, so it is the missing fragment that
        // refuses it.
        Assert.Equal(Short, RefusalOf(levelUp));

        Give(ItemConf.HeroAnySoul, 2);
        Send(levelUp);
        Assert.Equal((3, 0, 1), (PipAsShown.HeroAttrInfo.GeneralLevel, Owned(ItemConf.Coin), Owned(ItemConf.HeroAnySoul)));
        Restart();
        Assert.Equal(3, PipAsShown.HeroAttrInfo.GeneralLevel);
    }

    [Fact]
    public void A_free_level_needs_no_record_of_coins()
    {
        HeroGeneralLevelConfTable.Instance.Dict[1].CostGold = 0;
        // With the whole record gone, a lookup of the coins finds nothing, which must not stop a
        // level that costs 0.
        MockDb.GetPlayerItemsDb().ItemsDict.Remove(CoinRecord);
        Assert.Equal(1, Ask<ProtoDoUpgradeLevelRes>(new ProtoDoUpgradeLevelReq { HeroUniqueId = pipsRecord }).Level);
    }

    [Fact]
    public void A_star_uses_up_copies_and_the_hero_stays_owned_without_any()
    {
        var starUp = new ProtoDoUpgradeStarLevelReq { HeroUniqueId = pipsRecord, HeroCode = FirstHero };
        var star = HeroStarLevelConfTable.Instance.GetRecord(FirstHero, 1)!;
        (star.CostSelfCard, star.CostGold) = (2, 200);
        // The 200 coins of a new player cover the price, but one copy of the two is missing.
        Assert.Equal(Short, RefusalOf(starUp));
        Give(FirstHero, 1, ItemCategoryConf.Hero);

        Assert.Equal(1, Ask<ProtoDoUpgradeStarLevelRes>(starUp).StarLevel);
        Restart();
        // Both copies are spent, so the count is 0, yet the record stays and carries the star.
        Assert.Equal((1, 0, 0), (PipAsShown.HeroAttrInfo.StarLevel, PipAsShown.TotalCount, Owned(ItemConf.Coin)));
        Assert.Equal(pipsRecord, Runs.getPlayerBackpackData().heroObjectId);
    }

    [Fact]
    public void Only_a_hero_below_the_top_can_rise()
    {
        // Sets the live document directly; the row count is the top level as long as the rows run
        // from 1 without gaps.
        var pip = MockDb.GetPlayerItemsDb().ItemsDict[pipsRecord];
        (pip.normalLevel, pip.starLevel) = (HeroGeneralLevelConfTable.Instance.List.Count, 5);
        // Pip at the top is refused, while a record that is no hero and an id without a record
        // both bring code 2.
        foreach (var (record, code) in new[] { (pipsRecord, Refused), (CoinRecord, 2), (404, 2) })
        {
            Assert.Equal(code, RefusalOf(new ProtoDoUpgradeLevelReq { HeroUniqueId = record }));
            Assert.Equal(code, RefusalOf(new ProtoDoUpgradeStarLevelReq { HeroUniqueId = record }));
        }
    }
}
