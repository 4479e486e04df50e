using static zolm.confapi.ItemConf;

namespace Pip.Tests;

public sealed class UIPanelBuyTiLiTests : MarketTest
{
    public UIPanelBuyTiLiTests()
    {
        var (forPoints, forDiamonds) = (Offer(PayItemConf.PayTiLiAdv), Offer(PayItemConf.PayTiLiDiamond));
        (forPoints.AdvPointPrice, forPoints.DirectRewards) = (10, ["101:5:20"]);
        (forDiamonds.PayPrice, forDiamonds.DirectRewards) = (20, ["101:5:50"]);
        Open("ButtonIconTiLi");
    }

    [Fact]
    public void The_free_lunch_is_served_once_a_calendar_day()
    {
        var lunch = GoodsIn(PayItemConf.PayTiLiFree);
        Assert.Equal(($"{lunch}", "50"), (Game.TextOf("DailyDish"), Game.TextOf("Feast")));
        DoubleTap("ButtonDailyClaim");
        Assert.Equal((60 + lunch, null), (Owned(Hp), Hint));

        ComeBack();
        Open("ButtonIconTiLi");
        Game.Tap("ButtonDailyClaim").Advance(.5);
        Assert.Equal((60 + lunch, "Left today: 0"), (Owned(Hp), Game.TextOf("TextDailyLeftCount")));
        Assert.Equal(Text(LanguageKeysConst.ui_text_today_free_adv_tili_claimed), Hint);

        MoveClock(TimeSpan.FromHours(13));
        Game.Advance(.5).Tap("ButtonDailyClaim");
        Assert.Equal(60 + 2 * lunch, Owned(Hp));
    }

    [Fact]
    public void Second_helpings_cost_the_printed_points_and_run_out()
    {
        Own(AdvPoint, 100);
        Assert.Equal(("X10", "20"), (Game.TextOf("ButtonBuyAdv"), Game.TextOf("TextAdvGot")));
        for (var tap = 0; tap < 6; tap++) Game.Tap("ButtonBuyAdv").Advance(.6);

        Assert.Equal((50, 160, "Left today: 0"), (Owned(AdvPoint), Owned(Hp), Game.TextOf("TextAdvLeftCount")));
        Assert.Equal(Text(LanguageKeysConst.ui_text_today_free_adv_cost_over), Hint);
    }

    [Theory]
    [InlineData("ButtonBuyDiamond", Money, 40, 20, 110)]
    [InlineData("ButtonBuyDiamond", Money, 19, 19, 60)]
    [InlineData("ButtonBuyAdv", AdvPoint, 9, 9, 60)]
    public void A_double_tap_pays_once_and_a_shortage_is_told(string button, int currency, int owned, int left, int stamina)
    {
        Own(currency, owned);
        Assert.Equal(owned == left, IsGrey(button));
        DoubleTap(button);

        Assert.Equal((left, stamina, owned == left), (Owned(currency), Owned(Hp), Hint != null));
    }
}
