namespace Zolm.Logic.Ui;

public sealed partial class UIGotRewardHint
{
    public static ref string[]? Rewards => ref left.Value.Texts;

    /// <summary>Shows rewards written as "category:item:count".</summary>
    public static void OpenUIForRewards(string[]? rewardsStr)
    {
        Rewards = rewardsStr;
        UIManager.OpenUIAsync<UIGotRewardHint>();
    }
}
