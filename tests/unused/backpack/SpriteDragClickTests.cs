/*
 * Checks that a bag on the board takes its cells off the list open to other bags: with a bow
 * tagged as a bag on cell 0, 16 are left.
 */
namespace Pip.Tests;

public sealed partial class SpriteDragClickTests
{
    [Fact]
    public void A_bag_takes_its_cells_from_other_bags()
    {
        var bag = Game.GiveItem(Bow);
        bag.Root.SceneObject.Tag = bag.SceneObject.Tag = BackPackItemGeZiCtrl.TAG_ITEM_BAG;
        Game.DragToCell(bag, 0);
        Assert.Equal(16, Grid.FindAllAbleToPutBagGeZiList().Count);
    }
}
