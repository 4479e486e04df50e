using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tests;

public sealed class PanelFoodSelectCtrlTests : RunPanelTest
{
    [Fact]
    public void A_second_tap_on_the_way_out_of_the_cart_does_not_begin_the_battle()
    {
        Show(SelectFood).Tap("FoodSelectCtrl/ButtonClose").Advance(.4).TapAt(Game.PlaceOf("ButtonBattle"));
        AssertNightIsOver();
    }

    [Fact]
    public void The_trader_walks_in_clear_of_the_heros_bubble_and_the_coins_keep_their_pill_until_his_cart_is_open()
    {
        Game.ShowEvents(SelectFood).Advance(1);
        Assert.Equal((false, true), (Game.IsShown("PlayerTalkInfoRootGo"), Game.IsShown("CapsGo")));
        Game.Advance(1);
        Assert.Equal((true, true), (Game.IsShown("PlayerTalkInfoRootGo"), Game.IsShown("ownDiamondHintGo")));
    }

    [Fact]
    public void Food_is_paid_with_notes_then_with_diamonds_on_top_and_refused_without_either()
    {
        foreach (var row in SkillConfTable.Instance.List) (row.Price, row.GetBattleExp) = (10, 0);
        ConstConfTable.Instance.GetRecord(ConstConf.BackpackOneDiamondConvertCoinRate)!.IntValue = 5;
        Purse.Pay(ItemConf.Money, Diamonds - 2);
        Run.Money.Add(14);
        var hero = Game.Hero.GetUnitData();
        hero.SetAttrVal(BattleAttr.BattleAttrHp, 50);
        Show(SelectFood).Advance(.5);
        var life = Game.Find<HpBarCtrl>("FoodSelectCtrl/CoveredLife");
        Assert.Equal(life.slider.Value, life.GetComponentInChildren<LostLifeMark>()!.Mark.Value);
        var dish = Cards[0];
        Assert.NotEqual(dish, Cards[1]);

        Game.Tap("Dish1/ButtonGet");
        Assert.Equal((4, 2), (CurrentRun.Instance.Notes, Diamonds));
        Game.Tap("Dish1/ButtonGet").Advance(.5).Tap("DiamondRefreshCtrl/ButtonRefresh");
        Assert.Equal((0, 0), (CurrentRun.Instance.Notes, Diamonds));
        Game.Tap("Dish1/ButtonGet").Tap("ButtonRefresh");
        Assert.Equal([dish, dish], Skills);
        Assert.Equal(dish, Cards[0]);

        Assert.True(CoinsFlyToCart());
        hero.SetAttrVal(BattleAttr.BattleAttrHp, 82);
        Game.Step(2);
        Assert.Equal($"82/{hero.GetHpMax()}", life.TextHpVal!.Text);
        Game.Tap("FoodSelectCtrl/ButtonClose");
        Assert.False(CoinsFlyToCart() || Game.IsShown("ownDiamondHintGo"));
        AssertNightIsOver();

        bool CoinsFlyToCart() => Run.BuJuCtrl.CapsGotFlyToTransform!.GetComponentInParent<PanelFoodSelectCtrl>() != null;
    }

    [Fact]
    public void The_menu_changes_once_a_visit_for_diamonds_and_sells_nothing_that_has_only_just_come()
    {
        var before = Diamonds;
        Run.Money.Add(99);
        Show(SelectFood, SelectFood);
        var menu = Cards;
        Game.Tap("ButtonRefresh");
        Assert.Equal(before - ConstConfTable.GetInt(ConstConf.BackpackFoodSkillRefreshPrice), Diamonds);
        Game.Advance(.3).TapAt(Game.PlaceOf("Dish1/ButtonGet"));
        Assert.Empty(Skills);
        Assert.Equal(6, Cards.Union(menu).Count());
        Assert.False(Game.IsShown("ButtonRefresh"));
        Assert.True(Game.Tap("FoodSelectCtrl/ButtonClose").Advance(Entrance).CanTap("ButtonRefresh"));
    }
}
