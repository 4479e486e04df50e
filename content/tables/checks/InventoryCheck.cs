/*
 * Makes sure that the rows which the game's code names by constant exist, that player levels have
 * no gaps and cost experience, and that packages hold valid rewards.
 */
namespace Pip.Content;

/// <summary>The currencies, reward categories, packages and levels that the game counts on.</summary>
sealed class InventoryCheck : TableCheck
{
    protected override void Check()
    {
        NeedRows<ItemConf>(Numbers(ItemConf.Coin, ItemConf.BattleZhiBi));
        NeedRows<ItemCategoryConf>(ItemCategoryConf.Hero, ItemCategoryConf.Item, ItemCategoryConf.DropPackage);
        NeedLadder<LevelConf>(Tables.Rows<LevelConf>().Select(level => level.Level));
        foreach (var level in Each<LevelConf>()) Field(level.Exp).AtLeast(1);
        foreach (var drop in Each<DropConf>())
        {
            // Rewards alone would accept a package. The colon keeps longer category numbers with
            // the same beginning from matching.
            Field(drop.Drops).Required()
                .Must(reward => !reward.StartsWith($"{ItemCategoryConf.DropPackage}:"), "is a package, which a package does not open")
                .Rewards();
        }
    }
}
