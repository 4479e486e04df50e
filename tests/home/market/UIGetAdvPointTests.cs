namespace Pip.Tests;

public sealed class UIGetAdvPointTests : MarketTest
{
    static int Points => ConstConfTable.GetInt(ConstConf.AdvPointRewardToSingleAdv);

    [Fact]
    public void The_fifth_advert_pays_the_bonus_and_begins_a_pause_that_outlasts_a_restart()
    {
        var withBonus = 2 * Points + ConstConfTable.GetInt(ConstConf.AdvPointExtraRewards);
        Player.totalWatchAdvCount = 3;
        Open("ButtonAdvPoint");
        DoubleTap("ButtonGotAdv");
        Assert.Equal((Points, "4/5", 4), (Owned(ItemConf.AdvPoint), Game.TextOf("TextSliderProgress"), Game.FindAll("Lamps/Lit").Count));
        Watch();
        Assert.Equal((withBonus, "0/5", true), (Owned(ItemConf.AdvPoint), Game.TextOf("TextSliderProgress"), Game.IsShown("yanhuaGo")));

        ComeBack(later: TimeSpan.FromMinutes(4));
        Open("ButtonAdvPoint");
        Watch();
        Assert.Equal(withBonus, Owned(ItemConf.AdvPoint));
        Assert.StartsWith("5m:", Game.TextOf("TextHintFreeTime"));

        MoveClock(TimeSpan.FromHours(-1));
        Assert.Matches("^(10m:0s|9m:)", Game.TextOf("TextHintFreeTime"));
        MoveClock(TimeSpan.FromMinutes(11));
        Watch();
        Assert.Equal((withBonus + Points, false), (Owned(ItemConf.AdvPoint), Game.IsShown("LeftTimeHintGo")));
    }

    [Fact]
    public void Without_a_period_there_is_no_bonus_and_a_closed_window_still_pays()
    {
        ConstConfTable.Instance.Dict[ConstConf.AdvPointExtraRewardsNeedCount].IntValue = 0;
        Open("ButtonAdvPoint");
        Assert.False(UIEffectManagerCtrl.Instance!.IsUIHomeEffectEnableShow());
        Game.Tap("ButtonGotAdv");
        UIManager.CloseUI<UIGetAdvPoint>();
        Game.Advance(AdvertSeconds);

        Assert.Equal((Points, true), (Owned(ItemConf.AdvPoint), UIEffectManagerCtrl.Instance.IsUIHomeEffectEnableShow()));
    }

    void Watch() => Game.Tap("ButtonGotAdv").Advance(AdvertSeconds);
}
