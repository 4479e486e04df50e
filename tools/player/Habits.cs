namespace Pip.Tools;

/// <summary>What a player does with all that he has got. The search for the strongest way varies just these.</summary>
public sealed record Habits
{
    /// <summary>What the points of the adverts go to: he saves up for the first that he lacks. After all of them, it is diamonds.</summary>
    public int[] Packs { get; init; } =
    [
        PayItemConf.StarterPackage, PayItemConf.ProPackage, PayItemConf.BattlePass, PayItemConf.PayDiamond3, PayItemConf.MagicMeteorPackage,
        PayItemConf.ExclusiveEquipPackage,
    ];

    /// <summary>What the diamonds go to, in this order. He saves up for gear and for a hero.</summary>
    public DiamondUse[] Diamonds { get; init; } = [DiamondUse.Gear, DiamondUse.Hero, DiamondUse.Cards];

    /// <summary>After so many he comes back on the next day, which has gifts of its own.</summary>
    public int RunsADay { get; init; } = 4;

    /// <summary>The hero whom he wants to play.</summary>
    public required int Hero { get; init; }

    /// <summary>Whether each hero who joins comes along for a stage.</summary>
    public bool TriesNewcomers { get; init; }

    /// <summary>
    /// What he wants to begin every run with, first of all what is dearest to him. He packs of it what he has ever held, and raises
    /// it in this order, all to one level before any to the next.
    /// </summary>
    public required Keepsake[] Gear { get; init; }

    /// <summary>What he buys from the trader and packs until he has held enough of that.</summary>
    public int Stopgap { get; init; }

    /// <summary>What the notes of a run go to.</summary>
    public Thrift Thrift { get; init; } = new();

    /// <summary>How he values what each page of the training adds: attack, defence, and what brings money or room.</summary>
    public float[] Pages { get; init; } = [1, 2, 2];

    /// <summary>How many times as much he makes of the page that would have saved the last run.</summary>
    public float Regret { get; init; } = 2;

    /// <summary>A star or a level of his hero may cost this share of his coins.</summary>
    public float HerosShare { get; init; } = .5f;

    /// <summary>Each player has a taste of his own.</summary>
    public static Habits Of(int seed)
    {
        var (heroes, wares, weapons) = (HeroRoster.InOrder, PlayerInitWeaponConfTable.Instance.List, Weapons);
        return new()
        {
            Hero = heroes[seed % heroes.Count].Code,
            Gear = [new(wares[seed % wares.Count].BackpackItemId), new(weapons[seed / 2 % weapons.Count])],
        };
    }

    /// <summary>Those that everybody has.</summary>
    static List<int> Weapons =>
    [
        .. ConstConfTable.GetInts(ConstConf.BackpackStageRerollBaseItems)
            .Where(item => BackpackItemConfUtil.IsWeapon(BackpackItemConfTable.Instance.Dict[item])),
    ];
}

/// <summary>An item that lies in the pack when a run begins.</summary>
/// <param name="Item">Its first level.</param>
/// <param name="Level">The highest that he raises it to.</param>
public sealed record Keepsake(int Item, int Level = 3);

/// <summary>How a player keeps the notes of a run together, and what he makes of the things that they buy.</summary>
public sealed record Thrift
{
    /// <summary>What he pays for a fresh draw at most, while there is still a cart to come.</summary>
    public int DearestDraw { get; init; } = 5;

    /// <summary>The share of a run's days during which he buys nothing.</summary>
    public float Patience { get; init; }

    /// <summary>How much more he makes of life than of damage.</summary>
    public float Caution { get; init; } = 1;

    /// <summary>What a note of a battle's income is worth to him.</summary>
    public float WorthOfNote { get; init; } = .01f;

    /// <summary>Whether he thinks of every night to come, and of more than one portion of a dish.</summary>
    public bool LooksAhead { get; init; }

    /// <summary>For how long he expects poison or fire to eat into a monster. A boss suffers longer than most.</summary>
    public float FesterSeconds { get; init; } = 5;
}

public enum DiamondUse
{
    Gear,
    Hero,
    Cards,
    Coins,
}
