/*
 * Tests BattlePlan, which turns a stage's table row and the player's progress into the plan of one
 * day. Each test first sets the progress with Reach or edits the rows in place, then asks for the
 * plan or the level; one starts a real battle to see the boss's values arrive. Edits must come
 * before the call that reads them.
 */
namespace Pip.Tests;

public sealed class BattlePlanTests : HomeScreenTest
{
    const int Monster = 2001;

    /// <summary>
    /// Returns the table's own record, so what a test writes to it is what BattlePlan later reads.
    /// </summary>
    static BackpackStageConf Stage(int code) => BackpackStageConfTable.Instance.GetRecord(code)!;

    [Theory]
    [InlineData(1, 3, 0, 0f, false)]
    [InlineData(2, 13, 10, 4f, false)]
    [InlineData(5, 15, 10, 0f, true)]
    public void A_day_brings_its_share_of_monsters_and_only_the_last_the_boss(int day, int total, int special, float delay, bool hasBoss)
    {
        // Day 2 has 8 + 2 = 10 special monsters, elites included, while an entry without a count,
        // as on day 1, adds none. Days 1 and 5 total day * 3, so 3 and 15 with the special ones
        // inside. On day 2 the 10 exceed 2 * 3, and the total is 13.
        var stage = Stage(1);
        (stage.Rounds, stage.AddMonstersPerRound) = (5, 3);
        (stage.RoundSpecialMonsters, stage.RoundEliteMonsters) = (["1:2002", "2:2002:8", "5:2002:10"], ["2002", "2:2051:2"]);
        // The later entry for day 2 wins, giving 4, and the one for day 5 has no delay and counts
        // as 0.
        stage.SpecialMonsterSendDelaySecondsPerRound = ["2:1", "2:4", "5"];

        var plan = BattlePlan.Of(stage, day);
        Assert.Equal(
            (total, special, delay, hasBoss),
            (plan.totalMonsters, plan.GetTotalGenSpecialMonsters(), plan.SpecialMonsterSendDelaySeconds, plan.HasBoss));
        Assert.Contains(2051, plan.Elites);
    }

    [Fact]
    public void The_boss_has_the_life_and_the_blow_that_its_stage_gives_it()
    {
        // With a single round the first day is also the last, which is the one that has the boss.
        var stage = Stage(1);
        (stage.Rounds, stage.BossHp, stage.BossDamage, stage.BossShowUpTimeRate) = (1, 777, 55, 0);
        Game.BeginBattle(new(Stage: 1)).WaitUntil(() => Game.Field.Units.Any(unit => unit.BossFlag));
        var boss = Game.Field.Units.Single(unit => unit.BossFlag).GetUnitData();
        Assert.Equal((777, 55), (boss.GetHpMax(), boss.GetSingleDamage()));
    }

    /// <summary>
    /// On a main stage the higher of the two levels counts, that of the stage or of the furthest
    /// one reached. With neither, FirstShowStageId decides: 4 gives level 4, and 9, beyond stage 7,
    /// gives the lowest level, 1. An activity stage keeps its own level and looks at the furthest
    /// stage only if it has none.
    /// </summary>
    [Theory]
    [InlineData(StageType.Main, 3, 5, 1, 5)]
    [InlineData(StageType.Main, 6, 5, 1, 6)]
    [InlineData(StageType.Main, 0, 0, 4, 4)]
    [InlineData(StageType.Main, 0, 0, 9, 1)]
    [InlineData(StageType.Activity1, 3, 5, 1, 3)]
    [InlineData(StageType.Activity1, 0, 5, 1, 5)]
    public void Monsters_of_an_old_stage_grow_with_the_player(StageType type, int here, int onFurthest, int firstSeen, int level)
    {
        Reach(7);
        Stage(2).StageTypeCode = type;
        Stage(2).LittleMonsterLevels = here > 0 ? [$"{Monster}:{here}"] : [];
        Stage(7).LittleMonsterLevels = onFurthest > 0 ? [$"{Monster}:{onFurthest}"] : [];
        HeroConfTable.Instance.GetRecord(Monster)!.FirstShowStageId = firstSeen;
        Assert.Equal(level, BattlePlan.CalculateLittleMonsterLevel(Stage(2), Monster));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 5)]
    public void The_best_day_of_a_stage_that_was_won_is_its_last(bool isPassed, int best)
    {
        // Two days were reached in both cases, so the 5 for a won stage comes from its Rounds.
        Reach(1, isPassed, days: 2);
        Stage(1).Rounds = 5;
        Assert.Equal(best, BattlePlan.Of(Stage(1), 1).preMaxRound);
    }

    [Theory]
    [InlineData(StageType.Main, false, 1, true)]
    [InlineData(StageType.Main, true, 0, false)]
    [InlineData(StageType.Activity1, false, 0, false)]
    public void Only_the_first_win_of_a_main_stage_pays_extra_and_has_no_advert(StageType type, bool isPassed, int extra, bool hasNoAdvert)
    {
        Reach(1, isPassed);
        (Stage(1).StageTypeCode, Stage(1).CapsRewardExtraRate) = (type, 0);
        var plan = BattlePlan.Of(Stage(1), 1);
        Assert.Equal(
            (isPassed, extra, hasNoAdvert), (plan.StagePassedBefore, (int)plan.capsRewardExtraRate, plan.DisableBattleEndAdvReward));
    }
}
