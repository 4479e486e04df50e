using static zolm.confapi.ItemCategoryConf;

namespace Pip.Tests;

public partial class ItemDataServiceTests : StandInServerTest
{
    const int Pip = 1001;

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
        Assert.Equal(0, Items.GetItemCount(Hero, Pip));
        Assert.Equal(3, Items.GetCoinRewardMultipleRate());

        Server.Push(new ProtoPlayerWarehouseRes { Items = { Owned(Item, ItemConf.CoinDoubleFlag, 1) } });
        Assert.Equal(2, Items.GetCoinRewardMultipleRate());
    }

    void Push(params ProtoPlayerItemChangedEvent[] changes) =>
        Server.Push(new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { changes } });

    static ProtoItemInfo Owned(int category, int id, long count) => new() { Id = id, ItemType = category, ItemId = id, TotalCount = count };

    static ProtoPlayerItemChangedEvent Change(int category, int id, long count) =>
        new() { ItemUniqueId = id, ItemType = category, ItemId = id, LatestTotalTimes = count };
}
