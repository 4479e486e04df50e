namespace Zolm.Logic.Ui.Battle;

/// <summary>Draws the skills that a run offers.</summary>
public static class SkillDraw
{
    const int MostPicks = 20;

    /// <summary>Different skills by their weights. There may be fewer than were asked for, or none.</summary>
    public static List<int> Of(int count, BattleSkillCategory category = BattleSkillCategory.Food, int? quality = null)
    {
        var weights = RowsOf(category)
            .Where(skill => skill.Weight >= 1 && skill.Quality == (quality ?? skill.Quality))
            .ToDictionary(skill => skill.Code, skill => skill.Weight);
        List<int> drawn = [];
        for (var picks = 0; picks < MostPicks && drawn.Count < count && weights.Count > 0; picks++)
        {
            var code = BackPackForgeUtil.SelectOneRandomWeightedItemIntValue(weights);
            if (!drawn.Contains(code)) drawn.Add(code);
        }
        return drawn;
    }

    /// <summary>Any food of a quality but one, all equally likely; 0 if there is none.</summary>
    public static int Food(int quality, int? except = null)
    {
        var foods = RowsOf(BattleSkillCategory.Food).Where(skill => skill.Quality == quality && skill.Code != except).ToList();
        return foods.Count > 0 ? Chance.OneOf(foods).Code : 0;
    }

    public static IEnumerable<SkillConf> RowsOf(BattleSkillCategory category) =>
        SkillConfTable.Instance.List.Where(skill => skill.SkillCategory == category);
}
