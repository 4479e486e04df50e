using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class BUnitCtrlTests : BattlefieldTest
{
    public BUnitCtrlTests() => BeginEmptyDay();

    static Vector3 FromHero(BUnitCtrl unit) => unit.Transform.Position - Hero.Transform.Position;

    [Fact]
    public void No_blow_falls_while_the_game_is_out_of_sight_and_a_hitch_brings_no_more_blows_than_steps()
    {
        Put(Brawler, 0, .5f);
        Game.WaitUntil(() => Life(Hero) < 100);
        var life = Life(Hero);

        Game.IsUnseen = true;
        Game.Advance(60).IsUnseen = false;
        for (var hitch = 0; hitch < 5; hitch++) Game.Hang(3);
        Assert.Equal(life, Life(Hero));
        Game.Advance(.5);
        Assert.Equal(life - 10, Life(Hero));
    }

    [Fact]
    public void A_brawler_strikes_the_fence_from_its_lane_and_a_spitter_walks_along_it_until_the_hero_is_in_range()
    {
        var (brawler, spitter) = (Put(Brawler, 7, 6), Put(Spitter, -7, 6));
        Game.Advance(5);
        Assert.Equal(0, Vector3.Distance(new Vector3(7, 0, 1), FromHero(brawler)), .05f);
        Assert.Equal(5, FromHero(spitter).Length(), .05f);
        Assert.InRange(FromHero(spitter).Z, 0, .5f);
        Assert.All([brawler, spitter], unit => Assert.Equal(AvatarState.Attacking, unit.avatarState));
    }

    [Fact]
    public void A_monster_that_reaches_farther_than_the_hero_comes_into_his_reach_and_keeps_striking()
    {
        var sniper = With(Put(Spitter, 0, 15), (BattleAttrRange, 30));
        Game.Advance(5);
        Assert.Equal(Hero.GetAtkRange() - .5f, FromHero(sniper).Z, .05f);
        Assert.Equal(80, Life(Hero));
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(3, 3)]
    [InlineData(0, 1)]
    public void The_first_blow_falls_on_arrival_and_the_others_by_real_time_that_stops_in_a_pause(float timeScale, int blows)
    {
        Put(Brawler, 0, 1);
        Game.Step(3);
        Time.Scale = timeScale;
        Game.Advance(4.5);
        Assert.Equal(100 - 10 * blows, Life(Hero));
    }

    [Theory]
    [InlineData(BattleAttrStateStun)]
    [InlineData(BattleAttrStateFrozen)]
    public void A_unit_that_is_held_still_neither_walks_nor_strikes_until_that_is_over(BattleAttr state)
    {
        var (near, far) = (With(Put(Brawler, 0, 1), (state, 1)), With(Put(Brawler, 0, 9), (state, 1)));
        Game.Advance(1);
        Assert.Equal((100, 9, 0), (Life(Hero), FromHero(far).Z, far.Avatar.skeletonAnimation.TimeScale));
        With(near, (state, 0));
        Game.Step(3);
        Assert.Equal(90, Life(Hero));
    }

    [Theory]
    [InlineData(BattleAttrDefense, 4, 94, 0)]
    [InlineData(BattleAttrDefense, 9.5f, 100, 0)]
    [InlineData(BattleAttrDamageReducePer, 25, 92, 0)]
    [InlineData(BattleAttrDamageReducePer, 150, 100, 0)]
    [InlineData(BattleAttrShield, 4, 94, 0)]
    [InlineData(BattleAttrShield, 14, 100, 4)]
    [InlineData(BattleAttrDodgePercentageRate, 100, 100, 0)]
    [InlineData(BattleAttrStateWuDi, 1, 100, 0)]
    public void What_a_blow_of_10_leaves_of_a_defender(BattleAttr attr, float value, float life, float shield)
    {
        Put(Post, 0, 5).ApplySingleDamageToTarget(With(Hero, (attr, value)));
        Assert.Equal((life, shield), (Life(Hero), Hero.GetUnitData().GetShield()));
    }

    [Theory]
    [InlineData(9.7f)]
    [InlineData(8.4f)]
    public void A_blow_that_the_shield_takes_whole_costs_no_life(float damage)
    {
        With(Hero, (BattleAttrShield, 150)).OnDamage(Put(Post, 0, 5), damage, false, true);
        Assert.Equal(100, Life(Hero));
    }

    [Theory]
    [InlineData(BattleAttrPowerFactor, 2, 84)]
    [InlineData(BattleAttrCriticalChanceRate, 100, 89)]
    [InlineData(BattleAttrStateIgnoreDefense, 1, 90)]
    public void What_an_attacker_does_to_a_defence_of_4_that_it_cannot_miss(BattleAttr attr, float value, float life)
    {
        var attacker = With(Put(Post, 0, 5), (attr, value), (BattleAttrNormalExtraHitRate, 60));
        attacker.ApplySingleDamageToTarget(With(Hero, (BattleAttrDefense, 4), (BattleAttrDodgePercentageRate, 60)));
        Assert.Equal(life, Life(Hero));
    }

    [Fact]
    public void A_shield_throws_back_what_it_blocks_and_a_plain_reflection_the_whole_life_but_neither_bounces()
    {
        (BattleAttr, float)[] thorns = [(BattleAttrShield, 6), (BattleAttrReflectBlockedDamagePercentage, 200)];
        var monster = With(With(Put(Post, 0, 5), thorns), (BattleAttrDefense, 2));
        monster.ApplySingleDamageToTarget(With(Hero, thorns));
        Assert.Equal((96, 96), (Life(Hero), Life(monster)));

        monster.ApplySingleDamageToTarget(With(Hero, (BattleAttrNormalReflectRate, 100)));
        Assert.True(monster.IsDeath());
    }

    [Theory]
    [InlineData(4, 51)]
    [InlineData(55, 55)]
    [InlineData(.6f, 50)]
    public void Life_is_stolen_from_the_whole_damage_even_behind_a_shield(float damage, float life)
    {
        With(Hero, (BattleAttrHp, 50), (BattleAttrLifestealPercentageFactor, 10));
        With(Put(Post, 0, 5), (BattleAttrShield, 99)).OnDamage(Hero, damage, false, true);
        Assert.Equal(life, Life(Hero));
        var shown = Game.Step().FindAll<AnimationRecoverHpHintCtrl>().Select(number => number.TextVal.Text);
        Assert.Equal(life > 50 ? [$"{life - 50}"] : [], shown);
    }

    [Fact]
    public void Burning_and_poison_tick_each_second_through_every_protection_and_grow_with_the_heros_power()
    {
        With(Hero, (BattleAttrPowerFactor, 1.6f), (BattleAttrBurning, 2));
        var monster = With(Put(Post, 0, 5), (BattleAttrBurning, 2), (BattleAttrPurplePoison, 1.9f), (BattleAttrShield, 50),
            (BattleAttrStateWuDi, 1));
        Game.Advance(2.1);
        Assert.Equal((100 - 2 * 4, 100 - 2 * (8 + 4)), (Life(Hero), Life(monster)));

        With(monster, (BattleAttrHp, 3));
        Game.Advance(1);
        Assert.Empty(Enemies);
    }

    [Fact]
    public void The_shield_of_an_unhurt_monster_walks_with_it_and_all_that_it_wore_goes_back_when_it_is_beaten()
    {
        HeroConfTable.Instance.GetRecord(Brawler)!.InitShield = 24;
        HeroConfTable.Instance.GetRecord(Brawler)!.InitDefense = 1;
        var monster = Put(Brawler, 3, 12);
        var bar = Game.Advance(2).FindAll<HpBarCtrl>().Single(shown => shown.trackPosTransform == monster.HeadHpBarTransform);
        Assert.Equal(0, Vector3.Distance(BWar.ToUIWorldPos(monster.HeadHpBarTransform.Position), bar.Transform.Position), .01f);

        With(monster, (BattleAttrStateStun, 1));
        List<SceneObject> worn = [bar.SceneObject, Game.Step(9).Find("new_e_stun"), Game.Find("new_e_buff_footer_defense_loop")];
        Kill(monster);
        Game.Step(2);
        Assert.All(worn, mark => Assert.True(mark is { IsDestroyed: false, ActiveInHierarchy: false }, mark.Name));
    }

    [Fact]
    public void A_revival_cures_and_is_used_up_and_the_dead_are_not_healed()
    {
        var monster = With(Put(Post, 0, 5), (BattleAttrReviveCounter, 1), (BattleAttrGreenPoison, 3));
        Kill(monster);
        Assert.Equal((100, false, false), (Life(monster), monster.IsDeath(), monster.GetUnitData().HasStateGreenPoison()));
        Kill(monster);
        monster.Heal(20);
        Assert.Equal((0, true), (Life(monster), monster.IsDeath()));
    }

    [Fact]
    public void A_knock_back_drives_a_monster_up_its_lane_even_with_no_hero_to_be_seen_but_not_a_steadfast_one()
    {
        HeroConfTable.Instance.Dict[Post].IgnoreCtrl = 1;
        With(Hero, (BattleAttrStateInvisible, 1));
        var monster = With(Put(Brawler, 3, 2), (BattleAttrKnockbackMoveSpeed, 10));
        var steadfast = With(Put(Post, -3, 2), (BattleAttrKnockbackMoveSpeed, 10));
        var spared = With(Put(Brawler, 0, 2), (BattleAttrKnockbackMoveSpeed, 10));
        foreach (var (unit, percent) in new[] { (monster, 100), (steadfast, 100), (spared, 1) })
            unit.OnDamage(With(Hero, (BattleAttrKnockbackRate, percent)), 1, false, true);
        Game.Advance(1);
        Assert.Equal(new Vector3(0, 0, 2), FromHero(spared));
        Assert.Equal(0, Vector3.Distance(new Vector3(3, 0, 5), FromHero(monster)), .2f);
        Assert.Equal(new Vector3(-3, 0, 2), FromHero(steadfast));
    }

    [Fact]
    public void A_knock_back_by_tween_goes_as_far_and_only_once()
    {
        ConstConfTable.Instance.Dict[ConstConf.BackpackBattleKnockbackUseTweenMoveOnNormalCase].IntValue = 1;
        var monster = With(Put(Post, 3, 2), (BattleAttrKnockbackMoveSpeed, 10));
        monster.OnKnockback();
        Game.Advance(1);
        Assert.Equal(0, Vector3.Distance(new Vector3(3, 0, 5), FromHero(monster)), .01f);
    }

    [Theory]
    [InlineData(6, 9, 9)]
    [InlineData(0, 15, 15)]
    public void Nothing_throws_a_monster_out_of_the_heros_reach_nor_pulls_one_there(float lane, float depth, float mostDepth)
    {
        With(Hero, (BattleAttrRange, 11));
        Action<BUnitCtrl>[] throws =
        [
            unit => unit.OnKnockback(),
            unit => unit.PushBack(.2f, 7),
            unit => unit.PlayZhaFeiEffect(unit.Transform.Position - Vector3.UnitZ, .2f, 1, 5, 0),
        ];
        foreach (var next in throws)
        {
            var monster = With(Put(Post, lane, depth), (BattleAttrKnockbackMoveSpeed, 12));
            next(monster);
            Game.Advance(.5);
            Assert.InRange(FromHero(monster).Z, depth, mostDepth + .3f);
        }
    }

    [Fact]
    public void A_blow_is_seen_in_the_strikers_lane_and_shakes_the_fence_even_if_the_shield_takes_it()
    {
        With(Hero, (BattleAttrShield, 50));
        Put(Brawler, 6, 1);
        var fence = Scene.BattlePlayerCtrl.libaTransform;
        HashSet<Vector3> places = [];
        for (var frame = 0; frame < 12; frame++, Game.Step()) places.Add(fence.Position);
        Assert.Equal(6, Game.Find("hit_fence").Transform.Position.X);
        Assert.True(places.Count > 1);
    }

    [Fact]
    public void The_weightiest_state_tints_a_monster_and_what_it_came_with_is_marked_at_its_feet()
    {
        HeroConfTable.Instance.GetRecord(Post)!.InitPlayerAttrs = ["63:1", "68:1", "65:1", "35:1"];
        var monster = Put(Post, 0, 1);
        Game.Advance(.2);
        Assert.Equal(monster.Avatar.CrazyColor with { A = .3f }, monster.Avatar.skeletonAnimation.Color);
        Assert.True(Game.IsShown("new_e_buff_footer_baguazhen_loop") && Game.IsShown("new_e_buff_footer_strong_state_loop_yellow"));
        With(monster, (BattleAttrStateInvisible, 0), (BattleAttrStateWuDi, 1), (BattleAttrStateFrozen, 1));
        Game.Step();
        Assert.Equal(monster.Avatar.WuDiColor, monster.Avatar.skeletonAnimation.Color);

        monster.Transform.Position += Vector3.UnitZ * 9;
        Game.Step();
        Assert.Equal(monster.Avatar.WuDiColor * monster.Avatar.FarColor, monster.Avatar.skeletonAnimation.Color);
    }

    [Fact]
    public void Whatever_throws_a_monster_about_leaves_it_on_the_ground_between_the_lanes_and_before_the_fence()
    {
        BUnitCtrl[] thrown = [Put(Post, 7, 6), Put(Post, 0, 1), Put(Post, -7, 2), Put(Post, 0, 3)];
        thrown[0].PlayZhaFeiEffect(thrown[0].Transform.Position - Vector3.UnitX, .4f, 4, 3, 2);
        thrown[1].PlayZhaFeiEffect(thrown[1].Transform.Position + Vector3.UnitZ, .4f, 4, 3, 2);
        thrown[2].PlayVortexEffect(thrown[2].Transform.Position, 4, 200, 0, 5);
        thrown[3].PushBack(.5f, 7);
        Hero.PushBack(.5f, 7);
        Game.Advance(1.5);
        Assert.True(thrown[2] is { ControledByVortex: true, Transform.Position.Y: > .4f });

        thrown[2].OnVortexEnd();
        Game.Advance(2);
        Assert.All(thrown, unit => Assert.False(unit.ControledByBlastFly || unit.ControledByVortex || unit.ControledByKnockBack));
        Assert.All(thrown, unit => Assert.True(FromHero(unit) is { X: >= -7.5f and <= 7.5f, Y: 0, Z: > 0 }, $"{FromHero(unit)}"));
        Assert.Equal((7.5f, 10), (FromHero(thrown[0]).X, FromHero(thrown[3]).Z));
    }

    [Fact]
    public void Whatever_takes_hold_of_a_moving_monster_takes_it_over_where_it_is()
    {
        Action<BUnitCtrl>[] throws =
        [
            unit => unit.PushBack(.5f, 3),
            unit => unit.OnKnockback(),
            unit => unit.PlayZhaFeiEffect(unit.Transform.Position + Vector3.UnitZ, .4f, 2, 1, 0),
            unit => unit.PlayVortexEffect(unit.Transform.Position + Vector3.UnitX * 3, 1, 80, 1, 3),
            unit => unit.OnVortexEnd(),
            unit => unit.OnKnockback(),
        ];
        var monster = Scene.MonsterManagersCtrl.GenerateOneMonster(Brawler, false, armyPosIndex: 1, 0)!;
        Game.Advance(.4);
        foreach (var (next, seconds) in throws.Zip([.7, .2, .1, .5, .1, 3.0]))
        {
            next(monster);
            for (var frame = 0; frame < seconds * 60; frame++)
            {
                var before = monster.Transform.Position;
                Game.Step();
                Assert.InRange(Vector3.Distance(before, monster.Transform.Position), 0, .7f);
            }
        }
        Assert.Equal((0, 0), (monster.Transform.Position.Y, monster.Transform.LocalAngle));
    }

    [Fact]
    public void Searches_take_the_first_of_equals_and_only_an_area_finds_the_invisible()
    {
        var (first, twin, far) = (Put(Post, -3, 4), Put(Post, 3, 4), With(Put(Post, 0, 9), (BattleAttrAtkExtra, 2)));
        var ghost = With(Put(Post, 0, 2), (BattleAttrStateInvisible, 1), (BattleAttrAtkExtra, 50));
        Kill(Put(Post, 0, 1));

        Assert.Same(first, Scene.FindTarget(Hero, BattleAffectTarget.EnemyNearby, 5));
        Assert.Null(Scene.FindTarget(Hero, BattleAffectTarget.EnemyRandom, 4.9f));
        Assert.Same(far, Scene.FindTarget(Hero, BattleAffectTarget.EnemyDistant, 0));
        Assert.Same(far, Scene.FindTarget(Hero, BattleAffectTarget.EnemyWeakest, 0));
        Assert.Same(first, Scene.FindTarget(Hero, BattleAffectTarget.EnemyStrongest, 0));
        Assert.Same(twin, Scene.FindNearBy(UnitLegion.Own, true, Hero.Transform.Position, -1, exclude: first));
        Assert.Equal([first, twin, ghost], Scene.FindRangeTargets(null, UnitLegion.Own, true, Hero.Transform.Position, 5, limitCount: 0));
        Assert.Equal([first], Scene.FindRangeTargets(null, UnitLegion.Enemy, false, default, 0, limitCount: 1));
    }
}
