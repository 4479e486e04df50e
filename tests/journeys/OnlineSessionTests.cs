namespace Pip.Tests;

/// <summary>An evening on a remote server, whose link fails now and then.</summary>
public sealed partial class OnlineSessionTests : OnlineTest
{
    string[] Panels => [.. Game.FindAll<UIPanelLogic>().Select(panel => panel.Name).Order()];

    [Fact]
    public void One_session_holds_mail_ranks_a_gift_a_new_name_and_a_fight_across_two_lost_links()
    {
        Skip(11);
        Answer<PingReq>(new Pong());

        Tap("ButtonMore", "ButtonExchangeCode");
        Game.Type("InputFieldExchangeCode", "WELCOME").Tap("ButtonClaim");
        var mail = new ProtoMailInfo { MailId = 5, TemplateId = MailConf.ExchangeCodeReward, Attachments = { Coins(9) } };
        Answer<ProtoDoGiftExchangeCodeReq>(new ProtoNewMailsNotifyRes { Mails = { mail } });
        Tap("ButtonMail", "MailTitleGo");

        Server.HangUp();
        Await(() => ShowsNetworkHint);
        Await(() => Logins == 2);
        Tap("MailContentCtrl/ButtonClaim");
        var gain = new ProtoPlayerItemChangedEvent { ItemType = ItemCategoryConf.Item, ItemId = ItemConf.Coin, LatestTotalTimes = 4330 };
        Answer<ProtoClaimMailAttachmentReq>(
            new ProtoClaimMailAttachmentRes { MailId = 5 }, new ProtoPlayerItemChangedNotifyRes { ChangedEvent = { gain } });
        Game.Advance(3).CloseWindowsAtHome();
        Assert.Contains("4330", Game.Texts("UIGameHome"));

        Tap("PanelFunctionMore/Shade", "ButtonProfile", "ButtonRename");
        Game.Type("InputFieldPlayerName", "Wren").Tap("ButtonFree");
        Answer<ProtoChangePlayerNameReq>(new ProtoChangePlayerNameRes { Name = "Wren", UsedFreeChangeName = true });
        Assert.Equal("Wren", Role.MyRole.name);
        Game.CloseWindowsAtHome();

        Tap("ButtonRank");
        var row = new ProtoPlayerRankData { Rank = 1, Score = 969_987_660, SimpleInfo = new() { Name = "Bruna", Head = "1002" } };
        Answer<ProtoGetRankDataReq>(
            new ProtoGetRankDataRes { RankType = (int)RankType.PveStage, PveStageCode = "1", PlayerData = { row } });
        Assert.Contains("12.34 s", Game.Texts("UIRankPVE"));
        Game.CloseWindowsAtHome();

        // A start that the server never answers can be tried again.
        Tap("pveButton");
        Await(() => Count<ProtoBackpackStartNewBattleReq>() == 1);
        Server.Received.Clear();
        Game.Advance(16).CloseWindowsAtHome();

        var push = SampleFight.Push();
        push.BackpackData.BackpackData.BattleMode = "";
        BeginReplay(push);
        Game.Tap("ButtonSpeedUp").Tap("ButtonSpeedUp");
        Server.HangUp();
        Await(() => Logins == 3);
        Game.WaitUntil(() => Game.CanTap("ButtonClickThenContinue")).Tap("ButtonClickThenContinue");
        Game.WaitUntil(() => !Game.IsShown<UIBackPackFightScene>()).CloseWindowsAtHome();

        Assert.Equal((true, 1, false), (Game.CanTap("pveButton"), Time.Scale, ShowsNetworkHint));
        Assert.False(Game.Log.Contains("WELCOME") || Game.Log.Contains(TestRemoteServer.Token));
    }

    [Fact]
    public void A_login_by_hand_leaves_nothing_under_the_home_screen()
    {
        var panelsAtHome = Panels;
        Tap("ButtonSetting");
        LoseLogin();
        Assert.Equal(1, Game.Advance(3).Find<UIManuallyReLoginCtrl>().root.GetComponent<CanvasGroup>()!.Alpha);
        Game.Tap("UIManuallyReLoginCtrl/ButtonLogin");
        AwaitHome();

        Game.CloseWindowsAtHome();
        Assert.Equal(panelsAtHome, Panels);
    }

    [Theory, InlineData("giving up"), InlineData("search"), InlineData("intro"), InlineData("pause")]
    public void A_server_that_is_away_for_minutes_costs_no_run(string moment)
    {
        if (moment == "giving up") StartRun().Advance(1).Tap("ButtonGiveup");
        else if (moment == "search") Search();
        else BeginReplay(SampleFight.Push(), untilIntro: moment == "intro");
        if (moment == "pause") Game.Tap("ButtonPause");

        Server.IsGameServerDown = true;
        Server.HangUp();
        Await(() => ShowsNetworkHint);
        for (var seconds = 0; seconds < 200; seconds += 11) Skip(11);
        Assert.False(Game.IsShown<UIManuallyReLoginCtrl>());

        AwaitServersReturn();
        Assert.False(ShowsNetworkHint || Game.IsShown<UIGameHome>());
    }

    [Fact]
    public void A_pack_whose_receipt_was_lost_with_the_link_is_on_sale_no_longer()
    {
        var pack = PayItemConfTable.Instance.Dict[PayItemConf.NoAdsPackage];
        var server = new RemoteCareer { Pack = (pack.Id, ItemConf.AdvPoint, (int)pack.AdvPointPrice, pack.Diamonds) };
        Server.Rules = server.AnswerTo;
        Server.HangUp();
        Await(() => Logins == 2);
        Skip(11);
        Tap("ButtonNoAds");
        AwaitSent();
        Server.NextBreak = LinkBreak.BeforeTheAnswer;
        Game.Tap("UIShopNoAdsPackage/ButtonBuy");
        Await(() => Logins == 3);
        if (Game.CanTap("UIShopNoAdsPackage/ButtonBuy")) Game.TapAt(Game.PlaceOf("UIShopNoAdsPackage/ButtonBuy"));
        Await(() => !Game.IsShown<UIShopNoAdsPackage>());
        Assert.Equal(1, Count<ProtoBuyShopPayItemReq>());
        Assert.False(Game.CloseWindowsAtHome().IsShown("ButtonNoAds"));
        Game.Log.ExpectError("Websocket error");
    }

    [Fact]
    public void What_was_earned_here_trains_the_player_but_buys_no_hero_of_the_servers()
    {
        Receive(new ProtoBackpackDataRes { BackpackData = new() { PveMaxStageCode = "2" } });
        Game.Give(ItemConf.Money, 5000).Advance(1).CloseWindowsAtHome();
        Tap("ButtonMenuHero");
        var page = Game.Find<PanelHomeHeroCtrl>();
        page.ShowHeroDetailInfo(Bruna, showAnimation: false);
        Game.Tap(page.ButtonGot.Button).Step();

        Assert.Equal((5000, false), (ItemDataService.Instance.GetDiamonds(), page.ButtonGot.IsAffordable));
        Assert.Contains("The server takes only what it gave you", Game.Texts());
        Assert.Equal(0, Count<ProtoBackpackBuyHeroDirectlyReq>());
    }

    [Fact]
    public void A_run_that_opens_behind_the_login_dialog_does_not_take_the_only_way_back_with_it()
    {
        LoseLogin();

        // As when the link fails while the battlefield loads.
        CurrentRun.Instance.Take(new ProtoBackpackDataRes { BackpackData = new() { BattleMode = "3", PveUsingStageCode = "1" } });
        UIManager.OpenUIAsync<UIBackPackBattleRoundHome>();
        Assert.True(Game.Advance(3).CanTap("UIManuallyReLoginCtrl/ButtonLogin"));
    }

    void Search()
    {
        StartRun();
        BeginSearch();
    }

    void BeginReplay(ProtoBackpackBattleResultNotifyRes push, bool untilIntro = false)
    {
        Search();
        Server.Send(push);
        Await(() => BackpackDataService.BattleResultNotifyRes != null);
        Game.WaitUntil(() => untilIntro ? Game.IsShown<UIBattleEnterInfo>() : Game.CanTap("ButtonPause"));
    }
}
