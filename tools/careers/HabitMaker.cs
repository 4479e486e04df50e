/*
 * Draws random sets of habits and crosses them into new ones. Both public ways end in the private
 * Mix, which picks habit by habit between two parents and a fresh set of whims. One dice serves
 * all draws, in the order in which they are written, so moving a draw changes what a seed gives.
 */
namespace Pip.Tools;

/// <summary>Makes up ways to play, and mixes them.</summary>
sealed class HabitMaker(Random dice)
{
    const float ShareOfNews = .1f;
    const float ShareOfWhims = .35f;

    static int MostPockets => 1 + ConstConfTable.GetInts(ConstConf.BackpackEquipSlotUnLockPrice).Length;

    static readonly int[] Packs =
    [
        PayItemConf.StarterPackage, PayItemConf.ProPackage, PayItemConf.BattlePass, PayItemConf.MagicMeteorPackage,
        PayItemConf.ExclusiveEquipPackage, PayItemConf.NoAdsPackage, PayItemConf.PayDiamond2, PayItemConf.PayDiamond3,
        PayItemConf.PayDiamond4,
    ];

    readonly List<int> chains = Chains();

    /// <summary>A sensible player who does some things in a way of his own. Among fools, nobody could tell what helps.</summary>
    public Habits Draw()
    {
        var usual = new Habits { Hero = HeroRoster.InOrder[0].Code, Gear = [] };
        var whims = DrawWhims();
        // The usual set is both parents here, so a mixed habit stays usual with a chance of .65.
        // Its gear is empty, so gear comes from the whims alone, as does the stopgap.
        return Mix(usual, usual, whims, ShareOfWhims) with { Gear = whims.Gear, Stopgap = whims.Stopgap };
    }

    /// <summary>Each habit is of one parent or the other, and now and then a new one.</summary>
    public Habits Mix(Habits one, Habits other) => Mix(one, other, DrawWhims(), ShareOfNews);

    /// <summary>
    /// A value listed twice weighs double: [1, 2, 3, 3] gives 3 half the time. The upper bound of
    /// Next is exclusive, so gear holds from 2 to MostPockets items.
    /// </summary>
    Habits DrawWhims() => new()
    {
        Packs = Shuffled(Packs),
        Diamonds = Shuffled(Enum.GetValues<DiamondUse>()),
        RunsADay = 1, // every day has its gifts
        Hero = OneOf(HeroRoster.InOrder).Code,
        TriesNewcomers = dice.Next(2) == 0,
        Gear = [.. Shuffled(chains)[..dice.Next(2, MostPockets + 1)].Select(item => new Keepsake(item, OneOf([1, 2, 3, 3])))],
        Stopgap = OneOf(PlayerInitWeaponConfTable.Instance.List).BackpackItemId,
        Thrift = new()
        {
            DearestDraw = OneOf([0, 5, 10, 20]),
            Patience = OneOf([0, 0, .4f, .7f]),
            Caution = OneOf([.5f, 1, 2]),
            WorthOfNote = OneOf([0, .01f, .03f]),
            LooksAhead = dice.Next(2) == 0,
            FesterSeconds = OneOf([5f, 10, 20]),
        },
        Pages = [OneOf([.3f, 1, 3]), OneOf([.3f, 1, 3]), OneOf([.1f, .3f, 1, 3])],
        Regret = OneOf([1f, 2, 4]),
        HerosShare = OneOf([0, .1f, .2f, .5f]),
    };

    Habits Mix(Habits one, Habits other, Habits news, float shareOfNews)
    {
        return new()
        {
            Packs = Parent().Packs,
            Diamonds = Parent().Diamonds,
            RunsADay = news.RunsADay,
            Hero = Parent().Hero,
            TriesNewcomers = Parent().TriesNewcomers,
            Gear = MixedGear(),
            Stopgap = Parent().Stopgap,
            Thrift = Parent().Thrift,
            Pages = Parent().Pages,
            Regret = Parent().Regret,
            HerosShare = Parent().HerosShare,
        };

        // The best items of two ways may be better together than either's own.
        Keepsake[] MixedGear()
        {
            // Both picks may hit the same set, whose items then count once. Shuffling first lets
            // chance decide which keepsake stays when an item comes twice, and which ones the cut
            // below drops.
            var gear = Shuffled([.. Parent().Gear, .. Parent().Gear]).DistinctBy(keepsake => keepsake.Item).ToArray();
            return gear[..Math.Min(gear.Length, MostPockets)];
        }

        // Rolled anew at each call. With a share of .1, news comes up in 10 % of cases and each
        // parent in 45 %.
        Habits Parent() => dice.NextSingle() < shareOfNews ? news : dice.Next(2) == 0 ? one : other;
    }

    static List<int> Chains()
    {
        List<int> chains = [];
        BackpackItemConfUtil.SinkAllLevel1BackpackItems(chains);
        return chains;
    }

    /// <summary>
    /// An empty list throws.
    /// </summary>
    public T OneOf<T>(IReadOnlyList<T> choices) => choices[dice.Next(choices.Count)];

    /// <summary>
    /// Shuffles a copy, so the shared Packs and chains keep their order.
    /// </summary>
    T[] Shuffled<T>(IEnumerable<T> things)
    {
        T[] shuffled = [.. things];
        dice.Shuffle(shuffled);
        return shuffled;
    }
}
