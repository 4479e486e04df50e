using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>The windows that show an item or rewards.</summary>
sealed class ItemWindowSamples : SampleSet
{
    const int Item = 135;

    static readonly string[] Rewards = ["101:1:500", "101:2:30", "101:9:20", "101:5:5"];

    public override IEnumerable<Sample> Samples =>
    [
        new("UIBackPackItemDescription.unknown", _ => UiUtil.ShowUIBackPackItemDescription(Item)) { Leave = ["closeButton"] },
        new("UIBackPackItemDescription.upgradable", game =>
        {
            Own(Item);
            game.Give(ItemConf.SoulStone, 1000);
            UiUtil.ShowUIBackPackItemDescription(Item);
        }) { Leave = ["closeButton"] },
        new(nameof(UIBackpackItemGotHint), _ => UIBackpackItemGotHint.ShowUI(Item)),
        new(nameof(UIGotRewardHint), _ => UIGotRewardHint.OpenUIForRewards(RewardItem.GetRewardsItem(Rewards))),
        new(nameof(UILastRun), _ => UILastRun.Show(RewardItem.GetRewardsItem(Rewards)!)),
        new(nameof(UIRewardPreview), _ => UIRewardPreview.OpenUIForRewards(Rewards)),
        new(nameof(UIGameItemDesc), _ => UIGameItemDesc.OpenUI(ItemCategoryConf.Item, ItemConf.SoulStone, Vector3.Zero)) { Leave = [] },
    ];

    /// <summary>Gives the player the item with the levels below it.</summary>
    static void Own(int itemId) => MockDb.ChangePlayer(player =>
    {
        for (var id = itemId; id > 0; id = BackpackItemConfUtil.GetBackpackItemPreLevelItemId(id)) player.OnUnlockGuideItem(id);
        player.SetBackpackItemUpgradeToLevelItem(BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(itemId), itemId);
    });
}
