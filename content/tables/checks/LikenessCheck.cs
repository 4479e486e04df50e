namespace Pip.Content;

/// <summary>What belongs together agrees, as the levels of an item do, and what lies side by side has a picture of its own.</summary>
sealed class LikenessCheck : TableCheck
{
    /// <summary>What makes a level stronger than the one before, or names it. All else is the item's.</summary>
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
        var itemFields = typeof(BackpackItemConf).GetFields().Where(field => !field.IsStatic).Select(field => field.Name);
        foreach (var levels in items) Agree(levels, [.. itemFields.Except(OwnOfLevel)]);

        var buildings = Tables.Rows<HeroConf>().Where(unit => unit.SubCategory == HeroCategory.Building);
        foreach (var levels in buildings.GroupBy(building => building.BuildingCategory))
            Agree(levels, nameof(HeroConf.InitAttackCooltime), nameof(HeroConf.AttackRange), nameof(HeroConf.DistantAttack));

        // Stages differ in who comes, not in how they march.
        Agree(
            Tables.Rows<BackpackStageConf>(), nameof(BackpackStageConf.SendArmyPerWaveBatch),
            nameof(BackpackStageConf.SendArmyPerWaveBatchSpecialMonster), nameof(BackpackStageConf.MinWaitSecondPerWaveBatch),
            nameof(BackpackStageConf.MaxWaitSecondPerWaveBatch), nameof(BackpackStageConf.MonsterGenRangeMin),
            nameof(BackpackStageConf.MonsterGenRangeMax), nameof(BackpackStageConf.CapsRewardExtraRate));

        Differ(items.Select(levels => levels[0]), item => item.Icon);
        Differ(Tables.Rows<ItemConf>(), item => item.Icon);
        var cards = Tables.Rows<SkillConf>().Where(skill => skill.SkillCategory != BattleSkillCategory.Internal);
        foreach (var shelf in cards.GroupBy(skill => (skill.SkillCategory, skill.Quality))) Differ(shelf, skill => skill.Icon);
    }

    void Agree<TRow>(IEnumerable<TRow> rows, params string[] fields) where TRow : KeyAbleConf
    {
        foreach (var field in fields.Select(name => typeof(TRow).GetField(name)!))
        {
            var cells = rows.Select(row => Field(row, field.Name, field.GetValue(row)!)).ToList();
            var usual = cells.CountBy(TextOf).MaxBy(alike => alike.Value).Key;
            foreach (var cell in cells) cell.Holds(TextOf(cell) == usual, $"is {TextOf(cell)}, but {usual} in the rows beside it");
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
