namespace Pip.Tests;

/// <summary>Rows whose point is more than a number, in a real battle.</summary>
public sealed class ShippedSkillTests
{
    const int Sword = 101, ToffeeHammer = 21007;

    [Fact]
    public void The_toffee_hammer_raises_an_item()
    {
        using var game = HeadlessGame.AtHome();
        game.StartRun().Run.OnSelectSkill(SkillConfTable.Instance.Dict[ToffeeHammer], Vector3.Zero);
        Assert.Equal([Sword + 1], game.Advance(3).Board.Items.In(ItemPlace.Board).Select(item => item.ItemId));
    }

    [Fact]
    public void The_mistmother_hides_the_monsters_at_the_fence_but_never_the_hero_and_the_day_still_ends()
    {
        using var game = HeadlessGame.AtHome();
        game.BeginBattle(new(Stage: 6, Day: 4) { Items = [Sword + 2], Attributes = [(BattleAttr.BattleAttrMaxHP, 1e6f)] });
        var hidden = new HashSet<BUnitCtrl>();

        Assert.True(game.FightOn(20, eachFrame: () => hidden.UnionWith(game.Field.Units.Where(IsHidden))));
        Assert.True(hidden.Count > 1 && !hidden.Contains(game.Hero));

        static bool IsHidden(BUnitCtrl unit) => unit.GetUnitData().HasStateInvisible();
    }
}
