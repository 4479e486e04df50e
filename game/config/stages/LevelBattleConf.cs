namespace zolm.confapi;

/// <summary>A level within a run; the rows count from 1 without gaps.</summary>
public sealed class LevelBattleConf : KeyAbleConf<int>
{
    public int Level;

    /// <summary>Spent to rise from this level to the next.</summary>
    public long Exp;

    public override int GetConfKey() => Level;
}

public sealed class LevelBattleConfTable : ConfTable<LevelBattleConfTable, int, LevelBattleConf>;
