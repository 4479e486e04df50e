/*
 * Describes a category row identified by CategoryId, with its table type and some fixed category
 * numbers for use in code.
 */
namespace zolm.confapi;

/// <summary>A finer kind of item.</summary>
public sealed class ItemCategorySubTypeConf : KeyAbleConf<int>
{
    /// <summary>
    /// These constants are fixed at compile time and are no part of a row's own data.
    /// </summary>
    public const int ITEM_TYPE_HEAD_ICON_FRAME = 100;
    public const int ITEM_TYPE_CHEN_HAO = 101;
    public const int ITEM_TYPE_EXP = 301;
    public const int ITEM_TYPE_EXPBOOK = 501;
    public const int ITEM_TYPE_HEROSOUL = 601;

    public int CategoryId;
    public string CategoryName = "";

    public override int GetConfKey() => CategoryId;
}

public sealed class ItemCategorySubTypeConfTable : ConfTable<ItemCategorySubTypeConfTable, int, ItemCategorySubTypeConf>;
