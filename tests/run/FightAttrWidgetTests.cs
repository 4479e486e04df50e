using System.Text;

namespace Pip.Tests;

public sealed partial class FightAttrWidgetTests : HomeScreenTest
{
    [Theory]
    [InlineData(32, "Crit chance +12%")]
    [InlineData(4, "Starting coins +12")]
    [InlineData(20, "")]
    public void A_gain_is_worded_with_its_name_and_unit(int attr, string line)
    {
        var log = new StringBuilder();
        PlayerAttrItemInfoCtrl.BuildAttrExplainForBattle(log, attr, "12");
        Assert.Equal(line, log.ToString());
    }

    [Fact]
    public void The_shield_badge_grows_with_its_value_and_goes_with_it()
    {
        var badge = Game.Show("""
            <Object><Object Name="Badge"><PlayerBlockValCtrl/><Object Name="ImageBlockRect"/><Label Name="TextBlock"/></Object></Object>
            """).GetComponentInChildren<PlayerBlockValCtrl>(includeInactive: true)!;
        Assert.False(badge.IsRunning);

        badge.RefreshBlock(0);
        badge.RefreshBlock(85);
        Assert.Equal("85", Game.Advance(.5).TextOf("Badge"));
        Assert.Equal(1.1f, badge.ImageBlockRect.LocalScale.X);

        badge.RefreshBlock(0);
        Assert.False(Game.Advance(.5).IsShown("Badge"));
    }
}
