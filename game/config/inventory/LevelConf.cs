namespace zolm.confapi;

/// <summary>A level of the player's account; the rows count from 1 without gaps.</summary>
public sealed class LevelConf : KeyAbleConf<int>
{
    public int Level;

    /// <summary>Spent to rise from this level to the next.</summary>
    public long Exp;

    // Part of the file's form, but without effect on the game.
    public string[] AddPlayerAttrs = [];

    public override int GetConfKey() => Level;
}

public sealed class LevelConfTable : ConfTable<LevelConfTable, int, LevelConf>;
