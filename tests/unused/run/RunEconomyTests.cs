namespace Pip.Tests;

public sealed partial class RunEconomyTests
{
    [Fact]
    public void The_developers_operations_give_a_player_nothing()
    {
        var diamonds = Purse.Diamonds;
        Run.TestAddCoin();
        Run.TestAddDiamond();
        Run.TestGenToStorageSpace();
        Assert.Equal(("0 0", diamonds, 0), (Notes, Purse.Diamonds, Game.SettleBoard().BoxItems.Count));
    }
}
