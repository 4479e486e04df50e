using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tests;

/// <summary>A hand that clicks on in one place, at any speed.</summary>
public sealed class ClickRunTests() : GameTest(HeadlessGame.AtHome())
{
    const int Axe = 134, Teapot = 219, Pip = 1001;

    [Theory]
    [InlineData("PayCoin3/ButtonBuy")]
    [InlineData("ButtonBuyDiamond")]
    [InlineData("ButtonUpNormal")]
    [InlineData("ButtonForge")]
    [InlineData("Dish1/ButtonGet")]
    public void It_buys_once_and_again_when_that_was_in_view_but_who_clicks_once_a_second_buys_each_time(string button)
    {
        var count = Open(button);
        foreach (var pace in (int[])[100, 250, 400, 600, 900])
        {
            Assert.Equal((pace, 1), (pace, Buys(pace, seconds: 1.1)));
            Assert.Equal((pace, 2), (pace, Buys(pace, seconds: 2.3)));
        }
        Assert.Equal(3, Buys(1000, seconds: 2.3));

        int Buys(int pace, double seconds)
        {
            var before = count();
            Game.WaitUntil(() => Game.CanTapNow(Game.Find(button))).Advance(1.3);
            Game.ClickOn(Game.PlaceOf(button), pace, seconds);
            return (int)(count() - before);
        }
    }

    [Theory]
    [InlineData(100)]
    [InlineData(600)]
    [InlineData(1000)]
    public void A_price_that_has_jumped_is_paid_only_when_it_was_in_view_for_long(int pace)
    {
        var stones = Open("ButtonUpgrade");
        var before = stones();
        Game.ClickOn(Game.PlaceOf("ButtonUpgrade"), pace, seconds: 1.15);
        Assert.Equal(16, before - stones());
        Game.ClickOn(Pointer.Position, pace, seconds: 1.2);
        Assert.Equal(16 + 420, before - stones());
    }

    [Theory]
    [InlineData(250)]
    [InlineData(1000)]
    public void It_upgrades_nothing_in_the_window_that_a_tap_on_an_item_opens_under_it(int pace)
    {
        MockDb.GetPlayersBean().OnUnlockGuideItem(Teapot);
        Game.Give(ItemConf.SoulStone, 1000).ReachStage(8).CloseWindowsAtHome().Tap("ButtonInitWeapon").Advance(1);
        var stones = Purse.CountOf(ItemConf.SoulStone);
        Game.ClickOn(Game.PlaceOf($"Offer{Teapot}/ButtonImageIcon"), pace, seconds: 4);
        Assert.Equal(("ButtonUpgrade", stones), (HitTest.At(Pointer.Position).Control?.Name, Purse.CountOf(ItemConf.SoulStone)));
    }

    [Theory]
    [InlineData(100, 2)]
    [InlineData(250, 2)]
    [InlineData(500, 2)]
    [InlineData(1000, 3)]
    public void It_takes_lessons_in_a_row_while_they_cost_about_as_much_as_the_first(int pace, int lessons)
    {
        var count = Open("Train2/ButtonUpgrade");
        Game.ClickOn(Game.PlaceOf("Train2/ButtonUpgrade"), pace, seconds: pace < 1000 ? 1.3 : 2.3);
        Assert.Equal(lessons, count());
    }

    [Theory]
    [InlineData(100)]
    [InlineData(350)]
    [InlineData(900)]
    [InlineData(1000)]
    public void It_draws_card_after_card(int pace)
    {
        var count = Open("ButtonBuyCard");
        Game.ClickOn(Game.PlaceOf("ButtonBuyCard"), pace, seconds: 14);
        Assert.InRange(count(), 4, 8);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(400)]
    [InlineData(900)]
    [InlineData(1000)]
    public void It_leaves_the_cart_and_begins_the_battle_only_when_the_pack_was_in_view_for_long(int pace)
    {
        Game.StartRun().ShowEvents(SelectFood).Advance(3);
        Game.ClickOn(Game.PlaceOf("FoodSelectCtrl/ButtonClose"), pace, seconds: 2.4);
        Assert.Equal(RunPhase.Arranging, Game.Run.Phase);
        Game.ClickOn(Pointer.Position, pace, seconds: 1.3);
        Assert.Equal(RunPhase.Battle, Game.Run.Phase);
    }

    [Fact]
    public void Once_it_has_insisted_on_leaving_the_cart_its_next_click_begins_no_battle()
    {
        Game.StartRun().ShowEvents(SelectFood).WaitUntil(() => Game.IsShown("FoodSelectCtrl/ButtonClose")).Advance(.6);
        Game.ClickOn(Game.PlaceOf("FoodSelectCtrl/ButtonClose"), 400, seconds: 2.1);
        Assert.Equal(RunPhase.Arranging, Game.Run.Phase);
        Game.ClickOn(Pointer.Position, 600, seconds: 1.1);
        Assert.Equal(RunPhase.Arranging, Game.Run.Phase);
    }

    [Fact]
    public void It_sees_the_button_stay_down_until_that_would_sell_again()
    {
        Open("Dish1/ButtonGet");
        var face = Game.Find<Button>("Dish1/ButtonGet").TargetImage!;
        var atRest = face.Sprite;
        Game.Tap("Dish1/ButtonGet");
        for (var end = Time.SeenTime + .8; Time.SeenTime < end; Game.Step()) Assert.NotEqual(atRest, face.Sprite);
        Game.Advance(.2);
        Assert.Equal((atRest, true), (face.Sprite, Pointer.WouldCount(Pointer.Position)));
    }

    [Fact]
    public void On_its_way_to_the_next_chest_it_leaves_open_what_the_first_has_brought()
    {
        MockDb.getPlayerBackpackData().onPlayerPassStage(2, 5);
        Game.ReachStage(3).CloseWindowsAtHome().Tap("ButtonLeft").Advance(1);
        var next = Game.PlaceOf("ButtonClaimRewardPassBigWin");
        Game.Tap("ButtonClaimRewardPass").Advance(.9).TapAt(next).Advance(.3);
        Assert.True(Game.IsShown<UIGotRewardHint>());
        Game.Advance(.2).TapAt(next).Step();
        Assert.False(Game.IsShown<UIGotRewardHint>());
    }

    /// <summary>Brings the button into view, and answers what counts its purchases.</summary>
    Func<long> Open(string button)
    {
        Game.Give(ItemConf.Money, 50_000).Give(ItemConf.Coin, 100_000).Give(ItemConf.SoulStone, 1000).ReachStage(8).CloseWindowsAtHome();
        var player = MockDb.GetPlayersBean();
        switch (button)
        {
            case "PayCoin3/ButtonBuy":
                Game.Tap("ButtonMenuShop").Advance(1).Tap("ToCoins").Advance(1);
                return () => -Purse.Diamonds / 160;
            case "ButtonBuyDiamond":
                Game.Tap("ButtonIconTiLi").Advance(1);
                var portion = StringUtils.ToInt32(Game.TextOf("TextDiamondGot"));
                return () => Purse.CountOf(ItemConf.Hp) / portion;
            case "ButtonUpgrade":
                player.OnUnlockGuideItem(Axe);
                UiUtil.ShowUIBackPackItemDescription(Axe);
                Game.WaitFor<UIBackPackItemDescription>();
                Game.Advance(2);
                return () => Purse.CountOf(ItemConf.SoulStone);
            case "Train2/ButtonUpgrade":
                player.SetBattleAttrTrainLevel((BattleAttr)2, 10);
                Game.Tap("ButtonZuFu").Advance(1);
                return () => player.GetBattleAttrTrainLevel((BattleAttr)2) - 10;
            case "ButtonUpNormal":
                Game.GiveHero(Pip, copies: 1, level: 1).Give(ItemConf.HeroAnySoul, 100_000);
                Game.Tap("ButtonMenuHero").Advance(1).Tap("ButtonUpGeneralLevel").Advance(1);
                return () => Game.Find<UIHeroUpLevel>().GetLevel();
            case "ButtonBuyCard":
                player.HasClaimFreeDiamondsForCardFunction = true;
                Game.Tap("ButtonZhanBu").Advance(1);
                return () => player.BuyCardCounter;
            default:
                Game.StartRun().Run.Money.Add(1000);
                Game.Run.ButtonForge.SceneObject.SetActive(true);
                if (button == "ButtonForge") return () => CurrentRun.Instance.Refreshes;
                foreach (var dish in SkillConfTable.Instance.List) dish.Price = 1;
                Game.ShowEvents(SelectFood).Advance(3);
                return () => 1000 - CurrentRun.Instance.Notes;
        }
    }
}
