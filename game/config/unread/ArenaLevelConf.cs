namespace zolm.confapi;

/// <summary>A rank of the arena.</summary>
public sealed class ArenaLevelConf : KeyAbleConf<int>
{
    public int Level;
    public string Name = "";
    public int NeedPoints;
    public string Icon = "";
    public string[] Rewards = [];

    public override int GetConfKey() => Level;
}

public sealed class ArenaLevelConfTable : ConfTable<ArenaLevelConfTable, int, ArenaLevelConf>;
