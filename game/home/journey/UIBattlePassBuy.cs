namespace Zolm.Logic.Ui;

/// <summary>Sells the golden pass, and shows what its prizes come to.</summary>
public sealed class UIBattlePassBuy : PackPanel
{
    public RewardItemsCtrl RewardsCtrl = null!;

    protected override int PayItemId => PayItemConf.BattlePass;

    protected override void ShowContents(string diamonds, string firstReward) => RewardsCtrl.LoadRewards(BattlePassConfTable.Instance.List
        .SelectMany(level => RewardItem.GetRewardsItem(level.GoldenPathReward) ?? [])
        .GroupBy(reward => (reward.category, reward.itemId))
        .OrderByDescending(same => same.Key.category)
        .Select(same => new RewardItem(same.Key.category, same.Key.itemId, same.Sum(reward => reward.itemCount))));

    protected override void OnBought(int payItemId)
    {
        if (payItemId != PayItemId) return;
        LogUtil.Info("===========战令开启==================");
        if (GoldenPass.HandOverIfPaid()) UIManager.CloseUI<UIBattlePassBuy>();
    }
}
