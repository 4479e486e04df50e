namespace Zolm.Logic.Ui.Battle;

/// <summary>Finds the rows of buildings by their kind and level.</summary>
public static partial class BattleBuildingUtil
{
    static readonly PerWorld<Dictionary<(BuildingCategory Kind, int Level), HeroConf>> Rows = new(() => []);
    static readonly PerWorld<HeroConfTable?> Indexed = new();

    /// <summary>Indexes the table of units, once it is loaded, and again if an update has replaced it.</summary>
    public static void Init()
    {
        if (!HeroConfTable.IsLoaded || Indexed.Value == HeroConfTable.Instance) return;
        Indexed.Value = HeroConfTable.Instance;
        Rows.Value.Clear();
        foreach (var row in Indexed.Value.List)
            if (row.SubCategory == HeroCategory.Building) Rows.Value[(row.BuildingCategory, row.Level)] = row;
    }

    /// <summary>The kind that a skill's effect builds, raises or turns others into.</summary>
    public static BuildingCategory KindOf(SkillEffectConf effect) => (BuildingCategory)StringUtils.ToInt32(effect.EffectVal);

    /// <summary>0 for a kind without rows.</summary>
    public static int GetBuildingMaxLevel(BuildingCategory buildingCategory)
    {
        Init();
        return Rows.Value.Keys.Where(key => key.Kind == buildingCategory).Select(key => key.Level).DefaultIfEmpty().Max();
    }

    public static HeroConf? GetBuildingConf(BuildingCategory buildingCategory, int level)
    {
        Init();
        return Rows.Value.GetValueOrDefault((buildingCategory, level));
    }
}
