namespace Pip.Tests;

public sealed partial class SmallWindowTests
{
    [Fact]
    public void The_level_up_goes_by_itself()
    {
        Role.MyRole.level = 7;
        UIManager.OpenUIAsync<UIPlayerLevelUp>();
        Game.WaitFor<UIPlayerLevelUp>();
        Assert.Equal("7", Game.Advance(1).TextOf("TextLevelTo"));
        Assert.False(Game.Advance(.2).IsShown<UIPlayerLevelUp>());
    }
}
