namespace Pip.Tests;

public sealed class NewFunctionTests : HomeScreenTest
{
    // Any built panel can play an offer.
    const string AfterWin = nameof(UIAnnouncement), AfterLoss = nameof(UIGameSetting), OfThisStage = nameof(UIPlayerProfile);

    string? Announced => Game.IsShown("TextFunctionName") ? Game.TextOf("TextFunctionName") : null;

    string[] OpenOffers => [.. new[] { AfterWin, AfterLoss, OfThisStage }.Where(panel => Game.IsShown(panel))];

    [Fact]
    public void A_locked_button_tells_what_opens_it_and_follows_the_pass_at_once()
    {
        Assert.False(Game.CanTap("ButtonZhanBu"));
        Game.Tap("ButtonZhanBu/ButtonLocked").Advance(.5);
        Assert.Equal(Text("newfunctionopen_disable_desc_f_card"), Hint);

        Reach(1, passed: true);
        Assert.True(Game.Step().CanTap("ButtonZhanBu"));
        Assert.False(Game.CanTap("ButtonInitWeapon"));
    }

    [Fact]
    public void Each_return_home_announces_one_function_the_earliest_first()
    {
        Assert.Null(Announced);
        Reach(4);
        List<string?> announced = [];
        for (var i = 0; i < 4; i++)
        {
            ComeHome();
            announced.Add(Announced);
            Game.Tap("ButtonGot");
        }
        ComeHome();

        Assert.Equal(["Cards", "Fast battles", "Starting gear", "Super supplies"], announced);
        Assert.Null(Announced);
    }

    [Fact]
    public void An_announcement_comes_again_until_it_has_been_closed()
    {
        Reach(4);
        ComeHome();
        Assert.False(Game.CanTap("pveButton"));
        Game.Restart().WaitUntilHome().Advance(1);
        Assert.Equal("Cards", Announced);

        Game.Tap("ButtonGot").Step().Restart().WaitUntilHome().Advance(1);
        Assert.Equal("Fast battles", Announced);
    }

    [Fact]
    public void What_the_player_has_found_by_himself_is_no_news()
    {
        Reach(2);
        Player.AddAttrCardOwnNum(BattleAttr.BattleAttrMaxHP, 1);
        Game.StartRun(stage: 2).Tap("ButtonBattle").Step().Tap("ButtonSpeedUpAdd").Advance(1).Tap("ButtonSpeedUpSub");
        new RunPlayer(Game).GiveUp();
        Assert.Null(Announced);
    }

    [Fact]
    public void A_change_of_language_announces_nothing_but_the_next_return_does()
    {
        Reach(2);
        LanguageSetting.SetLanguageLocale(LanguageTextManager.LOCALE_ZH_CN);
        UISystemNotify.Instance!.DoSwitchLanguageToLocale(LanguageTextManager.LOCALE_ZH_CN);
        Game.Advance(4);
        Assert.Equal("2.苹果园", Game.TextOf("TextStageName"));
        Assert.Null(Announced);

        UIManager.OpenUIAsync<UIGameHome>();
        Game.Advance(1);
        Assert.Equal(Text("newfunctionopen_func_name_f_card"), Announced);
    }

    [Fact]
    public void A_second_announcement_replaces_the_first_with_its_own_callback()
    {
        List<string> closed = [];
        UINewFunctionOpenHint.ShowUI("f_card", () => closed.Add("cards"));
        Game.Advance(1);
        UINewFunctionOpenHint.ShowUI("f_initweapon", () => closed.Add("weapons"));
        Game.Advance(1).Tap("ButtonGot");

        Assert.Equal(["weapons"], closed);
        Assert.Equal(["f_initweapon"], Player.OpenedFunctions);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_is_announced_over_a_run(bool beginsWhileTheHintLoads)
    {
        if (beginsWhileTheHintLoads) UINewFunctionOpenHint.ShowUI("f_card");
        UIManager.HideUI<UIGameHome>();
        UINewFunctionOpenHint.ShowUI("f_card");

        Assert.False(Game.Advance(1).IsShown<UINewFunctionOpenHint>());
        Assert.Empty(Player.OpenedFunctions);
    }

    [Fact]
    public void An_unknown_function_is_open_but_cannot_be_announced()
    {
        Assert.True(NewFunctionUtil.IsFunctionOpenEnable("f_unknown"));
        UINewFunctionOpenHint.ShowUI("f_unknown");
        Game.Log.ExpectError("Not found function conf by key: f_unknown");
    }

    [Theory]
    [InlineData(BWar.BattleWon, AfterWin)]
    [InlineData(BWar.BattleLost, AfterLoss)]
    public void The_offer_of_this_stage_comes_once_and_then_one_that_suits_the_last_battle(int result, string suiting)
    {
        Reach(3);
        UseRows(Offer("won", AfterWin, after: BWar.BattleWon), Offer("lost", AfterLoss), Offer("now", OfThisStage, stage: 3, once: true),
            Offer("missed", OfThisStage, stage: 2, once: true));
        Assert.Equal([OfThisStage], OffersAfter(result));
        for (var i = 0; i < 5; i++) Assert.Equal([suiting], OffersAfter(result));
        Assert.Equal(BWar.NoBattleResult, BWar.LastBattleResultTypeForFunctionOpenCheck);
    }

    [Fact]
    public void If_no_offer_suits_the_battle_any_comes_but_the_quiet_one_and_those_bought()
    {
        Reach(3);
        var bought = Offer("bought", OfThisStage);
        bought.NotBuyPayItems = [30, 31];
        PlayerDataService.BoughtCountDictTotal[31] = 1;
        UseRows(Offer(NewFunctionOpenConf.f_shop_libao_no_forced_ads1package, AfterWin), Offer("lost", AfterLoss), bought);

        for (var i = 0; i < 8; i++) Assert.Equal([AfterLoss], OffersAfter(BWar.BattleWon));
    }

    [Theory]
    [InlineData(BWar.BattleWon, true)]
    [InlineData(BWar.BattleLost, false)]
    public void How_the_player_likes_the_trip_is_not_asked_after_a_defeat(int result, bool isAsked)
    {
        Reach(3);
        UseRows(Offer(NewFunctionOpenConf.f_game_review, OfThisStage, stage: 3, once: true));
        Assert.Equal(isAsked ? [OfThisStage] : [], OffersAfter(result));
    }

    [Fact]
    public void A_new_function_goes_before_any_offer_and_leaves_the_battle_result_for_it()
    {
        UseRows(Offer("offer", AfterWin), NewFunctionOpenConfTable.Instance.GetRecord("f_battle_speedup")!);
        Reach(2);

        Assert.Empty(OffersAfter(BWar.BattleWon));
        Assert.Equal(("Fast battles", BWar.BattleWon), (Announced, BWar.LastBattleResultTypeForFunctionOpenCheck));
    }

    string[] OffersAfter(int result)
    {
        foreach (var panel in OpenOffers) UIManager.CloseUI(panel);
        BWar.LastBattleResultTypeForFunctionOpenCheck = result;
        ComeHome();
        return OpenOffers;
    }

    static void UseRows(params NewFunctionOpenConf[] rows) =>
        ConfTableRegistry.RegisterTableData(typeof(NewFunctionOpenConfTable), NewFunctionOpenConfTable.Of(rows));

    static NewFunctionOpenConf Offer(string key, string panel, int stage = 1, bool once = false, int after = BWar.BattleLost) => new()
    {
        FunctionKey = key,
        AutoTrigger = 1,
        FunctionOpenUIName = panel,
        MainStageCode = stage,
        FunctionPopUI = once ? 1 : 0,
        BattleResultType = after,
    };
}
