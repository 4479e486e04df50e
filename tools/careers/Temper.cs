namespace Pip.Tools;

/// <summary>The kinds of player that the tables are tuned for.</summary>
public enum Temper
{
    /// <summary>Merges, packs the best, heeds the advice after a lost run, and spends all at home. Watches no adverts.</summary>
    Careful,

    /// <summary>As careful, and watches adverts for supplies, revivals and doubled prizes.</summary>
    Keen,

    /// <summary>Places what fits, picks at random, opens the chests and buys the cheapest training.</summary>
    Careless,

    /// <summary>Careful at home. Before each run a toss decides whether he plays it with care, or as the careless one does.</summary>
    Mixed,

    /// <summary>Careful, and sets his heart on one of the lineups that Help recommends.</summary>
    Devoted,

    /// <summary>Places nothing and buys nothing.</summary>
    Idle,
}
