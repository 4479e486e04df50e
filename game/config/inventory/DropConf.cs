namespace zolm.confapi;

/// <summary>A package that opens into other rewards when it is granted.</summary>
public sealed class DropConf : KeyAbleConf<int>
{
    public int DropId;
    public ItemDropType DropType;

    /// <summary>Rewards, "category:id:count"; a count "a-b" is drawn from a up to, but without, b.</summary>
    public string[] Drops = [];

    // Part of the file's form, but without effect on the game.
    public string Description = "";
    public string Comments = "";

    public override int GetConfKey() => DropId;
}

public sealed class DropConfTable : ConfTable<DropConfTable, int, DropConf>;
