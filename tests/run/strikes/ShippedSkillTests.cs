/*
 * Plays the configured skills, monsters and stages in a game started at home, and reads the tables
 * directly where a rule must hold for all rows. Each test owns its game and disposes of it at the
 * end. Changes to rows come before BeginBattle, and FightOn then runs the battle up to a limit and
 * reports the result as a bool.
 */
namespace Pip.Tests;

/// <summary>Rows whose point is more than a number, in a real battle.</summary>
public sealed class ShippedSkillTests
{
    const int Sword = 101, Ham = 215, ToffeeHammer = 21007;

    [Fact]
    public void The_toffee_hammer_raises_an_item()
    {
        using var game = HeadlessGame.AtHome();
        game.StartRun().Run.Skills.Take(SkillConfTable.Instance.Dict[ToffeeHammer], Vector3.Zero);
        // The board must hold exactly one item, the sword one level up (102), so the skill neither
        // adds a second nor leaves the old one.
        Assert.Equal([Sword + 1], game.Advance(3).Board.Items.In(ItemPlace.Board).Select(item => item.ItemId));
    }

    [Fact]
    public void The_mistmother_hides_the_monsters_at_the_fence_but_never_the_hero_and_the_day_still_ends()
    {
        using var game = HeadlessGame.AtHome();
        BackpackItemConfTable.Instance.Dict[Sword + 2].DamageVal = 50;
        // Fixed life and no shield make the length of the fight independent of the growth table:
        // at 50 damage a hit, 200 life takes four hits.
        foreach (var level in HeroLittleMonsterLevelGrowConfTable.Instance.List) (level.Hp, level.Shield) = (200, 0);
        var elites = BackpackStageConfTable.Instance.Dict[6].RoundEliteMonsters.Select(entry => entry.Split(':'));
        // An elite entry begins with its day, followed by the monster's code. Looking the day up
        // lets the test follow when the table moves 2059 to another one.
        var day = int.Parse(elites.First(entry => entry[1] == "2059")[0]);
        game.BeginBattle(new(Stage: 6, day) { Items = [Sword + 2], Attributes = [(BattleAttr.BattleAttrMaxHP, 1e6f)] });
        var hidden = new HashSet<BUnitCtrl>();

        Assert.True(game.FightOn(20, eachFrame: () => hidden.UnionWith(game.Field.Units.Where(IsHidden))));
        Assert.True(hidden.Count > 1 && !hidden.Contains(game.Hero));

        static bool IsHidden(BUnitCtrl unit) => unit.GetUnitData().HasStateInvisible();
    }

    [Fact]
    public void A_hero_who_only_heals_is_worn_down_as_the_shots_grow_heavier()
    {
        using var game = HeadlessGame.AtHome();
        game.BeginBattle(new(Stage: 1) { Items = [Ham, Ham, Ham] });
        Assert.False(game.FightOn(10));
    }

    [Fact]
    public void Every_day_has_a_shooter_and_every_stage_after_the_first_begins_with_a_dish_that_pays_coins()
    {
        using var game = HeadlessGame.AtHome();
        var dishes = SkillDraw.RowsOf(BattleSkillCategory.Food).Where(dish => dish.Quality == 1);
        Assert.All(dishes, dish => Assert.True(dish.GetBattleCoin > 0));
        Assert.All(BackpackStageConfTable.Instance.List, stage =>
        {
            Assert.True(stage.StageCode == 1 || stage.BattleStartEvent.Any(ServesDish));
            var days = stage.RoundSpecialMonsters.Select(entry => Array.ConvertAll(entry.Split(':'), int.Parse))
                .Where(entry => HeroConfTable.Instance.Dict[entry[1]].DistantAttack == 1).Select(entry => entry[0]);
            // The days with a shooter must be exactly 1 to Rounds: a gap fails, and so does a day
            // past the end, while several shooters on one day count once.
            Assert.Equal(Enumerable.Range(1, stage.Rounds), days.Distinct().Order());
        });

        static bool ServesDish(BattleRoundEventType code) =>
            code is BattleRoundEventType.ChestFindTreasureNormalBox1 or BattleRoundEventType.ChestFindTreasureNormalBox2;
    }
}
