namespace Pip.Tools;

/// <summary>The kinds of pack that Help recommends.</summary>
public enum Lineup
{
    Attack,
    Crits,
    Drain,
    Poison,
    Control,
}

public static class Lineups
{
    /// <summary>The first levels of the items that Help names for it.</summary>
    public static int[] CoreOf(Lineup lineup) => lineup switch
    {
        Lineup.Attack => [401, 416],
        Lineup.Crits => [413, 407],
        Lineup.Drain => [404],
        Lineup.Poison => [304, 504, 307],
        _ => [301, 125],
    };
}
