namespace Zolm.Logic.Ui;

/// <summary>What can be won: its chest is still shut.</summary>
public sealed class UIRewardPreview : RewardListPanel
{
    static readonly PerWorld<string[]?> rewards = new();
    static readonly PerWorld<List<RewardItem>?> rewardItems = new();

    public static ref string[]? Rewards => ref rewards.Value;
    public static ref List<RewardItem>? RewardItems => ref rewardItems.Value;

    /// <summary>Shows rewards written as "category:item:count".</summary>
    public static void OpenUIForRewards(string[]? rewardsStr)
    {
        Rewards = rewardsStr;
        UIManager.OpenUIAsync<UIRewardPreview>();
    }

    /// <summary>Shows rewards in the order of the list.</summary>
    public static void OpenUIForRewards(List<RewardItem>? rewards)
    {
        RewardItems = rewards;
        UIManager.OpenUIAsync<UIRewardPreview>();
    }

    protected override (string[]?, List<RewardItem>?) TakeRewards()
    {
        var stored = (Rewards, RewardItems);
        (Rewards, RewardItems) = (null, null);
        return stored;
    }
}
