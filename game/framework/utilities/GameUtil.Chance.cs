namespace Velk.Util;

public static partial class GameUtil
{
    public const int ODDS_PRECISION = 1000;

    public static int RandomSeed { get; private set; }

    /// <summary>The game's chance test. Between 0 and 1 it succeeds once more than its share of a thousand: 0.5 in 501 draws.</summary>
    public static bool odds(float odds) => odds >= 1 || (odds > 0 && (int)(odds * ODDS_PRECISION) >= Chance.Range(0, ODDS_PRECISION));

    /// <summary>Shuffles in place.</summary>
    public static void RandomList<T>(IList<T>? originalList)
    {
        if (originalList == null) return;
        for (var left = originalList.Count; left > 1; left--) Swap(originalList, Chance.Range(0, left), left - 1);
    }

    /// <summary>Swaps every item with a random one, in place. <see cref="RandomList"/> is the fairer shuffle.</summary>
    public static List<T>? RandomListString<T>(List<T>? list)
    {
        if (list is not { Count: > 1 }) return list;
        for (var i = 0; i < list.Count; i++) Swap(list, i, Chance.Range(0, list.Count));
        return list;
    }

    /// <summary>The first call picks a seed from the clock; each later one seeds the shared generator with the next number.</summary>
    public static void UpdateRandomSeed()
    {
        if (RandomSeed == 0) RandomSeed = Time.Now.Millisecond;
        else Chance.Seed(++RandomSeed);
    }

    /// <summary>A point of a ring around the centre, in x and y.</summary>
    public static Vector3 RandomVec3(Vector3 center, float minRange, float maxRange)
    {
        var radius = Chance.Range(minRange, maxRange);
        var (sin, cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        return center + new Vector3(sin, cos, 0) * radius;
    }

    /// <summary>A point of a square around the centre, in x and y.</summary>
    public static Vector3 RandomVec3(Vector3 center, float range) =>
        center + new Vector3(Chance.Range(-range, range), Chance.Range(-range, range), 0);

    /// <summary>A number of the range, with a random sign.</summary>
    public static float DirRange(float minRange, float maxRange)
    {
        UpdateRandomSeed();
        var size = Chance.Range(minRange, maxRange);
        UpdateRandomSeed();
        return Chance.Range(-1f, 1f) < 0 ? -size : size;
    }

    static void Swap<T>(IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);
}
