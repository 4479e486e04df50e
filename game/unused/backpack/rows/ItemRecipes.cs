namespace ScriptsGame.Util;

static partial class ItemRecipes
{
    static readonly PerWorld<Dictionary<int, BackpackItemConf>> products = new(() => []);

    static readonly PerWorld<List<int>> materialIds = new(() => []);

    static readonly PerWorld<Dictionary<int, List<int>>> productsByMaterial = new(() => []);

    static readonly IReadOnlyList<(BackpackItemType Type, int Points)> SortPoints =
    [
        (BackpackItemType.Pet, 2000),
        (BackpackItemType.Vampiric, 1000),
        (BackpackItemType.Dark, 990),
        (BackpackItemType.Fire, 980),
        (BackpackItemType.Ice, 970),
        (BackpackItemType.Potion, 800),
        (BackpackItemType.Magic, 700),
    ];

    // Nothing fills these three from the item table, so the board merges along chains only.
    public static Dictionary<int, BackpackItemConf> Products => products.Value;

    public static List<int> MaterialIds => materialIds.Value;

    public static Dictionary<int, List<int>> ProductsByMaterial => productsByMaterial.Value;

    /// <summary>Records that one item is a material of another.</summary>
    public static void Note(int materialId, int productId)
    {
        if (!ProductsByMaterial.TryGetValue(materialId, out var products)) ProductsByMaterial[materialId] = products = [];
        if (!products.Contains(productId)) products.Add(productId);
    }

    /// <summary>The item's weight in the list of recipes, which shows the highest first.</summary>
    public static int SortPointsOf(BackpackItemConf item) =>
        SortPoints.FirstOrDefault(entry => BackpackItemConfUtil.HasBackPackItemType(item, entry.Type)).Points;
}
