namespace Pip.Tests;

public sealed partial class UIGameHomeTests
{
    [Fact]
    public void The_developers_operations_do_nothing_for_a_player()
    {
        Home.TestAddCoin();
        Home.TestSetMainStageLevel();
        Game.Advance(1);
        Assert.Equal((200, 1), (ItemDataService.Instance.GetItemCount(ItemConf.Coin), PlayerDataService.GetCurrentMainStageLevel()));
    }
}
