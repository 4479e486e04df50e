/*
 * Describes a row of goods with two prices, a label and a limit date kept as text, and its table
 * type.
 */
namespace zolm.confapi;

/// <summary>Goods at the market.</summary>
public sealed class MarketShopConf : KeyAbleConf<int>
{
    public int Sort;
    public int Code;
    public string Name = "";
    public string[] Goods = [];
    public int Count;
    public int PriceBasic;
    public int PriceNow;
    public string Label = "";
    public string LimitDate = "";

    /// <summary>
    /// Sort is no part of the key, so rows may share it.
    /// </summary>
    public override int GetConfKey() => Code;
}

public sealed class MarketShopConfTable : ConfTable<MarketShopConfTable, int, MarketShopConf>;
