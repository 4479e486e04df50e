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

    [Fact]
    public void After_a_second_the_logo_gives_way_to_the_start_screen()
    {
        UIManager.OpenUIAsync<UIGameLogoSplash>();
        Game.WaitFor<UIGameLogoSplash>();
        Assert.False(Game.Advance(.9).IsShown<UIGameEnter>());
        Game.WaitFor<UIGameEnter>(seconds: .5);
        Assert.False(Game.Step().IsShown<UIGameLogoSplash>());
    }
}
