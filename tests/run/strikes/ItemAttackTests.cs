/*
 * Checks how packed items throw, heal and cast by themselves once a battle runs. Pack adjusts an
 * item and puts it in the pack, Fight starts the battle, and from then on the tests place dummies,
 * let time pass and read Lost, Life and Attr. A plain item deals 10 a hit, so an expected loss
 * often just counts landings. Entries of HitTargetEffect are an action code and its values, split
 * by colons.
 */
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed partial class ItemAttackTests : StrikeTest
{
    [Theory]
    [InlineData(30, 1)]
    [InlineData(144, 1)]
    [InlineData(30, 2)]
    public void An_item_throws_once_a_cooldown_whatever_the_frame_rate(int framesPerSecond, float attackSpeed)
    {
        Player.SetAttrVal(BattleAttrAtkSpeedFactor, attackSpeed);
        Pack(item => item.CoolDownTime = .51f);
        Fight();
        // The item is charged when the dummy appears, so it throws at once and then every .51 s:
        // 20 throws in 10.15 s, the last at 9.69 s, or 40 at double speed. At 30 frames a second
        // .51 s is 15.3 frames, so the remainder has to carry over.
        Game.Advance(.7);
        var dummy = Dummy(ahead: 2);
        for (var frame = 0; frame < 10.15 * framesPerSecond; frame++) Game.World.Step(1d / framesPerSecond);
        Assert.Equal(200 * attackSpeed, Lost(dummy));
    }

    [Fact]
    public void Each_item_picks_its_target_in_its_own_way_and_only_within_the_heros_reach()
    {
        Pack(item => (item.AffectTarget, item.DamageVal) = (BattleAffectTarget.EnemyWeakest, 3));
        Pack(item => (item.AffectTarget, item.DamageVal) = (BattleAffectTarget.EnemyDistant, 5));
        Fight();
        BUnitCtrl[] dummies = [Dummy(), With(Dummy(ahead: 6), (BattleAttrAtkExtra, 1)), Dummy(ahead: 11), Dummy(ahead: 13)];
        Game.Advance(.8);
        // The differing damage tells the two items apart: EnemyWeakest takes the dummy with the
        // raised BattleAttrAtkExtra, EnemyDistant the one at 11, because 13 is out of reach.
        Assert.Equal([0, 3, 5, 0], dummies.Select(Lost));
    }

    [Fact]
    public void A_slow_item_waits_for_its_landing_and_one_without_speed_lands_too()
    {
        Pack(item => (item.FlySpeed, item.CoolDownTime) = (0, .1f));
        Fight();
        var dummy = Dummy(ahead: 8);
        // A cooldown of .1 s alone would allow some 35 throws. Only three land, since the next one
        // waits for the landing.
        Game.Advance(3.5);
        Assert.Equal(30, Lost(dummy));
    }

    [Fact]
    public void A_stunned_hero_throws_nothing_new_and_a_throw_at_a_monster_that_is_gone_does_nothing()
    {
        Pack(item => (item.FlySpeed, item.HitTargetEffect) = (10, ["3:5"]));
        Fight();
        var (first, second) = (Dummy(), Dummy(x: 1));
        // Three frames put the throw in the air before its target dies. On landing, 3:5 would add
        // 5 to BattleAttrTempAddAtk.
        Game.Step(3);
        Kill(first);
        With(Hero, (BattleAttrStateStun, 1));
        Game.Advance(3);
        Assert.Equal((0, 0), (Lost(second), Attr(Hero, BattleAttrTempAddAtk)));
    }

    [Fact]
    public void A_hit_runs_its_actions_and_a_dodge_none()
    {
        // Code 0 slows the target (15 + 5 = 20, and ice sets the ice state), 1 heals the hero, 2
        // raises an attribute of his, 3 his BattleAttrTempAddAtk, and 5 raises an attribute of the
        // target. The bare 5 and the unknown 9:9 change nothing.
        Pack(item => item.HitTargetEffect = ["0:15:ice", "0:5", "1:10", "2:11:2", "3:4", "5:35:0.5", "5", "9:9"]);
        Fight();
        var dummy = With(Dummy(), (BattleAttrDodgePercentageRate, 100));
        With(Hero, (BattleAttrHp, 50));
        Game.Advance(.5);
        Assert.Equal((0, 50), (Lost(dummy), Life(Hero)));

        With(dummy, (BattleAttrDodgePercentageRate, 0));
        Game.Advance(1);
        Assert.Equal((20, 1), (Attr(dummy, BattleAttrSlowDownMoveSpeedPercentage), Attr(dummy, BattleAttrStateIceSlowMoveSpeed)));
        Assert.Equal(.5f, Attr(dummy, BattleAttrBurning));
        Assert.Equal((60, 2, 4), (Life(Hero), Attr(Hero, BattleAttrDefense), Attr(Hero, BattleAttrTempAddAtk)));
        // With the burning put out only throws count: the first hit took 10, the next takes 10
        // plus the 4 of BattleAttrTempAddAtk.
        With(dummy, (BattleAttrBurning, 0));
        Game.Advance(1);
        Assert.Equal(10 + 14, Lost(dummy));
    }

    [Fact]
    public void A_blast_hits_all_within_its_radius_but_helps_the_player_only_once()
    {
        Player.SetAttrVal(BattleAttrDistanceDamageFactor, 2);
        Pack(item => (item.Aoe, item.HitTargetEffect) = (1, ["2:11:1", "5:30:1"]));
        Fight();
        BUnitCtrl[] dummies = [Dummy(), Dummy(x: 1.9f), Dummy(x: 2.1f), With(Dummy(x: -1), (BattleAttrStateWuDi, 1))];
        Game.Advance(.5);
        // The blast ends between 1.9 and 2.1. The dummy with BattleAttrStateWuDi stands inside it
        // but takes neither damage nor the change, and the hero gains 1 although two were hit.
        Assert.Equal([20, 20, 0, 0], dummies.Select(Lost));
        Assert.Equal([2, 2, 1, 1], dummies.Select(dummy => Attr(dummy, BattleAttrDefenseFactor)));
        Assert.Equal(1, Attr(Hero, BattleAttrDefense));
    }

    [Theory]
    [InlineData(1, 0, 7)]
    [InlineData(2, 0, 10 + 7)]
    [InlineData(2, 1, 10 + 10)]
    public void An_item_casts_its_skill_instead_of_a_throw_or_after_it(int trigger, int withOwnDamage, float damage)
    {
        var code = $"{Skill(effect => effect.EffectVal = "7").Code}";
        // Trigger 1 leaves only the skill's 7, trigger 2 adds it to the throw's 10. With
        // SkillUseBagItemValue the skill strikes with the item's 10 in place of its 7.
        Pack(item => (item.ReleaseSkillCode, item.ReleaseSkillTriggerType, item.SkillUseBagItemValue) = (code, trigger, withOwnDamage));
        Fight();
        var dummy = Dummy();
        Game.Advance(.8);
        Assert.Equal(damage, Lost(dummy));
    }

    [Fact]
    public void An_item_that_attacks_again_goes_on_after_every_landing_until_the_hero_falls()
    {
        // At a cooldown of 50 s, landings after the first can only come from the extra trigger.
        Pack(item => item.CoolDownTime = 50).GetItemAttrsIfNoThenCreate().AddAttrVal(BattleAttrExtraTriggerChance, 1);
        Fight();
        var dummy = Dummy();
        Game.Advance(2);
        Assert.InRange(Lost(dummy), 80, 140);

        Kill(Hero);
        // A throw already in the air may still land, so the loss is noted only after this wait.
        Game.Advance(.5);
        var lost = Lost(dummy);
        Game.Advance(1);
        Assert.Equal(lost, Lost(dummy));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 3)]
    public void An_item_for_the_hero_heals_and_shields_on_its_cooldown_or_without_one_once(float cooldown, int times)
    {
        Player.SetAttrVal(BattleAttrHPRegenFactor, 75);
        Player.SetAttrVal(BattleAttrShieldGainFactor, 50);
        Pack(item => (item.AffectTarget, item.CoolDownTime, item.HealValPer, item.ShieldVal) =
            (BattleAffectTarget.MySelf, cooldown, 10, 5));
        With(Hero, (BattleAttrHp, 10));
        Fight();
        Game.Advance(2.6);
        // 10 raised by 75 percent is 17.5 and 5 raised by 50 percent is 7.5, both cut to whole
        // numbers. Three turns fit into 2.6 s only because the first comes at the start.
        Assert.Equal((10 + 17 * times, 7 * times), (Life(Hero), Attr(Hero, BattleAttrShield)));
    }

    [Fact]
    public void What_an_item_heals_pops_up_beside_the_hero()
    {
        Pack(item => (item.AffectTarget, item.CoolDownTime, item.HealValPer) = (BattleAffectTarget.MySelf, 0, 12));
        With(Hero, (BattleAttrHp, 10));
        Fight();
        Assert.Equal("12", Game.WaitFor<AnimationRecoverHpHintCtrl>(seconds: 1).TextVal.Text);
    }

    [Fact]
    public void A_throw_is_heard_before_it_lands()
    {
        Pack(item => item.FlySpeed = 2);
        Fight();
        var dummy = Dummy();
        var voices = GameSoundManager.Instance.GetComponentsInChildren<AudioSource>();
        Game.WaitUntil(() => voices.Exists(voice => voice.IsPlaying && voice.Clip!.Name.Contains(SoundNames.Thrown)), seconds: 1);
        Assert.Equal(0, Lost(dummy));
    }

    [Fact]
    public void A_battle_in_full_swing_allocates_nothing()
    {
        for (var i = 0; i < 4; i++) Pack(item => item.Aoe = i % 2);
        Fight();
        // A million life keeps everyone standing, and 20 s of fighting fill the pools before a
        // single frame is measured.
        With(Hero, (BattleAttrMaxHP, 1e6f), (BattleAttrHp, 1e6f));
        for (var i = 0; i < 12; i++) With(Put(Brawler, i - 6, 9), (BattleAttrMaxHP, 1e6f), (BattleAttrHp, 1e6f));
        Game.Advance(20);
        Assert.Equal(0, Allocation.Of(() => Game.Step()));
    }

    [Fact]
    public void An_item_throws_with_its_own_sound_if_it_has_one()
    {
        Pack();
        Fight();
        var attack = Game.Find<BBagItemAttackEffectCtrl>();
        // The source has to be set before the dummy appears, because the throw follows within two
        // frames.
        var voice = attack.throwAudioSource = Hero.SceneObject.AddComponent<AudioSource>();
        voice.Clip = GameSoundManager.Instance.GetComponentsInChildren<AudioSource>().First(source => source.Clip != null).Clip;
        Dummy();
        Game.Step(2);
        Assert.True(voice.IsPlaying);
    }

    [Fact]
    public void A_heal_that_lands_on_the_fallen_hero_leaves_him_fallen()
    {
        Pack(item => (item.FlySpeed, item.HitTargetEffect) = (10, ["1:50", "2:0:50"]));
        Fight();
        var dummy = Dummy();
        Game.Step(3);
        Kill(Hero);
        Game.Advance(1);
        Assert.Equal((10, 0), (Lost(dummy), Life(Hero)));
    }

    [Fact]
    public void A_cooldown_ends_with_its_battle_and_an_item_without_a_picture_holds_no_battle_up()
    {
        Game.Log.AllowErrors("no-such-picture");
        Pack(item => item.CoolDownTime = 50);
        Pack(item => item.Icon = "no-such-picture");
        Fight();
        var dummy = Dummy();
        Game.Advance(.5);
        // 50 s outlast the whole test, so that item can throw again only if its cooldown went with
        // the first battle.
        Fight();
        Game.Advance(.5);
        Assert.Equal(20, Lost(dummy));
    }
}
