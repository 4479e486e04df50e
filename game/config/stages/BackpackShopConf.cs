namespace zolm.confapi;

/// <summary>How likely each quality is when an item is drawn on one day at one place.</summary>
public sealed class BackpackShopConf : KeyAbleConf<BackpackShopConfKey>
{
    public int RoundId;

    /// <summary>A <see cref="BackpackItemRefreshDropPosType"/>.</summary>
    public int DropPosType;

    /// <summary>Draw weight, shown as a percentage; so are <see cref="Epic"/> and <see cref="Legendary"/>.</summary>
    public int Rare;

    public int Epic;
    public int Legendary;

    /// <summary>Shown as a percentage but never drawn; so are <see cref="Godly"/> and <see cref="Special"/>.</summary>
    public int Common;

    public int Godly;
    public int Special;

    /// <summary>How many unique items the player may own on this day.</summary>
    public int MaxOwnUniqueItems;

    /// <summary>What a new run starts with, like <see cref="Health"/> and <see cref="Stamina"/>; only row (1, 0) counts.</summary>
    public int Gold;

    public int Health;
    public int Stamina;

    // Part of the file's form, but without effect on the game.
    public int AddExtraTryLifeOnEnterShop;

    public override BackpackShopConfKey GetConfKey() => new(RoundId, DropPosType);
}

public readonly record struct BackpackShopConfKey(int RoundId, int DropPosType)
{
    public override int GetHashCode() => ConfKey.Hash(RoundId, DropPosType);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class BackpackShopConfTable : ConfTable<BackpackShopConfTable, BackpackShopConfKey, BackpackShopConf>
{
    public BackpackShopConf? GetRecord(int roundId, int dropPosType) => GetRecord(new(roundId, dropPosType));
}
