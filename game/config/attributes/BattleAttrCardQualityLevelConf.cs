namespace zolm.confapi;

/// <summary>The copies that a card of one quality needs for one level.</summary>
public sealed class BattleAttrCardQualityLevelConf : KeyAbleConf<BattleAttrCardQualityLevelConfKey>
{
    public int Quality;
    public int Level;

    /// <summary>On top of the copies for the levels below.</summary>
    public int NeedCardsNum;

    public override BattleAttrCardQualityLevelConfKey GetConfKey() => new(Quality, Level);
}

public readonly record struct BattleAttrCardQualityLevelConfKey(int Quality, int Level)
{
    public override int GetHashCode() => ConfKey.Hash(Quality, Level);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class BattleAttrCardQualityLevelConfTable
    : ConfTable<BattleAttrCardQualityLevelConfTable, BattleAttrCardQualityLevelConfKey, BattleAttrCardQualityLevelConf>
{
    public BattleAttrCardQualityLevelConf? GetRecord(int quality, int level) => GetRecord(new(quality, level));
}
