namespace zolm.confapi;

/// <summary>Something that can happen between two battles.</summary>
public sealed class BattleEventConf : KeyAbleConf<string>
{
    public string Id = "";

    /// <summary>Shown as written.</summary>
    public string Desc = "";

    /// <summary>The picture's whole path, without ".png".</summary>
    public string Icon = "";

    /// <summary>A <see cref="BattleEventCategoryConf"/> id.</summary>
    public int EventCategory;

    /// <summary>Weight within its category.</summary>
    public int Weight;

    public EventLuckyType EventLuckyVal;

    /// <summary>The chance from 0 to 1 that it works.</summary>
    public float EventOdds;

    /// <summary>The skill run first, as the price; empty for none.</summary>
    public string EventCostSkills = "";

    /// <summary>Actions in order, each an <see cref="EventButtonLogicType"/> and its arguments joined by ":".</summary>
    public string[] EventActionLogic = [];

    /// <summary>A building event needs a free slot, or a building of this kind that can rise.</summary>
    public string CheckBuildUpgradable = "";

    /// <summary>A building event needs a building of another kind than this.</summary>
    public string CheckBuildReplacable = "";

    // Part of the file's form, but without effect on the game.
    public int MinBattlePhaseCond;
    public int MinRoundCond;
    public string CheckBagEnable = "";

    public override string GetConfKey() => Id;
}

public sealed class BattleEventConfTable : ConfTable<BattleEventConfTable, string, BattleEventConf>;
