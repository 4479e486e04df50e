namespace Pip.Tools;

/// <summary>Makes up ways to live at home, and mixes them.</summary>
sealed class HabitMaker(Random dice)
{
    const float ShareOfNews = .1f;

    static readonly int[] Packs =
    [
        PayItemConf.StarterPackage, PayItemConf.ProPackage, PayItemConf.BattlePass, PayItemConf.MagicMeteorPackage,
        PayItemConf.ExclusiveEquipPackage, PayItemConf.NoAdsPackage, PayItemConf.PayDiamond2, PayItemConf.PayDiamond3,
        PayItemConf.PayDiamond4,
    ];

    public Habits Draw() => new()
    {
        Packs = Shuffled(Packs),
        Diamonds = Shuffled(Enum.GetValues<DiamondUse>()),
        Hero = OneOf(HeroRoster.InOrder).Code,
        TriesNewcomers = dice.Next(2) == 0,
        Ware = OneOf(PlayerInitWeaponConfTable.Instance.List).BackpackItemId,
        Weapon = OneOf(Habits.Weapons),
        Pages = [OneOf([.3f, 1, 3]), OneOf([.3f, 1, 3]), OneOf([.1f, .3f, 1, 3])],
        Regret = OneOf([1f, 2, 4]),
        HerosShare = OneOf([0, .1f, .2f, .5f]),
    };

    /// <summary>Each habit is of one parent or the other, and now and then a new one.</summary>
    public Habits Mix(Habits one, Habits other)
    {
        var news = Draw();
        return new()
        {
            Packs = Parent().Packs,
            Diamonds = Parent().Diamonds,
            Hero = Parent().Hero,
            TriesNewcomers = Parent().TriesNewcomers,
            Ware = Parent().Ware,
            Weapon = Parent().Weapon,
            Pages = Parent().Pages,
            Regret = Parent().Regret,
            HerosShare = Parent().HerosShare,
        };

        Habits Parent() => dice.NextSingle() < ShareOfNews ? news : dice.Next(2) == 0 ? one : other;
    }

    public T OneOf<T>(IReadOnlyList<T> choices) => choices[dice.Next(choices.Count)];

    T[] Shuffled<T>(T[] things)
    {
        T[] shuffled = [.. things];
        dice.Shuffle(shuffled);
        return shuffled;
    }
}
