namespace Pip.Tools;

/// <summary>The kinds of player that the tables are tuned for. All but the modest and the idle one take what adverts give.</summary>
public enum Temper
{
    /// <summary>Merges, packs the best, heeds the advice after a lost run, takes all that is free, and spends all at home.</summary>
    Careful,

    /// <summary>As careful, but refuses every advert, and takes no gifts.</summary>
    Modest,

    /// <summary>Places what fits, picks at random, opens the chests and buys the cheapest training.</summary>
    Careless,

    /// <summary>Careful at home. Before each run a toss decides whether he plays it with care, or as the careless one does.</summary>
    Mixed,

    /// <summary>Careful, and sets his heart on one of the lineups that Help recommends.</summary>
    Devoted,

    /// <summary>Places nothing and buys nothing.</summary>
    Idle,
}
