namespace zolm.confapi;

/// <summary>The cost and the gain of one hero's reaching a star.</summary>
public sealed class HeroStarLevelConf : KeyAbleConf<HeroStarLevelConfKey>
{
    public int HeroCode;
    public int StarLevel;

    /// <summary>Copies of the hero's card.</summary>
    public int CostSelfCard;

    public int CostGold;

    public AttrBonus<PlayerBackpackAttr>[] AddPlayerAttrs = [];

    // Part of the file's form, but without effect on the game.
    public int GotExp;

    public override HeroStarLevelConfKey GetConfKey() => new(HeroCode, StarLevel);
}

public readonly record struct HeroStarLevelConfKey(int HeroCode, int StarLevel)
{
    public override int GetHashCode() => ConfKey.Hash(HeroCode, StarLevel);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class HeroStarLevelConfTable : ConfTable<HeroStarLevelConfTable, HeroStarLevelConfKey, HeroStarLevelConf>
{
    public HeroStarLevelConf? GetRecord(int heroCode, int starLevel) => GetRecord(new(heroCode, starLevel));
}
