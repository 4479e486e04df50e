/*
 * Checks what granting and charging items do to the stored counts and to the change notice the
 * client hears. Grant and Consume parse texts of the form category:item:count and pass them to the
 * item service; ChangesBy runs such a call and renders its one notice as id:+change=total. The
 * figures build on a new player's 200 coins, 50 Money and 60 Hp, and on the two drop lists set in
 * the constructor.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed partial class MockItemDataServiceTests : LocalServerTest
{
    public MockItemDataServiceTests()
    {
        // The tests open these lists as 999:1 and 999:2. List 1 gives all its entries each time,
        // list 2 gives one of them.
        DropConfTable.Instance.Dict[1].Drops = ["101:1:200", "101:5:10", "101:7:5"];
        DropConfTable.Instance.Dict[2].Drops = ["101:1:300", "101:2:20", "101:9:10"];
    }

    /// <summary>
    /// Entries of one item merge: 10 + 5 coins give +15 and 200 + 15 = 215. Two packages and a
    /// loose coin give 2 * 200 + 1 = 401. A zero count, a package without a list and the 102 entry
    /// leave no trace in the notice.
    /// </summary>
    [Theory]
    [InlineData("101:1:10 101:2:1 101:1:5", "1:+15=215 2:+1=51")]
    [InlineData("999:1:2 101:1:1", "1:+401=601 5:+20=80 7:+10=10")]
    [InlineData("101:1:0 999:404:1 102:1:1 101:2:3", "2:+3=53")]
    public void Rewards_are_unpacked_merged_and_pushed_together(string rewards, string changes) =>
        Assert.Equal(changes, ChangesBy(() => Grant(rewards)));

    [Fact]
    public void A_lucky_dip_gives_one_entry_for_each_package()
    {
        Hear(() => Grant("999:2:30"));
        // Taking off the starting count and dividing by the size of one drop tells how often each
        // entry was drawn.
        long[] draws = [(Owned(ItemConf.Coin) - 200) / 300, (Owned(ItemConf.Money) - 50) / 20, (Owned(ItemConf.SoulStone) - 10) / 10];
        Assert.Equal(30, draws.Sum());
        Assert.DoesNotContain(0, draws);
    }

    [Fact]
    public void What_does_not_stack_gets_a_record_for_each_piece()
    {
        // Without overlap a count of 3 becomes three records of one piece, each with its own
        // change and a total of 1.
        ItemCategoryConfTable.Instance.Dict[ItemCategoryConf.TroopCap].Overlap = false;
        Assert.Equal("8:+1=1 8:+1=1 8:+1=1", ChangesBy(() => Grant("103:8:3")));
        Assert.Equal(3, MockDb.GetPlayerItemsDb().getPlayerItems(ItemCategoryConf.TroopCap)!.Count);
    }

    [Fact]
    public void A_negative_grant_stops_at_nothing()
    {
        Give(ItemConf.Money, -80);
        Give(ItemConf.AdvPoint, -1);
        Assert.Equal((0, 0), (Purse.Diamonds, Owned(ItemConf.AdvPoint)));
    }

    [Fact]
    public void A_list_with_an_unknown_category_grants_nothing()
    {
        // The valid coins come first in the list, so an unchanged 200 shows that nothing is
        // granted before the whole list is checked.
        Assert.Equal(Failed, Assert.Throws<BusinessException>(() => Grant("101:1:5 77:1:1")).getCode());
        Assert.Equal(200, Purse.CountOf(ItemConf.Coin));
    }

    [Fact]
    public void A_cost_is_pushed_with_the_amount_spent_and_saved()
    {
        // ChangeCount holds the amount without a sign; the minus comes from the Add flag in
        // ChangesBy.
        Assert.Equal("1:-30=170", ChangesBy(() => Consume("101:1:10 101:1:20")));
        Restart();
        Assert.Equal(170, Purse.CountOf(ItemConf.Coin));
    }

    /// <summary>
    /// In the first row either cost alone is covered by 200 coins, but their sum of 300 is not. In
    /// the second the coins suffice and Money is one short, yet the coins must stay untouched.
    /// </summary>
    [Theory]
    [InlineData("101:1:150 101:1:150", ItemConf.Coin)]
    [InlineData("101:1:150 101:2:51", ItemConf.Money)]
    public void A_shortage_names_its_item_and_takes_nothing(string costs, int itemId)
    {
        Assert.Equal(itemId, Assert.Throws<ItemNotEnoughException>(() => Consume(costs)).ItemId);
        Assert.Equal(200, Purse.CountOf(ItemConf.Coin));
    }

    [Fact]
    public void A_negative_cost_is_refused()
    {
        var cost = new RewardItem(ItemCategoryConf.Item, ItemConf.Coin, -1);
        Assert.Equal(Refused, Assert.Throws<BusinessException>(() => Items.Charge(LogAction.Gm, "", cost)).getCode());
    }

    static void Grant(string rewards) => Items.Give(LogAction.Gm, "", RewardItem.GetRewardsItem(rewards.Split(' '))!);

    static void Consume(string costs) => Items.Charge(LogAction.Gm, "", RewardItem.GetRewardsItem(costs.Split(' '))!);

    string ChangesBy(Action act)
    {
        // Single also demands that the whole change arrives in one message.
        var push = Assert.IsType<ProtoPlayerItemChangedNotifyRes>(Assert.Single(Hear(act)));
        Assert.Equal((int)LogAction.Gm, push.ChangeLogActionType);
        var changes = push.ChangedEvent.Select(item => $"{item.ItemId}:{(item.Add ? '+' : '-')}{item.ChangeCount}={item.LatestTotalTimes}");
        return string.Join(' ', changes);
    }
}
