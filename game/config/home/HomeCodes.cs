/*
 * Gives fixed numbers to payment kinds, activities and rankings; none of the enums names 0, so an
 * unset field such as PayItemConf.PayCostType matches no member.
 */
namespace zolm.confapi;

/// <summary>What an offer is paid with.</summary>
public enum PayCostType
{
    RealMoney = 1,
    Diamond = 2,
    Adv = 3,
    Coin = 4,
    /// <summary>
    /// In the advert-only edition these replace RealMoney, with the amount taken from
    /// PayItemConf.AdvPointPrice.
    /// </summary>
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
