namespace Pip.Tools;

/// <summary>Gives a running game rows that the shipped tables lack. They go with the game.</summary>
public static class OwnRows
{
    extension<TTable, TKey, TRow>(ConfTable<TTable, TKey, TRow>)
        where TTable : ConfTable<TTable, TKey, TRow>, new() where TKey : notnull where TRow : KeyAbleConf<TKey>
    {
        /// <summary>An indexed table of these rows.</summary>
        public static TTable Of(params IEnumerable<TRow> rows)
        {
            var table = new TTable();
            table.SetRows([.. rows]);
            table.BuildDictionary();
            return table;
        }
    }

    public static void ReplaceWith<TTable, TKey, TRow>(this ConfTable<TTable, TKey, TRow> table, params IEnumerable<TRow> rows)
        where TTable : ConfTable<TTable, TKey, TRow>, new() where TKey : notnull where TRow : KeyAbleConf<TKey> =>
        ConfTableRegistry.RegisterTableData(table.GetType(), ConfTable<TTable, TKey, TRow>.Of(rows));

    public static void Add<TTable, TKey, TRow>(this ConfTable<TTable, TKey, TRow> table, params IEnumerable<TRow> rows)
        where TTable : ConfTable<TTable, TKey, TRow>, new() where TKey : notnull where TRow : KeyAbleConf<TKey> =>
        table.ReplaceWith([.. table.List, .. rows]);

    /// <summary>Offers that pretend to have cost twice as much.</summary>
    public static HeadlessGame PutOnSale(this HeadlessGame game, params int[] payItemIds)
    {
        foreach (var offer in payItemIds.Select(id => PayItemConfTable.Instance.Dict[id]))
            (offer.DisplayDiscountInfo, offer.PayPriceOldDisplay, offer.AdvPointPriceOldDisplay) =
                ("-50%", $"{2 * offer.PayPrice}", $"{2 * offer.AdvPointPrice}");
        return game;
    }

    /// <summary>Any weapon beats any monster at a blow, so that a test can count on winning, however hard the stages are.</summary>
    public static HeadlessGame TameMonsters(this HeadlessGame game)
    {
        foreach (var monster in HeroConfTable.Instance.List.Where(unit => unit.SubCategory == HeroCategory.Monster))
            (monster.InitHp, monster.InitDamage, monster.InitShield, monster.InitDefense, monster.InitDodge) = (1, 1, 0, 0, 0);
        foreach (var level in HeroLittleMonsterLevelGrowConfTable.Instance.List)
            (level.Hp, level.Damage, level.Shield, level.Defense, level.Dodge) = (1, 1, 0, 0, 0);
        foreach (var stage in BackpackStageConfTable.Instance.List) (stage.BossHp, stage.BossDamage) = (1, 1);
        return game;
    }
}
