namespace Zolm.Logic.Ui.Battle;

/// <summary>Draws the skills that a run offers: only such as would do what they say.</summary>
public static class SkillDraw
{
    /// <summary>Different skills by their weights. There may be fewer than were asked for, or none.</summary>
    public static List<int> Of(int count, BattleSkillCategory category = BattleSkillCategory.Food, int? quality = null)
    {
        List<int> drawn = [];
        Fill(drawn, count, category, quality);
        return drawn;
    }

    /// <summary>Draws more until there are so many. No two build the same, for one would only be the other and more.</summary>
    public static void Fill(List<int> drawn, int count, BattleSkillCategory category, int? quality)
    {
        var candidates = WorkingOf(category).Where(skill => skill.Weight >= 1 && skill.Quality == (quality ?? skill.Quality)).ToList();
        while (true)
        {
            candidates.RemoveAll(skill => drawn.Exists(code => IsAlike(skill, code)));
            if (drawn.Count >= count || candidates.Count == 0) return;
            var weights = candidates.ToDictionary(skill => skill.Code, skill => skill.Weight);
            drawn.Add(BackPackForgeUtil.SelectOneRandomWeightedItemIntValue(weights));
        }
    }

    /// <summary>Any other food of a quality, all equally likely; 0 if there is none.</summary>
    public static int Food(int quality, params int[] except)
    {
        var foods = WorkingOf(BattleSkillCategory.Food).Where(skill => skill.Quality == quality && !except.Contains(skill.Code)).ToList();
        return foods.Count > 0 ? Chance.OneOf(foods).Code : 0;
    }

    public static IEnumerable<SkillConf> RowsOf(BattleSkillCategory category) =>
        SkillConfTable.Instance.List.Where(skill => skill.SkillCategory == category);

    internal static IEnumerable<SkillConf> WorkingOf(BattleSkillCategory category) => RowsOf(category).Where(SkillPromise.Holds);

    static bool IsAlike(SkillConf skill, int other) =>
        skill.Code == other
        || (SkillPromise.BuildingOf(skill) is { } building && building == SkillPromise.BuildingOf(SkillConfTable.Instance.Dict[other]));
}
