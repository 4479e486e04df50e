namespace Pip.Tests;

public sealed partial class UIGameHomeTests : HomeScreenTest
{
    [Fact]
    public void Every_button_opens_its_panel()
    {
        Reach(4);
        Player.OpenedFunctions.AddRange(NewFunctionOpenConfTable.Instance.Dict.Keys);
        Player.HasClaimFreeDiamondsForCardFunction = true;
        ComeHome(quietly: true);
        (string Button, string Panel)[] buttons =
        [
            ("ButtonProfile", "UIPlayerProfile"), ("TopButtonsRect/ButtonSetting", "UIGameSetting"),
            ("ButtonZhanBu", "UIHomeCard"), ("ButtonZuFu", "UIHomeTraining"), ("ButtonInitWeapon", "UIPlayerEquipWeapon"),
            ("ButtonTuJian", "UIGuideItems"), ("ButtonJourney", "UIBattlePass"), ("ButtonSignIn", "UISignIn"),
            ("ButtonDiamondShop", "UIHomeShop"), ("ButtonAdvPoint", "UIGetAdvPoint"), ("ButtonNoAds", "UIShopNoAdsPackage"),
            ("ButtonShopItemStarterPkg", "UIShopStarterPackage"), ("ButtonShopItemProPkg", "UIShopProPackage"),
            ("ButtonShopItemMagicMeteor", "UIShopMagicMeteorPackage"), ("ButtonShopItemExclusiveEquip", "UIShopExclusiveEquipPackage"),
            ("ButtonCoinRewardMultiple", "UIShopStarterPackage"), ("ButtonIconCoin", "UIShopCoinPackage"),
            ("ButtonIconDiamond", "UIHomeShop"), ("ButtonIconTiLi", "UIPanelBuyTiLi"), ("ButtonSoulStone", "UIShopSoulStonePackage"),
            ("ButtonIconAdvPoint", "UIGetAdvPoint"),
        ];
        foreach (var (button, panel) in buttons) AssertLeadsTo(button, panel);
    }

    [Fact]
    public void The_menu_button_opens_a_list_that_a_tap_beside_it_closes()
    {
        Game.Tap("ButtonMore").Advance(1.5);
        AssertLeadsTo("PanelFunctionMore/ButtonSetting", "UIGameSetting");
        AssertLeadsTo("ButtonAnnouncement", "UIAnnouncement");
        AssertLeadsTo("ButtonMail", "UIMail");
        AssertLeadsTo("ButtonExchangeCode", "UIExchangeCode");
        Assert.False(Game.CanTap("pveButton"));

        Game.Tap("PanelFunctionMore/Shade");
        Assert.True(Game.CanTap("pveButton"));
    }

    [Theory]
    [InlineData("ButtonMenuActivity", LanguageKeysConst.ui_text_hint_not_open_please_looking_forward)]
    [InlineData("ButtonMenuHome", "")]
    public void A_tab_without_a_page_says_so_and_the_home_page_stays(string tab, string hint)
    {
        Game.Tap(tab).Advance(.5);

        Assert.Equal(Text(hint), Hint);
        Assert.True(Game.CanTap("pveButton"));
        Assert.Equal(["Home"], Game.FindAll("SelectedButtonStateGo").Select(chosen => chosen.GetComponentInChildren<Label>()!.Text));
    }

    [Fact]
    public void Without_the_run_it_asks_for_it_and_gives_up_what_is_unfinished()
    {
        var server = new StandInServer();
        typeof(CurrentRun).GetProperty(nameof(CurrentRun.Record))!.SetValue(CurrentRun.Instance, null);
        ComeHome();
        Assert.Equal(
            [typeof(ProtoBackpackDataReq), typeof(ProtoGetAllActivitiesReq), typeof(ProtoGetShopPayItemDataReq)],
            server.Requests.Select(request => request.GetType()));

        server.Requests.Clear();
        server.Push(new ProtoBackpackDataRes { BackpackData = new() { BattleMode = "3", PveMaxStageCode = "3" } });
        Assert.IsType<ProtoBackpackGiveUpOngoingBattleReq>(Assert.Single(server.Requests));
        Assert.Equal("3.Mushroom Wood", Game.TextOf("TextStageName"));
    }

    [Fact]
    public void A_run_that_was_left_by_quitting_is_given_up_at_the_next_start()
    {
        Home.ChallengeCtrl.StartPVEGame();
        Game.Advance(.4);
        Assert.True(BackpackDataService.IsPVEBattleMode());

        Game.Restart().WaitUntilHome().Advance(1);
        Assert.Equal("", BackpackDataService.LatestBackpackData!.BattleMode);
    }

    [Fact]
    public void Its_very_first_frame_is_whole()
    {
        Reach(2);
        Game.Restart().WaitUntil(() => Game.IsShown<UIGameHome>());

        Assert.True(Game.IsShown("Holder/orchard"));
        Assert.Equal(1, Game.Find<CanvasGroup>("Scenery/orchard").Alpha);
        Assert.False(Game.IsShown("ButtonZhanBu/ButtonLocked"));
        Assert.Equal("x1.00", Game.TextOf("TextCapsBonus"));
    }

    [Fact]
    public void A_wish_for_another_page_holds_for_one_opening()
    {
        UIGameHome.DefaultMenu = UIGameHome.MenuShop;
        ComeHome();
        Assert.True(Game.IsShown("ButtonMenuShop/SelectedButtonStateGo"));

        ComeHome();
        Assert.True(Game.CanTap("pveButton"));
    }

    [Fact]
    public void A_double_click_steps_twice_but_does_not_close_the_window_that_it_opens()
    {
        Reach(3);
        ComeHome(quietly: true);
        DoubleClick("ButtonLeft");
        Assert.Equal(1, Home.ChallengeCtrl.currentStageCode);

        DoubleClick("TopButtonsRect/ButtonSetting");
        Assert.True(Game.IsShown<UIGameSetting>());

        void DoubleClick(string button)
        {
            var place = Game.PlaceOf(button);
            Game.Tap(button).Advance(.2).World.Input.PressPointer(place);
            Game.Step().Release().Step();
        }
    }

    [Fact]
    public void A_new_name_and_head_reach_the_player_and_the_portrait()
    {
        var server = new StandInServer();
        var before = Home.ImageHead.Sprite;
        server.Push(new ProtoChangePlayerNameRes { Name = "Wren", UsedFreeChangeName = true });
        server.Push(new ProtoChangePlayerHeadImgRes { HeadId = "1002", HeadFrameItemId = "7", ChenHaoItemId = "8" });
        Game.Advance(1);

        Assert.Equal(("Wren", true), (Role.MyRole.name, Role.UsedFreeChangeName));
        Assert.Equal(("1002", "7", "8"), (Role.MyRole.head, Role.MyRole.headFrame, Role.MyRole.chenHao));
        Assert.NotSame(before, Game.Find<Image>("ImageHead").Sprite);
    }

    [Fact]
    public void Opened_a_hundred_times_it_leaves_nothing_behind()
    {
        var objects = ObjectCount();
        for (var i = 0; i < 100; i++)
        {
            UIManager.OpenUIAsync<UIGameHome>();
            Game.Step(1 + i % 3);
        }
        Game.Advance(1);
        Assert.Equal(objects, ObjectCount());
        Assert.Same(Game.Find<UIGameHome>(), UIGameHome.Instance);

        var server = new StandInServer();
        server.Push(new ProtoBackpackDataRes { BackpackData = new() { BattleMode = "3" } });
        Assert.Single(server.Requests);

        int ObjectCount() => Game.Canvas.GetComponentsInChildren<Transform>(includeInactive: true).Count;
    }

    [Fact]
    public void The_clouds_cover_the_sky_however_long_they_drift()
    {
        var drift = Game.Find<PanelHomeBgMoveItemCtrl>();
        var start = drift.Transform.Position;
        drift.movementSpeed = 20;
        for (var frame = 0; frame < 300; frame++)
        {
            Game.Step();
            var bands = drift.Transform.Children.Select(band => band.BoundsIn(Game.Canvas)).ToList();
            Vector2[] sky = [new(-540, 959), new(539, 959), new(-540, 400), new(539, 400), new(-540, -150), new(539, -150)];
            Assert.All(sky, point => Assert.Contains(bands, band => band.Contains(point)));
        }
        Assert.True(drift.Transform.Position.X > start.X + 90);
    }

    [Fact]
    public void A_player_has_no_developer_button() => Assert.False(Game.IsShown("ButtonGmTool"));

    [Fact]
    public void The_dialog_of_a_lost_session_shows_its_latest_reason_and_leads_back_home()
    {
        UiUtil.ShowManualReLoginHint("Logged in elsewhere");
        Game.WaitFor<UIManuallyReLoginCtrl>();
        UiUtil.ShowManualReLoginHint("Server closed");
        Assert.Equal("Server closed", Game.Step(5).TextOf("TextHintMessage"));
        UiUtil.ShowManualReLoginHint(null);
        Assert.Equal(Text("ui_text_relogin_message"), Game.Advance(1).TextOf("TextHintMessage"));
        Assert.False(Game.CanTap("pveButton"));

        Game.Tap("ButtonLogin").WaitFor<UIGameEnter>();
        Game.WaitUntil(() => Game.CanTap("pveButton"));
    }

    void AssertLeadsTo(string button, string panel)
    {
        Game.WaitUntil(() => Hint == null).Tap(button).Advance(.5);
        Assert.True(Game.IsShown(panel), button);
        UIManager.CloseUI(panel);
        Game.Step();
    }
}
