namespace Pip.Tests;

public sealed class FightForDevelopersTests() : HomeScreenTest(AppSetting.DeveloperArgument)
{
    [Fact]
    public void The_intro_plays_to_its_end_without_a_fight()
    {
        UIManager.OpenUIAsync<UIBattleEnterInfo>();
        Game.WaitFor<UIBattleEnterInfo>();
        UIBattleEnterInfo.Instance!.TestAnimation();
        Assert.Equal("Player B", Game.Advance(2).TextOf("TextPlayerNameTop"));
        Assert.False(Game.Advance(.5).IsShown<UIBattleEnterInfo>());
    }

    [Fact]
    public void A_buff_has_one_badge_for_both_sides_and_comes_back_with_the_side_that_brings_it()
    {
        UIManager.OpenUIAsync<UIBackPackFightScene>();
        Game.WaitFor<UIBackPackFightScene>();
        var buffs = Game.Find<UIBackPackFightScene>().BuffManagerCtrl;

        buffs.TestAnimation2();
        buffs.TestAnimation4();
        Assert.Same(buffs.BuffScrollContentTransformLeft, RowOfOnlyBadge());
        buffs.TestAnimation5();
        buffs.TestAnimation4();
        Assert.Same(buffs.BuffScrollContentTransformRight, RowOfOnlyBadge());

        Transform? RowOfOnlyBadge() =>
            Game.Step().FindAll<BackPackBuffCtrl>().Single(badge => badge.attr == buffs.testAttr).Transform.Parent;
    }
}
