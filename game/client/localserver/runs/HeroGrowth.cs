/*
 * Adds a hero's growth to a UnitData: AddTo gathers the bonuses of the level and star rows, and
 * Add maps each to battle attributes.
 */
namespace Zolm.Logic.Ui.MockServer;

/// <summary>What a hero's levels and stars are worth in a run. Their rows number attributes in a way of their own.</summary>
static class HeroGrowth
{
    public static void AddTo(UnitData unit, PlayerItemsBean hero)
    {
        // Rows are cumulative: at level 3, the rows for levels up to 3 all count.
        var levels = HeroGeneralLevelConfTable.Instance.List.Where(row => row.Level <= hero.normalLevel);
        var stars = HeroStarLevelConfTable.Instance.List.Where(row => row.HeroCode == hero.itemId && row.StarLevel <= hero.starLevel);
        foreach (var bonus in levels.SelectMany(row => row.AddPlayerAttrs).Concat(stars.SelectMany(row => row.AddPlayerAttrs)))
            if (bonus.Split(':') is [var code, var value])
                Add(unit, (PlayerBackpackAttr)StringUtils.ToInt32(code), StringUtils.ToSingle(value));
    }

    /// <summary>
    /// A percentage becomes a fraction: DamageIncreasePer with 15 adds 0.15 to both factors. Codes
    /// other than it and HpMax add nothing.
    /// </summary>
    static void Add(UnitData unit, PlayerBackpackAttr attr, float value)
    {
        if (attr == PlayerBackpackAttr.HpMax) unit.AddAttrVal(BattleAttr.BattleAttrMaxHP, value);
        if (attr != PlayerBackpackAttr.DamageIncreasePer) return;
        unit.AddAttrVal(BattleAttr.BattleAttrPowerFactor, value / 100);
        unit.AddAttrVal(BattleAttr.BattleAttrDistanceDamageFactor, value / 100);
    }
}
