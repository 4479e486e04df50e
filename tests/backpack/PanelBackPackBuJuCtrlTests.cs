namespace Pip.Tests;

public sealed partial class PanelBackPackBuJuCtrlTests : BoardTest
{
    [Fact]
    public void A_sold_item_pays_by_its_level_and_for_its_gem_and_never_comes_back()
    {
        var bow = Game.GiveItem(Bow + 2);
        Game.DragOnto(Game.GiveItem(Ruby), bow).GiveItem(Apple, 7);
        Assert.Equal([IdOf(bow)], Board.GetStorageSpaceAllItemObjectIds());

        var price = (3 + 1) * ConstConfTable.GetInt(ConstConf.BackpackItemSellPrice);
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
