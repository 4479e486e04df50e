namespace zolm.confapi;

/// <summary>The items that a computer opponent gets, day by day.</summary>
public sealed class BackpackBotStageRoundConf : KeyAbleConf<int>
{
    public int StageCode;
    public int RoundGenItems1;
    public int RoundGenItems2;
    public int RoundGenItems3;
    public int RoundGenItems4;
    public int RoundGenItems5;
    public int RoundGenItems6;
    public int RoundGenItems7;
    public int RoundGenItems8;
    public int RoundGenItems9;
    public int RoundGenItems10;

    public override int GetConfKey() => StageCode;
}

public sealed class BackpackBotStageRoundConfTable : ConfTable<BackpackBotStageRoundConfTable, int, BackpackBotStageRoundConf>;
