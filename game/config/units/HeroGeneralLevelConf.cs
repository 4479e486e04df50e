namespace zolm.confapi;

/// <summary>The cost and the gain of reaching a level, the same for all heroes.</summary>
public sealed class HeroGeneralLevelConf : KeyAbleConf<int>
{
    public int Level;

    /// <summary>Paid in the hero's <see cref="HeroConf.FragmentItemId"/>.</summary>
    public int CostSelfCardFragment;

    public int CostGold;

    /// <summary>In whole numbers.</summary>
    public AttrBonus<PlayerBackpackAttr>[] AddPlayerAttrs = [];

    // Part of the file's form, but without effect on the game.
    public int GotExp;

    public override int GetConfKey() => Level;
}

public sealed class HeroGeneralLevelConfTable : ConfTable<HeroGeneralLevelConfTable, int, HeroGeneralLevelConf>;
