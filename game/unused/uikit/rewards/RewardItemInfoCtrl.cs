namespace Zolm.Logic.Ui;

public sealed partial class RewardItemInfoCtrl
{
    public int TestItemId = ItemConf.Coin;
    public int TestItemCount = 2000;

    /// <summary>Shows an item, and answers whether it has an icon.</summary>
    public bool LoadRewardInfo(ItemConf itemConf, long count, bool showNum = true, bool enableShowItemDesc = true) =>
        LoadItemData(ItemCategoryConf.Item, itemConf.Code, count, showNum, enableShowItemDesc);

    public void Test() => LoadItemData(ItemCategoryConf.Item, TestItemId, TestItemCount);
}
