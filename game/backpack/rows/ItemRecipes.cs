namespace ScriptsGame.Util;

/// <summary>Items that are made of several different ones.</summary>
static partial class ItemRecipes
{
    static readonly PerWorld<List<int>> PartnerIds = new(() => []);

    /// <summary>The other materials of every recipe that uses the item, each once. The next call refills the same list.</summary>
    public static List<int> PartnersOf(int itemId)
    {
        PartnerIds.Value.Clear();
        var items = BackpackItemConfTable.Instance.List;
        for (var i = 0; i < items.Count; i++)
        {
            if (!items[i].ComposeByItems.Contains(itemId) || !IsUsable(items[i])) continue;
            foreach (var material in items[i].ComposeByItems)
                if (material != itemId && !PartnerIds.Value.Contains(material)) PartnerIds.Value.Add(material);
        }
        return PartnerIds.Value;
    }

    static bool IsUsable(BackpackItemConf product) =>
        product is { Disable: not 1, HatchCount: <= 0 }
        && Array.TrueForAll(product.ComposeByItems, material => BackpackItemConfTable.Instance.GetRecord(material) is { Disable: not 1 });
}
