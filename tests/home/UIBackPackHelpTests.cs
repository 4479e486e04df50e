namespace Pip.Tests;

public sealed partial class UIBackPackHelpTests : HomeScreenTest
{
    [Fact]
    public void All_ten_lineups_lie_on_the_board_as_their_files_say_and_no_two_items_meet()
    {
        Game.Tap("ButtonMore").Advance(1).Tap("PanelFunctionMore/ButtonHelp").WaitFor<UIBackPackHelp>();
        Game.Step().Tap("ButtonZhenRongNormal").Step();
        var view = Game.Find<BackPackZhenRongViewCtrl>();
        HashSet<string> seen = [];
        foreach (var theme in new[] { "Attack", "Crit", "XiXue", "Du", "ZhiMang" })
            foreach (var button in new[] { $"ButtonMenu{theme}", "ButtonRecommend2" })
            {
                Game.Tap(button).Advance(.5);
                foreach (var item in view.Items)
                    Assert.Equal(item.GetProtoBackpackItem()!.TakeUpGeZi, item.CoveredCells().Select(cell => cell.geZiIndex).Order());
                Assert.Equal(Enumerable.Range(0, 20), view.Items.SelectMany(item => item.GetProtoBackpackItem()!.TakeUpGeZi).Order());
                Assert.True(seen.Add(string.Join(' ', view.Items.Select(item => item.ItemId).Order())), button);
            }
    }

    [Fact]
    public void Reading_in_a_run_leaves_its_backpack_as_it_was()
    {
        var sword = Game.StartRun().EmptyBoard(openCells: 20).GiveItem(101, 10);
        Game.Tap("topAreaGroupGo/ButtonHelp").WaitFor<UIBackPackHelp>();
        Game.Step().Tap("ButtonZhenRongNormal").Advance(.5).Tap("UIBackPackHelp/ButtonClose").Advance(.2);

        Assert.Same(sword, Game.ItemAt(15));
        Assert.Same(sword, Game.DragToCell(sword, 14).ItemAt(19));

        Game.Tap("ButtonBattle").Advance(2);
        Assert.False(Game.CanTap("topAreaGroupGo/ButtonHelp"));
    }
}
