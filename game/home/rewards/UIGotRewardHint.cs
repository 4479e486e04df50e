namespace Zolm.Logic.Ui;

/// <summary>What the player has just received: a chest springs open over it.</summary>
public sealed partial class UIGotRewardHint : RewardListPanel
{
    static readonly PerWorld<Handover> left = new(() => new());
    public static ref List<RewardItem>? RewardItems => ref left.Value.Items;

    protected override Handover Left => left.Value;

    /// <summary>Shows rewards in the order of the list.</summary>
    public static void OpenUIForRewards(List<RewardItem>? rewards)
    {
        RewardItems = rewards;
        UIManager.OpenUIAsync<UIGotRewardHint>();
    }
}
