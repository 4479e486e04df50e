namespace zolm.confapi;

/// <summary>A computer opponent.</summary>
public sealed class BackpackBotConf : KeyAbleConf<string>
{
    public string StageId = "";
    public int[] BattleRound = [];
    public string BattleMode = "";

    public override string GetConfKey() => StageId;
}

public sealed class BackpackBotConfTable : ConfTable<BackpackBotConfTable, string, BackpackBotConf>;
