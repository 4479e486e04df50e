/*
 * Casts skills built from a single adjusted effect row and checks damage, healing, attribute
 * changes, bullets and control of monsters. Skill makes the row, Cast lets the hero use it, and
 * Skills.CasterSkill is called directly where a monster casts or the target and value matter. The
 * fight already runs when a test begins. A plain row deals 10, and attribute changes are written
 * as number:amount, 17 being BattleAttrLuck. Many tests end by checking that no effect object
 * remains in the scene.
 */
using static zolm.confapi.BattleAttr;
using static zolm.confapi.BattleSkillEffectFrameCtrlTargetType;

namespace Pip.Tests;

public sealed class SkillEffectTests : StrikeTest
{
    public SkillEffectTests() => Fight();

    [Theory]
    [InlineData(BattleSkillEffectValType.Fix, 0, 50 - 4)]
    [InlineData(BattleSkillEffectValType.Fix, 1, 50)]
    [InlineData(BattleSkillEffectValType.HpMaxPercentage, 1, 500)]
    [InlineData(BattleSkillEffectValType.LostHpPercentage, 1, 350)]
    [InlineData(BattleSkillEffectValType.CurrentShieldPercentage, 1, 40)]
    [InlineData(BattleSkillEffectValType.CurrentDefensePercentage, 1, 6)]
    public void Damage_is_the_rows_value_or_a_share_of_something_of_the_casters(BattleSkillEffectValType kind, int pierces, float damage)
    {
        With(Hero, (BattleAttrMaxHP, 1000), (BattleAttrHp, 300), (BattleAttrShield, 80), (BattleAttrDefense, 12));
        var dummy = With(Dummy(), (BattleAttrDefense, 4));
        // Shares are taken from the hero: half of 1000, of the 700 he has lost, of 80 shield and
        // of 12 defense. RecoverHpRate gives back half of what was really dealt, so the 46 left
        // after the dummy's defense heal 23.
        Cast(Skill(row => (row.EffectValType, row.EffectVal, row.Penetrate, row.RecoverHpRate) = (kind, "50", pierces, 50)));
        Assert.Equal((damage, 300 + damage / 2), (Lost(dummy), Life(Hero)));
    }

    [Theory]
    [InlineData("10", 65)]
    [InlineData("-10", 30)]
    public void A_cure_gains_by_the_heal_bonus_and_a_negative_one_counts_double(string value, float life)
    {
        With(Hero, (BattleAttrHp, 50), (BattleAttrHPRegenFactor, 50));
        // 10 with the bonus of 50 percent heals 15, from 50 to 65. -10 takes 20 and leaves the
        // bonus out, which ends at 30.
        Cast(Skill(row => (row.Target, row.Category, row.EffectVal) =
            (BattleSkillEffectTarget.Self, BattleSkillEffectCategory.Cure, value)));
        Assert.Equal(life, Life(Hero));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 1)]
    public void A_lasting_effect_prepares_waits_repeats_and_takes_its_changes_back(int changesOnlyOnce, float changes)
    {
        var (near, far) = (Dummy(), Dummy(x: 3.1f));
        // After 1 s of preparing the main effect shows, and .5 s later it first strikes, so at 1.3
        // s it is visible without damage. By 3.3 s it has struck three times; Luck rises each
        // time, or only once with DisableTimerAttrChange, and is 0 again after the end. The far
        // dummy at 3.1 lies just outside the radius of 3.
        Cast(Skill(row =>
        {
            (row.EffectResPreparing, row.EffectResPreparingTimeSecond, row.DelaySecondToTakeEffect) = ("skill_fire", 1, .5f);
            (row.EffectMainRes, row.AoeRadius, row.DurationSecond, row.TimerPerSecond) = ("skill_shield", "3", 2.5f, 1);
            (row.ChangeAttrs, row.RevokeAttrChangesOnEnd, row.DisableTimerAttrChange) = (["17:1"], 1, changesOnlyOnce);
        }));
        Assert.True(Game.Advance(.5).IsShown("skill_fire"));
        Game.Advance(.8);
        Assert.Equal((true, 0), (Game.IsShown("skill_shield"), Lost(near)));
        Game.Advance(2);
        Assert.Contains(Game.Find("skill_shield").GetComponentsInChildren<ParticleSystem>(), bubble => bubble.ParticleCount > 0);
        Assert.Equal((30, changes), (Lost(near), Attr(near, BattleAttrLuck)));
        Game.Advance(2);
        Assert.Equal((30, 0, 0), (Lost(near), Attr(near, BattleAttrLuck), Lost(far)));
        AssertNothingIsLeft();
    }

    [Fact]
    public void Of_two_equal_effects_each_ends_for_itself()
    {
        var dummy = Dummy();
        // Both effects add 1 to attribute 64. At 1.2 s the first has taken back only its own 1, so
        // the dummy stays frozen until the second ends.
        foreach (var seconds in new[] { 1, 2 })
            Cast(Skill(row => (row.ChangeAttrs, row.RevokeAttrChangesOnEnd, row.DurationSecond) = (["64:1"], 1, seconds)));
        Game.Advance(1.2);
        Assert.True(dummy.GetUnitData().HasStateFrozen());
        Game.Advance(1);
        Assert.False(dummy.GetUnitData().HasStateFrozen());
    }

    [Theory]
    [InlineData("bullet_boomerang")]
    [InlineData("no_such_bullet")]
    public void A_bullet_bounces_to_the_nearest_other_monster_even_if_it_cannot_be_shown(string bullet)
    {
        Game.Log.AllowErrors("no_such_bullet");
        BUnitCtrl[] dummies = [Dummy(), Dummy(x: 3), Dummy(x: 5), Dummy(x: -6)];
        Cast(Skill(row => (row.EffectFlyBulletRes, row.EffectBulletFlySpeed, row.BulletExtraEjectCount) = (bullet, 20, 3)));
        Game.Advance(2);
        // Three bounces make four hits: 0, 3, 5 and back to 3, as the nearest other monster from 5
        // is the one just hit. The one at -6 is never nearest.
        Assert.Equal([10, 20, 10, 0], dummies.Select(Lost));
        AssertNothingIsLeft();
    }

    [Fact]
    public void The_heros_bullet_flies_as_long_as_the_way_from_his_fence_though_it_is_seen_to_leave_his_hand()
    {
        var dummy = Dummy();
        var seconds = Vector3.Distance(Hero.Transform.Position, dummy.Transform.Position) / 10;
        Cast(Skill(row => (row.EffectFlyBulletRes, row.EffectBulletFlySpeed) = ("bullet_arrow", 10)));
        // Flight time comes from the hero's own position, distance / 10, although the bullet is
        // drawn from a point more than one unit lower on Z.
        Assert.True(Game.Step().Find("bullet_arrow").Transform.Position.Z < Hero.Transform.Position.Z - 1);
        Assert.Equal(0, Lost(dummy));
        Game.Advance(seconds + .05);
        Assert.Equal(10, Lost(dummy));
    }

    [Fact]
    public void A_bullet_outlives_its_caster_and_one_whose_target_has_died_takes_a_neighbour()
    {
        var bullet = Skill(row => (row.EffectFlyBulletRes, row.EffectBulletFlySpeed) = ("bullet_arrow", 10));
        var (target, beside, other) = (Dummy(), Dummy(x: .8f), Dummy(x: -.9f));
        Cast(bullet, target);
        // Here the target shoots at the hero. The 7 takes the place of the row's 10 and
        // BattleAttrPowerFactor doubles it: 100 - 14 = 86, even though the caster is dead on
        // landing.
        Skills.CasterSkill(With(target, (BattleAttrPowerFactor, 2)), bullet.Code, null, 7);
        Game.Advance(.1);
        Kill(target);
        // The hero's bullet has lost its target and goes to the neighbour at .8, not to the one at
        // .9 on the other side.
        Game.Advance(1);
        Assert.Equal((10, 0, 86), (Lost(beside), Lost(other), Life(Hero)));
    }

    [Fact]
    public void A_monsters_bullet_that_lands_after_the_battle_does_no_harm()
    {
        Skills.CasterSkill(Dummy(), Skill(row => (row.EffectFlyBulletRes, row.EffectBulletFlySpeed) = ("bullet_spore", 10)).Code, null, 0);
        Game.Advance(.2);
        Scene.OnGiveUp();
        Game.Advance(1);
        Assert.Equal(100, Life(Hero));
    }

    [Fact]
    public void An_effect_that_loads_after_its_caster_has_died_goes_back_unplayed()
    {
        var caster = Dummy();
        Skills.CasterSkill(caster, Skill().Code, null, 0);
        // No frame runs between cast and death, so the effect cannot have been played before its
        // caster is gone.
        Kill(caster);
        Game.Advance(4);
        Assert.Equal(100, Life(Hero));
        AssertNothingIsLeft();
    }

    [Theory]
    [InlineData(Vortex, NotCtrl)]
    [InlineData(NotCtrl, Vortex)]
    public void A_vortex_lets_go_when_its_effect_ends(
        BattleSkillEffectFrameCtrlTargetType first, BattleSkillEffectFrameCtrlTargetType eachFrame)
    {
        var dummy = Dummy();
        Cast(Skill(row => (row.CtrlTargetOfFirstApply, row.CtrlTargetTypePerFrame, row.DurationSecond) = (first, eachFrame, 1)));
        Assert.True(dummy.ControledByVortex);
        Game.Advance(1.5);
        Assert.Equal((false, 0), (dummy.ControledByVortex, dummy.Transform.Position.Y));
    }

    [Fact]
    public void A_push_moves_once_by_the_rows_distance_and_spares_the_steadfast()
    {
        const int Ogre = 2051;
        var (dummy, ogre) = (Dummy(), With(Put(Ogre, 1, 5), (BattleAttrMoveSpeed, 0)));
        // KnockBack is set both for the first application and for each frame, yet the dummy ends
        // just 2 beyond the ogre, which has not moved: the push counts once.
        Cast(Skill(row =>
        {
            (row.CtrlTargetOfFirstApply, row.CtrlTargetTypePerFrame, row.CtrlTargetParameters) = (KnockBack, KnockBack, ["0.2", "2"]);
            (row.AoeRadius, row.DurationSecond) = ("9", 1);
        }));
        Game.Advance(1.5);
        Assert.Equal(2, dummy.Transform.Position.Z - ogre.Transform.Position.Z, .01f);
    }

    [Fact]
    public void Attributes_as_control_pile_up_each_frame_and_go_at_the_end()
    {
        var dummy = Dummy();
        Cast(Skill(row => (row.CtrlTargetTypePerFrame, row.CtrlTargetParameters, row.DurationSecond, row.RevokeAttrChangesOnEnd) =
            (ApplyAttrs, ["17:1", "17", "a:b"], 1, 1)));
        // Read after the cast, which may already have added the first 1; from here each frame adds
        // another. The malformed entries 17 and a:b add nothing.
        var before = Attr(dummy, BattleAttrLuck);
        Game.Step(5);
        Assert.Equal(before + 5, Attr(dummy, BattleAttrLuck));
        Game.Advance(1);
        Assert.Equal(0, Attr(dummy, BattleAttrLuck));
    }

    [Fact]
    public void The_whirlwind_hits_those_it_carries_with_all_its_blows()
    {
        BUnitCtrl[] dummies = [Dummy(), Dummy(x: 2), Dummy(x: -1, ahead: 7)];
        Skills.CasterSkill(Hero, 60005, dummies[0].Transform.Position, Vector3.Zero);
        Game.Advance(4);
        // The strength of a blow is read from the row, so the test holds when it is tuned; the six
        // blows are fixed here.
        var blow = float.Parse(SkillEffectConfTable.Instance.Dict["whirlwind"].EffectVal);
        Assert.All(dummies, dummy => Assert.Equal(6 * blow, Lost(dummy)));
    }

    [Fact]
    public void Gains_of_a_cast_add_up_and_a_missing_or_unlucky_effect_does_not_stop_the_others()
    {
        Game.Log.AllowErrors("Not found effect nowhere");
        var (dummy, skill) = (Dummy(), Skill());
        (skill.AddPlayerAttrs, skill.Effects) = (["17:10"], ["nowhere", .. Skill(row => row.Odds = 0).Effects, .. skill.Effects]);
        for (var i = 0; i < 3; i++) Cast(skill);
        Assert.Equal((30, 30), (Attr(Hero, BattleAttrLuck), Lost(dummy)));
    }

    [Fact]
    public void A_monster_that_revives_casts_its_rows_skill()
    {
        // The row has to name the skill before the dummy dies. The revived monster then casts it
        // at the hero for 10.
        HeroConfTable.Instance.GetRecord(Post)!.OnReviveSkillCode = $"{Skill().Code}";
        Kill(With(Dummy(), (BattleAttrReviveCounter, 1)));
        Game.Advance(.2);
        Assert.Equal(90, Life(Hero));
    }

    [Fact]
    public void What_a_row_asks_for_in_vain_is_logged_and_its_effect_still_strikes_and_ends()
    {
        var dummy = Dummy();
        Cast(Skill(row => (row.CtrlTargetOfFirstApply, row.DeathThenTriggerNextEffect) = ((BattleSkillEffectFrameCtrlTargetType)9, "x")));
        // The cast has already logged both errors when they are claimed here; the second text says
        // that triggering the next effect is not implemented yet.
        Game.Log.ExpectError("ctrlType 9");
        Game.Log.ExpectError("触发下一个技能效果暂未实现");
        Assert.Equal(10, Lost(dummy));
        AssertNothingIsLeft();
    }

    [Theory]
    [InlineData(100, 150)]
    [InlineData(30, 100)]
    public void Stew_brings_the_life_that_it_makes_room_for_and_heals_besides(float before, float after)
    {
        const int stew = 21001;
        // Attribute 10 is the maximum life, which rises to 150. From 30 the gain of 50 and the
        // heal of 20 make 100; from 100 they would make 170 and are capped at 150.
        SkillConfTable.Instance.Dict[stew].AddPlayerAttrs = ["10:50"];
        var healing = SkillEffectConfTable.Instance.Dict["heal_20_percent"];
        (healing.EffectValType, healing.EffectVal) = (BattleSkillEffectValType.Fix, "20");
        With(Hero, (BattleAttrHp, before));
        Skills.OnPlayerSelectSkill(Player, SkillConfTable.Instance.GetRecord(stew), default);
        Game.Advance(.2);
        Assert.Equal((150, after), (Player.GetHpMax(), Life(Hero)));
    }

    [Theory]
    [InlineData(0, 1, 20)]
    [InlineData(3, 2, 30)]
    [InlineData(3, 0, 0)]
    public void A_skill_casts_itself_by_real_time_that_stops_in_a_pause(float cooldown, float timeScale, float damage)
    {
        var (dummy, skill, releases) = (Dummy(), Skill(), Scene.BattlePlayerCtrl.SkillsAutoReleaseCdManager);
        (skill.CooldownTimeSecond, Time.Scale) = (cooldown, timeScale);
        // Without a cooldown the 4 given here is the interval, with casts at 4 and 8 s; a cooldown
        // of 3 gives 3, 6 and 9 s. At time scale 2 it is still three, since real time counts, and
        // at 0 none. After ClearLastSkills no more may follow.
        releases.AddAutoReleaseSkill(Hero, skill.Code, 4);
        Game.Advance(10);
        releases.ClearLastSkills();
        Game.Advance(5);
        Assert.Equal(damage, Lost(dummy));
    }

    static void AssertNothingIsLeft() => Assert.Empty(Scene.EffectsTransform.Children);
}
