using static zolm.confapi.BattleAttr;

namespace Pip.Tests;

public sealed partial class RunEconomyTests : RunTest
{
    const int Knife = 104;
    const int Knife2 = 105;

    public RunEconomyTests()
    {
        WithoutAdvertOffers();
        Constant(ConstConf.BackpackStorageSpaceRefreshPrice).StringArrayValue = ["5", "10", "15", "20"];
        Constant(ConstConf.BackpackItemSellPrice).IntValue = 2;
        Game.StartRun();
    }

    string Notes => $"{Game.TextOf("CoinGo")} {Stored.coin}";

    [Fact]
    public void Refreshes_get_dearer_through_a_day_and_cheap_again_the_next()
    {
        Assert.False(Game.IsShown("ButtonForge"));
        SkipToNight();
        Run.Money.Add(100);

        List<string> prices = [];
        for (var i = 0; i < 5; i++)
        {
            var before = Game.BoxItems;
            prices.Add(Game.TextOf("TextForgePriceHint"));
            Game.Tap("ButtonForge").SettleBoard();
            Assert.Equal(3, Game.BoxItems.Except(before).Count());
            Assert.Equal(3, Game.BoxItems.Count);
        }
        Assert.Equal(["5", "10", "15", "20", "20"], prices);
        Assert.Equal("30 30", Notes);

        SkipToNight();
        Assert.Equal(("5", "30 30", 3), (Game.TextOf("TextForgePriceHint"), Notes, Stored.round));
        Assert.Equal([104, 104, 210], Game.BoxItems.Select(item => item.ItemId).Order());
    }

    [Fact]
    public void Diamonds_make_up_for_missing_notes_until_they_are_gone()
    {
        Constant(ConstConf.BackpackStorageSpaceRefreshPrice).StringArrayValue = ["10"];
        Constant(ConstConf.BackpackOneDiamondConvertCoinRate).IntValue = 5;
        Spend(ItemConf.Money, Purse.Diamonds - 3);
        SkipToNight();
        Run.Money.Add(3);
        var price = Run.TextForgePriceHint.GetComponent<FontMultiColor>()!;
        Assert.Equal((false, 1), (UiUtil.IsImageGray(Run.ButtonForge.TargetImage), price.colorIndex));

        Game.Tap("ButtonForge").Advance(1);
        Assert.Equal(("2", "3"), (Game.TextOf("DiamondRefreshCtrl/TextCost"), Game.TextOf("ownDiamondHintGo")));
        Game.Tap("DiamondRefreshCtrl/ButtonRefresh").SettleBoard();
        Assert.Equal(("0 0", 1, 1), (Notes, (int)Purse.Diamonds, Stored.forgeCount));
        Assert.True(Game.IsShown("CapsGo") && UiUtil.IsImageGray(Run.ButtonForge.TargetImage));

        Game.Tap("ButtonForge");
        Assert.Equal(("Not enough Notes", 1), (Hint, Stored.forgeCount));
    }

    [Fact]
    public void What_is_left_in_the_box_is_sold_once_when_the_battle_begins()
    {
        Game.GiveItem(Knife2);
        Game.GiveItem(Knife2);
        Constant(ConstConf.BackpackRerollAdvOddsLevel2).FloatValue = 1;
        Run.Box.OfferAdvertItem();
        Assert.Single(Game.SettleBoard().BoxItems, item => item.AwaitsAdvert);

        var button = Game.PlaceOf("ButtonBattle");
        Game.TapAt(button).TapAt(button).Advance(.8);
        Assert.Equal(("0 0", RunPhase.Battle), (Notes, Run.Phase));
        Assert.Empty(Game.Advance(.4).BoxItems);
        Assert.Equal("8 8", Notes);
    }

    [Fact]
    public void What_a_drop_has_pushed_off_the_board_is_sold_even_if_it_is_still_in_the_air()
    {
        Constant(ConstConf.BackpackItemSellPrice).IntValue = 4;
        var covered = Game.EmptyBoard(openCells: 8).GiveItem(Knife2, cell: 7);
        Game.HoldOverCell(Game.GiveItem(Knife), 7).Release().Step();
        Assert.Equal(ItemPlace.Nowhere, covered.Place);
        Game.Tap("ButtonBattle").Advance(1.5);
        Assert.Equal("8 8", Notes);
        Assert.Null(Game.Board.Items.FirstOrDefault(item => item == covered));
    }

    [Fact]
    public void A_refresh_takes_along_what_is_still_flying_into_the_box()
    {
        var covered = Game.EmptyBoard(openCells: 8).GiveItem(Knife2, cell: 7);
        Game.HoldOverCell(Game.GiveItem(Knife), 7).Release().Step();
        Run.Box.Refill();
        Assert.True(covered == null);
    }

    [Fact]
    public void What_still_loads_for_the_box_is_cleared_away_and_sold_like_what_lies_there()
    {
        Run.Box.Refill();
        Run.Box.Refill();
        Assert.False(Game.Board.IsAtRest);
        Run.Box.SellAll();
        Assert.Equal((0, "6 6"), (Game.Advance(1.5).BoxItems.Count, Notes));
        Assert.Equal(Game.Board.Items.Count, BackpackDataService.LatestBackpackData!.BackpackItems.Item.Count);
    }

    [Fact]
    public void A_second_click_does_not_refresh_away_what_the_first_has_drawn()
    {
        SkipToNight();
        Run.Money.Add(100);
        Game.Step().Click(Game.PlaceOf("ButtonForge"), times: 3);
        Assert.Equal("95 95", Notes);
    }

    [Fact]
    public void Refresh_turns_grey_when_the_diamonds_for_it_are_spent_elsewhere()
    {
        Constant(ConstConf.BackpackStorageSpaceRefreshPrice).StringArrayValue = ["10"];
        Constant(ConstConf.BackpackOneDiamondConvertCoinRate).IntValue = 5;
        Spend(ItemConf.Money, Purse.Diamonds - 2);
        SkipToNight();
        Assert.False(UiUtil.IsImageGray(Run.ButtonForge.TargetImage));
        Spend(ItemConf.Money, 1);
        Game.Advance(.5);
        Assert.True(UiUtil.IsImageGray(Run.ButtonForge.TargetImage));
    }

    [Theory]
    [InlineData(1.5f, 3.7f, "x1.50", 4)]
    [InlineData(1.5f, 5, "x1.50", 8)]
    [InlineData(.8f, 5, "x0.80", 5)]
    [InlineData(1, .5f, "x1.00", 0)]
    public void A_night_pays_its_income_raised_by_the_factor(float factor, float income, string shownFactor, int notes)
    {
        Run.unitDataPlayer.SetAttrVal(BattleAttrCoinGainFactor, factor);
        Run.unitDataPlayer.SetAttrVal(BattleAttrNightIncome, income);
        Run.unitDataPlayer.SetAttrVal(BattleAttrEarnsCapNightly, 2.5f);
        Constant(ConstConf.BattleRoundRewardCoinNum).IntValue = 20;
        Run.Money.EarnNightly();
        Assert.Equal(($"{notes} {notes}", "22", shownFactor), (Notes, Game.Step().TextOf("CapsGo"), Game.TextOf("TextZhiBiRate")));
        Assert.Equal("notes", Run.BuJuCtrl.CoinGotFlyToTransform!.GetComponent<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void Luck_makes_one_of_the_three_items_epic_or_better()
    {
        Run.unitDataPlayer.SetAttrVal(BattleAttrLuck, 100);
        Run.Box.Refill();
        Assert.Equal(3, Game.SettleBoard().BoxItems.Count);
        var lucky = Assert.Single(Game.BoxItems, item => Game.Board.IsLuckyObject(item.GetProtoBackpackItem()!.ObjectId));
        Assert.True(lucky.Row!.Quality >= (int)BackpackItemQuality.Epic);
    }

    [Fact]
    public void What_the_box_holds_depends_on_nothing_that_is_drawn_for_the_looks()
    {
        Assert.Equal(Boxes(), Boxes());

        List<int> Boxes() => [.. Enumerable.Range(1, 5).SelectMany(seed =>
        {
            Chance.Seed(seed);
            Run.Box.Refill();
            return Game.SettleBoard().BoxItems.Select(item => item.ItemId).Order().ToList();
        })];
    }

    [Fact]
    public void An_advert_item_comes_with_the_first_box_of_a_day_and_after_every_second_refresh()
    {
        Constant(ConstConf.BackpackRerollAdvItemChanceOddsPerRound).FloatValue = 1;
        Constant(ConstConf.BackpackRerollAdvItemChancePerManuallyRefrechCount).IntValue = 2;
        Constant(ConstConf.BackpackRerollAdvItemChanceOddsPerManuallyRefrechCount).FloatValue = 1;
        SkipToNight();
        List<int> counts = [Game.BoxItems.Count];
        for (var i = 0; i < 4; i++)
        {
            Run.Box.Refill();
            counts.Add(Game.SettleBoard().BoxItems.Count);
        }
        Assert.Equal([4, 4, 3, 4, 3], counts);
    }
}
