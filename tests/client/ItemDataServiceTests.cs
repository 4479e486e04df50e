using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.ItemCategoryConf;

namespace Pip.Tests;

public class ItemDataServiceTests : StandInServerTest
{
    const int Pip = 1001;
    const int Fragment = 50;

    public ItemDataServiceTests()
    {
        Server.Push(new ProtoPlayerWarehouseRes { Items = { Owned(Item, ItemConf.Coin, 10), Owned(Hero, Pip, 1) } });
        Listen(ZolmEvent.ItemTimesChanged, ZolmEvent.ItemLevelChanged, ZolmEvent.ItemDeleted);
    }

    static ItemDataService Items => ItemDataService.Instance;

    [Theory]
    [InlineData(LogAction.Gm, Item, 1, 15, 0, "ItemTimesChanged 1:10>15")]
    [InlineData(LogAction.Gm, Item, 1, 10, 0, "")]
    [InlineData(LogAction.Gm, Item, 1, 15, 2, "ItemLevelChanged 1 101 1 0 2")]
    [InlineData(LogAction.Gm, Item, 2, 5, 2, "ItemTimesChanged 2:0>5")]
    [InlineData(LogAction.BattleLordFight, Item, 1, 15, 0, "")]
    [InlineData(LogAction.BattleLordFight, Item, 1, 5, 0, "ItemTimesChanged 1:10>5")]
    [InlineData(LogAction.BattleLordFight, Item, 2, 5, 0, "ItemTimesChanged 2:0>5")]
    [InlineData(LogAction.Lottery, Item, 2, 5, 0, "")]
    [InlineData(LogAction.Lottery, Hero, Pip, 2, 0, "")]
    [InlineData(LogAction.Lottery, Item, 1, 15, 0, "ItemTimesChanged 1:10>15")]
    public void Every_change_is_kept_but_not_every_one_is_announced(
        LogAction action, int category, int id, int count, int level, string heard)
    {
        var change = Change(category, id, count);
        change.LatestLevel = level;
        Server.Push(new ProtoPlayerItemChangedNotifyRes { ChangeLogActionType = (int)action, ChangedEvent = { change } });

        Assert.Equal(heard, string.Join('|', Heard));
        Assert.Equal((count, level), (Items.GetItemCount(category, id), Items.GetItem(id)!.Level));
    }

    [Fact]
    public void One_push_announces_its_counts_together_and_a_new_warehouse_replaces_all()
    {
        var deletion = Change(Hero, Pip, 0);
        deletion.ChangeType = (int)ItemChangeEventType.Delete;
        Push(Change(Item, ItemConf.Coin, 0), deletion, Change(Item, ItemConf.CoinTripleFlag, 0));

        Assert.Equal(["ItemDeleted 1001 100 1001", "ItemTimesChanged 1:10>0 11:0>0"], Heard);
        Assert.False(Items.HasHero("1001"));
        Assert.Equal(3, Items.GetCoinRewardMultipleRate());

        Server.Push(new ProtoPlayerWarehouseRes { Items = { Owned(Item, ItemConf.CoinDoubleFlag, 1) } });
        Assert.Equal(2, Items.GetCoinRewardMultipleRate());
    }

    [Theory]
    [InlineData(0, 3, 2, 10, true, true)]
    [InlineData(0, 2, 2, 10, false, true)]
    [InlineData(0, 3, 1, 10, true, false)]
    [InlineData(0, 3, 2, 9, false, false)]
    [InlineData(1, 3, 2, 10, false, false)]
    public void A_hero_can_rise_when_there_is_a_next_step_and_all_of_it_can_be_paid(
        int reached, int fragments, int copies, int coins, bool toLevel, bool toStar)
    {
        Use(
            HeroConfTable.Of(new HeroConf { Code = Pip, RoleClass = 1, FragmentItemId = $"{Fragment}" }),
            HeroGeneralLevelConfTable.Of(new HeroGeneralLevelConf { Level = 1, CostSelfCardFragment = 3, CostGold = 10 }),
            HeroStarLevelConfTable.Of(new HeroStarLevelConf { HeroCode = Pip, StarLevel = 1, CostSelfCard = 2, CostGold = 10 }));
        var hero = Change(Hero, Pip, copies);
        hero.HeroAttrInfo = new() { GeneralLevel = reached, StarLevel = reached };
        Push(hero);
        Store(Hero, Pip, copies);
        Store(Item, Fragment, fragments);
        Store(Item, ItemConf.Coin, coins);

        Assert.Equal((toLevel, toStar), (ItemDataService.HasHeroAbleToUpLevel(), ItemDataService.HasHeroAbleToUpStarLevel()));
    }

    void Push(params ProtoPlayerItemChangedEvent[] changes) =>
        Server.Push(new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { changes } });

    static void Store(int category, int id, long count) => MockDb.GetPlayerItemsDb().save(
        new() { id = id, itemCategory = category, itemId = id, count = count, serverCount = count });

    static ProtoItemInfo Owned(int category, int id, long count) => new() { Id = id, ItemType = category, ItemId = id, TotalCount = count };

    static ProtoPlayerItemChangedEvent Change(int category, int id, long count) =>
        new() { ItemUniqueId = id, ItemType = category, ItemId = id, LatestTotalTimes = count };
}
