namespace Pip.Tests;

public class RewardItemTests
{
    [Fact]
    public void Reward_texts_are_read_in_order_without_the_blank_ones()
    {
        var rewards = RewardItem.GetRewardsItem([" 101:1:5000000000 ", " ", "100:1001:1:20:3:ignored"])!;

        Assert.Equal(
            [(101, 1, 5_000_000_000, 0, 0), (100, 1001, 1, 20, 3)],
            rewards.Select(reward => (reward.category, reward.itemId, reward.itemCount, reward.weight, reward.level)));
        Assert.Empty(RewardItem.GetRewardsItem([""])!);
        Assert.Null(RewardItem.GetRewardsItem([]));
    }

    [Theory]
    [InlineData("1-3", 1, 2)]
    [InlineData("3 - 1", 1, 2)]
    [InlineData("5-5", 5)]
    [InlineData("-2", 0, 1)]
    public void A_range_is_drawn_anew_each_time_and_never_gives_its_upper_bound(string range, params int[] counts)
    {
        using var game = HeadlessGame.Empty();

        Assert.Equal(counts, Enumerable.Range(0, 50).Select(_ => (int)new RewardItem($"101:1:{range}").itemCount).Distinct().Order());
    }

    [Theory]
    [InlineData("101:1", "Bug: invalid reward format 101:1")]
    [InlineData("101:1:1-2-3", "should like: 1-5, but 1-2-3")]
    [InlineData("101:gold:1", "gold")]
    public void A_malformed_text_is_refused(string text, string words) =>
        Assert.Contains(words, Assert.Throws<FormatException>(() => new RewardItem(text)).Message);
}
