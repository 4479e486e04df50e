/*
 * Opens a panel by its class name. The few that need an argument go through their own opening
 * method, with what the subject text is parsed into; other names go to UIManager as they are.
 * Without a subject a built-in sample is used, so the bare name of a panel is enough. Opening the
 * item description also changes the player in MockDb.
 */
using System.Globalization;
using System.Numerics;
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tools;

/// <summary>Opens a panel as its callers do: one that is about an item, rewards or a function gets those asked for, or a sample.</summary>
public static class PanelSubjects
{
    const string SampleItem = "135";
    const string SampleFunction = "f_card";
    const string SampleRewards = "101:1:500,101:2:30,101:9:20,101:5:5";

    public static void Open(string panel, string? subject = null)
    {
        switch (panel)
        {
            case nameof(UIBackPackItemDescription):
                // Comes first, so that the panel opens on a player who already has the item and
                // the soul stones.
                MakeUpgradable(ItemIn(subject));
                UiUtil.ShowUIBackPackItemDescription(ItemIn(subject));
                break;
            case nameof(UIBackpackItemGotHint):
                UIBackpackItemGotHint.ShowUI(ItemIn(subject));
                break;
            case nameof(UIGotRewardHint):
                UIGotRewardHint.OpenUIForRewards(RewardsIn(subject));
                break;
            case nameof(UIRewardPreview):
                UIRewardPreview.OpenUIForRewards(RewardsIn(subject));
                break;
            // A null or empty list fails the pattern, and the panel then opens through the default
            // case. Of a longer list only the first reward counts.
            case nameof(UIGameItemDesc) when RewardsIn(subject) is [var reward, ..]:
                UIGameItemDesc.OpenUI(reward.category, reward.itemId, Vector3.Zero);
                break;
            case nameof(UINewFunctionOpenHint):
                UINewFunctionOpenHint.ShowUI(subject ?? SampleFunction);
                break;
            default:
                UIManager.OpenUIAsync(panel);
                break;
        }
    }

    /// <summary>Gives the player the item with the levels below it, and the soul stones for the next.</summary>
    static void MakeUpgradable(int itemId) => MockDb.ChangePlayer(player =>
    {
        // Walks down one level at a time and ends when the id is no longer positive.
        for (var id = itemId; id > 0; id = BackpackItemConfUtil.GetBackpackItemPreLevelItemId(id)) player.OnUnlockGuideItem(id);
        // The level reached is kept under the id of the item's first level, not under its own.
        player.SetBackpackItemUpgradeToLevelItem(BackpackItemConfUtil.FindBackpackItemLevelOneBaseItemId(itemId), itemId);
        MockItemDataService.Instance.addItem(
            ItemCategoryConf.Item, ItemConf.SoulStone, 1000, LogAction.Init, "picture", push: true, saveToDbDisk: true);
    });

    /// <summary>
    /// Only null takes the sample. The form of the id is checked here, not whether such an item
    /// exists.
    /// </summary>
    static int ItemIn(string? subject) => int.TryParse(subject ?? SampleItem, CultureInfo.InvariantCulture, out var id)
        ? id
        : throw new UsageException($"\"{subject}\" is not the id of a backpack item");

    static List<RewardItem>? RewardsIn(string? subject)
    {
        try
        {
            // Commas part the rewards, so the sample gives four.
            return RewardItem.GetRewardsItem((subject ?? SampleRewards).Split(','));
        }
        catch (FormatException)
        {
            throw new UsageException($"\"{subject}\" is not a list of rewards like \"{SampleRewards}\"");
        }
    }
}
