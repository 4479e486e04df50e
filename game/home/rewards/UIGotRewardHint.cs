namespace Zolm.Logic.Ui;

/// <summary>What the player has just received: a chest springs open over it.</summary>
public sealed class UIGotRewardHint : RewardListPanel
{
    static readonly PerWorld<string[]?> rewards = new();
    static readonly PerWorld<List<RewardItem>?> rewardItems = new();

    public static ref string[]? Rewards => ref rewards.Value;
    public static ref List<RewardItem>? RewardItems => ref rewardItems.Value;

    /// <summary>Shows rewards written as "category:item:count".</summary>
    [Offered]
    public static void OpenUIForRewards(string[]? rewardsStr)
    {
        Rewards = rewardsStr;
        UIManager.OpenUIAsync<UIGotRewardHint>();
    }

    /// <summary>Shows rewards in the order of the list.</summary>
    public static void OpenUIForRewards(List<RewardItem>? rewards)
    {
        RewardItems = rewards;
        UIManager.OpenUIAsync<UIGotRewardHint>();
    }

    protected override (string[]?, List<RewardItem>?) TakeRewards()
    {
        var stored = (Rewards, RewardItems);
        (Rewards, RewardItems) = (null, null);
        return stored;
    }
}
