namespace zolm.confapi;

/// <summary>A starting weapon on sale; the shop lists them in file order.</summary>
public sealed class PlayerInitWeaponConf : KeyAbleConf<int>
{
    public int BackpackItemId;

    /// <summary>The currency, an <see cref="ItemConf"/> code.</summary>
    public int BuyItemId;

    public int BuyPrice;

    public override int GetConfKey() => BackpackItemId;
}

public sealed class PlayerInitWeaponConfTable : ConfTable<PlayerInitWeaponConfTable, int, PlayerInitWeaponConf>;
