namespace zolm.confapi;

/// <summary>One level of training for one attribute.</summary>
public sealed class BattleAttrTrainConf : KeyAbleConf<BattleAttrTrainConfKey>
{
    /// <summary>A <see cref="BattleAttr"/>.</summary>
    public int TrainAttrId;

    public int Level;

    /// <summary>Coins to get here from the level below.</summary>
    public int TrainCoinPrice;

    /// <summary>Added to what the levels below give.</summary>
    public float AttrAddDeltaVal;

    public override BattleAttrTrainConfKey GetConfKey() => new(TrainAttrId, Level);
}

public readonly record struct BattleAttrTrainConfKey(int TrainAttrId, int Level)
{
    public override int GetHashCode() => ConfKey.Hash(TrainAttrId, Level);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class BattleAttrTrainConfTable : ConfTable<BattleAttrTrainConfTable, BattleAttrTrainConfKey, BattleAttrTrainConf>
{
    public BattleAttrTrainConf? GetRecord(int trainAttrId, int level) => GetRecord(new(trainAttrId, level));
}
