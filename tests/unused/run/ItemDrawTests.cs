namespace Pip.Tests;

public sealed partial class ItemDrawTests
{
    [Fact]
    public void Where_all_weigh_nothing_the_last_is_picked()
    {
        Assert.Equal("b", BackPackForgeUtil.SelectOneRandomWeightedItem(new Dictionary<string, int> { ["a"] = 0, ["b"] = 0 }));
        Assert.Null(BackPackForgeUtil.SelectOneRandomWeightedItem(new Dictionary<string, int>()));
    }
}
