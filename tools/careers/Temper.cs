namespace Pip.Tools;

/// <summary>The kinds of player that the tables are tuned for. None of them watches adverts.</summary>
public enum Temper
{
    /// <summary>Merges, fills the backpack with the best, and spends all at home.</summary>
    Careful,

    /// <summary>Places what fits, picks at random, opens the chests and buys the cheapest training.</summary>
    Careless,

    /// <summary>Places nothing and buys nothing.</summary>
    Idle,
}
