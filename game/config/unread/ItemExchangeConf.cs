/*
 * Describes a trade row identified by its number, with both sides kept as arrays of unparsed
 * strings, and its table type.
 */
namespace zolm.confapi;

/// <summary>A trade of items for items.</summary>
public sealed class ItemExchangeConf : KeyAbleConf<int>
{
    public int Id;
    public string[] ExchangeToTargetItems = [];
    public string Description = "";
    public string[] ConsumeItems = [];

    public override int GetConfKey() => Id;
}

public sealed class ItemExchangeConfTable : ConfTable<ItemExchangeConfTable, int, ItemExchangeConf>;
