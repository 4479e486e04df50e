using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>What has been paid for a run that was cut off by the end of the program.</summary>
public sealed class UILastRun : RewardListPanel
{
    static readonly PerWorld<List<RewardItem>?> Rewards = new();

    /// <summary>Shows what has been paid since the last time, if anything has; answers whether it has.</summary>
    public static bool ShowIfDue()
    {
        if (UnclaimedResult.TakePaid() is not { } paid) return false;
        Show(paid);
        return true;
    }

    public static void Show(List<RewardItem> rewards)
    {
        Rewards.Value = rewards;
        UIManager.OpenUIAsync<UILastRun>();
    }

    protected override (string[]? Texts, List<RewardItem>? Items) TakeRewards() => (null, Rewards.Value);
}
