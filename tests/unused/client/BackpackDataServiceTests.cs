using static ScriptsGame.DataService.BackpackDataService;

namespace Pip.Tests;

public partial class BackpackDataServiceTests
{
    [Fact]
    public void Gems_fill_an_items_sockets_and_a_sub_class_item_is_not_counted_as_special()
    {
        Use(BackpackItemConfTable.Of(
            new BackpackItemConf { Id = 1, Quality = 6, EmbedCount = 1 },
            new BackpackItemConf { Id = 2, Quality = 6, SubClass = 1 }));
        Assert.Equal(0, CalculateTotalUniqueItemsCount());
        Receive(new());
        foreach (var id in new[] { 1, 2, 3 }) OnBuyedNewItem(new() { ObjectId = id, ItemId = id });
        Assert.Equal((1, true, false), (CalculateTotalUniqueItemsCount(), HasEmptySlotToQianRu(1), HasEmptySlotToQianRu(3)));

        SyncLatestItemData(new() { ObjectId = 3, QianRuToObjectId = "1" });
        Assert.Equal((1, false, 3), (FindTotalQianRuInItemCount(1), HasEmptySlotToQianRu(1), GetBackpackObject(3)!.ItemId));

        RemoveBackpackObject(3);
        Assert.True(HasEmptySlotToQianRu(1));
    }
}
