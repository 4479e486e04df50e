using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class PanelBackPackBuJuCtrlTests : BoardTest
{
    static string SaveFile => Path.Combine(Platform.Current.PersistentFolder, "backpack_buzhen_data.txt");

    [Fact]
    public void A_sold_item_pays_by_its_level_takes_its_gem_along_and_never_comes_back()
    {
        var bow = Game.GiveItem(Bow + 2);
        Game.DragOnto(Game.GiveItem(Ruby), bow).GiveItem(Apple, 7);
        Assert.Equal([IdOf(bow)], Board.GetStorageSpaceAllItemObjectIds());

        var price = 3 * ConstConfTable.GetInt(ConstConf.BackpackItemSellPrice);
        Assert.Equal(price, Board.OnItemRemoved(Game.Run, IdOf(bow), sell: true, showDisappearEffect: true, keepXiangQianItem: false));
        Assert.Equal(0, Board.OnItemRemoved(Game.Run, IdOf(bow), sell: true, showDisappearEffect: true, keepXiangQianItem: false));
        Assert.Equal("210@7", Places);

        Rebuild();
        Assert.Equal("210@7", Places);
    }

    [Fact]
    public void An_advert_item_neither_moves_nor_merges_nor_sells_nor_takes_a_gem_until_it_is_claimed()
    {
        var own = Game.GiveItem(Bow + 1, 7);
        Game.GiveItem(Apple);
        Board.RerollOneStorageAdvItem(round: 1, 0, 0, 0, [], []);
        for (var count = 0; count < 2; count++) Board.RerollOneStorageAdvItem(round: 1, oddsOwnLevel2: 1, 0, 0, [], []);
        Board.SetAllBuZhenItemsDragState(true);
        var (offered, unwanted) = (Game.SettleBoard().BoxItems[1], Game.BoxItems[2]);
        Assert.False(Game.IsShown("TwinMarkGo"));

        Assert.Equal(0, Board.OnItemRemoved(Game.Run, IdOf(unwanted), sell: true, false, false));
        Game.DragOnto(own, offered).DragOnto(Game.GiveItem(Ruby), offered);
        Assert.Equal("123@box 210@box 123@box 401@box", Places);
        Assert.Throws<DriverException>(() => Game.HoldOverCell(offered, 0));
        Game.Release().WaitFor<PanelWatchAdvToGetBagItemCtrl>().OnGet();

        Game.SettleBoard().DragOnto(offered, own);
        Assert.Equal("210@box 401@box 124@box", Places);
    }

    [Theory]
    [InlineData(1, 0, 2, BackpackItemQuality.Rare)]
    [InlineData(0, 1, 1, BackpackItemQuality.Epic)]
    public void Without_a_twin_to_offer_an_advert_item_is_drawn(float oddsOfLevel2, float oddsOfEpic, int level, BackpackItemQuality least)
    {
        Board.RerollOneStorageAdvItem(round: 1, oddsOwnLevel2: 1, oddsOfLevel2, oddsOfEpic, [], []);

        var offered = Assert.Single(Game.SettleBoard().BoxItems);
        Assert.Equal(level, BackpackItemConfUtil.GetBackpackItemLevel(offered.ItemId));
        Assert.True(offered.AwaitsAdvert && offered.Row!.Quality >= (int)least);
    }

    [Fact]
    public void A_rebuild_that_overtakes_another_shows_only_its_own_items()
    {
        var records = BackpackDataService.LatestBackpackData!.BackpackItems.Item;
        records.Add(new ProtoBackpackItem { ObjectId = 50, ItemId = Ham, SpaceIndex = 0 });
        Board.RebuildItems(immediate: false);

        records.Clear();
        records.Add(new ProtoBackpackItem { ObjectId = 61, ItemId = Ruby, SpaceIndex = -1, QianRuToObjectId = "60" });
        records.Add(new ProtoBackpackItem { ObjectId = 60, ItemId = Bow, SpaceIndex = 1, Rotation = 90 });
        Rebuild();

        Assert.Equal(("122@1,2,6,7 401@122", 62), (Places, Board.GetNextObjectId()));
    }

    [Fact]
    public void The_save_waits_for_the_hand_and_gives_back_places_but_no_items()
    {
        var (sword, apple) = (Game.GiveItem(Sword), Game.GiveItem(Apple, 0));
        ConstConfTable.Instance.ReplaceWith(ConstConfTable.Instance.List.Select(row =>
            row.Name == ConstConf.BackpackZhenRongAutoSaveInClient ? new ConstConf { Name = row.Name, IntValue = 1 } : row).ToList());
        Game.HoldOverCell(sword, 7);
        Board.StartTask(Board.AutoSaveCurrentZhenRong(allowSaveToServer: false));
        Assert.False(File.Exists(SaveFile));
        Game.Release().SettleBoard();

        // The server knows nothing of the move, has another kind under the sword's id, lacks the apple and has a buckler.
        var run = BackpackDataService.LatestBackpackData!;
        run.BackpackItems = new() { Item = { InBox(IdOf(sword), Sword + 1), InBox(90, Buckler) } };
        Rebuild();
        Assert.Equal("102@7,12 201@box", Places);
        Game.Log.ExpectError($"Removed not exist in server item: {{ \"objectId\": {IdOf(apple)}");

        run.BackpackItems = new() { Item = { InBox(IdOf(sword), Sword) } };
        File.WriteAllBytes(SaveFile, [0xFF, 0xFF]);
        Rebuild();
        Assert.Equal("101@box", Places);
        Game.Log.ExpectError("set aside");

        Directory.CreateDirectory(SaveFile);
        Board.DoAutoSaveCurrentZhenRong(new(), allowSaveToServer: false);
        Game.Log.ExpectError("could not be saved");

        static ProtoBackpackItem InBox(int objectId, int itemId) => new() { ObjectId = objectId, ItemId = itemId, SpaceIndex = -1 };
    }

    [Fact]
    public void A_bought_item_finds_its_way_onto_the_board_unless_it_is_gone_by_then()
    {
        foreach (var objectId in (int[])[70, 71])
        {
            var shown = Game.Load<SceneObject>("backpackitems/template/ItemSword1")!.CopyTo(Game.Canvas);
            Board.OnNewBuyItem(new ProtoBackpackItem { ObjectId = objectId, ItemId = Sword }, shown.Transform);
        }
        Board.OnItemRemoved(Board.Items.Find(70)!, keepXiangQianItem: true);
        Game.SettleBoard();

        Assert.Equal("101@12,17", Places);
    }

    [Fact]
    public void The_server_hears_of_a_whole_lineup_and_of_a_single_item_only_if_an_offer_depends_on_it()
    {
        const string Notice = nameof(ProtoBackpackSyncBackpackSingleItemNotifyReq);
        var (sword, apple) = (Game.GiveItem(Sword, 7), Game.GiveItem(Apple));
        BackpackItemConfTable.Instance.Add(new BackpackItemConf { Id = 9001, ShopSellNeedItem = Sword });

        Board.ForceSyncBuZhenItemToServer(apple);
        Assert.False(Game.Step().Log.Contains(Notice));
        Board.ForceSyncBuZhenItemToServer(sword);
        Assert.True(Game.Step().Log.Contains(Notice));

        Board.StartTask(Board.AutoSaveCurrentZhenRong(allowSaveToServer: true));
        Game.Advance(.5);
        var kept = MockDb.getPlayerBackpackData().items!.items.Values;
        Assert.Equal([(Sword, 7), (Apple, -1)], kept.Select(item => (item.itemId, item.spaceIndex)));
    }

    [Fact]
    public void Two_gems_that_load_together_take_different_sockets()
    {
        var bow = Game.GiveItem(Bow, 0);
        bow.Root.Find("ItemXiangQianKong1")!.SceneObject.CopyTo(bow.Root, "ItemXiangQianKong2");
        ProtoBackpackItem[] gems = [new() { ObjectId = 80, ItemId = Ruby }, new() { ObjectId = 81, ItemId = Emerald }];

        foreach (var gem in gems) Board.PutItemToQianRuToTargetItem(gem, $"{IdOf(bow)}");
        Game.SettleBoard();

        Assert.Equal([1, 2], gems.Select(gem => gem.QianRuToKongIndex).Order());
    }

    [Fact]
    public void An_advert_item_that_has_no_second_level_is_offered_as_it_is()
    {
        var loner = new BackpackItemConf { Id = 9001, Template = "ItemApple1" };
        BackpackItemConfTable.Instance.Add(loner);

        new AdvertItems(Board).Offer(oddsOfTwin: 0, oddsOfLevel2: 1, oddsOfEpic: 0, draw: _ => loner);

        Assert.Equal(loner.Id, Assert.Single(Game.SettleBoard().BoxItems).ItemId);
    }

    void Rebuild()
    {
        Board.RebuildItems(immediate: true);
        Game.SettleBoard().SettleBoard();
    }
}
