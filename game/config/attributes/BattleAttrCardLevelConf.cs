namespace zolm.confapi;

/// <summary>What a card gives at one level; the card's panel lists the levels in file order.</summary>
public sealed class BattleAttrCardLevelConf : KeyAbleConf<BattleAttrCardLevelConfKey>
{
    public int AttrId;
    public int Level;

    /// <summary>The whole value: the levels below do not add to it.</summary>
    public float AttrValOfThisLevel;

    public override BattleAttrCardLevelConfKey GetConfKey() => new(AttrId, Level);
}

public readonly record struct BattleAttrCardLevelConfKey(int AttrId, int Level)
{
    public override int GetHashCode() => ConfKey.Hash(AttrId, Level);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class BattleAttrCardLevelConfTable
    : ConfTable<BattleAttrCardLevelConfTable, BattleAttrCardLevelConfKey, BattleAttrCardLevelConf>
{
    public BattleAttrCardLevelConf? GetRecord(int attrId, int level) => GetRecord(new(attrId, level));
}
