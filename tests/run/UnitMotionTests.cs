using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class UnitMotionTests : BattlefieldTest
{
    public UnitMotionTests() => BeginEmptyDay();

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
}
