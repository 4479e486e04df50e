/*
 * Tests how single units move, strike and look on a field where no monsters come by themselves.
 * The constructor opens such an empty day before each test; the test then places units with Put,
 * changes attributes through With, lets time pass with Game.Advance or Game.Step and reads life,
 * positions or scene objects. Positions are given from the hero, with X across the lanes and Z
 * ahead of him. Changes to HeroConfTable have to come before the Put that they are meant for.
 */
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class BUnitCtrlTests : BattlefieldTest
{
    public BUnitCtrlTests() => BeginEmptyDay();

    [Fact]
    public void No_blow_falls_while_the_game_is_out_of_sight_and_a_hitch_brings_no_more_blows_than_steps()
    {
        Put(Brawler, 0, .5f);
        // Waiting for the first blow makes sure the brawler is already striking when the game goes
        // out of sight.
        Game.WaitUntil(() => Life(Hero) < 100);
        var life = Life(Hero);

        Game.IsUnseen = true;
        Game.Advance(60).IsUnseen = false;
        // Neither the unseen time nor the five hangs may cost life. The .5 that follows brings a
        // single blow of 10, so the missed time is not made up in a burst.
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
        // The brawler keeps its X of 7 and stops 1 before the hero's line, far from the hero
        // himself.
        Assert.Equal(0, Vector3.Distance(new Vector3(7, 0, 1), FromHero(brawler)), .05f);
        // A distance of 5 with Z at most .5 puts the spitter nearly level with the hero, about 5
        // to his side, so it has moved inwards from 7.
        Assert.Equal(5, FromHero(spitter).Length(), .05f);
        Assert.InRange(FromHero(spitter).Z, 0, .5f);
        Assert.All([brawler, spitter], unit => Assert.Equal(AvatarState.Attacking, unit.avatarState));
    }

    [Fact]
    public void A_monster_that_reaches_farther_than_the_hero_comes_into_his_reach_and_keeps_striking()
    {
        var sniper = With(Put(Spitter, 0, 15), (BattleAttrRange, 30));
        Game.Advance(5);
        // With a range of 30 it could strike from its start at 15, but the hero could not answer.
        // It comes on to .5 inside his range, and the 20 life lost shows that it strikes from
        // there.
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
        // The arrival blow falls in these steps, before the time scale changes. That is why a
        // scale of 0 still counts one blow, and why scale 3 brings no more than scale 1.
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
        // One unit stands where it could strike and one where it would have to walk, so both
        // effects of the state are seen. The far one's animation is stopped as well.
        var (near, far) = (With(Put(Brawler, 0, 1), (state, 1)), With(Put(Brawler, 0, 9), (state, 1)));
        Game.Advance(1);
        Assert.Equal((100, 9, 0), (Life(Hero), FromHero(far).Z, far.Avatar.skeletonAnimation.TimeScale));
        With(near, (state, 0));
        Game.Step(3);
        Assert.Equal(90, Life(Hero));
    }

    [Fact]
    public void The_shield_of_an_unhurt_monster_walks_with_it_and_all_that_it_wore_goes_back_when_it_is_beaten()
    {
        HeroConfTable.Instance.GetRecord(Brawler)!.InitShield = 24;
        HeroConfTable.Instance.GetRecord(Brawler)!.InitDefense = 1;
        var monster = Put(Brawler, 3, 12);
        // Bars are matched by the transform they follow.
        var bar = Game.Advance(2).FindAll<HpBarCtrl>().Single(shown => shown.trackPosTransform == monster.HeadHpBarTransform);
        Assert.Equal(0, Vector3.Distance(BWar.ToUIWorldPos(monster.HeadHpBarTransform.Position), bar.Transform.Position), .01f);

        With(monster, (BattleAttrStateStun, 1));
        List<SceneObject> worn = [bar.SceneObject, Game.Step(9).Find("new_e_stun"), Game.Find("new_e_buff_footer_defense_loop")];
        Kill(monster);
        Game.Step(2);
        // Worn objects must be switched off but not destroyed, so that they can be used again.
        Assert.All(worn, mark => Assert.True(mark is { IsDestroyed: false, ActiveInHierarchy: false }, mark.Name));
    }

    [Fact]
    public void A_blow_is_seen_in_the_strikers_lane_and_shakes_the_fence_even_if_the_shield_takes_it()
    {
        With(Hero, (BattleAttrShield, 50));
        Put(Brawler, 6, 1);
        var fence = Scene.BattlePlayerCtrl.libaTransform;
        HashSet<Vector3> places = [];
        // The position is taken before each step; more than one distinct place in twelve frames
        // means that the fence moved.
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
        // Four states are on at once, yet a single tint shows: CrazyColor, at an alpha of .3.
        Assert.Equal(monster.Avatar.CrazyColor with { A = .3f }, monster.Avatar.skeletonAnimation.Color);
        Assert.True(Game.IsShown("new_e_buff_footer_baguazhen_loop") && Game.IsShown("new_e_buff_footer_strong_state_loop_yellow"));
        With(monster, (BattleAttrStateInvisible, 0), (BattleAttrStateWuDi, 1), (BattleAttrStateFrozen, 1));
        Game.Step();
        // WuDi outweighs both the earlier states and the frozen one added with it. Invisibility is
        // cleared in the same call, and the .3 alpha is no longer expected.
        Assert.Equal(monster.Avatar.WuDiColor, monster.Avatar.skeletonAnimation.Color);

        monster.Transform.Position += Vector3.UnitZ * 9;
        Game.Step();
        // Distance multiplies the state's tint by FarColor and does not replace it.
        Assert.Equal(monster.Avatar.WuDiColor * monster.Avatar.FarColor, monster.Avatar.skeletonAnimation.Color);
    }
}
