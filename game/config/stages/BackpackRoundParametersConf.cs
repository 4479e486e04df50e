namespace zolm.confapi;

/// <summary>What happens in the night after a day's battle.</summary>
public sealed class BackpackRoundParametersConf : KeyAbleConf<int>
{
    public int Round;

    /// <summary>Run one after another; the first also picks the icon of the day's mission bar.</summary>
    public BattleRoundEventType[] RoundEndEvent = [];

    // Part of the file's form, but without effect on the game.
    public string LitterMonsterExecuteEvent = "";
    public string EliteMonsterExecuteEvent = "";
    public string BossMonsterExecuteEvent = "";

    public override int GetConfKey() => Round;
}

public sealed class BackpackRoundParametersConfTable : ConfTable<BackpackRoundParametersConfTable, int, BackpackRoundParametersConf>;
