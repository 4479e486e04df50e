/*
 * Builds small scenes from markup, calls one widget in each and reads back the texts, sizes and
 * slider values that the game then shows. The widgets are a reward row, a player level bar and a
 * falling "spent" number. Time passes only through Game.Advance, so each wait is picked to end
 * before or after a motion does. Each test also calls its widget again, to show that nothing of
 * the earlier call survives.
 */
namespace Pip.Tests;

public sealed class RewardTests : ScreenKitTest
{
    [Fact]
    public void A_row_shows_what_has_an_icon_in_order_and_each_list_replaces_the_last()
    {
        var row = Game.Show("""
            <Object Name="Row">
              <RewardItemsCtrl/>
              <Button Name="RewardItemInfoGo" Active="false">
                <RewardItemInfoCtrl ButtonItem="."/>
                <Image Name="ImageIcon"/>
                <Label Name="TextNum"/>
              </Button>
              <Object Name="ScrollContentRewards"/>
            </Object>
            """).GetComponent<RewardItemsCtrl>()!;

        // The parts are category, id and count, as the logged 102-1 with count 4 shows. 5000000000
        // does not fit a 32-bit integer. The entry without an icon is logged and left out, so four
        // entries give three cells and the others keep their order.
        row.LoadRewards(["101:1:5000000000", "102:1:4", "100:1002:1", "101:2:30"]);
        Game.Advance(.2);
        Assert.Equal(["5000000000", "1", "30"], Game.Texts("Row"));
        Assert.Equal(3, row.GetLoadedCount());
        Assert.Equal([130, 130, 130], Game.FindAll("Row/ImageIcon").Select(icon => icon.Transform.Width));
        Assert.True(Game.Log.Contains("No icon for 102-1, count: 4"));

        row.LoadRewards([new ProtoRewardItemData { RewardItemCategory = 101, RewardItemId = 9, RewardItemCount = 7 }]);
        // No time passes after the second load, so the three old cells must be gone and the new
        // one readable within the call itself.
        Assert.Equal(["7"], Game.Texts("Row"));
        Assert.Equal(1, row.GetLoadedCount());

        // A null list counts as an empty one and clears the row.
        row.LoadRewardsByProtoItemInfo(null);
        Assert.Empty(Game.Texts("Row"));
    }

    [Fact]
    public void The_level_bar_moves_to_its_share_and_is_full_at_the_top_level()
    {
        var widget = Game.Show("""
            <Object Name="Level">
              <PlayerLevelExpAnimationCtrl/>
              <Label Name="TextPlayerLevel"/>
              <Label Name="TextExp"/>
              <Slider Name="SliderExp"/>
            </Object>
            """).GetComponent<PlayerLevelExpAnimationCtrl>()!;
        // Two rows make level 4 the top one. Level 3 needs 100, so 40 points put the slider at .4.
        ConfTableRegistry.RegisterTableData(
            typeof(LevelBattleConfTable), LevelBattleConfTable.Of(new() { Level = 3, Exp = 100 }, new() { Level = 4, Exp = 200 }));

        widget.RefreshPlayerLevel(3, 40);
        Assert.Equal(["3", "40/100"], Game.Advance(.3).Texts("Level"));
        Assert.Equal(.4f, widget.SliderExp.Value, .001f);

        // The move towards .9 has no time to run before level 4 arrives, and it must not pull the
        // bar back later. At the top level the bar is full even with 0 points.
        widget.RefreshPlayerLevel(3, 90);
        widget.RefreshPlayerLevel(4, 0);
        Assert.Equal(["4", "Top level"], Game.Advance(.3).Texts("Level"));
        Assert.Equal(1, widget.SliderExp.Value);
    }

    [Fact]
    public void A_second_spending_drops_for_its_whole_time()
    {
        var drop = Game.Show("""
            <Object Name="Drop">
              <ResSubAnimationCtrl TextSub="TextSubTransform"/>
              <Image Name="SubIconTransform"/>
              <Label Name="TextSubTransform"/>
            </Object>
            """).GetComponent<ResSubAnimationCtrl>()!;
        drop.ShowSubEffect(-5);
        Game.Advance(.4);
        drop.ShowSubEffect(-7);
        // Now .8 seconds after the first call but only .4 after the second. The drop is over .6
        // seconds after its call, so an end left over from the first would have hidden the -7 by
        // now.
        Assert.Equal(["-7"], Game.Advance(.4).Texts("Drop"));
        Assert.Empty(Game.Advance(.2).Texts("Drop"));
        Assert.Equal(-100, drop.SubIconTransform.AnchoredPosition.Y);
    }
}
