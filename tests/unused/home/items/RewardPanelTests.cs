namespace Pip.Tests;

public sealed partial class RewardPanelTests
{
    [Fact]
    public void Texts_win_over_the_list_while_the_window_loads()
    {
        UIGotRewardHint.OpenUIForRewards(["101:1:11", " ", "101:2:12"]);
        UIGotRewardHint.OpenUIForRewards([new RewardItem(101, 1, 21)]);
        Settled<UIGotRewardHint>();
        Assert.Equal(["11", "12"], Amounts);
    }
}
