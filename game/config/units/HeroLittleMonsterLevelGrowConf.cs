namespace zolm.confapi;

/// <summary>A monster's numbers at one level; a 0 keeps the unit's own, and a missing level takes the highest row.</summary>
public sealed class HeroLittleMonsterLevelGrowConf : KeyAbleConf<HeroLittleMonsterLevelGrowConfKey>
{
    public int HeroMonsterCode;
    public int Level;
    public int Shield;
    public int Hp;
    public int Damage;
    public int Defense;

    /// <summary>In percent.</summary>
    public int Dodge;

    // Part of the file's form, but without effect on the game.
    public string Name = "";

    public override HeroLittleMonsterLevelGrowConfKey GetConfKey() => new(HeroMonsterCode, Level);
}

public readonly record struct HeroLittleMonsterLevelGrowConfKey(int HeroMonsterCode, int Level)
{
    public override int GetHashCode() => ConfKey.Hash(HeroMonsterCode, Level);

    public override string ToString() => ConfJson.Write(this);
}

public sealed class HeroLittleMonsterLevelGrowConfTable
    : ConfTable<HeroLittleMonsterLevelGrowConfTable, HeroLittleMonsterLevelGrowConfKey, HeroLittleMonsterLevelGrowConf>
{
    public HeroLittleMonsterLevelGrowConf? GetRecord(int heroMonsterCode, int level) => GetRecord(new(heroMonsterCode, level));
}
