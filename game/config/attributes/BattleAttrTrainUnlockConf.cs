namespace zolm.confapi;

/// <summary>A step that opens more attributes of a training group; step 0 is open from the start.</summary>
public sealed class BattleAttrTrainUnlockConf : KeyAbleConf<BattleAttrTrainUnlockConfKey>
{
    public int TrainAttrGroup;
    public int UnlockLevel;

    /// <summary>Shown as written while this step is the next.</summary>
    public string Description = "";

    /// <summary>In coins.</summary>
    public int UnlockPrice;

    /// <summary><see cref="BattleAttr"/> codes, in the order of the panel.</summary>
    public int[] UnlockOpenAttrs = [];

    public override BattleAttrTrainUnlockConfKey GetConfKey() => new(TrainAttrGroup, UnlockLevel);
}

public readonly record struct BattleAttrTrainUnlockConfKey(int TrainAttrGroup, int UnlockLevel)
{
    public override int GetHashCode() => ConfKey.Hash(TrainAttrGroup, UnlockLevel);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class BattleAttrTrainUnlockConfTable
    : ConfTable<BattleAttrTrainUnlockConfTable, BattleAttrTrainUnlockConfKey, BattleAttrTrainUnlockConf>
{
    public BattleAttrTrainUnlockConf? GetRecord(int trainAttrGroup, int unlockLevel) => GetRecord(new(trainAttrGroup, unlockLevel));
}
