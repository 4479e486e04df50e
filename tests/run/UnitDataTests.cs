using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed partial class UnitDataTests
{
    readonly UnitData unit = new() { attrs = { [BattleAttrMaxHP] = 100, [BattleAttrHp] = 90, [BattleAttrDefense] = 4 } };

    [Fact]
    public void Only_adding_caps_hit_points_and_nothing_goes_below_zero()
    {
        Assert.Equal(410, unit.SetAttrVal(BattleAttrHp, 500));
        Assert.Equal(-4, unit.SubAttrVal(BattleAttrDefense, 50));
        unit.AddAttrVal(new UnitData { attrs = { [BattleAttrHp] = 1, [BattleAttrDefense] = -3 } });
        Assert.Equal((100, 0), (unit.GetHp(), unit.GetDefense()));
    }

    [Theory]
    [InlineData(0.95f, 10)]
    [InlineData(0.96f, 100)]
    [InlineData(-0.5f, 50)]
    public void A_lost_share_of_the_maximum_has_a_floor_and_is_ignored_when_nearly_all(float lost, float maximum)
    {
        unit.attrs[BattleAttrMaxHPSubPercentage] = lost;
        Assert.Equal(maximum, unit.GetHpMax(), precision: 3);
    }

    [Fact]
    public void Slowing_never_stops_a_unit_and_revival_ends_it_but_not_invincibility()
    {
        unit.SetAttrVal(BattleAttrMoveSpeed, 10);
        unit.SetAttrVal(BattleAttrSlowDownMoveSpeedPercentage, 120);
        unit.SetAttrVal(BattleAttrBurning, 2);
        unit.SetAttrVal(BattleAttrStateWuDi, 1);
        Assert.Equal((1, true), (unit.GetMoveSpeed(), unit.HasStateBurning()));

        unit.ClearNegativeAttrsAndStateAttrsOnRevive();
        Assert.Equal((10, false, true), (unit.GetMoveSpeed(), unit.HasStateBurning(), unit.HasStateWuDi()));
    }

    [Theory]
    [InlineData(BattleAttrShieldGainFactor, 1)]
    [InlineData(BattleAttrBlastRadius, 200)]
    [InlineData(BattleAttrLuck, 7)]
    public void An_absent_value_is_shown_as_its_neutral_one_or_else_the_callers(BattleAttr attr, float shown) =>
        Assert.Equal(shown, unit.GetAttrFixUpVal(attr, 7));
}
