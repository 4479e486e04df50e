namespace Pip.Tests;

public sealed class BackPackZhenRongViewCtrlTests : HomeScreenTest
{
    [Fact]
    public void Items_that_arrive_for_an_earlier_lineup_are_dropped()
    {
        var view = OpenLineups().Advance(.5).Find<BackPackZhenRongViewCtrl>();
        view.OnZhenRongContentReady("""{"items": [{"objectId": 1, "itemId": 309, "spaceIndex": 0}]}""");
        Assert.Empty(view.Items);
        view.OnZhenRongContentReady("""{"items": [{"objectId": 2, "itemId": 306, "spaceIndex": 7}]}""");
        Game.Advance(.5);

        Assert.Equal(306, Assert.Single(view.Items).ItemId);
        Assert.Single(view.backPackGeZiManager.allItemsParentTransform.Children);
    }

    [Fact]
    public void Of_two_lineups_the_one_asked_for_last_is_shown_though_it_arrives_first()
    {
        var view = OpenLineups().Advance(.5).Find<BackPackZhenRongViewCtrl>();
        var shown = ItemIds(view);
        view.LoadZhenRong("recdu1", localFile: false);
        view.LoadZhenRong("recgongji1", localFile: false);
        Game.Advance(.5);

        Assert.Equal(shown, ItemIds(view));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_lineup_whose_page_was_turned_while_it_loaded_is_whole_on_return(bool textHasArrived)
    {
        var view = OpenLineups().Advance(.5).Find<BackPackZhenRongViewCtrl>();
        Game.Find<PanelRecommendZhenRongCtrl>().ShowSelectedMenu(PanelRecommendZhenRongCtrl.MenuDu);
        if (textHasArrived) Game.WaitUntil(() => view.backPackGeZiManager.allItemsParentTransform.Children.Count() < 5);
        Game.Find<UIBackPackHelp>().ShowSelectedMenu(UIBackPackHelp.MenuWanFa);
        Game.Advance(.5).Tap("ButtonZhenRongNormal").Advance(.5);

        Assert.Equal([203, 206, 209, 306, 306, 306, 309, 309, 418, 506], ItemIds(view));
        Assert.Equal(Enumerable.Range(0, 20), view.Items.SelectMany(item => item.CoveredCells()).Select(cell => cell.geZiIndex).Order());
    }

    [Fact]
    public void A_lineup_without_a_file_is_logged_and_leaves_the_board_as_it_was()
    {
        var view = OpenLineups().Advance(.5).Find<BackPackZhenRongViewCtrl>();
        var shown = ItemIds(view);
        view.LoadZhenRong("never-saved", localFile: true);
        view.LoadZhenRong("never-shipped", localFile: false);
        Game.Advance(.5);

        Game.Log.ExpectError("Stage_never-saved.txt文件不存在");
        Game.Log.ExpectError("never-shipped");
        Assert.Equal(shown, ItemIds(view));
    }

    [Fact]
    public void A_gem_goes_into_its_socket_though_it_is_listed_before_its_host()
    {
        var view = OpenLineups().Advance(.5).Find<BackPackZhenRongViewCtrl>();
        ProtoBackpackItem gem = new() { ObjectId = 2, ItemId = 401, SpaceIndex = -1, QianRuToObjectId = "1", QianRuToKongIndex = 1 };
        ProtoBackpackItemsData lineup = new() { Item = { gem, new ProtoBackpackItem { ObjectId = 1, ItemId = 123 } } };
        view.OnZhenRongContentReady(BackPackZhenRong.Of(lineup, "gems", "").ToJson());
        Game.Advance(1);

        var shown = view.GetBackPackItemGeZiCtrlByObjectId(2)!;
        Assert.Equal((123, true), (shown.Host?.ItemId, shown.IsRunning));
    }

    static int[] ItemIds(LineupBoard board) => [.. board.Items.Select(item => item.ItemId).Order()];

    HeadlessGame OpenLineups()
    {
        UIManager.OpenUIAsync<UIBackPackHelp>();
        Game.WaitFor<UIBackPackHelp>().ShowSelectedMenu(UIBackPackHelp.MenuLiuPai);
        return Game;
    }
}
