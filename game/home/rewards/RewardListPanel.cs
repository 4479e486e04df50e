namespace Zolm.Logic.Ui;

/// <summary>A window with one cell for each reward. Of two ways to hand them over, the texts win over the list.</summary>
public abstract class RewardListPanel : UIPanelLogic
{
    public Transform root = null!;
    public RewardItemsCtrl RewardsCtrl = null!;
    public SceneObject HintEmptyGo = null!;
    public Button ButtonClose = null!;
    public Button ButtonCloseFullMask = null!;

    (string[]? Texts, List<RewardItem>? Items) rewards;

    public override void OnUIAwake()
    {
        rewards = TakeRewards();
        CloseOn(ButtonClose, ButtonCloseFullMask);
    }

    public override void OnUIStart()
    {
        PopIn(root);
        if (rewards.Texts is { Length: > 0 }) RewardsCtrl.LoadRewards(rewards.Texts);
        else RewardsCtrl.LoadRewards(rewards.Items);
        HintEmptyGo.SetActive(RewardsCtrl.GetLoadedCount() == 0);
    }

    /// <summary>
    /// Hands over what the callers have stored, and clears it. Clearing it when the panel goes would be too late: a panel
    /// opened in this one's place wakes first, and would find the old rewards.
    /// </summary>
    protected abstract (string[]? Texts, List<RewardItem>? Items) TakeRewards();
}
