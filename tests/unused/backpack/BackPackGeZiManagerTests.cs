/*
 * Checks how star cells turn with their item, and what the grid remembers of a picked or dragged
 * object.
 */
namespace Pip.Tests;

public sealed partial class BackPackGeZiManagerTests
{
    [Fact]
    public void Stars_turn_about_the_middle_of_their_item()
    {
        List<Vector2> stars = [];
        BackPackGeZiManager.CalculateItemTakeUpGeZiXYList(stars, 3, 1, "0,0|2,0,1", jiaodu: 90, keepRelativeToCenter: true);
        // In an item three cells wide the middle is cell 1, so the stars on 0 and 2 lie at (-1, 0)
        // and (1, 0). A quarter turn makes them (0, 1) and (0, -1).
        Assert.Equal([new(0, 1), new(0, -1)], stars);
    }

    [Fact]
    public void What_is_picked_or_dragged_can_be_any_object()
    {
        var thing = new SceneObject("thing");
        Grid.SetClickedItemSceneObject(thing, null);
        Grid.SetDraggingItemSceneObject(thing, null);
        Assert.Equal((thing, thing.InstanceId), (Grid.GetClickedItemSceneObject(), Grid.GetDraggingItemSceneObjectId()));
        Assert.True(Grid.IsDraggingItem());
        Grid.SetDraggingItemSceneObject(null, null);
        Assert.False(Grid.IsDraggingItem());
    }
}
