namespace zolm.confapi;

/// <summary>The trades that the market offers for a time.</summary>
public sealed class MarketQuotaConf : KeyAbleConf<int>
{
    public int Code;
    public string StartDate = "";
    public string EndDate = "";
    public int[] Exchanges = [];

    public override int GetConfKey() => Code;
}

public sealed class MarketQuotaConfTable : ConfTable<MarketQuotaConfTable, int, MarketQuotaConf>;
