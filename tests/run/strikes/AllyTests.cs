/*
 * Checks the buildings, pets and friends that fight beside the hero: how skills place, raise and
 * replace them, how far and how often they strike, and that a new run starts without them. Choose
 * applies skills in order, Camp holds the resulting units, and Fight starts the battle in which
 * dummies measure the damage. Rows added to the configuration tables must be there before the
 * skill or build call that needs them.
 */
using static zolm.confapi.BattleAttr;
using static zolm.confapi.BuildingCategory;

namespace Pip.Tests;

public sealed class AllyTests : StrikeTest
{
    /// <summary>
    /// Skill codes for Choose, except FirstAid, which only serves to find the effect row behind the
    /// tent's healing.
    /// </summary>
    const int ThreeTowers = 42001, OneCannon = 40002, TwoTowers = 41001, Tent = 40003, Pet = 21005, ThreeFriends = 81002, FirstAid = 11011;

    static BWarBattleUnitPosManager Camp => BWarBattleUnitPosManager.Instance!;

    static IEnumerable<(BuildingCategory, int)> Buildings =>
        Camp.Units.Select(unit => (unit.GetHeroConf()!.BuildingCategory, unit.GetHeroConf()!.Level));

    [Fact]
    public void Free_plots_are_built_on_and_then_buildings_of_the_same_kind_rise_to_their_highest_level()
    {
        Choose(OneCannon, TwoTowers);
        Assert.Equal([(BombTower, 1), (ArrowTower, 1), (ArrowTower, 1)], Buildings);
        // All three plots are taken, so the tent finds no place. The cannon goes to level 2; of
        // the six towers chosen, four raise the two standing ones from 1 to 3 and the rest change
        // nothing.
        Choose(Tent, OneCannon, ThreeTowers, ThreeTowers);
        Assert.Equal([(BombTower, 2), (ArrowTower, 3), (ArrowTower, 3)], Buildings);
        Assert.Equal(Camp.Units[1].GetHeroConf()!.InitDamage, Camp.Units[1].GetUnitData().GetSingleDamage());
        Assert.Equal([true, false, false], Camp.Units.Select(unit => unit.IsOurBuildingAbleToUpgrade()));
    }

    /// <summary>
    /// A count of -1 replaces all buildings and 0 none. The towers stand at level 3 by then, but
    /// the new kind has only two levels, so they come out at 2.
    /// </summary>
    [Theory]
    [InlineData(-1, 3)]
    [InlineData(2, 2)]
    [InlineData(0, 0)]
    public void A_replaced_building_keeps_its_level_as_far_as_the_new_kind_has_it(int count, int replaced)
    {
        HeroConfTable.Instance.Add(Tower(PowerTower, level: 1, range: 7), Tower(PowerTower, level: 2, range: 7));
        Choose(ThreeTowers, ThreeTowers, ThreeTowers, Skill(row => (row.Target, row.Category, row.EffectVal, row.AffectCount) =
            (BattleSkillEffectTarget.OurBuilding, BattleSkillEffectCategory.ReplaceBuilding, "4", count)).Code);
        Assert.Equal(replaced, Buildings.Count(building => building == (PowerTower, 2)));
        Assert.Equal(replaced < 3, Camp.HasOtherBuildingExceptCategory(PowerTower));
        Assert.Equal(replaced > 0 ? 7 : 0, Camp.GetBuildingAtkMaxRadius(PowerTower));
    }

    [Theory]
    [InlineData(TwoTowers)]
    [InlineData(OneCannon)]
    [InlineData(Pet)]
    [InlineData(ThreeFriends)]
    public void Allies_fight_without_being_targets(int skill)
    {
        Choose(skill);
        Fight();
        var dummy = Dummy(ahead: 4);
        Game.Advance(2);
        Assert.True(Lost(dummy) > 0);
        // Allies are kept in Camp and must stay out of Scene.Units.
        Assert.Equal([Hero, dummy], Scene.Units);
    }

    [Theory]
    [InlineData(TeslaTower, 1)]
    [InlineData(BingShuangTower, 1)]
    [InlineData(PowerTower, 0)]
    [InlineData(SpeedTower, 0)]
    public void A_building_reaches_from_the_hero_as_far_as_the_best_of_its_kind_and_at_his_speed(BuildingCategory kind, int rings)
    {
        HeroConfTable.Instance.Add(Tower(kind, level: 1, range: 3, Skill()), Tower(kind, level: 2, range: 6, Skill()));
        Player.SetAttrVal(BattleAttrAtkSpeedFactor, 2);
        Camp.DoBuildANewBuilding(kind, level: 1);
        // Only the first building is raised, to range 6. The second stays at level 1 with a range
        // of 3, but has to reach 6 as well.
        Camp.DoUpgradeBuildLevel(Camp.Units[0]);
        Camp.DoBuildANewBuilding(kind, level: 1);
        Fight();
        var (near, far) = (Dummy(ahead: 5.9f), Dummy(ahead: 6.1f));
        Game.Advance(1.5);
        // Speed 2 halves the cooldown of 2 s, so each of the two buildings strikes twice in 1.5 s
        // for 10. The dummy at 6.1 is out of reach.
        Assert.Equal((2 * 2 * 10, 0), (Lost(near), Lost(far)));
        // Two buildings share one ring, and kinds with 0 here draw none.
        Assert.Equal(rings, Game.FindAll<BAtkRadiusCtrl>().Count(ring => ring.sprite.IsRunning && ring.Transform.LocalScale.X == 6));
    }

    [Fact]
    public void A_tent_heals_while_monsters_are_near_and_shows_it()
    {
        SkillEffectConfTable.Instance.Dict[SkillConfTable.Instance.Dict[FirstAid].Effects[0]].EffectVal = "4";
        Choose(Tent);
        Fight();
        With(Hero, (BattleAttrHp, 50));
        // A second without monsters must heal nothing; otherwise life would stand above 50 + 4 at
        // the end.
        Game.Advance(1);
        Dummy();
        Game.Advance(.3);
        Assert.Equal((54, "4"), (Life(Hero), Game.Find<AnimationRecoverHpHintCtrl>().TextVal.Text));
    }

    [Fact]
    public void Friends_beyond_the_places_find_room_and_nobody_stays_for_the_next_run()
    {
        Choose(ThreeFriends, ThreeFriends, ThreeFriends, ThreeTowers);
        // Nine friends and three towers, none on the same spot as another.
        Assert.Equal(12, Camp.Units.Select(unit => unit.Transform.Position).Distinct().Count());
        Scene.OnExitBattle();
        BeginRun();
        Game.Step(5);
        Assert.Equal([Hero], Game.FindAll<BUnitCtrl>());
        Assert.NotNull(Camp.FindEmptySlotForBuilding());
    }

    /// <summary>
    /// The code depends on the level alone, so rows of two kinds in one case would clash.
    /// </summary>
    static HeroConf Tower(BuildingCategory kind, int level, float range, SkillConf? skill = null) => new()
    {
        Code = 9100 + level,
        SubCategory = HeroCategory.Building,
        BuildingCategory = kind,
        Level = level,
        AttackRange = range,
        InitAttackCooltime = 2,
        AtkAffectTarget = BattleAffectTarget.EnemyDistant,
        ActiveSkillCode = $"{skill?.Code}",
        Appearance = "tower",
    };

    void Choose(params int[] skills)
    {
        foreach (var skill in skills) Skills.OnPlayerSelectSkill(Player, SkillConfTable.Instance.GetRecord(skill), default);
    }
}
