using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed class CardTableTests : GrowthTest
{
    public CardTableTests() => Game.ReachStage(2);

    string Placed => Game.TextOf("TextActivatedCountHint");

    [Fact]
    public void A_newcomer_takes_the_gift_draws_the_first_card_and_lays_it_into_the_slot()
    {
        Tap("ButtonZhanBu");
        Tap("ButtonGet");
        Tap("CardInventory1/LockedGo");
        Assert.Equal(Text(LanguageKeysConst.ui_text_hint_buycard_then_chance_to_unlock), Hint);

        DoubleTap("ButtonBuyCard", 1.6);
        var power = 1 + ValueOf(BattleAttrPowerFactor, level: 1);
        Assert.Equal($"Single damage\nx{power:F2}", Game.TextOf("UIBattleAttrCardGotHint/TextDesc"));
        Tap("UIBattleAttrCardGotHint/ButtonGot");
        Assert.Equal((59, "2", 1f), (Diamonds, Game.TextOf("TextBuyPrice"), InNextRun(BattleAttrPowerFactor)));

        Tap("CardInventory1/ButtonCard");
        Restart();
        Tap("ButtonZhanBu");
        Assert.False(Game.IsShown<UIHintBoostStatByCard>());
        Assert.Equal(("Active: 1/1", power), (Placed, InNextRun(BattleAttrPowerFactor)));
    }

    [Fact]
    public void Cards_fill_the_lowest_empty_slot_and_come_out_again_at_a_tap()
    {
        Player.CardSlotUnLockCount = 1;
        Open(owned: [1, 6, 10]);
        Tap("CardInventory1/ButtonCard");
        Tap("CardInventory1/ButtonCard");
        Assert.Equal(Text(LanguageKeysConst.ui_text_hint_already_activated), Hint);
        Tap("CardInventory6/ButtonCard");
        Tap("CardInventory10/ButtonCard");
        Assert.Equal(Text(LanguageKeysConst.ui_text_hint_no_empty_card_slot_to_activate), Hint);

        Tap("CardSlot0/ButtonSlot");
        Assert.Equal(("Active: 1/2", false), (Placed, Game.IsShown("CardInventory1/UsingHintGo")));
        Tap("CardInventory10/ButtonCard");
        Assert.Equal(new() { [6] = 1, [10] = 0 }, Player.AttrCardsUsingSlotDict);
        Assert.Equal(["Max life", $"+{ValueOf(BattleAttrMaxHP, level: 1):F2}"], Game.Texts("CardSlot0"));
    }

    [Fact]
    public void Slots_are_sold_one_by_one_and_the_last_price_repeats()
    {
        ConstConfTable.Instance.Dict[ConstConf.BackpackBattleAttrSlotNewCardUnLockPrice].StringArrayValue = ["50", "100", "200"];
        Open();
        var price = Game.Find<PriceButton>("ButtonUnLock");
        Assert.Equal(price.AmountColor, price.Amount.Color);
        DoubleTap("ButtonUnLock");
        Tap("ButtonUnLock");
        Assert.Equal(("Active: 0/2", 0, null), (Placed, Diamonds, Hint));
        Assert.Equal(price.ShortColor, price.Amount.Color);

        Grant(ItemConf.Money, 700);
        Game.Advance(.5);
        for (var i = 0; i < 4; i++) Tap("ButtonUnLock");
        Assert.Equal(("Active: 0/6", 0, false), (Placed, Diamonds, Game.IsShown("ButtonUnLock")));
    }

    [Fact]
    public void A_draw_that_the_store_refuses_gives_no_card()
    {
        Open();
        EmptyStore(ItemConf.Money);
        Game.Find<PanelHomeCardPanelCtrl>().DoBuyNewCard();
        Assert.Equal(("Not enough Diamonds", 0, 0), (Hint, Player.AttrCardOwnDict.Count, Player.BuyCardCounter));
    }

    [Fact]
    public void The_last_card_below_its_top_is_drawn_and_scrolled_to_and_after_it_nothing_is_sold()
    {
        foreach (var card in BattleAttrCardConfTable.Instance.List) Player.AttrCardOwnDict[card.AttrId] = 99;
        Player.AttrCardOwnDict[(int)BattleAttrBagExpansion] = BattleAttrCardQualityLevelConfTable.Instance.List
            .Where(level => level.Quality == BattleAttrCardConfTable.Instance.Dict[(int)BattleAttrBagExpansion].Quality)
            .Sum(level => level.NeedCardsNum) - 1;
        Open();
        Assert.False(Game.CanTap("CardInventory20/ButtonCard"));
        Tap("ButtonBuyCard", 1.2);
        Tap("UIBattleAttrCardGotHint/ButtonClose");
        Assert.True(Game.CanTap("CardInventory20/ButtonCard") && Game.IsShown("CardInventory20/maxLevelHintGo"));
        Assert.True(Game.IsShown("HintOwnAllCardsGo") && !Game.IsShown("ButtonBuyCard"));
    }

    [Fact]
    public void Draws_follow_the_weights_also_when_the_first_card_has_no_row()
    {
        BattleAttrCardConfTable.Instance.ReplaceWith(new() { AttrId = 6, Weight = 1 }, new() { AttrId = 10, Weight = 3 });
        Chance.Seed(1);
        var draws = Enumerable.Range(0, 400).Select(_ =>
        {
            Player.AttrCardOwnDict.Clear();
            return PanelHomeCardPanelCtrl.DoLotteryCard();
        }).ToList();
        Assert.InRange(draws.Count(card => card == BattleAttrMaxHP), 270, 330);
        Assert.DoesNotContain(BattleAttrPowerFactor, draws);
    }

    [Fact]
    public void The_window_of_a_card_marks_its_level_and_stays_empty_for_a_code_that_is_no_card()
    {
        foreach (var row in BattleAttrCardQualityLevelConfTable.Instance.List) row.NeedCardsNum = row.Level;
        var power = $"x{1 + ValueOf(BattleAttrPowerFactor, level: 2):F2}";
        Open(owned: [1, 1, 1, 1]);
        Tap("CardInventory1/ButtonViewInfo");
        Assert.Equal(["Single damage", power, "1/3"], Game.Texts("UIBattleAttrCardInfo/CardOwnCtrl"));
        Assert.Equal(["Lv.2", power], Game.Texts("LevelInfoRootTransform/Current"));

        UIBattleAttrCardInfo.ShowUI((BattleAttr)999);
        Assert.Empty(Game.Advance(.5).Texts("UIBattleAttrCardInfo"));
    }

    static float ValueOf(BattleAttr card, int level) =>
        BattleAttrCardLevelConfTable.Instance.GetRecord((int)card, level)!.AttrValOfThisLevel;

    void Open(params int[] owned)
    {
        Player.HasClaimFreeDiamondsForCardFunction = true;
        foreach (var card in owned) Player.AddAttrCardOwnNum((BattleAttr)card, 1);
        Tap("ButtonZhanBu", .8);
    }
}
