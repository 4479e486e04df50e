using Zolm.Logic.Ui.MockServer;
using static ScriptsGame.Util.BackpackItemConfUtil;

namespace Pip.Tests;

public sealed partial class BackpackItemConfUtilTests() : GameTest(HeadlessGame.Empty())
{
    [Fact]
    public void Levels_count_along_a_chain_from_its_first_enabled_item()
    {
        var switchedOff = new BackpackItemConf { Id = 4, NextHighLevelItem = "5", Disable = 1 };
        Items(Link(3, ""), Link(2, "3"), Link(1, "2"), switchedOff, Link(5, "6"), Link(6, ""), Link(7, ""));
        List<int> firsts = [99];

        Assert.Equal([1, 2, 3, 1, 1, 2, 1], Enumerable.Range(1, 7).Select(GetBackpackItemLevel));
        Assert.Equal([-1, 1, 2, -1, -1, 5, -1], Enumerable.Range(1, 7).Select(GetBackpackItemPreLevelItemId));
        Assert.Equal([1, 1, 1, 4, 5, 5, 7], Enumerable.Range(1, 7).Select(FindBackpackItemLevelOneBaseItemId));
        SinkAllLevel1BackpackItems(firsts);
        Assert.Equal([1, 5], firsts);
    }

    [Fact]
    public void Owned_chains_are_the_unlocked_first_items_in_table_order()
    {
        using var game = HeadlessGame.AtHome();
        MockDb.ChangePlayer(player => player.UnlockBackpackItems = [210, 108, 104]);
        List<int> owned = [99];

        SinkAllLevel1BackpackItemsByOwned(owned);

        Assert.Equal([104, 210], owned);
    }

    [Fact]
    public void A_chain_that_loops_or_breaks_off_ends_there()
    {
        Items(Link(1, "2"), Link(2, "3"), Link(3, "2"), Link(4, "404"), Link(5, "6"), Link(6, "5"));

        Assert.Equal([1, 2, 3, 1, 1, 1], Enumerable.Range(1, 6).Select(GetBackpackItemLevel));
        Assert.Equal(1, FindBackpackItemLevelOneBaseItemId(3));
        Assert.InRange(FindBackpackItemLevelOneBaseItemId(5), 5, 6);
        Game.Log.ExpectError("The merge chain ends at item");
    }

    [Theory]
    [InlineData(BackpackItemType.Shield, "", 0, "0,0 0,-1 1,0 1,-1 2,0 2,-1")]
    [InlineData(BackpackItemType.Gemstone, "", 0, "0,0")]
    [InlineData(BackpackItemType.Potion, "", 0, "0,0 0,-1")]
    [InlineData(BackpackItemType.PlayingCard, "", 90, "1,0 0,0")]
    [InlineData(BackpackItemType.Shield, "0,0|1,0|2,0|2,-1", 90, "1,0 1,-1 1,-2 0,-2")]
    [InlineData(BackpackItemType.Shield, "0,0|1,0|2,0|2,-1", 180, "2,-1 1,-1 0,-1 0,0")]
    [InlineData(BackpackItemType.Shield, "0,0|1,0|2,0|2,-1", 360, "0,0 1,0 2,0 2,-1")]
    public void A_footprint_follows_type_shape_and_angle(BackpackItemType type, string shape, int angle, string expected)
    {
        var item = new BackpackItemConf { Id = 1, Type = [(int)type], SpriteWidth = 3, SpriteHeight = 2, SpriteTakeUpXYs = shape };
        Items(item);
        List<Vector2> cells = [Vector2.One];

        CalculateItemTakeUpGeZiXYList(cells, item, angle);

        Assert.Equal(expected, string.Join(' ', cells.Select(cell => $"{(decimal)cell.X},{(decimal)cell.Y}")));
        Assert.Equal(cells.Count, CalculateItemTakeUpTotalGeZi(1));
    }

    [Fact]
    public void Partners_come_only_from_recipes_that_can_be_made()
    {
        Items(
            new() { Id = 5 }, new() { Id = 6 }, new() { Id = 7 }, new() { Id = 8, Disable = 1 }, new() { Id = 9 },
            new() { Id = 20, ComposeByItems = [5, 7] },
            new() { Id = 21, ComposeByItems = [9, 5, 7] },
            new() { Id = 22, ComposeByItems = [5, 6, 8] },
            new() { Id = 23, ComposeByItems = [5, 6, 404] },
            new() { Id = 24, ComposeByItems = [5, 6], HatchCount = 1 },
            new() { Id = 25, ComposeByItems = [5, 6], Disable = 1 });

        Assert.Equal([7, 9], GetItemCanWorkWithOthersToDoComposite(5));
        Assert.Empty(GetItemCanWorkWithOthersToDoComposite(6));
    }

    static BackpackItemConf Link(int id, string next) => new() { Id = id, NextHighLevelItem = next };

    static void Items(params BackpackItemConf[] items) =>
        ConfTableRegistry.RegisterTableData(typeof(BackpackItemConfTable), BackpackItemConfTable.Of(items));
}
