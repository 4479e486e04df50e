namespace zolm.confapi;

/// <summary>The line-up met on a day of the guided run.</summary>
public sealed class BackpackBattleModeNewUserGuideRoundConf : KeyAbleConf<int>
{
    public int Round;
    public string StageId = "";

    public override int GetConfKey() => Round;
}

public sealed class BackpackBattleModeNewUserGuideRoundConfTable
    : ConfTable<BackpackBattleModeNewUserGuideRoundConfTable, int, BackpackBattleModeNewUserGuideRoundConf>;
