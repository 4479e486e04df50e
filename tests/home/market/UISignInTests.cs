using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class UISignInTests : MarketTest
{
    const string Sign = "UISignIn/ButtonSignIn";

    public UISignInTests()
    {
        foreach (var (day, reward) in ((int, string)[])[(1, "101:1:200"), (2, "101:2:20"), (3, "101:5:30"), (4, "101:9:20")])
            CheckInServerOpenConfTable.Instance.Dict[day].Reward = [reward];
    }

    int Paws => Game.FindAll("UISignIn/ClaimedGo").Count;

    [Fact]
    public void A_leaf_is_signed_once_a_date_and_midnight_allows_the_next_before_its_day_has_come()
    {
        Open("ButtonSignIn");
        DoubleTap(Sign);
        Assert.Equal((400, 1, "Signed in"), (Owned(ItemConf.Coin), Paws, Game.TextOf(Sign)));
        Assert.Equal(Text(LanguageKeysConst.ui_text_hint_please_signin_tomorrow), Hint);

        MoveClock(TimeSpan.FromHours(13));
        Assert.Equal(("Today is day 2", "Sign in"), (Game.TextOf("TextToday"), Game.TextOf(Sign)));
        Assert.True(Game.IsShown("Day2Ctrl/TodayHintGo") && !Game.IsShown("Day1Ctrl/TodayHintGo"));
        Game.Tap(Sign).WaitFor<UIBackpackItemGotHint>();

        ComeBack();
        Open("ButtonSignIn");
        Assert.Equal((70, 2, true), (Owned(ItemConf.Money), Paws, Player.HasUnlockedBackpackItem(407)));
        Assert.True(IsGrey(Sign));
    }

    [Fact]
    public void Who_has_the_item_of_a_leaf_is_shown_and_given_only_its_other_gift()
    {
        MockDb.ChangePlayer(player => player.OnUnlockGuideItem(407));
        Player.alreadySignInDaySeqIds = [1];
        Open("ButtonSignIn");
        Assert.True(Game.IsShown("Day7Ctrl/Plus"));
        Assert.Equal((true, false), (Game.IsShown("Day2Ctrl/RewardNumText"), Game.IsShown("Day2Ctrl/TextBackpackItemName")));
        Game.Tap(Sign).Advance(1);
        Assert.Equal((70, false), (Owned(ItemConf.Money), Game.IsShown<UIBackpackItemGotHint>()));

        MockDb.ChangePlayer(player => player.OnUnlockGuideItem(204));
        ComeBack();
        Open("ButtonSignIn");
        Assert.Equal((true, false), (Game.IsShown("Day2Ctrl/RewardNumText"), Game.IsShown("Day2Ctrl/TextBackpackItemName")));
        Assert.False(Game.IsShown("Day7Ctrl/Plus"));
    }

    [Fact]
    public void A_calendar_that_the_player_closes_is_followed_by_the_offer_that_is_due()
    {
        Game.ReachStage(5);
        Open("ButtonSignIn");
        Player.OpenedFunctions.Remove(NewFunctionOpenConf.f_game_review);

        Assert.True(Game.Tap("UISignIn/ButtonClose").Advance(1).IsShown<UIGameReview>());
    }

    [Fact]
    public void A_calendar_that_is_closed_by_the_start_of_a_run_opens_no_offer_over_it()
    {
        Game.SkipGuide().ReachStage(5).Tap("pveButton");
        UIManager.OpenUIAsync<UISignIn>();
        Game.WaitFor<UISignIn>();
        Player.OpenedFunctions.Remove(NewFunctionOpenConf.f_game_review);

        Game.WaitFor<UIBackPackBattleRoundHome>();
        Game.Advance(1);

        Assert.Equal((false, false), (Game.IsShown<UISignIn>(), Game.IsShown<UIGameReview>()));
    }

    [Fact]
    public void A_calendar_that_is_opened_anew_or_closed_by_a_new_login_opens_no_offer_over_what_comes()
    {
        Game.ReachStage(5);
        Open("ButtonSignIn");
        Player.OpenedFunctions.Remove(NewFunctionOpenConf.f_game_review);

        UIManager.OpenUIAsync<UISignIn>();
        Assert.Equal((true, false), (Game.Advance(1).IsShown<UISignIn>(), Game.IsShown<UIGameReview>()));

        GameLoginManager.Instance.DoManuallyReLogin();
        Game.WaitFor<UIGameEnter>();

        Assert.False(UIManager.IsUIOpenOrLoading<UIGameReview>());
    }

    [Fact]
    public void A_missed_day_is_made_up_for_an_advert_once_today_is_signed()
    {
        Player.EnableNoAds = true;
        Player.alreadySignInDaySeqIds = [1, 2];
        MoveClock(TimeSpan.FromDays(3));
        Open("ButtonSignIn");
        Assert.False(Game.IsShown("ButtonBuQian"));

        Game.Tap(Sign).Advance(.1);
        Assert.Equal(("Today is day 3", true), (Game.TextOf("TextToday"), Game.IsShown("Day3Ctrl/TodayHintGo")));
        Game.Tap("ButtonBuQian").Advance(.5);
        Assert.Equal(3, Paws);
        Game.Advance(AdvertSeconds);
        Assert.Equal((4, 90, 30, false), (Paws, Owned(ItemConf.Hp), Owned(ItemConf.SoulStone), Game.IsShown("ButtonBuQian")));
    }

    [Fact]
    public void A_clock_that_comes_back_from_next_month_to_a_signed_date_gives_nothing_again_until_the_next()
    {
        foreach (var (day, clock) in ((int, int)[])[(1, 30), (2, -30)])
        {
            Player.MarkDaySeqIdAsAlreadySignIn(day);
            Player.MarkTodayDoneAutoSignInOper();
            MoveClock(TimeSpan.FromDays(clock));
        }
        Open("ButtonSignIn");
        Game.Tap(Sign);
        Assert.Equal((2, "Today is day 2", false), (Paws, Game.TextOf("TextToday"), Game.IsShown("ButtonBuQian")));

        MoveClock(TimeSpan.FromDays(1));
        Game.Tap(Sign);
        Assert.Equal((3, "Today is day 3", false), (Paws, Game.TextOf("TextToday"), Game.IsShown("ButtonBuQian")));
    }

    [Fact]
    public void A_full_calendar_looks_signed_and_is_gone_on_the_eighth_day()
    {
        Player.alreadySignInDaySeqIds = [1, 2, 3, 4, 5, 6, 7];
        MoveClock(TimeSpan.FromDays(6));
        Open("ButtonSignIn");
        Game.Tap(Sign);
        Assert.Equal((true, false), (IsGrey(Sign), Player.HasTodayOperAutoSignIn()));

        MoveClock(TimeSpan.FromDays(1));
        MockDb.ChangePlayer(player => player.MarkTodayDoneAutoSignInOper());
        MoveClock(TimeSpan.FromDays(1));
        MoveClock(TimeSpan.FromDays(-1));
        Assert.False(Game.IsShown("ButtonBuQian"));

        ComeBack();
        Assert.False(Game.IsShown("ButtonSignIn"));
    }

    [Fact]
    public void Closing_it_announces_what_is_new_but_quitting_does_not()
    {
        Reach(5);
        Player.OpenedFunctions = [.. NewFunctionOpenConfTable.Instance.Dict.Keys.Except([NewFunctionOpenConf.f_game_review])];
        Open("ButtonSignIn");
        Open("UISignIn/ButtonClose");
        Assert.True(Game.IsShown<UIGameReview>());

        UIManager.CloseUI<UIGameReview>();
        Game.Step();
        Open("ButtonSignIn");
        MockDb.ChangePlayer(player => player.OpenedFunctions.Remove(NewFunctionOpenConf.f_game_review));
        ComeBack();
        Assert.True(Game.IsShown<UIGameReview>(), "the question was used up unseen");
    }
}
