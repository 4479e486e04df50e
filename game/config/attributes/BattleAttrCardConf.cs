namespace zolm.confapi;

/// <summary>A card that raises one battle attribute.</summary>
public sealed class BattleAttrCardConf : KeyAbleConf<int>
{
    /// <summary>A <see cref="BattleAttr"/>.</summary>
    public int AttrId;

    /// <summary>1 rare, 2 legendary, anything else common.</summary>
    public int Quality;

    public int DisplayOrder;

    /// <summary>Weight in the card lottery.</summary>
    public int Weight;

    // Part of the file's form, but without effect on the game.
    public string Desc = "";

    public override int GetConfKey() => AttrId;
}

public sealed class BattleAttrCardConfTable : ConfTable<BattleAttrCardConfTable, int, BattleAttrCardConf>;
