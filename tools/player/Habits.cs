namespace Pip.Tools;

/// <summary>What a player does at home with all that he has got. The search for the strongest way varies just these.</summary>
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

    /// <summary>The hero whom he wants to play.</summary>
    public required int Hero { get; init; }

    /// <summary>Whether each hero who joins comes along for a stage.</summary>
    public bool TriesNewcomers { get; init; }

    /// <summary>What the trader sells him for the start of every run, and the weapon beside it.</summary>
    public required int Ware { get; init; }

    public required int Weapon { get; init; }

    /// <summary>How he values what each page of the training adds: attack, defence, and what brings money or room.</summary>
    public float[] Pages { get; init; } = [1, 1, 1];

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
            Ware = wares[seed % wares.Count].BackpackItemId,
            Weapon = weapons[seed / 2 % weapons.Count],
        };
    }

    /// <summary>Those that everybody has.</summary>
    public static List<int> Weapons =>
    [
        .. ConstConfTable.GetInts(ConstConf.BackpackStageRerollBaseItems)
            .Where(item => BackpackItemConfTable.Instance.Dict[item].DamageVal > 0),
    ];
}

public enum DiamondUse
{
    Gear,
    Hero,
    Cards,
    Coins,
}
