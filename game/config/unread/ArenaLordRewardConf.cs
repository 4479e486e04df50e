namespace zolm.confapi;

/// <summary>The rewards for a band of arena places.</summary>
public sealed class ArenaLordRewardConf : KeyAbleConf<int>
{
    public int Code;
    public int LowRank;
    public int HighRank;
    public string[] MailRewards = [];

    public override int GetConfKey() => Code;
}

public sealed class ArenaLordRewardConfTable : ConfTable<ArenaLordRewardConfTable, int, ArenaLordRewardConf>;
