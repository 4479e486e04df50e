namespace Pip.Tests;

public sealed class BoardMonkeyTests : BoardTest
{
    const int GesturesPerRound = 12;

    [Theory]
    [InlineData(1, 10, 120)]
    [InlineData(2, 60, 80)]
    [InlineData(3, 240, 40)]
    public void No_gesture_loses_doubles_or_strands_an_item(int seed, double framesPerSecond, int rounds)
    {
        var monkey = new BoardMonkey(Game, seed, framesPerSecond);
        for (var round = 0; round < rounds; round++)
        {
            for (var gesture = 0; gesture < GesturesPerRound; gesture++) monkey.Gesture();
            Game.SettleBoard().Advance(.4);
            UIManager.CloseUI<UIBackPackItemDescription>();
            AssertAllInPlace(monkey);
            if (round % 4 == 0) AssertRebuildChangesNothing();
        }
        Assert.InRange(monkey.Lifts, rounds * GesturesPerRound / 2, int.MaxValue);
    }

    void AssertAllInPlace(BoardMonkey monkey)
    {
        var shown = Board.GetComponentsInChildren<BackPackItemGeZiCtrl>();
        Assert.Equal(Board.Items.Select(IdOf).Order(), shown.Select(IdOf).Order());
        var chains = shown.ToLookup(item => BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(item.ItemId));
        Assert.All(monkey.Owed, owed => Assert.Equal(owed.Value, chains[owed.Key].Sum(item => BoardMonkey.WorthOf(item.ItemId))));

        // By where the pictures are, not by what the board believes.
        var packed = Board.Items.In(ItemPlace.Board).ToList();
        var cells = packed.SelectMany(item => item.Footprint.Select(offset => CellUnder(item, offset))).ToList();
        Assert.Equal(cells.Distinct(), cells);
        Assert.All(packed, item => Assert.Equal(Vector3.One, item.Root.LocalScale));
        Assert.Equal($"{packed.Sum(item => item.Row!.DamageVal)}", Game.TextOf("TextDamage"));
        Assert.Equal("", CellsThat(cell => cell.IsOpen && (cell.IsRed || cell.IsGreen)));
        Assert.False(Grid.DraggedItem != null || Game.IsShown("ItemSpriteDragBig") || Game.IsShown("itemFlyEffectGo"));
    }

    int CellUnder(BackPackItemGeZiCtrl item, Vector2 offset)
    {
        var fromMiddle = (offset - new Vector2(item.width - 1, 1 - item.height) / 2) * BackPackItemGeZiCtrl.GeZiSize;
        var point = item.Root.TransformPoint(new Vector3(fromMiddle, 0));
        return Assert.Single(Grid.Cells, cell => cell.IsOpen && Vector3.Distance(cell.Root.Position, point) < .01f).geZiIndex;
    }

    void AssertRebuildChangesNothing()
    {
        var (lineup, places) = (Board.ExportBuZhenBackPackItems(forceExportIgnoreRed: false)!.Clone(), Places);
        BackpackDataService.LatestBackpackData!.BackpackItems = lineup.Clone();
        Board.RebuildItems(immediate: true);
        Game.SettleBoard();

        var rebuilt = Board.ExportBuZhenBackPackItems(forceExportIgnoreRed: false)!;
        Assert.Equal(lineup.Item.OrderBy(item => item.ObjectId), rebuilt.Item.OrderBy(item => item.ObjectId));
        Assert.Equal(places.Split(' ').Order(), Places.Split(' ').Order());
    }
}
