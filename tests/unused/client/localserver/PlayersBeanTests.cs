namespace Pip.Tests;

public sealed partial class PlayersBeanTests
{
    [Theory]
    [InlineData(99, 1, 99)]
    [InlineData(260, 3, 10)]
    [InlineData(1_000_000, 30, 1550)]
    public void Experience_raises_the_level_as_far_as_the_table_goes(long gained, int level, long left)
    {
        Assert.Equal(level - 1, PlayerDataService.AddExp(gained));
        Game.Log.ExpectError("AddExp: ");
        Restart();
        Assert.Equal((level, left), (Player.level, Player.exp));
    }
}
