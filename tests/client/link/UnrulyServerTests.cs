using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>Messages that are well formed, but late, wrong or far too many.</summary>
public sealed class UnrulyServerTests : RemoteGameTest
{
    public UnrulyServerTests() => LaunchToHome();

    [Fact]
    public void A_warehouse_that_comes_late_is_shown_and_the_device_adds_no_hero_to_it()
    {
        var coins = new ProtoItemInfo { Id = 1, ItemType = ItemCategoryConf.Item, ItemId = ItemConf.Coin, TotalCount = 4321 };
        Server.Send(new ProtoPlayerWarehouseRes { Items = { coins } });
        AwaitReceived();
        Assert.Equal("4321", Game.TextOf("TextCoin"));

        MockBackpackService.backpackService.getPlayerBackpackData();
        Assert.Equal("4321", Game.Advance(3).TextOf("TextCoin"));
        Assert.False(Game.IsShown<UIGotRewardHint>());
    }

    [Fact]
    public void An_item_that_comes_without_its_run_is_checked_as_well()
    {
        string? host = null;
        ZolmDataResponse.AddCallback<ProtoBackpackSyncBackpackItemsReq>(message => host = message.BackpackItems.Item[0].QianRuToObjectId);
        var item = new ProtoBackpackItem { QianRuToObjectId = "x" };
        Server.Send(new ProtoBackpackSyncBackpackItemsReq { BackpackItems = new() { Item = { item } } });
        AwaitReceived();
        Assert.Equal("", host);
    }

    [Fact]
    public void Texts_of_a_run_that_are_no_numbers_count_as_absent()
    {
        var run = new ProtoBackpackData { BattleMode = "x", PveMaxStageCode = "abc", PveUsingStageCode = "99999999999", Stamina = "2.5" };
        Server.Send(new ProtoBackpackDataRes { BackpackData = run });
        Server.Send(new ProtoNotifyPVEStageRewardInfoUpdatedReq());
        AwaitReceived();

        Game.Advance(1);
        Assert.Equal(new ProtoBackpackData { Stamina = "2.5" }, BackpackDataService.LatestBackpackData);
    }

    [Fact]
    public void A_run_whose_mode_is_no_number_still_opens()
    {
        var run = new ProtoBackpackData { BattleMode = "x", PveUsingStageCode = "1", PveMaxStageCode = "1", Round = 1 };
        Server.Send(new ProtoBackpackStartNewBattleRes { BackpackData = run });
        AwaitReceived();
        Game.WaitFor<UIBackPackBattleRoundHome>();
        Game.Advance(3);
    }

    [Fact]
    public void Any_number_of_gains_sets_only_so_many_icons_flying_and_the_bar_ends_right()
    {
        var gains = Enumerable.Range(1, 10_100).Select(count => new ProtoPlayerItemChangedEvent
        {
            ChangeType = (int)ItemChangeEventType.Update,
            ItemUniqueId = 1,
            ItemType = ItemCategoryConf.Item,
            ItemId = ItemConf.Coin,
            LatestTotalTimes = 10 * count,
        }).ToList();
        Server.Send(new ProtoPlayerWarehouseRes());
        Server.Send(new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { gains[..10_000] } });
        AwaitReceived();
        Assert.Equal(5, Game.FindAll<AnimationUIFlyIconEffectCtrl>().Count);

        Server.Send([.. gains[10_000..].Select(gain => new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { gain } })]);
        AwaitReceived();
        Assert.InRange(Game.FindAll<AnimationUIFlyIconEffectCtrl>().Count, 6, 100);
        Assert.Equal("101000", Game.Advance(3).TextOf("TextCoin"));
    }

    [Theory]
    [InlineData(-100)]
    [InlineData(long.MaxValue)]
    public void No_total_however_wild_takes_along_what_was_earned_here(long total)
    {
        Game.Give(ItemConf.SoulStone, 30).Advance(.5);
        foreach (var count in (long[])[total, 0])
        {
            var change = new ProtoPlayerItemChangedEvent
            {
                ItemUniqueId = 9,
                ItemType = ItemCategoryConf.Item,
                ItemId = ItemConf.SoulStone,
                LatestTotalTimes = count,
            };
            Receive(new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { change } });
        }
        Assert.Equal(30, Purse.CountOf(ItemConf.SoulStone));
    }

    [Fact]
    public void Any_number_of_losses_is_told_once_and_a_hero_whom_nobody_knows_not_at_all()
    {
        static ProtoPlayerItemChangedEvent Total(int category, int itemId, int count) =>
            new() { ItemUniqueId = itemId, ItemType = category, ItemId = itemId, LatestTotalTimes = count };
        var counts = Enumerable.Range(0, 10_001).Reverse();
        var stones = counts.Select(count => Total(ItemCategoryConf.Item, ItemConf.SoulStone, count)).ToList();
        Receive(new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { stones[0], Total(ItemCategoryConf.Hero, 987, 1) } });
        var told = LogLines("Try fire event data: RefreshItemDisplayValue");
        Receive(new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { stones[1..] } });

        Assert.Equal(told + 1, LogLines("Try fire event data: RefreshItemDisplayValue"));
        Assert.Contains(Game.Texts(), text => text.EndsWith("-10000"));
        Assert.False(Game.Advance(1).IsShown<UIGotRewardHint>());
    }

    [Theory]
    [InlineData(NetConst.MostRecords, true)]
    [InlineData(NetConst.MostRecords + 1, false)]
    public void A_message_of_too_many_records_is_dropped(int count, bool isHeard)
    {
        var heard = 0;
        ZolmDataResponse.AddCallback<ProtoBackpackSyncBackpackItemsReq>(message => heard = message.BackpackItems.Item.Count);
        var items = Enumerable.Repeat(new ProtoBackpackItem { ItemId = 300 }, count - 1);
        Server.Send(new ProtoBackpackSyncBackpackItemsReq { BackpackItems = new() { Item = { items } } });
        AwaitReceived();

        Assert.Equal(isHeard ? count - 1 : 0, heard);
        if (!isHeard) Game.Log.ExpectError("too many records");
    }

    [Fact]
    public void A_flood_of_the_longest_frames_full_of_empty_items_is_dropped_without_building_them()
    {
        var body = new byte[NetConst.LongestFrameBytes - 100];
        for (var index = 0; index < body.Length; index += 2) body[index] = 0x0A;
        var frame = TestFrames.Of(nameof(ProtoPlayerWarehouseRes), body);

        var before = GC.GetAllocatedBytesForCurrentThread();
        var sending = Server.Send(Enumerable.Repeat(frame, 9));
        Await(() => sending.IsCompleted);
        AwaitReceived();

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 200 << 20);
        Assert.Equal(TestRemoteServer.PlayerCoins, ItemDataService.Instance.GetItemCount(ItemConf.Coin));
        Game.Log.ExpectError("too many records");
    }
}
