using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class PanelChallengeCtrlTests : HomeScreenTest
{
    const string PassFirst = LanguageKeysConst.ui_text_hint_please_pass_current_stage_first;

    public PanelChallengeCtrlTests()
    {
        foreach (var stage in BackpackStageConfTable.Instance.List) stage.Rounds = 9;
    }

    static PanelChallengeCtrl Challenge => Home.ChallengeCtrl;

    string Stage =>
        $"{Game.TextOf("TextStageName")} | {Game.TextOf("TextStageSurviveRecord")} | {Challenge.Diorama.Holder.Children.Single().Name}";

    [Theory]
    [InlineData(1, false, 0, "1.Windmill Meadow | Best: day 0/9 | meadow", PassFirst)]
    [InlineData(5, false, 4, "5.Cactus Dunes | Best: day 4/9 | desert", PassFirst)]
    [InlineData(5, true, 0, "6.Pumpkin Graveyard | Best: day 0/9 | graveyard", PassFirst)]
    [InlineData(8, true, 0, "8.Furnace Volcano | Best: day 9 | volcano", null)]
    [InlineData(9, false, 4, "8.Furnace Volcano | Best: day 9 | volcano", null)]
    public void It_opens_on_the_furthest_stage_and_goes_no_further(int highest, bool passed, int days, string shown, string? refusal)
    {
        Reach(highest, passed, days);
        ComeHome(quietly: true);
        Game.Tap("ButtonRight").Advance(.5);

        Assert.Equal(shown, Stage);
        Assert.Equal(refusal == null ? null : Text(refusal), Hint);
        Assert.Equal(Game.TextOf("TextStageName"), Text(LanguageTextManager.CurrentStageNameKey));
    }

    [Fact]
    public void Quick_steps_through_the_stages_end_on_one_diorama_before_one_scenery()
    {
        Reach(4);
        ComeHome(quietly: true);
        for (var i = 0; i < 5; i++) Game.Tap("ButtonLeft");
        Game.Tap("ButtonRight").Advance(1);

        Assert.Equal("2.Apple Orchard | Best: day 9 | orchard", Stage);
        Assert.Equal("orchard", Challenge.Scenery.Transform.Children.Single().Name);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(99)]
    public void A_locked_or_unknown_stage_cannot_be_started(int stage)
    {
        var server = new StandInServer();
        Challenge.ShowStage(stage);
        Challenge.StartPVEGame();
        Game.Advance(.5);

        Assert.Empty(server.Requests);
        Assert.Equal(Text(LanguageKeysConst.ui_text_hint_not_unlock_not_able_to_challenge), Hint);
        Assert.Equal((false, true), (Game.IsShown("pveButton"), Game.IsShown("TextStageNotOpenYetGo")));

        Challenge.ShowInitStageInfo();
        Assert.True(Game.Step().CanTap("pveButton") && Game.CanTap("ButtonRight"));
    }

    [Fact]
    public void A_double_tap_asks_once_for_the_shown_stage_and_a_lost_request_can_be_repeated()
    {
        Reach(3);
        ComeHome(quietly: true);
        Game.Tap("ButtonLeft");
        var server = new StandInServer();
        Challenge.StartPVEGame();
        Game.Advance(.3);
        Challenge.StartPVEGame();
        Assert.Equal("2", Assert.IsType<ProtoBackpackStartNewBattleReq>(Assert.Single(server.Requests)).PveStageCode);

        Game.Advance(1);
        Challenge.StartPVEGame();
        Assert.Equal(2, server.Requests.Count);
    }

    [Fact]
    public void A_started_run_takes_the_stamina_on_the_button_and_night_falls_over_the_screen()
    {
        Assert.Equal("X5", Game.TextOf("TextCostTiLiPve"));
        Challenge.StartPVEGame();
        Game.Advance(1.2);

        Assert.Equal("55", Game.TextOf("TextTiLi"));
        Assert.InRange(Challenge.ImageDayNightBlackMask.Alpha, .9f, 1);
        Assert.False(Game.CanTap("pveButton") || Game.CanTap("ButtonMore"));
    }

    [Theory]
    [InlineData(.02)]
    [InlineData(.5)]
    public void A_run_that_is_paid_for_begins_also_if_another_tab_is_pressed_before_the_answer(double secondsHeld)
    {
        var shopTab = Game.SkipGuide().Advance(.5).PlaceOf("ButtonMenuShop");
        Challenge.StartPVEGame();
        Game.PressAt(shopTab).Advance(secondsHeld).Release();
        Assert.True(Game.IsShown("PanelShop"));

        Game.WaitFor<UIBackPackBattleRoundHome>();
    }

    [Fact]
    public void Without_stamina_the_start_is_refused_and_the_picnic_offers_some()
    {
        Spend(ItemConf.Hp, ItemDataService.Instance.GetItemCount(ItemConf.Hp) - 1);
        Game.Advance(.5).Tap("pveButton").Advance(1);
        Assert.StartsWith(Text(LanguageKeysConst.ItemName(ItemConf.Hp)), Hint);

        Game.Tap("ButtonDailyClaim").Advance(.5).Tap("UIPanelBuyTiLi/ButtonClose").Advance(.5);
        Game.SkipGuide().Tap("pveButton").WaitFor<UIBackPackBattleRoundHome>();
    }

    [Fact]
    public void A_map_that_cannot_be_loaded_does_not_leave_the_screen_black()
    {
        Game.Log.AllowErrors("nowhere");
        BackpackStageConfTable.Instance.GetRecord(1)!.BattleMap = "nowhere";
        Challenge.StartPVEGame();
        Game.Advance(1).WaitUntil(() => Game.IsShown<UIBackPackBattleRoundHome>() || Game.CanTap("pveButton"), seconds: 2);

        Game.Log.ExpectError("without its map");
    }

    [Fact]
    public void Offers_come_with_their_stage_and_go_for_good_when_bought()
    {
        Game.PutOnSale(PayItemConf.ProPackage);
        Assert.Equal(["Starter", "Skip TV"], Offers());
        Reach(4);
        ComeHome(quietly: true);
        Assert.Equal(["Starter", "Pro pack", "-50%", "Meteor", "Thunder", "Skip TV"], Offers());
        Assert.Equal("x1.00", Game.TextOf("TextCapsBonus"));

        Buy(PayItemConf.ProPackage);
        Buy(PayItemConf.NoAdsPackage);
        Assert.Equal(["Starter", "Meteor", "Thunder"], Offers());
        Assert.Equal("x3.00", Game.TextOf("TextCapsBonus"));

        Game.Restart().WaitUntilHome().Advance(1);
        Assert.Equal(["Starter", "Meteor", "Thunder"], Offers());

        IEnumerable<string> Offers() => [.. Game.Texts("LeftOffers"), .. Game.Texts("RightOffers")];
    }

    [Theory]
    [InlineData(6, true)]
    [InlineData(7, false)]
    public void The_sign_in_button_stays_for_seven_days(int daysLater, bool isShown)
    {
        MockDb.ChangePlayer(player => player.signInFirstDateTimeMs -= daysLater * TimeSpan.MillisecondsPerDay);
        Game.Restart().WaitUntilHome();

        Assert.Equal(isShown, Game.IsShown("ButtonSignIn"));
    }
}
