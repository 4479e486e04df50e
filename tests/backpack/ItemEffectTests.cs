namespace Pip.Tests;

public sealed partial class ItemEffectTests : BoardTest
{
    [Fact]
    public void The_cover_drains_towards_the_top_of_the_screen_and_stands_still_while_it_is_held()
    {
        var cover = Game.GiveItem(Ham, 0).spriteGrayCtrl!;
        foreach (var (angle, secondsOff, seconds) in ((int, float, float)[])[(0, .4f, 1.6f), (90, 3, 2), (180, 0, 2), (270, 0, 2)])
        {
            Grid.ForceGeZiItemToSpaceIndexAndJiaoDu([0], [0, angle]);
            cover.StartCooldown(secondsOff);
            var whole = cover.spriteMaskTransform.BoundsIn(Grid.Transform);
            Game.Advance(seconds / 2);
            cover.HoldWhile(() => true);
            Game.Advance(1);

            var left = cover.spriteMaskTransform.BoundsIn(Grid.Transform);
            Assert.Equal(0, Vector2.Distance(whole.Max, left.Max), tolerance: .1);
            Assert.Equal(whole.Height / 2, left.Height, tolerance: 3);
            cover.HoldWhile(null);
            Assert.False(Game.Advance(seconds / 2 + .05).IsShown("itemSpriteGrayTransform"));
        }
    }

    [Fact]
    public void A_pulse_that_is_cut_short_leaves_neither_size_nor_light_behind_and_colours_no_cell()
    {
        var (staff, neighbour) = (Game.GiveItem(310, 0), Game.GiveItem(Apple, 15));
        staff.SetSpriteLightingCtrl(BackPackItemEffectsCtrl.Cover(staff, Grid.ItemEffectsCtrl.spriteLightingTemplateGo));
        staff.ShowItemActivateEffect(triggerLightingCdAfterDone: false, halfTime: .1f);
        neighbour.ShowItemActivateEffect(triggerLightingCdAfterDone: false, halfTime: .1f);
        Game.Advance(.1);
        Assert.Equal("310@0,5,10 210@15", Places);

        staff.ShowItemActivateEffect(triggerLightingCdAfterDone: true, halfTime: .1f);
        Game.Advance(.25);
        Assert.Equal((Vector3.One, Material.Normal), (staff.Root.LocalScale, staff.GetComponent<SpriteRenderer>()!.Material));
        Assert.True(staff.GetSpriteLightingCtrl()!.IsDraining);

        Board.SetAllItemsEffectShowState(false);
        Board.SetAllItemsEffectShowState(true);
        Assert.Single(Game.FindAll("ItemMoonStaff1/effectItemYellowQuality"));
    }

    [Fact]
    public void Attribute_changes_pop_up_apart_from_each_other_and_go_by_themselves()
    {
        var item = Game.GiveItem(Bow, 6).Root;
        var manager = Game.Show(Game.Load<SceneObject>("backpackitems/attribute-effects")!).GetComponent<ItemGotAttrSpriteEffectManager>()!;
        (BackpackAttr, int)[] changes = [(BackpackAttr.Heat, 3), (BackpackAttr.Damage, 1), (BackpackAttr.Cold, 0), (BackpackAttr.Mana, -2)];
        foreach (var (attribute, change) in changes) manager.ShowChange(attribute, change, item);

        Assert.Equal(["+3", "-2"], Game.Texts("ItemBow1"));
        Assert.Equal(.2, Game.FindAll("ItemAttributeEffect")[1].Transform.Position.Y - item.Position.Y, tolerance: .001);
        manager.ShowStaminaOutOfUsage(item);
        Assert.False(Game.Advance(1.1).IsShown("ItemAttributeEffect"));
    }
}
