namespace Zolm.Logic.Ui;

/// <summary>What the player has just received: a chest springs open over it.</summary>
public sealed class UIGotRewardHint : RewardListPanel
{
    static readonly PerWorld<Handover> left = new(() => new());

    public static ref string[]? Rewards => ref left.Value.Texts;
    public static ref List<RewardItem>? RewardItems => ref left.Value.Items;

    protected override Handover Left => left.Value;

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
}
