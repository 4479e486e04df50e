namespace Zolm.Logic.Ui;

/// <summary>A row of rewards, one cell for each. A list replaces the whole row; what has no icon gets no cell.</summary>
public sealed partial class RewardItemsCtrl : Component
{
    public Transform ScrollContentRewards = null!;
    public RewardItemInfoCtrl RewardItemInfoGo = null!;

    int loadedCount;

    /// <summary>The cells that the row shows.</summary>
    public int GetLoadedCount() => loadedCount;

    /// <summary>Shows rewards written as "category:item:count".</summary>
    public void LoadRewards(string[]? rewards) => LoadRewards(RewardItem.GetRewardsItem(rewards));

    public void LoadRewards(IEnumerable<ProtoRewardItemData> rewards) =>
        LoadRewards(rewards.Select(reward => new RewardItem(reward.RewardItemCategory, reward.RewardItemId, reward.RewardItemCount)));

    public void LoadRewardsByProtoItemInfo(IEnumerable<ProtoItemInfo>? rewards) =>
        LoadRewards(rewards?.Select(reward => new RewardItem(reward.ItemType, reward.ItemId, reward.TotalCount)));

    public void LoadRewards(IEnumerable<RewardItem>? rewards)
    {
        loadedCount = 0;
        UiUtil.RemoveAllChildren(ScrollContentRewards, immediate: true);
        foreach (var reward in rewards ?? []) LoadRewards(reward.category, reward.itemId, reward.itemCount);
    }

    /// <summary>Adds one cell at the end.</summary>
    public void LoadRewards(int itemCategory, int itemId, long itemCount)
    {
        if (UiUtil.IconPathOf(itemCategory, itemId) == null)
        {
            LogUtil.Warn("No icon for {0}-{1}, count: {2}", itemCategory, itemId, itemCount);
            return;
        }
        var cell = RewardItemInfoGo.CopyTo(ScrollContentRewards);
        cell.LoadItemData(itemCategory, itemId, itemCount);
        cell.SceneObject.SetActive(true);
        loadedCount++;
    }
}
