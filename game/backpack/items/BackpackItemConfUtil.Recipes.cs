namespace ScriptsGame.Util;

public static partial class BackpackItemConfUtil
{
    // Nothing fills these three from the item table, so the board merges along chains only.
    static readonly Dictionary<int, BackpackItemConf> composedItems = [];
    static readonly List<int> materialIds = [];
    static readonly Dictionary<int, List<int>> productsByMaterial = [];

    static readonly List<int> partnerIds = [];

    static readonly (BackpackItemType Type, int Points)[] SortPoints =
    [
        (BackpackItemType.Pet, 2000),
        (BackpackItemType.Vampiric, 1000),
        (BackpackItemType.Dark, 990),
        (BackpackItemType.Fire, 980),
        (BackpackItemType.Ice, 970),
        (BackpackItemType.Potion, 800),
        (BackpackItemType.Magic, 700),
    ];

    public static Dictionary<int, BackpackItemConf> GetAbleToBeComposedItemsDict() => composedItems;

    public static List<int> GetAbleToBeUsedForComposedList() => materialIds;

    public static bool IsItemAbleToBeUsedToHeChengOtherItem(int itemId) => materialIds.Contains(itemId);

    /// <summary>Records that one item is a material of another.</summary>
    public static void AddItemCanComposedToAnotherItemRecord(int itemId, int toItemId)
    {
        if (!productsByMaterial.TryGetValue(itemId, out var products)) productsByMaterial[itemId] = products = [];
        if (!products.Contains(toItemId)) products.Add(toItemId);
    }

    /// <summary>The items that this one was recorded as a material of, or null.</summary>
    public static List<int>? GetItemCanComposedToAnotherItems(int itemId) => productsByMaterial.GetValueOrDefault(itemId);

    /// <summary>The other materials of every recipe that uses the item, each once. The next call refills the same list.</summary>
    public static List<int> GetItemCanWorkWithOthersToDoComposite(int itemId)
    {
        partnerIds.Clear();
        var items = BackpackItemConfTable.Instance.List;
        for (var i = 0; i < items.Count; i++)
        {
            if (!items[i].ComposeByItems.Contains(itemId) || !IsUsableRecipe(items[i])) continue;
            foreach (var material in items[i].ComposeByItems)
                if (material != itemId && !partnerIds.Contains(material)) partnerIds.Add(material);
        }
        return partnerIds;
    }

    /// <summary>The item's weight in the list of recipes, which shows the highest first.</summary>
    public static int CalculateItemCompositeSortPoint(BackpackItemConf item) =>
        Array.Find(SortPoints, entry => HasBackPackItemType(item, entry.Type)).Points;

    static bool IsUsableRecipe(BackpackItemConf product) =>
        product is { Disable: not 1, HatchCount: <= 0 }
        && Array.TrueForAll(product.ComposeByItems, material => BackpackItemConfTable.Instance.GetRecord(material) is { Disable: not 1 });
}
