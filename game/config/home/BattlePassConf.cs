namespace zolm.confapi;

/// <summary>A level of the battle pass; the rows ascend by stage.</summary>
public sealed class BattlePassConf : KeyAbleConf<int>
{
    public int Id;

    /// <summary>The main stage from which its rewards can be claimed.</summary>
    public int DisplayMainStageLevel;

    /// <summary>When set, the free reward is this feature.</summary>
    public string BasicToOpenNewFunction = "";

    /// <summary>Else, when set, the free reward is this backpack item.</summary>
    public string BasicOpenBackpackItem = "";

    /// <summary>Else these rewards, of which the first is shown.</summary>
    public string[] BasicFreeReward = [];

    /// <summary>1: the free reward asks for an advert.</summary>
    public int BasicNeedAdv;

    /// <summary>The rewards of the bought track, of which the first is shown.</summary>
    public string[] GoldenPathReward = [];

    public override int GetConfKey() => Id;
}

public sealed class BattlePassConfTable : ConfTable<BattlePassConfTable, int, BattlePassConf>;
