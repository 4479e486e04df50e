namespace Pip.Tests;

public sealed partial class SpriteDragClickTests : BoardTest
{
    float CellPixels => Game.PlaceOf("gezi_7").X - Game.PlaceOf("gezi_6").X;

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(900, 500)]
    public void An_item_is_lifted_at_once_keeps_under_the_finger_and_snaps_to_the_nearest_cells(int windowWidth, int windowHeight)
    {
        Screen.FitInto(new(windowWidth, windowHeight));
        var sword = Game.GiveItem(Sword, 0);
        var (grip, before) = (Game.GripOf(sword), sword.Root.Position);

        // A flick: the move and the release come within one frame, before any fixed step.
        Game.PressAt(grip).World.Input.MovePointer(grip + new Vector2(30, 0) * Screen.PixelsPerCanvasUnit);
        Game.Step();
        Assert.Equal(.3, sword.Root.Position.X - before.X, tolerance: .01);
        Assert.True(Game.IsShown("ItemSword1/ItemSpriteShadowBig"));

        Game.World.Input.ReleasePointer(grip + new Vector2(2.4f, -.65f) * CellPixels);
        Game.Step();
        Assert.Equal("101@7,12", Places);
        Assert.Equal(0, Vector3.Distance(before + sword.Root.TransformVector(new(400, -200, 0)), sword.Root.Position), tolerance: .001);
    }

    [Fact]
    public void Cells_and_totals_tell_what_a_drop_would_do_and_the_drop_pushes_away_what_it_covers()
    {
        (Row(Dagger).DamageVal, Row(Ham).HealValPer, Row(Ham + 1).HealValPer) = (6, 9, 19);
        Game.GiveItem(Dagger, 8);
        Game.GiveItem(Ham, 15);
        var ham = Game.GiveItem(Ham, 0);

        Game.HoldOverCell(ham, 15);
        Assert.Equal(("15,16", ""), (CellsThat(cell => cell.IsGreen), CellsThat(cell => cell.IsRed)));
        Assert.Equal(["6", "9", "<color=#24FA08>+10</color>", "0"], Game.Texts("BagPropsOverViewCtrl"));

        Game.MoveTo(Pointer.Position + new Vector2(2, 2) * CellPixels);
        Assert.Equal(("7", "8"), (CellsThat(cell => cell.IsGreen), CellsThat(cell => cell.IsRed)));
        Assert.Equal(["6", "<color=#FA3209>-6</color>", "9", "<color=#24FA08>+9</color>", "0"], Game.Texts("BagPropsOverViewCtrl"));
        Assert.Null(Board.ExportBuZhenBackPackItems(forceExportIgnoreRed: false));
        Assert.Equal(2, Board.ExportBuZhenBackPackItems(forceExportIgnoreRed: true)!.Item.Count);

        Game.Release().SettleBoard();
        Assert.Equal(("104@box 213@15,16 213@7,8", ""), (Places, CellsThat(cell => cell.IsGreen || cell.IsRed)));
        Assert.Equal(["0", "18", "0"], Game.Texts("BagPropsOverViewCtrl"));
    }

    [Fact]
    public void The_factor_of_area_damage_stands_there_while_the_pack_holds_what_it_counts_for()
    {
        const int Bomb = 113;
        var (sword, bomb) = (Game.GiveItem(Sword, 6), Game.GiveItem(Bomb));
        Game.Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrDistanceDamageFactor, 1.18f);
        Assert.False(Game.SettleBoard().IsShown("AreaPower"));
        Assert.Equal("x1.18", Game.DragToCell(bomb, 8).Step().TextOf("AreaPower/TextVal"));
        Assert.False(Game.DragOnto(sword, bomb).SettleBoard().IsShown("AreaPower"));
    }

    [Fact]
    public void An_item_drives_a_larger_one_out_only_once_all_its_cells_have_been_red()
    {
        var (bow, dagger) = (Game.GiveItem(Bow, 0), Game.GiveItem(Dagger, 9));
        var overBow = Game.PlaceOf("gezi_1");

        Game.PressAt(Game.GripOf(dagger)).World.Input.MovePointer(overBow);
        Game.Step(3);
        Assert.Equal("0,1,5,6", CellsThat(cell => cell.IsRed));
        Game.Release().SettleBoard();
        Assert.Equal("122@0,1,5,6 104@9", Places);

        Game.DragToCell(dagger, 1);
        Assert.Equal("122@box 104@1", Places);
    }

    [Fact]
    public void Smaller_blows_that_come_so_much_quicker_are_not_called_worse()
    {
        ((Row(Dagger).DamageVal, Row(Dagger).CoolDownTime), (Row(Buckler).DamageVal, Row(Buckler).CoolDownTime)) = ((6, 1), (10, 2));
        Game.GiveItem(Buckler, 7);
        Game.HoldOverCell(Game.GiveItem(Dagger), 7);
        Assert.Contains("-4", Game.Texts("BagPropsOverViewCtrl"));
    }

    [Fact]
    public void Held_halfway_over_a_neighbour_an_item_neither_counts_on_its_place_nor_takes_it()
    {
        (Row(Dagger).DamageVal, Row(Sword).DamageVal) = (6, 12);
        Game.GiveItem(Dagger, 7);
        Game.HoldOverCell(Game.GiveItem(Sword), 8).MoveTo(Pointer.Position - new Vector2(CellPixels / 2, 0));
        Assert.Equal(("8,13", ""), (CellsThat(cell => cell.IsGreen), CellsThat(cell => cell.IsRed)));
        Assert.Equal(["6", "<color=#24FA08>+12</color>", "0", "0"], Game.Texts("BagPropsOverViewCtrl"));

        Game.Release().SettleBoard();
        Assert.Equal("104@7 101@8,13", Places);
    }

    [Fact]
    public void What_does_not_fit_flies_into_the_box_over_the_others_and_can_be_caught()
    {
        Game.EmptyBoard(openCells: 16).GiveItem(Apple, 18);
        var ham = Game.GiveItem(Ham, 0);
        Game.HoldOverCell(ham, 3);
        Assert.Equal("", CellsThat(cell => cell.IsGreen || cell.IsRed));
        Assert.DoesNotContain(Game.Texts("BagPropsOverViewCtrl"), text => text.Contains("color"));
        Game.Release().SettleBoard();
        Assert.Equal("210@18 213@box", Places);

        Game.HoldOverCell(ham, 3).Release().Step(2);
        Game.PressAt(Game.GripOf(ham)).MoveTo(Game.PlaceOf("gezi_6")).Advance(1);
        Assert.Equal("210@18 213@air", Places);
        Game.Release().SettleBoard();
        Assert.Equal("210@18 213@6,7", Places);

        Game.DragToCell(Game.GiveItem(Sword), 6);
        Assert.Equal((false, -1), (ham.GetProtoBackpackItem()!.InBag, ham.GetProtoBackpackItem()!.SpaceIndex));
    }

    [Fact]
    public void The_gap_of_a_bent_item_belongs_to_its_neighbour_and_a_tap_describes_it()
    {
        var apple = Game.GiveItem(Apple, 5);
        Game.DragToCell(Game.GiveItem(Boomerang), 0);
        Assert.Equal("210@5 110@0,1,6", Places);

        Game.TapItem(apple).WaitFor<UIBackPackItemDescription>();
        Assert.Equal(Apple, Game.Find<BackPackItemDescCtrl>().GetItemId());
    }

    [Fact]
    public void The_box_keeps_the_order_of_drops_and_scrolls_only_between_its_items()
    {
        var apple = Game.GiveItem(Apple, 0);
        for (var count = 0; count < 5; count++) Game.GiveItem(Bow + 2);
        Game.DragToBox(apple);
        Assert.Equal(1, Game.BoxItems.IndexOf(apple));

        var row = Game.Find<ScrollView>("ScrollViewChuWuXiang");
        var before = row.HorizontalPosition;
        Game.PressAt(Game.GripOf(Game.BoxItems[2])).MoveTo(Pointer.Position - new Vector2(60, 0)).Release().SettleBoard();
        Assert.Equal(before, row.HorizontalPosition, tolerance: .01);

        Game.PressAt(Game.PlaceOf("ScrollViewChuWuXiang") + new Vector2(0, 143)).MoveTo(Pointer.Position - new Vector2(200, 0)).Release();
        Assert.True(row.HorizontalPosition > before + .2);
    }

    [Fact]
    public void Arrows_show_at_the_ends_of_the_box_while_more_lies_that_way_and_lead_there()
    {
        for (var count = 0; count < 3; count++) Game.GiveItem(Bow + 2);
        Assert.False(Game.IsShown("ButtonMore"));
        for (var count = 0; count < 2; count++) Game.GiveItem(Bow + 2);

        Game.Tap("RightEnd/ButtonMore").Advance(.5);

        Assert.Equal(1, Game.Find<ScrollView>("ScrollViewChuWuXiang").HorizontalPosition, tolerance: .01);
        Assert.Equal((true, false), (Game.CanTap("LeftEnd/ButtonMore"), Game.IsShown("RightEnd/ButtonMore")));
    }

    [Fact]
    public void The_row_in_the_box_closes_up_only_when_the_lifted_item_lies_elsewhere()
    {
        var (apple, twin) = (Game.GiveItem(Apple), Game.GiveItem(Apple));
        var place = twin.Root.Position.X;
        Game.HoldOverCell(apple, 6).Advance(.5);
        Assert.Equal(place, twin.Root.Position.X, .001f);
        Game.Release().SettleBoard();
        Assert.NotEqual(place, twin.Root.Position.X, .1f);
    }

    [Fact]
    public void An_item_that_asks_for_no_cells_under_it_goes_to_the_nearest()
    {
        var apple = Game.EmptyBoard(openCells: 9).GiveItem(Apple);
        apple.takeUpCollisionGeZiCount = 0;

        Game.DragToCell(apple, 4);

        Assert.Equal("210@3", Places);
    }

    [Fact]
    public void A_bag_lies_under_items_without_a_conflict()
    {
        var bag = Game.GiveItem(Bow);
        bag.Root.SceneObject.Tag = bag.SceneObject.Tag = BackPackItemGeZiCtrl.TAG_ITEM_BAG;
        Game.DragToCell(bag, 0).HoldOverCell(Game.GiveItem(Apple), 6);
        Assert.Equal(("6", ""), (CellsThat(cell => cell.IsGreen), CellsThat(cell => cell.IsRed)));

        Game.Release().SettleBoard();

        Assert.Equal("122@0,1,5,6 210@6", Places);
        Assert.Equal("6", CellsThat(cell => cell.bgGeZiTakeUpOk.ActiveSelf));
    }

    [Fact]
    public void A_drag_that_may_not_go_on_puts_the_item_back_where_it_was()
    {
        Game.GiveItem(Apple);
        var dagger = Game.GiveItem(Dagger);
        var order = Game.BoxItems;

        Game.HoldOverCell(dagger, 7);
        Board.SetAllBuZhenItemsDragState(false);
        Game.Release().SettleBoard();

        Assert.Equal(order, Game.BoxItems);
        Assert.Null(Grid.DraggedItem);
        Assert.Throws<DriverException>(() => Game.HoldOverCell(dagger, 7));
    }

    [Fact]
    public void The_guide_lets_only_its_item_move_and_only_to_its_cell()
    {
        var (apple, dagger) = (Game.GiveItem(Apple), Game.GiveItem(Dagger));
        GuideManager.Instance.StartGuideGroup("1001");
        Game.WaitUntil(GuideManager.IsDragTriggerEvent).Advance(1);

        Game.DragToCell(dagger, 0);
        Assert.Equal("210@box 104@box", Places);

        // Held by its corner and let go at the cell's rim, the dagger itself is nearer to another cell.
        Game.PressAt(Game.GripOf(dagger) + new Vector2(-40, 0));
        Game.MoveTo(Game.PlaceOf("gezi_7") + new Vector2(.45f, 0) * CellPixels).Release();
        Assert.Equal("210@box 104@7", Places);
        Assert.False(((IDragHandler)apple.GetSpriteDragClick()).WantsDrag(default));
    }
}
