namespace Pip.Tests;

public sealed class DisplayedItemTests : ItemPanelTest
{
    [Theory]
    [InlineData(-100, 100, true)]
    [InlineData(190, -190, true)]
    [InlineData(-100, -100, false)]
    [InlineData(210, 100, false)]
    public void A_tap_on_a_cell_of_a_bent_item_describes_it_and_one_in_its_gap_does_not(float x, float y, bool describes)
    {
        var item = Display(Boomerang);

        Game.TapAt(Camera.Main!.WorldToScreenPoint(item.TransformPoint(new Vector3(x, y, 0)))).Advance(1);

        Assert.Equal(describes ? [Boomerang] : [], Game.FindAll<BackPackItemDescCtrl>().Select(block => block.GetItemId()));
    }

    [Fact]
    public void A_displayed_item_glows_hides_its_sockets_and_tells_its_owner_of_a_tap()
    {
        var taps = 0;
        var item = Display(Axe, () => taps++);
        var itemCtrl = item.GetComponentInChildren<BackPackItemGeZiCtrl>()!;
        Game.Tap("ItemSprite").Advance(1);

        Assert.Equal(1, taps);
        Assert.False(Game.IsShown<UIBackPackItemDescription>());
        Assert.False(item.Find("ItemXiangQianKong1/BgKong")!.GetComponent<SpriteRenderer>()!.Enabled);

        var glow = Assert.Single(itemCtrl.Transform.Children);
        itemCtrl.SetItemStaticEffectState(show: false);
        Assert.False(glow.IsRunning);
        itemCtrl.SetItemStaticEffectState(show: true);
        Assert.True(Assert.Single(itemCtrl.Transform.Children).IsRunning);
    }

    Transform Display(int itemId, Action? tapped = null)
    {
        var shelf = Game.Show("""<Image Name="Shelf" Margin="0" TakesPointer="true"/>""").Transform;
        UiUtil.LoadBackpackItemSpriteForUIDisplay(itemId, shelf, callback: tapped);
        Game.WaitUntil(() => shelf.ChildCount > 0).Step();
        return shelf.GetChild(0);
    }
}
