namespace Zolm.Logic.Ui;

/// <summary>A window with one cell for each reward. Of two ways to hand them over, the texts win over the list.</summary>
public abstract class RewardListPanel : UIPanelLogic
{
    public Transform root = null!;
    public RewardItemsCtrl RewardsCtrl = null!;
    public SceneObject HintEmptyGo = null!;
    public Button ButtonClose = null!;
    public Button ButtonCloseFullMask = null!;

    string[]? texts;
    List<RewardItem>? items;

    /// <summary>What the callers have left for the next panel of its kind.</summary>
    protected abstract Handover Left { get; }

    public override void OnUIAwake()
    {
        // Clearing it when the panel goes would be too late: one opened in its place wakes first, and would find the old rewards.
        (texts, items) = (Left.Texts, Left.Items);
        (Left.Texts, Left.Items) = (null, null);
        CloseOn(ButtonClose, ButtonCloseFullMask);
    }

    public override void OnUIStart()
    {
        PopIn(root);
        if (texts is { Length: > 0 }) RewardsCtrl.LoadRewards(texts);
        else RewardsCtrl.LoadRewards(items);
        HintEmptyGo.SetActive(RewardsCtrl.GetLoadedCount() == 0);
    }

    protected sealed class Handover
    {
        public string[]? Texts;
        public List<RewardItem>? Items;
    }
}
