/*
 * Plays whole battle days and checks when the monster generator sends monsters, where they stand,
 * what values they carry and when the day ends. A day is set up in the callback of BeginDay, game
 * time is moved with Advance, Step or WaitUntil, and Enemies, the slider text and Scene.IsWorking
 * are read afterwards. Configuration tables must be changed before the monsters that use them are
 * made.
 */
namespace Pip.Tests;

public sealed partial class WarMonsterManagersCtrlTests : BattlefieldTest
{
    const string Boss = "2101";

    static WarMonsterManagersCtrl Generator => Scene.MonsterManagersCtrl;

    [Fact]
    public void Monsters_come_in_batches_but_not_in_a_pause_and_the_day_waits_for_the_special_ones()
    {
        // The 3 special monsters are part of the 12, so the 9 ordinary ones come as 4, 4 and 1.
        // Nine seconds at time scale 0 add nothing.
        BeginDay(12, day =>
        {
            day.AddSpecialMonster(Spitter, 3);
            day.SpecialMonsterSendDelaySeconds = 5;
        });
        foreach (var (timeScale, seconds, sent) in new[] { (1, .5, 4), (0, 9, 4), (1, 1, 8), (1, 1, 9) })
        {
            Time.Scale = timeScale;
            Game.Advance(seconds);
            Assert.Equal(sent, Enemies.Count);
        }

        // Game time stands at 2.5 s. At 4.5 s the field is empty but the day still runs; at 5.5 s
        // the specials' delay of 5 s is over.
        Enemies.ForEach(Kill);
        Game.Advance(2);
        Assert.Equal((true, "9/12"), (Scene.IsWorking(), Game.TextOf("TextSliderInfo")));
        Game.Advance(1);
        Assert.Equal([Spitter, Spitter], Enemies.Select(unit => unit.GetHeroConf()!.Code));

        Game.WaitUntil(() => Enemies.Count == 3);
        Enemies.ForEach(Kill);
        Game.Step();
        Assert.False(Scene.IsWorking() || BWar.Instance.battling);
    }

    [Fact]
    public void Nobody_comes_while_the_hero_lies()
    {
        BeginDay(6, day =>
        {
            (day.BossMonsterId, day.bossShowUpTimeRate, day._stageConf) = (Boss, 0, new() { TotalWaveBatchs = 1 });
            day.AddSpecialMonster(Spitter, 1);
            day.SpecialMonsterSendDelaySeconds = 1;
        });
        // Twenty seconds with the hero's life at 0 add nobody, and no backlog bursts in at his
        // revival: .4 s later there are still 4 monsters, by .6 s only 3 more.
        Game.Advance(.5);
        With(Hero, (BattleAttr.BattleAttrHp, 0));
        Game.Advance(20);
        Assert.Equal(4, Enemies.Count);

        Scene.OnPlayerRevivedSuccess(manuallyRevived: true);
        Game.Advance(.4);
        Assert.Equal(4, Enemies.Count);
        Game.Advance(.2);
        Assert.Equal(7, Enemies.Count);
        Game.Advance(2);
        Assert.Equal((18, 1), (Enemies.Count, Enemies.Count(unit => unit.BossFlag)));
    }

    [Fact]
    public void Waves_are_announced_and_march_in_rows_with_their_own_monsters_and_pauses()
    {
        BeginDay(0, day => day._stageConf = new BackpackStageConf
        {
            TotalWaveBatchs = 2,
            WaveBatchDefaultRandomMonsterCount = [1, 1],
            WaveBatchMonster = ["1", $"2:{Brawler}"],
            WaveBatchCustomWait = ["1:4"],
        });
        Assert.Equal("敌军来袭！", Game.Advance(1).TextOf("TextHint"));
        Assert.Empty(Enemies);

        Game.Advance(5);
        Assert.False(Game.IsShown("TextHint"));
        // The row is listed from the middle outwards, 1.5 apart. The three Brawlers a second later
        // come from the second wave's own entry.
        Assert.Equal([new(0, 0, 10), new(1.5f, 0, 10), new(-1.5f, 0, 10)], Enemies.Select(unit => unit.Transform.Position));
        Game.Advance(1);
        Assert.Equal((3, true), (Enemies.Count(unit => unit.GetHeroConf()!.Code == Brawler), Generator.IsSendEnemyTaskDone()));
    }

    /// <summary>
    /// The kills needed are monsters times share, capped at the number of monsters: 4 * .75 = 3,
    /// but 4 * 1.5 = 6 becomes 4. With 0 monsters the boss comes at once.
    /// </summary>
    [Theory]
    [InlineData(4, .75f, 3)]
    [InlineData(4, 1.5f, 4)]
    [InlineData(0, .75f, 0)]
    public void The_boss_comes_after_its_share_of_kills_and_must_fall_too(int monsters, float share, int kills)
    {
        BeginDay(monsters, day => (day.BossMonsterId, day.bossShowUpTimeRate, day.BossHp) = (Boss, share, 777));
        for (var killed = 0; killed < kills; killed++)
        {
            Game.Step(2);
            Assert.DoesNotContain(Enemies, unit => unit.BossFlag);
            Kill(Enemies[0]);
        }
        Game.Step(2);
        var boss = Assert.Single(Enemies, unit => unit.BossFlag);
        Assert.Equal(10, boss.Transform.LocalPosition.Z, .1f);
        Enemies.Except([boss]).ToList().ForEach(Kill);
        Game.Step(2);
        Assert.Equal((777, true), (Life(boss), Scene.IsWorking()));

        Kill(boss);
        Game.Step();
        Assert.False(Scene.IsWorking());
    }

    [Fact]
    public void A_small_monster_at_the_feet_of_a_boss_is_drawn_behind_him_but_no_elite_is()
    {
        BeginEmptyDay();
        var boss = Scene.MonsterManagersCtrl.GenerateOneMonster(int.Parse(Boss), true, 0, 0)!;
        var (small, elite) = (Put(Post, 0, 0), Put(2051, 0, 0));
        // Both stand at a smaller z than the boss, yet only the elite may rank after him. The
        // snapshot is taken for the ranks; its picture is dropped.
        small.Transform.Position = boss.Transform.Position - Vector3.UnitZ * .3f;
        elite.Transform.Position = boss.Transform.Position - Vector3.UnitZ * .6f;
        Game.Step();
        SceneRenderer.Snapshot().Dispose();
        Assert.Equal([small, boss, elite], Enemies.OrderBy(unit => unit.GetComponentInChildren<DepthGroup>()!.Rank));
    }

    [Fact]
    public void Elites_come_on_both_sides_of_a_boss_and_small_monsters_everywhere()
    {
        BeginDay(0, day => day.BossMonsterId = Boss);
        var (elites, small) = (LanesOf(2054), LanesOf(Post));
        Assert.All(elites, lane => Assert.InRange(Math.Abs(lane), 3, 7.5f));
        Assert.Equal([-1, 1], elites.Select(Math.Sign).Distinct().Order());
        Assert.Contains(small, lane => Math.Abs(lane) < 3);

        // The list is filled at once. A lazy query would generate twenty more monsters whenever an
        // assertion went through it.
        static List<float> LanesOf(int monster) =>
            [.. Enumerable.Range(0, 20).Select(_ => Generator.GenerateOneMonster(monster, false, 0, 0)!.Transform.LocalPosition.X)];
    }

    [Fact]
    public void The_bar_of_kills_counts_vanguard_waves_and_boss_and_is_full_only_when_the_day_is_won()
    {
        BWar.Instance.TaskMissionCtrl.SetMissionData(0, 3, 1);
        Generator.DoSendOneRowArmyForEnemy(Post, 1, halfCounter: 1);
        Assert.Equal("整理背包", Game.TextOf("TextSliderInfo"));
        BeginDay(4, day => (day.BossMonsterId, day._stageConf) = (Boss, new() { TotalWaveBatchs = 1 }));
        // The 19 covers the 4 ordinary monsters, the boss and units sent in rows. With only the
        // boss left it reads 18, so the bar fills as the day ends.
        Assert.Equal("0/19", Game.TextOf("TextSliderInfo"));

        Game.Advance(3);
        Enemies.ForEach(Kill);
        Assert.Equal("18/19", Game.Step(2).TextOf("TextSliderInfo"));
        Kill(Enemies.Single());
        Assert.Equal(("19/19", false), (Game.Step().TextOf("TextSliderInfo"), Scene.IsWorking()));
    }

    [Theory]
    [InlineData(2, 220)]
    [InlineData(9, 330)]
    public void A_monster_has_the_numbers_of_its_level_or_of_the_highest_and_what_the_run_adds(int level, float life)
    {
        // Post takes its levels from Brawler's rows, added highest first so that the order of rows
        // cannot stand in for the level. Level 2 gives 200 * 1.1 = 220; level 9 has no row and
        // falls back to level 3, 300 * 1.1 = 330.
        HeroConfTable.Instance.GetRecord(Post)!.MonsterLevelDataRef = $"{Brawler}";
        HeroLittleMonsterLevelGrowConfTable.Instance.Add(
            new() { HeroMonsterCode = Brawler, Level = 3, Hp = 300 }, new() { HeroMonsterCode = Brawler, Level = 2, Hp = 200 });
        BWar.Instance.EnemyInitUnitData.SetAttrVal(BattleAttr.BattleAttrMaxHPAddPercentage, .1f);
        BeginDay(1, day => day.SetMonsterLevel(Post, level));
        Assert.Equal(life, Life(Enemies[0]), .01f);
        Assert.Equal(10, Enemies[0].GetUnitData().GetSingleDamage());
    }

    [Fact]
    public void Monsters_without_a_row_count_as_beaten_and_one_without_a_figure_fights_unseen()
    {
        HeroConfTable.Instance.GetRecord(Brawler)!.Appearance = "nobody";
        BeginDay(1, day => (day.mainMonsterId, day.BossMonsterId) = (404, "405"));
        var unseen = Put(Brawler, 0, 2);
        // The hero's loss of life proves that the Brawler strikes without a figure. Once it is
        // dead, nothing else holds the day open.
        Game.WaitUntil(() => Life(Hero) < 100);
        Kill(unseen);
        Game.WaitUntil(() => !Scene.IsWorking(), seconds: 1);
        foreach (var line in new[] { "404 has no row", "405 has no row", "Failed to load avatar", "Not found asset", "Null ResultAsset" })
            Game.Log.ExpectError(line);
    }
}
