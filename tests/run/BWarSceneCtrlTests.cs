/*
 * Tests the battle scene as a whole: the start and end of days and runs, falling and revival, the
 * coin reward, camera, weather and the search for targets. A run holds several days; BeginDay
 * starts one with a given number of monsters, and a test ends it by killing units and letting time
 * pass. A run closes with Scene.OnExitBattle, after which BeginRun opens the next. The scene,
 * BWar.Instance and Time.Scale are shared across runs, so several tests check what is carried over
 * and what is reset.
 */
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed partial class BWarSceneCtrlTests : BattlefieldTest
{
    [Fact]
    public void The_hero_keeps_his_life_from_day_to_day_but_not_his_shield()
    {
        BeginDay(1);
        With(Hero, (BattleAttrHp, 37), (BattleAttrShield, 9));
        Kill(Enemies[0]);
        Game.Advance(2);
        // The day is already won by now, so this must not touch the life of 37 that the next day
        // starts with.
        Kill(Hero); // by a shot that comes too late
        BeginDay(1);
        // Two units are the hero and the one new monster; nothing is left from the first day.
        Assert.Equal((37, 0, 2), (Life(Hero), Hero.GetUnitData().GetShield(), Scene.Units.Count));
    }

    [Fact]
    public void To_fall_with_the_last_monster_is_to_fall_and_each_run_offers_one_revival()
    {
        // The second pass shows that a new run brings the offer back after the first one used it
        // up.
        for (var run = 0; run < 2; run++)
        {
            BeginDay(1);
            Kill(Enemies[0]);
            Kill(Hero);
            Game.Advance(1);
            // The field stands still but the battle is not over: this is the state in which the
            // revival offer waits for an answer.
            Assert.Equal((false, true, false), (Scene.IsWorking(), BWar.Instance.battling, Scene.IsOver));

            var monster = Put(Post, 0, 1);
            Scene.OnPlayerRevivedSuccess(manuallyRevived: true);
            Game.Advance(1.1);
            Assert.Equal((100, true), (Life(Hero), Scene.IsWorking()));
            // The way a monster is thrown back is speed times duration, added to the 1 at which it
            // stood.
            var push = ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackSpeedOnRevive)
                * ConstConfTable.GetFloat(ConstConf.BackpackBattleKnockbackDurationTimeSecondOnRevive);
            Assert.Equal(1 + push, monster.Transform.Position.Z - Hero.Transform.Position.Z, .2f);

            Kill(Hero);
            Game.Step();
            // The offer is spent, so this second call must change nothing: the run is lost and
            // life stays at 0.
            Scene.OnPlayerRevivedSuccess(manuallyRevived: true);
            Assert.Equal((true, 0, BWar.BattleLost), (Scene.IsOver, Life(Hero), BWar.LastBattleResultTypeForFunctionOpenCheck));
            Scene.OnExitBattle();
            BeginRun();
        }
    }

    [Fact]
    public void Who_gets_up_amid_monsters_has_five_seconds_to_save_himself()
    {
        // One of every kind that a stage sends, and every boss.
        BeginEmptyDay();
        var stages = BackpackStageConfTable.Instance.List;
        // An entry of LittleMonsterLevels begins with the monster's number before a colon, so only
        // the first part is kept; the boss's number is a plain string.
        var kinds = stages.SelectMany(stage => stage.LittleMonsterLevels.Select(entry => entry.Split(':')[0]).Append(stage.BossMonsterId));
        foreach (var kind in kinds.Distinct().Select(int.Parse))
            Put(kind, 0, HeroConfTable.Instance.GetRecord(kind)!.AttackRange * .9f);
        Game.Advance(5);
        Assert.True(Life(Hero) < 100);
        Kill(Hero);
        Game.Step();
        Scene.OnPlayerRevivedSuccess(manuallyRevived: true);
        Game.Advance(1);
        // The revival pushes monsters away, but none may end up beyond the hero's reach, or he
        // could not use the respite.
        Assert.All(Enemies, monster => Assert.True(monster.Transform.Position.Z - Hero.Transform.Position.Z <= Hero.GetAtkRange()));
        // With the 1 before, this makes the five seconds without a wound. In the 8 after it the
        // monsters must hurt him again.
        Game.Advance(4);
        Assert.Equal(100, Life(Hero));
        Game.Advance(8);
        Assert.True(Life(Hero) < 100);
    }

    [Fact]
    public void The_boss_is_seen_to_fall_and_a_late_shot_does_not_take_the_victory_away()
    {
        // The day has no ordinary monsters, so the single enemy is the boss.
        BeginDay(0, day => day.BossMonsterId = "2101");
        Game.Step(2);
        Kill(Enemies.Single());
        Game.Advance(.5);
        // The shot lands while the boss's fall is still being shown and the field still works. A
        // second later the hero has full life and the field has stopped.
        Kill(Hero);
        Assert.Equal((true, true), (Game.IsShown("new_e_death_skull_disappear_boss1"), Scene.BattlePlayerCtrl.IsWorking));
        Game.Advance(1);
        Assert.Equal((100, false), (Life(Hero), Scene.BattlePlayerCtrl.IsWorking));
    }

    [Fact]
    public void A_revival_by_attribute_leaves_the_offer_for_later()
    {
        Player.SetAttrVal(BattleAttrReviveCounter, 1);
        BeginDay(1);
        Kill(Hero);
        Game.Step();
        // The attribute raises the hero within a step, with no call to OnPlayerRevivedSuccess, and
        // UsedRevival stays false.
        Assert.Equal((100, true, false), (Life(Hero), Scene.IsWorking(), Scene.BattlePlayerCtrl.UsedRevival));
    }

    [Fact]
    public void The_coins_of_a_run_take_their_bonuses_and_neither_they_nor_its_monsters_reach_the_next()
    {
        Player.SetAttrVal(BattleAttrCapsRate, 25);
        BeginDay(40, day => day.capsRewardExtraRate = .5f);
        Scene.AddCapsRewardTempVal(10);
        Time.Scale = 1.5f;
        Scene.OnGiveUp();
        // The bonuses are added together and the result is cut down: a win gives 10 * (1 + .25 +
        // .5) = 17.5, so 17, and a loss leaves out the .5 for 12.5, so 12. Multiplying the two
        // would have given 18.
        Assert.Equal((17, 12), (Scene.CalculateCapsRewardNum(win: true), Scene.CalculateCapsRewardNum(win: false)));

        Scene.OnExitBattle();
        Assert.False(Game.IsShown("BattleScene"));
        BeginRun();
        Game.Advance(3);
        // The coins, the 40 monsters and the time scale of 1.5 must all be gone.
        Assert.Equal((0, 0, 1), (Scene.GetCurrentCapsRewardTempVal(), Scene.MonsterManagersCtrl.Transform.ChildCount, Time.Scale));
    }

    [Fact]
    public void A_metre_is_60_on_the_screen_in_every_direction_and_screen_elements_follow_the_field()
    {
        var camera = BattleCameraCtrl.Instance;
        var point = new Vector3(4.5f, 0, 3);
        var moved = camera.ToScreenPos(point + new Vector3(1, 2, 4)) - camera.ToScreenPos(point);
        // Height and depth both go up the screen: 1 * 60 across and (2 + 4) * 60 = 360 upwards.
        Assert.Equal(0, Vector2.Distance(new Vector2(60, 360), moved), .1f);
        // ToGround undoes ToScreenPos for a point at height 0.
        Assert.Equal(0, Vector3.Distance(point, camera.ToGround(camera.ToScreenPos(point))), .001f);

        var bubble = new SceneObject("Bubble", Game.Canvas).AddComponent<UIObjectPosTrackByWorldObjectCtrl>();
        bubble.trackPosTransform = Put(Post, 4.5f, 6.033f).Transform;
        Game.Step();
        // The followed object goes before the check, so the bubble has to stay at its last place,
        // 4.5 * 60 = 270 across.
        bubble.trackPosTransform.SceneObject.Destroy();
        Game.Step(2);
        Assert.Equal(0, Vector3.Distance(new Vector3(270, 0, 0), bubble.Transform.LocalPosition), .1f);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void The_screen_shakes_unless_the_player_has_switched_that_off(int setting, bool shakes)
    {
        PlayerClientSetting.Shake.Set(setting == 1);
        var camera = BattleCameraCtrl.Instance;
        var still = camera.Transform.Position;
        camera.Shake(.5f);
        Game.Advance(.1);
        Assert.Equal(shakes, camera.Transform.Position != still);
    }

    [Fact]
    public void A_scene_that_is_built_anew_takes_the_place_of_the_old_one()
    {
        BeginDay(3);
        Kill(Enemies[0]);
        Game.Advance(.5);
        Scene.OnExitBattle();
        // The old scene is removed before the new one loads, so whatever still pointed to it would
        // fail in the steps below.
        Scene.Transform.Parent!.SceneObject.DestroyNow();

        Game.LoadBattlefield("snow");
        BeginRun();
        BeginDay(1);
        Put(Brawler, 0, 1);
        Game.Advance(.5);
        Enemies.ForEach(Kill);
        Game.Step(2);
        // One blow of 10 must reach the bar held by BWar.Instance, which shows that it belongs to
        // the new scene.
        Assert.Equal(("90/100", false), (BWar.Instance.PlayerHpBarCtrl.HpBarCtrl.TextHpVal!.Text, Scene.IsWorking()));
    }

    [Fact]
    public void The_food_seller_walks_up_to_the_hero_and_goes()
    {
        Scene.DoFoodSellerAnimationShowUp(2.5f);
        var seller = Game.Advance(2.3).Find<Skeleton>("FoodSeller");
        Assert.Equal(0, Vector3.Distance(Hero.FeetPosition + new Vector3(3, 0, -1.5f), seller.Transform.Position), .1f);
        // 2.3 + .3 is just past the 2.5 that was asked for.
        Assert.False(Game.Advance(.3).IsShown("FoodSeller"));
    }

    [Fact]
    public void Every_stage_has_weather_of_its_own_and_every_weather_fills_the_screen()
    {
        var sky = BWar.Instance.BattleSceneEnvEffectCtrl;
        // An entry is the name of a weather followed by the maps it suits; the first entry names
        // no weather for a map and is skipped.
        var entries = sky.envTemplateNames.Skip(1).Select(entry => entry.Split(' ')).ToList();
        var maps = entries.SelectMany(words => words[1..]).Distinct();
        // The stages are not reduced to distinct maps, so this also fails if two stages share one.
        Assert.Equal(BackpackStageConfTable.Instance.List.Select(stage => stage.BattleMap).Order(), maps.Order());
        foreach (var name in entries.Select(words => words[0]).Distinct())
        {
            // The beach rain is a decoy. Only the entry for meadow may be chosen, and it must be
            // the sky's one child once the steps have run.
            sky.envTemplateNames = ["none", "env_rain_medium beach", $"{name} meadow"];
            sky.SetRandomEnvEffect();
            Game.Step(5);
            Assert.Equal(name, Assert.Single(sky.Transform.Children).Name, ignoreCase: true);
            Assert.All(sky.GetComponentsInChildren<ParticleSystem>(),
                part => Assert.Equal(0, Vector3.Distance(sky.Transform.Position, part.Transform.Position), .01f));
        }
    }

    [Fact]
    public void Searches_take_the_first_of_equals_and_only_an_area_finds_the_invisible()
    {
        BeginEmptyDay();
        // The first two are both 5 away, as 3 and 4 are the sides of a right triangle with a long
        // side of 5. The ghost and the dead unit are nearer and would win if they were not passed
        // over.
        var (first, twin, far) = (Put(Post, -3, 4), Put(Post, 3, 4), With(Put(Post, 0, 9), (BattleAttrAtkExtra, 2)));
        var ghost = With(Put(Post, 0, 2), (BattleAttrStateInvisible, 1), (BattleAttrAtkExtra, 50));
        Kill(Put(Post, 0, 1));

        Assert.Same(first, Scene.FindTarget(Hero, BattleAffectTarget.EnemyNearby, 5));
        Assert.Null(Scene.FindTarget(Hero, BattleAffectTarget.EnemyRandom, 4.9f));
        // A range of 0 sets no limit, since far stands 9 away.
        Assert.Same(far, Scene.FindTarget(Hero, BattleAffectTarget.EnemyDistant, 0));
        // EnemyWeakest picks far, which has the extra attack of 2, and EnemyStrongest picks one
        // without it. The ghost's 50 counts for neither.
        Assert.Same(far, Scene.FindTarget(Hero, BattleAffectTarget.EnemyWeakest, 0));
        Assert.Same(first, Scene.FindTarget(Hero, BattleAffectTarget.EnemyStrongest, 0));
        Assert.Same(twin, Scene.FindNearBy(UnitLegion.Own, true, Hero.Transform.Position, -1, exclude: first));
        // Own with true and Enemy with false both select monsters, so the flag turns the side
        // around. A limitCount of 0 returns all matches, in the order they were placed.
        Assert.Equal([first, twin, ghost], Scene.FindRangeTargets(null, UnitLegion.Own, true, Hero.Transform.Position, 5, limitCount: 0));
        Assert.Equal([first], Scene.FindRangeTargets(null, UnitLegion.Enemy, false, default, 0, limitCount: 1));
    }
}
