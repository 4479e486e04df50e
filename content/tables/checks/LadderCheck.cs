using System.Globalization;

namespace Pip.Content;

/// <summary>
/// Numbers that grow from row to row: with the levels of an item, a card or a hero, with lessons, heaps of coins, days and stages. One that
/// falls behind the others or leaps ahead of them has a wrong digit, or is of another currency.
/// </summary>
sealed class LadderCheck : TableCheck
{
    /// <summary>From one number to the next.</summary>
    const float MostRise = 4;

    /// <summary>Of the number before, where tuning may let one give way a little.</summary>
    const float AboutAsMuch = .75f;

    /// <summary>The one shelf on which each ware is of another kind.</summary>
    const int Packs = 3;

    protected override void Check()
    {
        foreach (var item in Tables.ItemChains()) Climb(item);
        foreach (var level in Tables.Rows<BackpackItemQualityUpgradePriceConf>().GroupBy(price => price.Level)) Climb(level);
        foreach (var card in Tables.Rows<BattleAttrCardLevelConf>().GroupBy(level => level.AttrId)) Climb(card);
        foreach (var quality in Tables.Rows<BattleAttrCardQualityLevelConf>().GroupBy(level => level.Quality)) Climb(quality);
        // How fast lessons get dearer is checked with the attributes.
        foreach (var lessons in Tables.Rows<BattleAttrTrainConf>().GroupBy(level => level.TrainAttrId))
            Climb(lessons, most: float.MaxValue);
        foreach (var steps in Tables.Rows<BattleAttrTrainUnlockConf>().GroupBy(step => step.TrainAttrGroup))
            Climb(steps, fields: nameof(BattleAttrTrainUnlockConf.UnlockPrice));
        // The levels of an item have effects of their own, numbered like them.
        foreach (var effects in Tables.Rows<SkillEffectConf>().GroupBy(effect => effect.Code.TrimEnd('1', '2', '3')))
            Climb(effects, fields: [nameof(SkillEffectConf.EffectVal), nameof(SkillEffectConf.ChangeAttrs)]);
        Climb(Tables.Rows<HeroGeneralLevelConf>());
        foreach (var heroes in Tables.Rows<HeroConf>().OrderBy(hero => hero.BuyPrice).GroupBy(hero => hero.BuyType))
            Climb(heroes, fields: nameof(HeroConf.BuyPrice));
        foreach (var stars in Tables.Rows<HeroStarLevelConf>().GroupBy(star => star.HeroCode))
        {
            Climb(stars, fields: [nameof(HeroStarLevelConf.CostGold), nameof(HeroStarLevelConf.CostSelfCard)]);
            // The first star may give twice as much as each that follows.
            Climb(stars, least: .5f, fields: nameof(HeroStarLevelConf.AddPlayerAttrs));
        }
        var buildings = Tables.Rows<HeroConf>().Where(unit => unit.SubCategory == HeroCategory.Building);
        foreach (var building in buildings.GroupBy(level => level.BuildingCategory)) Climb(building);
        Climb(Tables.Rows<LevelConf>());
        Climb(Tables.Rows<LevelBattleConf>());

        var wares = Tables.Rows<PayItemConf>().Where(offer => offer.Category != Packs);
        foreach (var shelf in wares.GroupBy(offer => (offer.Category, offer.PayCostType))) Climb(shelf);
        Climb(Tables.Rows<CheckInServerOpenConf>());
        Climb(Tables.Rows<BattlePassConf>());
        foreach (var weapons in Tables.Rows<PlayerInitWeaponConf>().GroupBy(weapon => weapon.BuyItemId))
            Climb(weapons, least: .5f, fields: nameof(PlayerInitWeaponConf.BuyPrice));
        var adverts = Tables.Rows<ConstConf>().Where(constant => constant.Name.Contains("ChanceOdds"));
        Climb(adverts, least: .5f, fields: nameof(ConstConf.FloatValue));
        Climb(Tables.Rows<BackpackStageConf>().SelectMany(CrowdOf), fields: nameof(HeroLittleMonsterLevelGrowConf.Hp));
        Climb(
            Tables.Rows<BackpackStageConf>(), least: AboutAsMuch, fields:
            [
                nameof(BackpackStageConf.PassRewards), nameof(BackpackStageConf.PassBigWinRewards),
                nameof(BackpackStageConf.PassPerfectWinRewards), nameof(BackpackStageConf.RewardDiamond),
                nameof(BackpackStageConf.RewardBangBangTang),
            ]);

        var dishes = Tables.Rows<SkillConf>().Where(skill => skill.SkillCategory == BattleSkillCategory.Food).OrderBy(dish => dish.Quality);
        Climb(dishes, least: AboutAsMuch, fields: nameof(SkillConf.AddPlayerAttrs));
        foreach (var menu in dishes.GroupBy(dish => dish.Quality))
            Climb(menu.OrderBy(dish => dish.Price), most: 2, fields: nameof(SkillConf.Price));
    }

    /// <summary>What most of a stage's monsters are, at the level that they have there.</summary>
    IEnumerable<HeroLittleMonsterLevelGrowConf> CrowdOf(BackpackStageConf stage) => Tables.Rows<HeroLittleMonsterLevelGrowConf>()
        .Where(growth => growth.HeroMonsterCode == stage.MainMonsterId
            && stage.LittleMonsterLevels.Contains($"{growth.HeroMonsterCode}:{growth.Level}"));

    /// <summary>
    /// Looks at some fields, or at all but texts, which mostly name another row. Each number is a ladder by itself, and in a list each
    /// attribute and currency. 0 stands for none.
    /// </summary>
    /// <param name="least">Of the number before.</param>
    /// <param name="most">Times the number before.</param>
    void Climb(IEnumerable<KeyAbleConf> rows, float least = 1, float most = MostRise, params string[] fields)
    {
        var ladders =
            from row in rows
            from field in row.GetType().GetFields()
            where fields is [] ? !field.IsStatic && field.FieldType != typeof(string) : fields.Contains(field.Name)
            from number in NumbersIn(field.GetValue(row)!)
            group (Row: row, number.Value) by (field.Name, number.Of);
        foreach (var ladder in ladders)
        {
            var rungs = ladder.Select((rung, step) => (rung.Row, rung.Value, Step: step)).ToList();
            var longest = LongestClimb(rungs);
            if (longest == rungs.Count) continue;

            // Of two that don't go together, either can be the slip.
            foreach (var rung in rungs.Where(rung => LongestClimb(rungs.Where(other => other != rung)) == longest))
            {
                Field(rung.Row, ladder.Key.Name, rung.Value).Complain(
                    $"{ladder.Key.Of}{rung.Value} stands out from {string.Join(", ", rungs.Select(other => other.Value))}");
            }
        }

        int LongestClimb(IEnumerable<(KeyAbleConf Row, float Value, int Step)> rungs)
        {
            List<(float Value, int Step, int Length)> climbs = [];
            foreach (var (_, value, step) in rungs)
            {
                var lower = climbs.Where(climb =>
                    value / climb.Value is var rise && rise >= least && rise <= MathF.Pow(most, step - climb.Step));
                climbs.Add((value, step, lower.Select(climb => climb.Length).DefaultIfEmpty().Max() + 1));
            }
            return climbs.Max(climb => climb.Length);
        }
    }

    /// <summary>What each number is of: in "101:2:60" of "101:2:".</summary>
    static IEnumerable<(string Of, float Value)> NumbersIn(object value) => value switch
    {
        int or long or float or string => NumberIn($"{value}"),
        string[] or AttrBonus<BattleAttr>[] or AttrBonus<PlayerBackpackAttr>[] =>
            ((Array)value).Cast<object>().Select(entry => $"{entry}").Where(entry => entry.Contains(':')).SelectMany(NumberIn),
        _ => [],
    };

    static IEnumerable<(string Of, float Value)> NumberIn(string entry)
    {
        var start = entry.LastIndexOf(':') + 1;
        var isNumber = float.TryParse(entry[start..], CultureInfo.InvariantCulture, out var number);
        return isNumber && number != 0 ? [(entry[..start], number)] : [];
    }
}
