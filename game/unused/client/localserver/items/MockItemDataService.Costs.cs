namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    public void CostCoin(long num, bool pushNotify, bool saveToDbDisk) => CostItemRes(ItemConf.Coin, num, pushNotify, saveToDbDisk);

    public void CostSoulStone(long num, bool pushNotify, bool saveToDbDisk) =>
        CostItemRes(ItemConf.SoulStone, num, pushNotify, saveToDbDisk);

    /// <summary>Throws <see cref="ItemNotEnoughException"/> unless the player can pay the whole list.</summary>
    public void checkPlayerItemCountEnough(List<RewardItem> consumeItemList)
    {
        foreach (var cost in Merged(consumeItemList)) RecordHolding(cost.category, cost.itemId, cost.itemCount);
    }

    /// <summary>Throws <see cref="ItemNotEnoughException"/> unless the item has a record with this count; even 0 needs a record.</summary>
    public void checkPlayerItemCountEnough(int itemCategory, int itemId, long count) => RecordHolding(itemCategory, itemId, count);
}
