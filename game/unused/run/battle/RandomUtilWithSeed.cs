#pragma warning disable RS0030 // A generator of its own is the whole point of this class.
namespace Zolm.Logic.Ui.Battle;

/// <summary>A stream of chance of its own, seeded from the wall clock, for the luck of the night's events.</summary>
public sealed class RandomUtilWithSeed
{
    public const int ODDS_PRECISION = 1000;

    static readonly PerWorld<RandomUtilWithSeed> eventLuckyRandom = new(() => new());
    static readonly PerWorld<RandomUtilWithSeed> eventUnLuckyRateRandom = new(() => new());
    static readonly PerWorld<RandomUtilWithSeed> eventFunctionRateRandom = new(() => new());

    readonly Random random = new(Time.Now.Millisecond);

    public static RandomUtilWithSeed EventLuckyRandom => eventLuckyRandom.Value;

    public static RandomUtilWithSeed EventUnLuckyRateRandom => eventUnLuckyRateRandom.Value;

    public static RandomUtilWithSeed EventFunctionRateRandom => eventFunctionRateRandom.Value;

    public int Next(int min, int maxExclude) => random.Next(min, maxExclude);

    public float Next(float min, float max) => (float)((max - min) * random.NextDouble() + min);

    /// <inheritdoc cref="GameUtil.odds"/>
    public bool odds(float odds) => odds >= 1 || (odds > 0 && GameUtil.Whole(odds * ODDS_PRECISION) >= Next(0, ODDS_PRECISION));
}
