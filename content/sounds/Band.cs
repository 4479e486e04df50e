namespace Pip.Content.Sounds;

/// <summary>The instruments. All of the game's sounds are played on these, in F major, so that any two go together.</summary>
static class Band
{
    /// <summary>Its bars are carved so that the overtones lie at 4 and 10 times the pitch; the last one is the mallet's knock.</summary>
    public static readonly Struck Marimba = new((1, 1, .24), (4, .32, .06), (10, .1, .018), (2.6, .14, .008))
    {
        Release = .7,
        Edge = .3,
    };

    public static readonly Struck Celesta = new((1, 1, .7), (2, .2, .35), (3, .1, .25), (4, .2, .16), (6.3, .16, .06))
    {
        Release = 1.2,
        Edge = .5,
    };

    /// <summary>Its doubled tones beat against each other, which is the shimmer.</summary>
    public static readonly Struck Bell = new((1, .7, .4), (1.002, .3, .5), (2, .35, .25), (2.76, .25, .12), (5.4, .1, .04), (8.9, .12, .05))
    {
        Release = 1.1,
        Edge = .3,
    };

    public static readonly Struck Strings = Plucked(harmonics: 16, place: .19, seconds: .4) with { Release = .16, Edge = 1.5 };

    /// <summary>Rich enough in harmonics to be heard from a laptop.</summary>
    public static readonly Struck Bass = Plucked(harmonics: 9, place: .23, seconds: .32) with { Attack = .005, Release = .14 };

    /// <summary>A pipe that is closed at one end has hardly any even harmonics.</summary>
    public static readonly Blown Clarinet = new(.6, .03, .42, .05, .27, .05, .15, .03, .07) { Attack = .035, Release = .07 };

    public static readonly Struck Wood = new((1, 1, .018), (1.58, .45, .011), (2.57, .4, .007), (4.1, .2, .004))
    {
        Attack = .0008,
        Edge = .35,
    };

    public static readonly Struck Drum = new((1, 1, .06), (1.59, .45, .04), (2.14, .35, .03), (3.5, .25, .014), (5.9, .15, .007))
    {
        Bend = .5,
        Release = .35,
        Edge = .2,
    };

    public static readonly Rustle Cloth = new(Seconds: .025);
    public static readonly Rustle Shaker = new(Seconds: .03) { Attack = .012, Hisses = true };

    /// <summary>Two small cymbals: closed, and for a moment open.</summary>
    public static readonly Rustle Hat = new(Seconds: .02) { Attack = .0008, Hisses = true };

    public static readonly Rustle OpenHat = new(Seconds: .12) { Attack = .0008, Release = .2, Hisses = true };
    public static readonly Rustle Breeze = new(Seconds: .022) { Attack = .012 };
    public static readonly Rustle Paper = new(Seconds: .09) { Attack = .04, Release = .2 };

    // A string lacks the harmonics that have a node where it is plucked, and loses its high ones first.
    static Struck Plucked(int harmonics, double place, double seconds) => new(
    [
        .. Enumerable.Range(1, harmonics)
            .Select(n => ((double)n, 1.3 * Math.Sin(n * Math.PI * place) / Math.Pow(n, 1.15), seconds / (.6 + .4 * n))),
    ]);
}
