namespace Pip.Content;

/// <summary>What is different looks different, and the levels of an item are the same item.</summary>
sealed class LookCheck : TableCheck
{
    /// <summary>What makes a level stronger than the one before, or names it. All else is the item's own.</summary>
    static readonly HashSet<string> OwnOfLevel =
    [
        nameof(BackpackItemConf.Id), nameof(BackpackItemConf.Name), nameof(BackpackItemConf.Template), nameof(BackpackItemConf.Description),
        nameof(BackpackItemConf.NextHighLevelItem), nameof(BackpackItemConf.InShop), nameof(BackpackItemConf.DamageVal),
        nameof(BackpackItemConf.ShieldVal), nameof(BackpackItemConf.HealValPer), nameof(BackpackItemConf.MoneyVal),
        nameof(BackpackItemConf.EquipedAddAttr), nameof(BackpackItemConf.ThrowEffect), nameof(BackpackItemConf.HitTargetEffect),
        nameof(BackpackItemConf.ReleaseSkillCode),
    ];

    protected override void Check()
    {
        var items = Tables.ItemChains().ToList();
        foreach (var item in items) Agree(item);

        Differ(items.Select(levels => levels[0]), item => item.Icon);
        Differ(Tables.Rows<ItemConf>(), item => item.Icon);
        var cards = Tables.Rows<SkillConf>().Where(skill => skill.SkillCategory != BattleSkillCategory.Internal);
        foreach (var shelf in cards.GroupBy(skill => (skill.SkillCategory, skill.Quality))) Differ(shelf, skill => skill.Icon);
    }

    void Agree(List<BackpackItemConf> levels)
    {
        foreach (var field in typeof(BackpackItemConf).GetFields().Where(field => !field.IsStatic && !OwnOfLevel.Contains(field.Name)))
        {
            var cells = levels.ConvertAll(level => Field(level, field.Name, field.GetValue(level)!));
            var usual = cells.GroupBy(TextOf).MaxBy(alike => alike.Count())!.Key;
            foreach (var cell in cells) cell.Holds(TextOf(cell) == usual, $"is {TextOf(cell)}, but {usual} at the item's other levels");
        }

        static string TextOf(Cell cell) => string.Join(", ", cell.Values);
    }

    void Differ<TRow>(IEnumerable<TRow> rows, Func<TRow, string> pictureOf) where TRow : KeyAbleConf
    {
        foreach (var alike in rows.DistinctBy(row => row.KeyText).GroupBy(pictureOf).Where(alike => alike.Count() > 1))
        {
            var owners = string.Join(" and ", alike.Select(row => row.KeyText));
            foreach (var row in alike) Field(row, "Icon", alike.Key).Complain($"{alike.Key} is the picture of {owners}");
        }
    }
}
