using Zolm.Logic.Ui.MockServer;

namespace Zolm.Logic.Ui;

/// <summary>What has been paid for a run that was cut off by the end of the program.</summary>
public sealed class UILastRun : RewardListPanel
{
    static readonly PerWorld<Handover> left = new(() => new());

    protected override Handover Left => left.Value;

    /// <summary>Shows what has been paid since the last time, if anything has; answers whether it has.</summary>
    public static bool ShowIfDue()
    {
        if (UnclaimedResult.TakePaid() is not { } paid) return false;
        Show(paid);
        return true;
    }

    public static void Show(List<RewardItem> rewards)
    {
        left.Value.Items = rewards;
        UIManager.OpenUIAsync<UILastRun>();
    }
}
