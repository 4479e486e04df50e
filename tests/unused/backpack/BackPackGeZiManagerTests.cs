namespace Pip.Tests;

public sealed partial class BackPackGeZiManagerTests
{
    [Fact]
    public void Stars_turn_about_the_middle_of_their_item()
    {
        List<Vector2> stars = [];
        BackPackGeZiManager.CalculateItemTakeUpGeZiXYList(stars, 3, 1, "0,0|2,0,1", jiaodu: 90, keepRelativeToCenter: true);
        Assert.Equal([new(0, 1), new(0, -1)], stars);
    }
}
