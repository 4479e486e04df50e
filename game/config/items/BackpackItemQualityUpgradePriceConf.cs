namespace zolm.confapi;

/// <summary>The price of raising an item for good, at home; without a row it cannot rise.</summary>
public sealed class BackpackItemQualityUpgradePriceConf : KeyAbleConf<BackpackItemQualityUpgradePriceConfKey>
{
    public int Quality;

    /// <summary>The level that the item has now.</summary>
    public int Level;

    /// <summary>In soul stones.</summary>
    public int Price;

    public override BackpackItemQualityUpgradePriceConfKey GetConfKey() => new(Quality, Level);
}

public readonly record struct BackpackItemQualityUpgradePriceConfKey(int Quality, int Level)
{
    public override int GetHashCode() => ConfKey.Hash(Quality, Level);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class BackpackItemQualityUpgradePriceConfTable
    : ConfTable<BackpackItemQualityUpgradePriceConfTable, BackpackItemQualityUpgradePriceConfKey, BackpackItemQualityUpgradePriceConf>
{
    public BackpackItemQualityUpgradePriceConf? GetRecord(int quality, int level) => GetRecord(new(quality, level));
}
