namespace Zolm.Logic.Ui;

public sealed partial class UIRewardPreview
{
    public static ref List<RewardItem>? RewardItems => ref left.Value.Items;

    /// <summary>Shows rewards in the order of the list.</summary>
    public static void OpenUIForRewards(List<RewardItem>? rewards)
    {
        RewardItems = rewards;
        UIManager.OpenUIAsync<UIRewardPreview>();
    }
}
