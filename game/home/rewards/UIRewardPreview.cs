namespace Zolm.Logic.Ui;

/// <summary>What can be won: its chest is still shut.</summary>
public sealed class UIRewardPreview : RewardListPanel
{
    public static string[]? Rewards;
    public static List<RewardItem>? RewardItems;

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
