namespace Zolm.Logic.Ui.MockServer;

/// <summary>The stored warehouse. A record stays even at a count of 0, unless a remote server has taken the item away.</summary>
public sealed class PlayerItemsDb : IStoredDocument
{
    public Dictionary<long, PlayerItemsBean> ItemsDict = [];

    static string IStoredDocument.Key => "PlayerItemsDb";

    bool IStoredDocument.IsSound => ItemsDict.All(record => record.Key == record.Value.id);

    /// <summary>The first record of this item, or null.</summary>
    public PlayerItemsBean? getPlayerItem(int category, int itemId)
    {
        foreach (var item in ItemsDict.Values)
            if (item.itemCategory == category && item.itemId == itemId) return item;
        return null;
    }

    /// <summary>A new list of the category's records; null when it has none.</summary>
    public List<PlayerItemsBean>? getPlayerItems(int category) =>
        ItemsDict.Values.Where(item => item.itemCategory == category).ToList() is [_, ..] items ? items : null;

    public PlayerItemsBean? getPlayerItemByPK(long id) => ItemsDict.GetValueOrDefault(id);

    public void save(PlayerItemsBean bean) => ItemsDict[bean.id] = bean;

    /// <summary>None for a hero whom only a later version knows.</summary>
    internal PlayerItemsBean? FindHero(long id) =>
        getPlayerItemByPK(id) is { itemCategory: ItemCategoryConf.Hero } hero && HeroConfTable.Instance.GetRecord(hero.itemId) != null
            ? hero
            : null;
}
