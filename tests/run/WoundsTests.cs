/*
 * Checks how much life a blow or a lasting effect costs once defence, shield, dodge, reflection,
 * lifesteal and revival have had their say. Each case gives attributes to the hero or a monster
 * through With, strikes by ApplySingleDamageToTarget or by OnDamage with an exact figure, and
 * compares what Life returns.
 */
using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class WoundsTests : BattlefieldTest
{
    /// <summary>
    /// xUnit makes a new instance for each case, so each starts on a fresh day without monsters of
    /// its own.
    /// </summary>
    public WoundsTests() => BeginEmptyDay();

    /// <summary>
    /// Defence 4 leaves 10 - 4 = 6. Fractions end as whole points: defence 9.5 leaves .5, which
    /// costs nothing, while a reduction of 25% leaves 7.5, which costs 8. A reduction above 100%
    /// must not heal.
    /// </summary>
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

    /// <summary>
    /// One fraction rounds up and the other down; in neither case may a remainder slip past the
    /// shield.
    /// </summary>
    [Theory]
    [InlineData(9.7f)]
    [InlineData(8.4f)]
    public void A_blow_that_the_shield_takes_whole_costs_no_life(float damage)
    {
        With(Hero, (BattleAttrShield, 150)).OnDamage(Put(Post, 0, 5), damage, false, true);
        Assert.Equal(100, Life(Hero));
    }

    /// <summary>
    /// The hit rate of 60 offsets the dodge of 60. Power gives 10 * 2 - 4 = 16 and a critical hit
    /// 10 * 1.5 - 4 = 11, so defence is taken off after the factor.
    /// </summary>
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
        // The hero's shield blocks 6 of 10 and throws back 200%, 12; the monster's defence takes 2
        // and its shield 6, leaving 4. A bounce from that shield would push the hero below 96.
        Assert.Equal((96, 96), (Life(Hero), Life(monster)));

        monster.ApplySingleDamageToTarget(With(Hero, (BattleAttrNormalReflectRate, 100)));
        Assert.True(monster.IsDeath());
    }

    /// <summary>
    /// A tenth of 4 is .4 and still heals 1, a tenth of 55 heals 5, and .6 heals nothing and shows
    /// no number.
    /// </summary>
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
        // Two ticks fit into 2.1 s. The same burning of 2 costs the hero 4 a tick and the monster
        // 8, with poison adding 4; its shield of 50 could have swallowed all 24.
        Game.Advance(2.1);
        Assert.Equal((100 - 2 * 4, 100 - 2 * (8 + 4)), (Life(Hero), Life(monster)));

        With(monster, (BattleAttrHp, 3));
        Game.Advance(1);
        Assert.Empty(Enemies);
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
}
