using Zolm.Logic.Ui.MockServer;

namespace ScriptsGame.Util;

/// <summary>What the item table says about an item: its types, footprint, merge chain and recipes.</summary>
public static partial class BackpackItemConfUtil
{
    /// <summary>Stands between attribute and value in the tables' texts.</summary>
    public const string MaoHao = ":";

    static MergeChains Chains => MergeChains.Current;

    // Types

    public static bool IsBag(BackpackItemConf item) => HasBackPackItemType(item, BackpackItemType.Bag);

    public static bool IsGemStone(BackpackItemConf item) => HasBackPackItemType(item, BackpackItemType.Gemstone);

    public static bool IsPlayingCard(BackpackItemConf item) => HasBackPackItemType(item, BackpackItemType.PlayingCard);

    public static bool IsPotion(BackpackItemConf item) => HasBackPackItemType(item, BackpackItemType.Potion);

    public static bool IsWeapon(BackpackItemConf item) =>
        HasBackPackItemType(item, BackpackItemType.MeleeWeapon) || HasBackPackItemType(item, BackpackItemType.RangedWeapon);

    public static bool HasBackPackItemType(BackpackItemConf item, BackpackItemType type) => HasBackPackItemType(item, (int)type);

    public static bool HasBackPackItemType(BackpackItemConf item, int type) => hasTypeOf(item.Type, type);

    public static bool hasTypeOf(ReadOnlySpan<int> types, int type) => types.Contains(type);

    // Footprint

    /// <summary>The width in cells. Gems, cards and potions are one cell wide, whatever their rows say.</summary>
    public static int GetSpriteWidth(BackpackItemConf item) =>
        IsGemStone(item) || IsPlayingCard(item) || IsPotion(item) ? 1 : item.SpriteWidth;

    /// <summary>The height in cells. Gems are one cell high, cards and potions two, whatever their rows say.</summary>
    public static int GetSpriteHeight(BackpackItemConf item)
    {
        if (IsGemStone(item)) return 1;
        return IsPlayingCard(item) || IsPotion(item) ? 2 : item.SpriteHeight;
    }

    /// <summary>How many cells the item covers.</summary>
    public static int CalculateItemTakeUpTotalGeZi(int itemId)
    {
        var item = RowOf(itemId);
        return item.SpriteTakeUpXYs == "" ? GetSpriteWidth(item) * GetSpriteHeight(item) : item.SpriteTakeUpXYs.Count('|') + 1;
    }

    /// <summary>Fills the list with the cells that the item covers when it is turned clockwise by the angle.</summary>
    public static void CalculateItemTakeUpGeZiXYList(List<Vector2> cells, BackpackItemConf item, float angle) =>
        CalculateItemTakeUpGeZiXYList(cells, GetSpriteWidth(item), GetSpriteHeight(item), item.SpriteTakeUpXYs, angle);

    /// <inheritdoc cref="CellShape.Fill"/>
    public static void CalculateItemTakeUpGeZiXYList(List<Vector2> cells, int width, int height, string? takeUpXYs, float angle) =>
        CellShape.Fill(cells, width, height, takeUpXYs, angle);

    // Merge chains

    /// <summary>Works out the merge chains ahead of the first question; the tables must be loaded.</summary>
    public static void InitBackPackItemCompositeData() => _ = Chains;

    /// <summary>The item's level in its merge chain; 1 for an item in none.</summary>
    public static int GetBackpackItemLevel(int itemId) => Chains.LevelById.GetValueOrDefault(itemId, 1);

    /// <summary>The item that merges into this one, or -1.</summary>
    public static int GetBackpackItemPreLevelItemId(int itemId) => Chains.PreviousById.GetValueOrDefault(itemId, -1);

    /// <summary>The first item of this one's chain, which may be itself.</summary>
    public static int FindBackpackItemLevelOneBaseItemId(int itemId) => Chains.FirstOf(itemId);

    /// <summary>How many chains there are. An item in no chain does not count.</summary>
    public static int GetAllLevel1ItemCount() => Chains.FirstIds.Count;

    /// <summary>Fills the list with the first item of every chain, in table order.</summary>
    public static void SinkAllLevel1BackpackItems(List<int> itemIds)
    {
        itemIds.Clear();
        itemIds.AddRange(Chains.FirstIds);
    }

    /// <summary>Fills the list with those first items that the player has unlocked, in table order.</summary>
    public static void SinkAllLevel1BackpackItemsByOwned(List<int> itemIds)
    {
        itemIds.Clear();
        itemIds.AddRange(Chains.FirstIds.Where(MockDb.GetPlayersBean().HasUnlockedBackpackItem));
    }

    /// <inheritdoc cref="ItemRecipes.PartnersOf"/>
    public static List<int> GetItemCanWorkWithOthersToDoComposite(int itemId) => ItemRecipes.PartnersOf(itemId);

    static BackpackItemConf RowOf(int itemId) =>
        BackpackItemConfTable.Instance.GetRecord(itemId) ?? throw new ArgumentException($"There is no backpack item {itemId}.");
}
