namespace Pip.Tests;

public sealed partial class BackPackGeZiManagerTests : BoardTest
{
    [Fact]
    public void Cells_open_by_their_count_and_adverts_add_them_in_a_fixed_order()
    {
        (int Count, string Open, float X, float Height, int[] Offers)[] shapes =
        [
            (8, "1,2,5,6,7,10,11,12", 200, 1264, [3, 8, 13]),
            (9, "1,2,3,6,7,8,11,12,13", 0, 1264, []),
            (10, "1,2,5,6,7,8,10,11,12,13", 100, 1264, [0, 3]),
            (12, "1,2,5,6,7,8,10,11,12,13,16,17", 100, 1464, [0, 3, 15, 18]),
            (11, "1,2,3,5,6,7,8,10,11,12,13", 100, 1264, [0]),
            (16, "0,1,2,3,5,6,7,8,10,11,12,13,15,16,17,18", 100, 1464, []),
            (17, "1,2,5,6,7,8,9,10,11,12,13,14,15,16,17,18,19", 0, 1464, [0, 3, 4]),
            (25, string.Join(',', Enumerable.Range(0, 20)), 0, 1464, []),
        ];
        foreach (var (count, open, x, height, offers) in shapes)
        {
            Grid.SetOpenGeZiCount(count);
            Assert.Equal((open, x, height), (CellsThat(cell => cell.IsOpen), Grid.GeZiRootRect.AnchoredPosition.X, Grid.Transform.Height));
            foreach (var offer in offers)
            {
                Grid.TryOpenGeZiByAdv();
                Assert.Equal($"{offer}", CellsThat(cell => cell.AdvCtrl.advGo.ActiveInHierarchy));
                Grid.Cells[offer].AdvCtrl.OpenGeZiByAdv();
            }
            Assert.Equal(-1, Grid.GetAbleToShowGeZiIndexByOpenAdv());
        }
    }

    [Fact]
    public void A_cell_on_offer_takes_no_item_and_has_no_studs_until_it_is_opened()
    {
        Game.EmptyBoard(openCells: 11);
        Grid.TryOpenGeZiByAdv();
        var apple = Game.GiveItem(Apple);
        Game.DragToCell(apple, 0);
        Assert.Equal(("210@box", 19), (Places, Studs()));

        Grid.DisableAllAdvGeZiHint();
        Assert.False(Game.IsShown("BtOpenByAdv"));

        Grid.TryOpenGeZiByAdv();
        Game.Tap("BtOpenByAdv").Advance(1).Tap("ButtonEnlarge").WaitUntil(() => Grid.Cells[0].IsOpen);
        Game.DragToCell(apple, 0);
        Assert.Equal(("210@0", 20), (Places, Studs()));

        int Studs() => Grid.GetComponentsInChildren<Image>().Count(image => image.Name.StartsWith("decorationDot"));
    }

    [Fact]
    public void Items_stay_on_their_cells_when_the_grid_moves_and_leave_a_cell_that_closes()
    {
        Game.EmptyBoard(openCells: 9).GiveItem(Sword, 7);
        Game.GiveItem(Apple, 3);

        Grid.SetOpenGeZiCount(12);
        Game.SettleBoard();

        Assert.Equal("101@7,12 210@box", Places);
    }

    [Fact]
    public void New_items_gather_round_the_middle_even_within_one_frame_and_the_rest_goes_into_the_box()
    {
        Game.EmptyBoard(openCells: 9);
        foreach (var itemId in (int[])[Ham, Apple, Sword]) Board.OnItemRemoved(Game.GiveItem(itemId), keepXiangQianItem: false);

        foreach (var itemId in (int[])[Ham, Apple, Sword, Ham, Sword])
            Board.Maker.MakeNew(BackpackItemConfTable.Instance.GetRecord(itemId)!, Board.GetNextObjectId(), triesBoard: true);

        Assert.Equal("213@7,8 210@2 101@6,11 213@12,13 101@box", Places);
    }

    [Fact]
    public void Two_items_that_fly_in_together_take_different_cells_of_this_boards_four_rows()
    {
        var (first, second) = (Game.GiveItem(Bow), Game.GiveItem(Apple));
        Game.Show("""
            <Object Size="0">
              <BackPackGeZiManager GeZiRootRect="." allItemsParentTransform="." ItemEffectsCtrl="none"/>
            </Object>
            """);
        Assert.Equal(3, BackPackGeZiManager.bagHeight);

        foreach (var item in (BackPackItemGeZiCtrl[])[first, second]) Grid.TryAutoPutItemInBag(item.Root.SceneObject, item, true);
        Game.SettleBoard();

        Assert.Equal("122@12,13,17,18 210@7", Places);
    }

    [Fact]
    public void The_guide_can_turn_an_item_again_and_again_and_a_drag_lays_it_straight()
    {
        var ham = Game.GiveItem(Ham, 0);
        Grid.ForceGeZiItemToSpaceIndexAndJiaoDu([9, 1], [7, 90]);
        Grid.ForceGeZiItemToSpaceIndexAndJiaoDu([12], [8, 270]);
        Assert.Equal(("213@8,13", new Vector2(200, 400), 90f), (Places, ham.Root.Size, ham.Root.LocalAngle));

        Game.DragToCell(ham, 5);
        Assert.Equal(("213@5,6", new Vector2(400, 200), 360), (Places, ham.Root.Size, ham.GetProtoBackpackItem()!.Rotation));

        Grid.ForceGeZiItemToSpaceIndexAndJiaoDu([0], [7, 0]);
        Game.Log.ExpectError("Not found gezi list item");
    }

    [Fact]
    public void A_shape_without_an_upper_left_cell_is_found_by_its_corner()
    {
        var bent = new SceneObject("ItemSprite").AddComponent<BackPackItemGeZiCtrl>();
        (bent.width, bent.height, bent.takeUpGeZiXYs) = (2, 2, "1,0|0,-1|1,-1");
        Assert.Equal(1, Grid.FindGeZiToAbleToPutInForItem(bent, [Grid.Cells[7], Grid.Cells[2], Grid.Cells[6]], false)?.geZiIndex);
        Assert.Null(Grid.FindGeZiToAbleToPutInForItem(bent, [Grid.Cells[7], Grid.Cells[1], Grid.Cells[6]], false));
    }
}
