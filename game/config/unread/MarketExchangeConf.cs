/*
 * Describes a market trade row and its table type; Code alone is the key, so Index and Count do
 * not tell rows apart.
 */
namespace zolm.confapi;

/// <summary>A trade at the market.</summary>
public sealed class MarketExchangeConf : KeyAbleConf<int>
{
    public int Code;
    public string[] Consume = [];
    public string[] Reward = [];
    public int Count;
    public int Index;

    public override int GetConfKey() => Code;
}

public sealed class MarketExchangeConfTable : ConfTable<MarketExchangeConfTable, int, MarketExchangeConf>;
