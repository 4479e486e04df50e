/*
 * Describes a family of events as a row found by its Id, and names the ids that
 * BattleEventConf.EventCategory can refer to.
 */
namespace zolm.confapi;

/// <summary>A family of events.</summary>
public sealed class BattleEventCategoryConf : KeyAbleConf<int>
{
    /// <summary>
    /// 0 is also what an int field holds when unset, so an event whose EventCategory is left out
    /// counts as Building.
    /// </summary>
    public const int Building = 0;
    public const int SummonHero = 1;
    public const int SummonPet = 2;
    public const int SummonActiveSkill = 3;
    public const int AddPlayerAttrsBuff = 8;
    public const int MonsterComing = 9;
    public const int BattleReward = 10;
    public const int Empty = 44;

    public int Id;

    // Part of the file's form, but without effect on the game.
    public string NameCode = "";
    public string Desc = "";
    public int MinMainChapterLevel;
    public int MinRound;
    public int Weight;

    public override int GetConfKey() => Id;
}

public sealed class BattleEventCategoryConfTable : ConfTable<BattleEventCategoryConfTable, int, BattleEventCategoryConf>;
