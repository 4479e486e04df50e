namespace zolm.confapi;

/// <summary>What an offer is paid with.</summary>
public enum PayCostType
{
    RealMoney = 1,
    Diamond = 2,
    Adv = 3,
    Coin = 4,
    AdvPoint = 5,
}

/// <summary>The kinds of activity.</summary>
public enum ActivityType
{
    CheckIn = 1,
    DoubleCups = 2,
    SeasonArena = 3,
    AccumulativePayDiamond = 4,
    AccumulativeConsumeDiamond = 5,
    AccumulativeLotteryTicketCount = 6,
    DuiHuanMa = 7,
    DuiHuan = 8,
    LimitLottery = 9,
    SinglePayDiamond = 10,
    FirstPay = 11,
    BattlePerfectChallenge = 12,
}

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

/// <summary>What a ranking compares.</summary>
public enum RankType
{
    AchievePoint = 1,
    Fc = 2,
    BestHero = 3,
    MapSize = 4,
    StatueLevel = 5,
    MysteryScore = 6,
    PveStage = 7,
    Expedition = 8,
}
