namespace zolm.confapi;

/// <summary>What opens a feature.</summary>
public enum NewFunctionOpenType
{
    ManuallySpecialOpen = 0,
    MainStageProgress = 1,
}

/// <summary>What a task asks for.</summary>
public enum BackpackTaskConditionType
{
    UnRankedRoundContinueWin = 1,
    UnRankedFinalRoundWin = 2,
    RankedRoundContinueWin = 3,
    RankedFinalRoundWin = 4,
    RankPointReach = 5,
    PerfectWin = 6,
}

/// <summary>How often a task comes.</summary>
public enum TaskType
{
    Daily = 0,
    Weekly = 1,
    Achievement = 2,
    MainLine = 3,
}

/// <summary>How far a task has got.</summary>
public enum TaskStateStatus
{
    NotGoing = 0,
    OnGoing = 1,
    Finished = 2,
    Claimed = 3,
}
