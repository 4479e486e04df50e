using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tests;

/// <summary>The panels of a night's events, and the offers while packing.</summary>
public sealed class NightPanelTests : RunPanelTest
{
    const int Sword = 101, BetterSword = 102, Knife = 104;

    List<int> Items => [.. Run.BuJuCtrl.Items.Select(item => item.ItemId)];

    [Fact]
    public void A_supply_opens_once_it_has_landed_and_marks_what_would_merge()
    {
        Assert.Equal([Sword], Items);
        Run.BattleSupplyCtrl.ShowSupply(Run, Knife, Sword, BetterSword);
        Assert.False(Game.Advance(1).IsShown("Supply1"));
        Game.Advance(1.5);
        Assert.Equal([false, true], [Game.IsShown("Supply1/HintGo"), Game.IsShown("Supply2/HintGo")]);

        Game.Tap("Supply3/ButtonGetAdv").Advance(Advert);
        Assert.Equal([Sword, BetterSword], Items);
    }

    [Fact]
    public void The_backpack_is_only_looked_at_while_a_supply_falls()
    {
        Game.ShowEvents(SupplyBoxDrop).Advance(.5);
        var item = Run.BuJuCtrl.Items.Single();
        Game.PressAt(Game.GripOf(item)).MoveTo(Screen.Size * new Vector2(.5f, .1f));
        Assert.False(item.GetSpriteDragClick().draging);
    }

    [Theory]
    [InlineData(MeetEvil, "SkillSelectCtrlMeetCost/ButtonYes")]
    [InlineData(BigTurnTable, "BigTurnTableCtrl/ButtonClose")]
    public void Taps_that_begin_just_after_an_event_has_followed_another_settle_nothing(BattleRoundEventType code, string button)
    {
        var place = Show(code).PlaceOf(button);
        Game.Tap(button).WaitUntil(() => Run.Phase == RunPhase.Arranging);
        Show(SupplyBoxDrop, code).Tap("BattleSupplyCtrl/ButtonGet").WaitUntil(() => Game.IsShown(button));
        Assert.True(Game.Advance(.05).Click(place, times: 20).IsShown(button));
    }

    [Fact]
    public void Who_clicks_on_as_a_supply_falls_takes_nothing_unread()
    {
        var place = Show(SupplyBoxDrop).PlaceOf("BattleSupplyCtrl/ButtonGet");
        Game.Tap("BattleSupplyCtrl/ButtonGet").WaitUntil(() => Run.Phase == RunPhase.Arranging);
        Assert.True(Game.ShowEvents(SupplyBoxDrop).Advance(1).Click(place, times: 25).IsShown("BattleSupplyCtrl/ButtonGet"));
    }

    [Theory]
    [InlineData(SelectFood, "FoodSelectCtrl/ButtonClose", 100)]
    [InlineData(SelectFood, "FoodSelectCtrl/ButtonClose", 500)]
    [InlineData(MeetEvil, "SkillSelectCtrlMeetCost/ButtonNo", 250)]
    [InlineData(BigTurnTable, "BigTurnTableCtrl/ButtonClose", 500)]
    public void Who_is_too_quick_to_leave_and_presses_on_is_soon_heard(BattleRoundEventType code, string button, int pace)
    {
        Game.ShowEvents(code).WaitUntil(() => Game.IsShown(button)).Advance(.8);
        Assert.False(Game.ClickOn(Game.PlaceOf(button), pace, seconds: 1.8).IsShown(button));
    }

    [Fact]
    public void An_advert_that_ends_after_its_supply_was_taken_gives_nothing_of_the_next()
    {
        Show(SupplyBoxDrop, SupplyBoxDrop).Tap("Supply3/ButtonGetAdv");
        Game.Find<BattleSupplyItemCtrl>("Supply1").OnGet();
        Game.Advance(Entrance);
        Assert.Equal(2, Items.Count);

        Game.Tap("Supply2/ButtonGet").Step(5);
        Assert.Equal(3, Items.Count);
        AssertNightIsOver();
    }

    [Theory]
    [InlineData("ButtonClose", new int[0])]
    [InlineData("supplyItem2/ButtonGetAdv", new[] { 30002 })]
    public void A_super_supply_is_taken_at_once_by_who_is_free_of_adverts_or_left(string button, int[] taken)
    {
        MockDb.GetPlayersBean().EnableNoAds = true;
        var points = Purse.CountOf(ItemConf.AdvPoint);
        Run.SuperSupplySelectCtrl.ShowSupply(Run, 30001, 30002, 30003);
        Assert.False(Game.Advance(1).IsShown("ButtonBattle"));
        Game.Tap(button);
        Assert.Equal(taken, Skills);
        Assert.Equal(points + taken.Length, Purse.CountOf(ItemConf.AdvPoint));
        AssertNightIsOver();
    }

    [Fact]
    public void Two_choices_follow_each_other_and_take_no_tap_while_their_cards_come()
    {
        Run.Events.OfferChoices([60001, 60002, 60003], count: 2);
        Game.Advance(.9).TapAt(Game.PlaceOf("Skill1/ButtonGet"));
        Assert.Empty(Skills);
        Game.Advance(.5).Tap("Skill2/ButtonGet").Advance(Entrance);
        var second = Cards[0];
        Assert.NotEqual(60001, second);

        Game.Tap("Skill1/ButtonGet");
        Assert.Equal([60002, second], Skills);
        AssertNightIsOver();
    }

    [Theory]
    [InlineData("ButtonNo", "不了", 0, 0)]
    [InlineData("ButtonYes", "成交", 1, -.06f)]
    public void A_deal_costs_its_price_only_when_it_is_taken(string button, string caption, int skills, float speedChange)
    {
        float Speed() => Run.unitDataPlayer.GetAttrVal(BattleAttr.BattleAttrAtkSpeedFactor);
        SkillConfTable.Instance.Dict[91002].AddPlayerAttrs = ["2:-0.06"];
        var before = Speed();
        Run.SkillSelectCtrlMeetCost.ShowUIChooseSkillByMeetCost("91002", [20004]);
        Assert.Equal(caption, Game.Advance(Entrance).TextOf(button));
        Game.Tap(button);
        Assert.Equal(skills, Skills.Count);
        Assert.Equal(speedChange, Speed() - before, .001f);
        AssertNightIsOver();
    }

    [Theory]
    [InlineData(EventSkillSelectActionType.UpgradeOne, "Upgrade", "Skill3/ButtonGet", new[] { 60003 })]
    [InlineData(EventSkillSelectActionType.CompositeOne, "Result", "ButtonComposite", new int[0])]
    public void An_upgrade_is_chosen_on_its_card_and_combining_only_closes(
        EventSkillSelectActionType action, string lastCaption, string button, int[] taken)
    {
        Run.SkillSelectCtrlZhuJue.Offer([60001, 60002, 60003], action);
        Assert.True(Game.Advance(Entrance).IsShown($"Skill3/{lastCaption}"));
        Assert.Equal(taken.Length > 0, Game.IsShown("Skill1/ButtonGet"));
        Game.Tap(button);
        Assert.Equal(taken, Skills);
        AssertNightIsOver();
    }

    [Fact]
    public void A_chest_opens_once_it_has_landed_and_a_small_one_gives_all_that_it_holds()
    {
        Game.ShowEvents(ChestFindTreasureGolden, ChestFindTreasureNormalBox2);
        Assert.False(Game.Advance(.4).IsShown("ButtonOpen"));
        Game.Advance(.8).Tap("ButtonOpen").Advance(Entrance);
        var spell = Cards[2];
        Game.Tap("Skill3/ButtonGet").Advance(Entrance);
        var found = Cards;
        Assert.False(Game.IsShown("ButtonGet"));

        Game.Tap("ButtonGetAll");
        Assert.Equal([spell, found[0], found[1]], Skills);
    }

    [Fact]
    public void Events_that_the_tables_leave_empty_are_passed_over()
    {
        SkillConfTable.Instance.ReplaceWith();
        Show(MeetAngel, SelectFood, BigTurnTable, MeetEvil, ChestFindTreasureBlue, SelectBuildingSkillQualityLow).Tap("ButtonOpen");
        Game.Advance(Entrance);
        AssertNightIsOver();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pause_that_meets_a_panels_entrance_can_still_be_left(bool pausesFirst)
    {
        Game.Press("topAreaGroupGo/ButtonGiveup");
        if (pausesFirst) Game.Release();
        Game.ShowEvents(MeetAngel);
        if (!pausesFirst) Game.Release();

        Game.Advance(1).Tap("ButtonContinue").Advance(Entrance).Tap("Skill1/ButtonGet");
        Assert.Single(Skills);
    }

    [Fact]
    public void Diamonds_make_up_for_a_refresh_of_the_box()
    {
        Run.Money.Add(CurrentRun.Instance.RefreshPrice - 1);
        Run.ButtonForge.SceneObject.SetActive(true);
        var before = Diamonds;
        Game.Step(2).Tap("ButtonForge").Advance(.5).Tap("DiamondRefreshCtrl/ButtonRefresh").Advance(1);
        Assert.Equal((0, before - 1), (CurrentRun.Instance.Notes, Diamonds));
        Assert.NotEmpty(Run.BuJuCtrl.GetStorageSpaceAllItemObjectIds());
    }

    [Fact]
    public void An_advert_frees_a_locked_item_and_another_opens_a_cell()
    {
        Run.BuJuCtrl.Adverts.Lock(7);
        Run.BuJuCtrl.Maker.MakeNew(BackpackItemConfTable.Instance.GetRecord(Knife)!, 7);
        Run.backPackGeZiManager.TryOpenGeZiByAdv();
        Game.Advance(1).TapItem(Run.BuJuCtrl.Items.Single(item => item.ItemId == Knife)).Advance(.5).Tap("ButtonGetAdv").Advance(Advert);
        Assert.False(Run.BuJuCtrl.IsBagItemNeedToGetByAdv(7));

        var cell = Game.FindAll<BBackpackGroundGeZiAdvCtrl>().Single(cell => cell.advGo.ActiveSelf);
        Game.Tap(cell.ButtonOpenByAdv).Advance(.5).Tap("ButtonEnlarge").Advance(Advert);
        Assert.True(cell.colliderGo.ActiveSelf);
        Assert.Equal(1, Run.EnlargeBagSpaceCtrl.GetEnlargeCounter());
    }

    [Fact]
    public void The_profile_shows_the_runs_attributes_and_describes_its_skills_until_the_next_touch()
    {
        Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrMaxHP, 200);
        SkillConfTable.Instance.Dict[20004].AddPlayerAttrs = ["23:0.12"];
        foreach (var code in (int[])[20004, 80002, 60005]) Run.Skills.Take(SkillConfTable.Instance.GetRecord(code)!, default);
        Game.Tap("ButtonPlayerProfile").WaitFor<UIPlayerProfileBattle>();
        Assert.Contains("224", Game.Advance(1).Texts("DefenseParentTransform"));

        var badges = Game.Tap("ButtonSkill").Advance(1).FindAll<PlayerProfileSkillIconCtrl>();
        Assert.Equal([20004, 60005], badges.Select(badge => badge.GetSkillConf()!.Code));
        var text = Game.Tap(badges[1]).Advance(.2).Find<ProfileSkillDescCtrl>().TextHintInfo;
        Assert.Equal(700, text.Transform.Width);
        Game.Tap(badges[0]).Advance(.2);
        Assert.Equal(text.PreferredWidth, text.Transform.Width, 1f);
        Assert.False(Game.Tap("ButtonSkill").IsShown("SkillDescCtrl"));
    }
}
