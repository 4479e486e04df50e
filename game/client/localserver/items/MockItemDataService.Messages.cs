/*
 * Turns warehouse records into the messages that tell the client what it holds. The full list
 * answers a warehouse request, while grants, charges and hero upgrades push only the records they
 * touched. Both kinds of push meet in one sender, which copies the values into the message at
 * once, so later changes to a record don't alter a message still waiting for delivery.
 */
namespace Zolm.Logic.Ui.MockServer;

public sealed partial class MockItemDataService
{
    /// <summary>The reply that lists the whole warehouse.</summary>
    public ProtoPlayerWarehouseRes ProtoPlayerWarehouseReq()
    {
        var warehouse = MockDb.GetPlayerItemsDb();
        // The next id becomes the highest stored id plus one: ids 3 and 7 give 8, and an empty
        // warehouse gives 1.
        IdGenerator.ContinueAfter(warehouse);
        return new() { Items = { warehouse.ItemsDict.Values.Select(buildItemInfo) } };
    }

    /// <summary>Tells the client of the records' last grant or consumption.</summary>
    public void pushPlayerItemsChangeNotifyRes(List<PlayerItemsBean> list, LogAction action, bool add)
    {
        // The amount comes from tempChangeVo, which the next grant or charge of the record
        // overwrites, so push before changing it again. A grant of maps alone leaves the list
        // empty and sends nothing.
        if (list.Count > 0) PushChanges(action, list.Select(item => buildProtoPlayerItemChangedEvent(item, add, item.tempChangeVo)));
    }

    /// <summary>Tells the client of a change that left the count alone.</summary>
    public void pushPlayerItemExtraDataChangeNotifyRes(PlayerItemsBean? item, LogAction action)
    {
        // The 0 is passed outright because tempChangeVo still holds the amount of an earlier
        // change.
        if (item is not null) PushChanges(action, [buildProtoPlayerItemChangedEvent(item, add: true, changeCount: 0)]);
    }

    public ProtoItemInfo buildItemInfo(PlayerItemsBean record) => new()
    {
        Id = record.id,
        ItemId = record.itemId,
        ItemType = record.itemCategory,
        Level = record.itemLevel,
        TotalCount = record.count,
        HeroAttrInfo = HeroLevelsOf(record),
        ExtraData = ExtraDataOf(record),
    };

    public ProtoPlayerItemChangedEvent buildProtoPlayerItemChangedEvent(PlayerItemsBean item, bool add, long changeCount) => new()
    {
        ItemUniqueId = item.id,
        ItemId = item.itemId,
        ItemType = item.itemCategory,
        ChangeCount = changeCount,
        Add = add,
        LatestTotalTimes = item.count,
        LatestLevel = item.itemLevel,
        HeroAttrInfo = HeroLevelsOf(item),
        ExtraData = ExtraDataOf(item),
    };

    static void PushChanges(LogAction action, IEnumerable<ProtoPlayerItemChangedEvent> changes) =>
        ServerMocker.Push(new ProtoPlayerItemChangedNotifyRes { ChangeLogActionType = (int)action, ChangedEvent = { changes } });

    static ProtoHeroAttrInfo? HeroLevelsOf(PlayerItemsBean item) =>
        item.itemCategory == ItemCategoryConf.Hero ? new() { GeneralLevel = item.normalLevel, StarLevel = item.starLevel } : null;

    /// <summary>
    /// Protobuf string fields throw on null, hence the empty string.
    /// </summary>
    static string ExtraDataOf(PlayerItemsBean item) => item.itemCategory == ItemCategoryConf.Hero ? "" : item.extraData ?? "";
}
