using static Pip.Tools.SidePanelSamples;

namespace Pip.Tests;

/// <summary>The parts of a run that no shipped stage shows.</summary>
public sealed class SidePanelTests : RunPanelTest
{
    public SidePanelTests()
    {
        var skills = SkillConfTable.Instance.Dict;
        (skills[80001].GetBattleZhiBi, skills[91002].AddPlayerAttrs) = (8, ["2:-0.06"]);
    }

    float AttackSpeed => Run.unitDataPlayer.GetAttrVal(BattleAttr.BattleAttrAtkSpeedFactor);

    [Theory]
    [InlineData(1, -.06f, 16)]
    [InlineData(0, 0, 0)]
    public void An_event_is_chosen_once_and_costs_its_price_only_when_it_works(float odds, float speedChange, int notes)
    {
        var (row, speed) = (Well("1:80001:80001", "99"), AttackSpeed);
        row.EventOdds = odds;
        ShowEvent(Game, row).Tap("Coming").Advance(.5);
        Assert.False(Game.IsShown("ButtonChoose"));
        Game.Tap("EventDetailCtrl/ButtonClose").Tap("Today").Advance(.5).Tap("ButtonChoose").Tap("Today");
        Assert.False(Game.IsShown("EventDetailCtrl"));
        Assert.Equal(speedChange, AttackSpeed - speed, .001f);
        Assert.Equal(notes, CurrentRun.Instance.Notes);
    }

    [Theory]
    [InlineData("SkillSelectCtrlZhuJue", "2:3")]
    [InlineData("SkillSelectCtrlChest", "3:1:2:")]
    [InlineData("SkillSelectCtrlMeet", "4:2:2")]
    [InlineData("SkillSelectCtrlMeetCost", "5:91001")]
    [InlineData("BigTurnTableCtrl", "7:1")]
    [InlineData("ChestFindTreasureCtrl", "8:1:8:2:1")]
    [InlineData("SkillSelectCtrlChest", "11:0:60001")]
    [InlineData(null, "21:0", "31")]
    [InlineData("BattleSupplyCtrl", "31", "32")]
    [InlineData("SuperSupplySelectCtrl", "32", "21:0")]
    public void An_events_actions_open_their_panel_and_a_battle_or_supply_is_the_last(string? panel, params string[] actions)
    {
        ShowEvent(Game, Well(actions)).Tap("Today").Advance(.5).Tap("ButtonChoose");
        Assert.Equal(panel, Game.FindAll<RunSubPanel>().SingleOrDefault()?.Name);
        Assert.Equal(panel == null, Run.Phase == RunPhase.Battle);
    }

    [Fact]
    public void An_action_without_its_arguments_or_its_skill_is_logged_and_the_rest_goes_on()
    {
        ShowEvent(Game, Well("8:1", "1:404:80001")).Tap("Today").Advance(.5).Tap("ButtonChoose");
        Game.Log.ExpectError("lacks arguments");
        Game.Log.ExpectError("Not found skill: 404");
        Assert.Equal(8, CurrentRun.Instance.Notes);
    }

    [Fact]
    public void The_small_turn_table_fills_five_slots_from_few_skills_and_stops_on_one()
    {
        ShowSmallTurnTable(Game).Advance(1).Tap("ButtonStart").Advance(2.5);
        var slots = Game.FindAll<TurnTableItemCtrl>();
        Assert.Equal(5, slots.Count);
        Assert.Equal([80001, 80002, 81001, 91001], slots.Select(slot => slot.GetSkillConf()!.Code).Distinct().Order());
        Assert.Single(slots, slot => Vector3.Distance(slot.Transform.Position, Game.Find("qiPaoTransform").Transform.Position) < .01f);
    }

    [Fact]
    public void Talents_are_drawn_anew_three_times_and_a_pick_closes_them()
    {
        Add(Game, "ForgeTalents");
        Game.Step(2).Tap("ButtonRefreshAdv").Tap("ButtonRefreshAdv");
        Assert.Equal("1/3", Game.TextOf("TextAdvHint"));
        Assert.False(Game.Tap("ButtonRefreshAdv").IsShown("ButtonRefreshAdv"));
        Assert.Single(Game.Advance(1).Tap("ForgeTalents/ButtonForge").FindAll<ForgeTalentItemCtrl>());
        Assert.False(Game.Advance(.6).IsShown("ForgeTalents"));
    }

    [Fact]
    public void A_stall_asks_the_server_once_for_what_can_be_paid_and_claims_an_advert_only_after_it()
    {
        ShowShop(Game).Advance(1);
        var server = new StandInServer();
        Game.Tap("Stall2/ButtonBuy").Tap("Stall2/ButtonBuy").Tap("Stall3/ButtonBuy").Tap("Stall3/ToggleKeep");
        Add(Game, "ShopPurchase").GetComponent<PanelShopBuyCtrl>()!.ShowBuyItem(5, 113);
        Game.Step(3).Tap("ShopPurchase/ButtonBuyAdv").Advance(.5);
        Assert.Equal(2, server.Requests.Count);

        Game.Advance(Advert);
        Assert.Equal(
            [
                new ProtoBackpackShopBuyItemReq { ObjectId = 2, SpaceIndex = -1 },
                new ProtoBackpackChangeShopSellingItemReserveStateReq { ObjectId = 3 },
                new ProtoBackpackShopBuyItemReq { ObjectId = 5, SpaceIndex = -1, Adv = true },
            ],
            server.Requests.Take(3));
    }

    [Fact]
    public void A_bought_item_goes_to_the_backpack_and_its_stall_closes_or_sells_anew()
    {
        var counter = ShowShop(Game).Advance(1).Find<PanelBackPackBattleShopSellerCtrl>();
        counter.OnSellingItemBought(new() { ObjectId = 1, Sold = true }, new() { ObjectId = 50, ItemId = 104 }, Run.BuJuCtrl);
        counter.OnSellingItemBought(new() { ObjectId = 3, ItemId = 102, Price = 9 }, new() { ObjectId = 51, ItemId = 107 }, Run.BuJuCtrl);
        Game.Advance(2);
        Assert.Equal([101, 104, 107], Run.BuJuCtrl.Items.Select(item => item.ItemId).Order());
        Assert.False(Game.IsShown("Stall1"));
        Assert.Equal((102, "9"), (Game.Find<BackPackItemGeZiCtrl>("Stall3").ItemId, Game.TextOf("Stall3/TextOriginPrice")));
        Assert.True(Game.Find<Toggle>("Stall3").IsOn);
    }

    [Fact]
    public void Stalls_follow_the_purse_and_the_servers_word_on_what_is_kept()
    {
        var counter = ShowShop(Game).Advance(1).Find<PanelBackPackBattleShopSellerCtrl>();
        var server = new StandInServer();
        Run.Money.Add(6);
        counter.UpdateSellingItemsPriceColorHint();
        counter.RefreshSellingItemReserveState(1, reserved: true);
        Assert.Equal(3, counter.Stalls.Count(stall => stall.DiscountCtrl.TextOriginPrice.Color == Color.White));
        Assert.True(Game.Advance(.5).Find<Toggle>("Stall1").IsOn);
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void When_a_sub_class_is_chosen_only_such_items_are_sold_and_only_the_heros_own_for_notes()
    {
        var counter = ShowShop(Game).Find<PanelBackPackBattleShopSellerCtrl>();
        BackpackDataService.LatestBackpackData!.ShopData.ChooseRoleSubClass = true;
        foreach (var id in (int[])[107, 113]) BackpackItemConfTable.Instance.GetRecord(id)!.SubClass = 1;
        HeroConfTable.Instance.GetRecord(1001)!.SubClassItem = 113;
        counter.RefreshSellItems(playFanPaiEffect: false);
        Assert.Equal(2, Game.FindAll<BackPackBattleShopSellingPosCtl>().Count);
        Assert.True(Game.IsShown("Stall1/ButtonBuyAdv") && Game.IsShown("Stall2/ButtonBuy"));
    }

    [Fact]
    public void The_traders_tips_come_round_in_turn_and_an_empty_one_is_silent()
    {
        BackpackShopValueableTipsConfTable.Instance.ReplaceWith(
            new() { Id = 91, Tips = "A" }, new() { Id = 92 }, new() { Id = 93, Tips = "C" });
        ShowShop(Game);
        Assert.Equal(["", "C", "A"], [Ask(), Ask(), Ask()]);

        string Ask() =>
            Game.Advance(3.5).Tap("ButtonShopBusinessMan").IsShown("TextBusinessManHint") ? Game.TextOf("TextBusinessManHint") : "";
    }

    [Fact]
    public void A_run_that_was_left_open_can_be_given_up_from_its_hint()
    {
        Add(Game, "OpenRunHint");
        Game.Step(2).Tap("ButtonGiveUp").WaitFor<UIGameHome>();
        Assert.Empty(BackpackDataService.LatestBackpackData!.BattleMode);
    }

    [Fact]
    public void The_recipes_of_a_class_are_packed_first_fit_with_the_best_first()
    {
        BackpackItemConfTable.Instance.Add(
            Made(9001, 2, 2, BackpackItemQuality.Godly), Made(9002, 1, 1, BackpackItemQuality.Epic), Made(9003, 3, 1),
            Made(9004, 1, 1, only: RoleClass.Ranger), Made(9005, 1, 1, from: 8888), Made(9006, 6, 1, only: RoleClass.Ranger));
        UIManager.OpenUIAsync<UIBackPackItemComposite>();
        var shelf = Game.WaitFor<UIBackPackItemComposite>().scrollContent;
        Assert.Equal([("Item9001", 0, 0), ("Item9002", 400, 0), ("Item9003", 400, -200)],
            shelf.Children.Select(item => (item.Name, item.AnchoredPosition.X, item.AnchoredPosition.Y)));
        Assert.Equal(400, shelf.Height);

        Game.Advance(1).Tap("ranger").Log.ExpectError("not found left gezi");
        Assert.Equal("Item9004", shelf.Children[^1].Name);

        static BackpackItemConf Made(
            int id, int width, int height, BackpackItemQuality quality = BackpackItemQuality.Rare, RoleClass only = 0, int from = 104) =>
            new()
            {
                Id = id,
                Template = "ItemDagger1",
                SpriteWidth = width,
                SpriteHeight = height,
                Quality = (int)quality,
                RoleClassType = (int)only,
                ComposeByItems = [from],
            };
    }

    [Fact]
    public void A_recipe_names_the_materials_that_exist_with_a_plus_between_them()
    {
        var materials = ShowRecipe(Game).Find<PanelCompositeInfoCtrl>();
        Assert.Equal(["Item104", "HeCheng", "Item210"], materials.ScrollContentTransform.Children.Select(part => part.Name[..7]));
        Assert.Equal(2, materials.NeedItemsText.Text.Split('+').Length);
        Assert.False(Game.Find<PanelAbleToCompositeCtrl>().ShowAbleToHeChengToItemsInfo(104));
    }

    [Fact]
    public void The_gift_for_cards_is_given_once()
    {
        var before = Diamonds;
        var gift = Add(Game, "CardGiftHint").GetComponent<PanelHintBoostStatByCardCtrl>()!;
        Game.Step(2).Tap("CardGiftHint/ButtonGet");
        gift.ShowUI();
        Game.Advance(.5).Tap("CardGiftHint/ButtonGet");
        Assert.Equal(before + 10, Diamonds);
    }
}
