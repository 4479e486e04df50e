namespace Pip.Tests;

public sealed class MergeTests : BoardTest
{
    [Fact]
    public void Equal_items_show_that_they_belong_together_and_merge_up_to_the_top_level()
    {
        Game.GiveItem(Apple);
        var (main, other) = (Game.GiveItem(Sword, 7), Game.GiveItem(Sword));
        Assert.Equal(2, Game.FindAll("TwinMarkGo").Count);
        Game.HoldOverCell(other, 12);
        Assert.Single(Game.FindAll("heChengHintEffectGo"));

        Game.Release().SettleBoard().Advance(.3);
        Assert.Equal(("210@box 102@7,12", $"{Row(Sword + 1).DamageVal}"), (Places, Game.TextOf("TextDamage")));
        Assert.True(main == null && !Game.IsShown("TwinMarkGo") && !Game.IsShown("heChengHintEffectGo"));

        Game.DragOnto(Game.GiveItem(Sword + 1), Game.ItemAt(7)!);
        Assert.True(Game.IsShown("UpgradeMaxLevelHintCtrl/TextVal"));
        Game.DragOnto(Game.GiveItem(Sword + 2), Game.ItemAt(7)!);
        Assert.Equal("210@box 103@box 103@7,12", Places);
    }

    [Fact]
    public void A_pressed_item_is_linked_to_the_other_materials_of_its_recipes_until_it_is_let_go()
    {
        BackpackItemConfTable.Instance.Add(new BackpackItemConf { Id = 9001, ComposeByItems = [Sword, Apple] });
        var (sword, apple, _) = (Game.GiveItem(Sword, 0), Game.GiveItem(Apple), Game.GiveItem(Ham));

        Game.HoldOverCell(sword, 2);
        Assert.Equal(apple.Root.SceneObject, Assert.Single(Game.FindAll<LineRenderPosCtrl>()).trackLastGo);

        Assert.False(Game.Release().Advance(.6).IsShown<LineRenderPosCtrl>());
    }

    [Fact]
    public void A_merge_in_the_box_keeps_its_place_in_the_row()
    {
        foreach (var itemId in (int[])[Apple, Buckler, Dagger]) Game.GiveItem(itemId);
        var row = Game.BoxItems.ConvertAll(item => item.ItemId);

        Game.DragOnto(Game.GiveItem(row[2], 0), Game.BoxItems[2]);

        Assert.Equal([row[0], row[1], row[2] + 1], Game.BoxItems.Select(item => item.ItemId));

        // With its twin gone, the row has moved up, and the flash with it.
        Game.GiveItem(row[0]);
        Game.DragOnto(Game.BoxItems.Last(item => item.ItemId == row[0]), Game.BoxItems.First(item => item.ItemId == row[0]));
        var made = Game.BoxItems.Single(item => item.ItemId == row[0] + 1);
        Assert.Equal(made.Root.Position.X, Game.FindAll("itemNewEffectGo")[^1].Transform.Position.X, tolerance: .01f);
    }

    [Fact]
    public void A_skill_raises_each_of_its_targets_once_and_leaves_them_their_gems()
    {
        Game.DragOnto(Game.GiveItem(Ruby), Game.GiveItem(Bow, 0));
        foreach (var cell in (int[])[2, 3, 4]) Game.GiveItem(Sword, cell);
        Game.GiveItem(Ham);
        Assert.Equal(2, Board.FindBagUsingItem(BattleSkillEffectTargetCondition.BagItemTile2, affectCount: 2).Count);
        Assert.Equal(Bow, Assert.Single(Board.FindBagUsingItem(BattleSkillEffectTargetCondition.BagItemTile4, affectCount: 0)).ItemId);
        Assert.Empty(Board.FindBagUsingItem(BattleSkillEffectTargetCondition.Nearby, affectCount: 0));

        foreach (var item in Board.FindBagUsingItem(BattleSkillEffectTargetCondition.BagInternalItems, affectCount: 2))
            Board.AutoHeChengItemsForNextLevel(item, null);
        Game.SettleBoard();

        Assert.Equal("401@123 101@3,8 101@4,9 213@box 123@0,1,5,6 102@2,7", Places);
    }

    [Fact]
    public void Gems_stay_set_when_their_items_merge_as_far_as_there_is_room()
    {
        Game.DragOnto(Game.GiveItem(Ruby), Game.GiveItem(Bow, 0)).DragOnto(Game.ItemAt(0)!, Game.GiveItem(Bow, 2));
        Assert.Equal("401@123 123@2,3,7,8", Places);
        Game.DragOnto(Game.GiveItem(Emerald), Game.GiveItem(Bow + 1, 0)).DragOnto(Game.ItemAt(0)!, Game.ItemAt(2)!);
        Assert.Equal("401@124 404@box 124@2,3,7,8", Places);
    }

    [Fact]
    public void Of_two_gems_the_better_one_stays_set_whichever_item_is_dragged()
    {
        Game.DragOnto(Game.GiveItem(Ruby + 1), Game.GiveItem(Bow, 0)).DragOnto(Game.GiveItem(Emerald), Game.GiveItem(Bow, 2));
        Game.DragOnto(Game.ItemAt(0)!, Game.ItemAt(2)!);
        Assert.Equal("402@123 404@box 123@2,3,7,8", Places);
    }

    [Fact]
    public void An_item_whose_template_is_missing_is_not_lost()
    {
        Game.Log.AllowErrors("nowhere");
        BackpackItemConfTable.Instance.GetRecord(Apple + 1)!.Template = "ItemNowhere";
        Game.DragOnto(Game.GiveItem(Apple), Game.GiveItem(Apple, 3));
        Assert.Equal("211@3", Places);
    }

    [Fact]
    public void Gems_go_into_a_socket_merge_and_swap_there_and_count_with_their_host()
    {
        (Row(Ruby).EquipedAddAttr, Row(Ruby + 1).EquipedAddAttr) = (["1:0.1", "2:0.12", "3:10", "11:4"], ["1:0.21"]);
        var bow = Game.GiveItem(Bow, 0);
        Game.HoldOverCell(Game.GiveItem(Ruby), 0);
        Assert.Equal(("0", "x1.10"), (CellsThat(cell => cell.IsGreen), Game.Step().TextOf("Power/TextVal")));
        Assert.True(Game.Find("BgKong").GetComponent<SpriteRenderer>()!.Enabled);
        Game.Release().SettleBoard();
        Assert.Equal("<picture=1>+10%  <picture=2>+12%  <picture=3>+10%  <picture=11>+4", Game.TextOf("GemHintCtrl/TextVal"));
        Assert.Equal(("122@0,1,5,6 401@122", ""), (Places, CellsThat(cell => cell.IsRed)));

        Game.DragToCell(Game.GiveItem(Ruby), 6);
        Assert.Equal("122@0,1,5,6 402@122", Places);
        Assert.Equal(.21f, Board.bagEquipedOnlyUnitData.GetAttrVal(BattleAttr.BattleAttrPowerFactor), tolerance: .001f);
        Assert.Equal("x1.21", Game.TextOf("Power/TextVal"));

        Game.DragToCell(Game.GiveItem(Emerald, 9), 6);
        Assert.Equal("122@0,1,5,6 402@9 404@122", Places);
        Assert.Equal("", Game.ItemAt(9)!.GetProtoBackpackItem()!.QianRuToObjectId);

        // The gem that is swapped out crosses the board on its way into the box.
        Game.HoldOverCell(Game.GiveItem(Ruby), 6).Release();
        for (var frame = 0; frame < 10; frame++, Game.Step()) Assert.Equal("", CellsThat(cell => cell.IsRed));
        Game.SettleBoard().DragToCell(bow, 12);
        Assert.Equal("122@12,13,17,18 402@9 404@box 401@122", Places);

        // One from the board changes places with the set one, so both count; one from the box drives it out.
        Game.HoldOverCell(Game.ItemAt(9)!, 18);
        Assert.Equal("x1.31", Game.Step().TextOf("Power/TextVal"));
        Game.Release().SettleBoard().HoldOverCell(Game.GiveItem(Emerald), 18);
        Assert.Equal("x1.10", Game.Step().TextOf("Power/TextVal"));
    }

    [Fact]
    public void A_gem_dropped_anywhere_on_a_weapon_joins_its_equal_there_or_goes_back_and_never_drives_the_weapon_out()
    {
        var bow = Game.GiveItem(Bow, 0);
        Game.DragOnto(Game.GiveItem(Ruby), bow);
        var emerald = Game.GiveItem(Emerald, 9);

        Game.Hold(Game.GiveItem(Ruby), () => bow.Root.Position);
        Assert.Equal(("0,1,5,6", ""), (CellsThat(cell => cell.IsGreen), CellsThat(cell => cell.IsRed)));
        Game.Release().SettleBoard();
        Assert.Equal("122@0,1,5,6 404@9 402@122", Places);

        foreach (var cell in (int[])[0, 1, 5])
        {
            Game.HoldOverCell(emerald, cell).Advance(1);
            Assert.Equal("", CellsThat(cell => cell.IsGreen || cell.IsRed));
            Game.Release().SettleBoard();
            Assert.Equal("122@0,1,5,6 404@9 402@122", Places);
        }
    }
}
