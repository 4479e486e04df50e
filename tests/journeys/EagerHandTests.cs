using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tests;

/// <summary>A player who goes on clicking in one place until something happens, slowly or fast.</summary>
public sealed class EagerHandTests
{
    /// <summary>What has been in view for so long, and has brought nothing new since, hears every click.</summary>
    const float MostSecondsDeaf = 1.2f;

    [Theory]
    [InlineData(.1)]
    [InlineData(.25)]
    [InlineData(.4)]
    [InlineData(.7)]
    public void All_that_he_waits_for_hears_him_soon(double secondsApart)
    {
        using var game = HeadlessGame.Launch();
        var (adventure, battle) = (PlaceAt(540, 1499), PlaceAt(540, 1790));
        game.WaitFor<UIGameEnter>();
        Click(adventure, until: game.IsShown<UIBackPackBattleRoundHome>);

        var hint = game.TameMonsters().WaitFor<PanelHowToPlayHintCtrl>();
        Click(game.PlaceOf("HowToPlayHintCtrl/ButtonClose"), until: () => !hint.IsOpen);
        for (var drag = 0; drag < 3; drag++) game.FollowFinger();
        Click(battle, until: () => game.Run.Phase == RunPhase.Battle);

        BackpackStageConfTable.Instance.GetRecord(1)!.BattleStartEvent = [];
        game.Run.BattleResultFailCtrl.ShowRewards(true, days: 1, totalDays: 3, maxDay: 1, 1000, 1000);
        Click(game.Step().PlaceOf("BattleResultFailCtrl/ButtonGotAdv"), until: () => game.Run.Course.IsClosed);
        Click(adventure, until: () => game.IsShown<UIBackPackBattleRoundHome>() && !game.Run.Course.IsClosed);

        game.WaitUntil(() => game.Run.Phase == RunPhase.Arranging);
        game.Run.Events.OfferChoices([60001, 60002, 60003], count: 2);
        Click(game.Advance(2).PlaceOf("Skill2/ButtonGet"), until: () => game.Run.Skills.Codes.Count == 2);
        game.ShowEvents(SelectFood).Advance(3);
        var leave = game.PlaceOf("FoodSelectCtrl/ButtonClose");
        Click(leave, until: () => game.Run.Phase == RunPhase.Arranging);

        new RunPlayer(game).GiveUp().ReachStage(2).CloseWindowsAtHome().Tap("ButtonZuFu").Advance(1).Tap("ButtonDefense").Advance(.1);
        var coins = HomePlayer.Owned(ItemConf.Coin);
        Click(game.PlaceOf("ButtonUpgrade"), until: () => HomePlayer.Owned(ItemConf.Coin) < coins);

        void Click(Vector2 place, Func<bool> until)
        {
            var (inView, since, clickTime) = (HitTest.At(place).Control, Time.SeenTime, 0f);
            for (var end = Time.SeenTime + 20; !until(); game.Step())
            {
                Assert.True(Time.SeenTime < end, $"In vain he clicks on {inView?.SceneObject.Path}.");
                if (HitTest.At(place).Control is var control && control != inView) (inView, since) = (control, Time.SeenTime);
                if (Time.SeenTime < clickTime + secondsApart - .01) continue;
                clickTime = Time.SeenTime;
                game.PressAt(place);
                if (!Pointer.IsPressSpent) since = clickTime;
                Assert.False(clickTime > since + MostSecondsDeaf, $"{inView?.SceneObject.Path} is deaf.");
                game.Release();
            }
        }
    }

    [Fact]
    public void Who_goes_on_pressing_once_his_money_has_run_out_pays_no_diamonds_for_more()
    {
        using var game = HeadlessGame.AtHome().Give(ItemConf.Money, 1000);
        foreach (var (button, offer) in new[]
        {
            ("pveButton", "UIPanelBuyTiLi"), ("ButtonIconTiLi", "UIPanelBuyTiLi"), ("ButtonIconCoin", "UIShopCoinPackage"),
            ("ButtonSoulStone", "UIShopSoulStonePackage"),
        })
        {
            GoOnPressing(button, offer, again: () => Purse.Pay(ItemConf.Hp, HomePlayer.Owned(ItemConf.Hp)));
        }

        game.Give(ItemConf.Hp, 100).StartRun();
        game.Run.ButtonForge.SceneObject.SetActive(true);
        GoOnPressing("ButtonForge", "DiamondRefreshCtrl", again: game.Run.DiamondRefreshCtrl.Hide);
        game.ShowEvents(SelectFood).Advance(3);
        for (var dish = 1; dish <= 3; dish++)
            GoOnPressing($"Dish{dish}/ButtonGet", "DiamondRefreshCtrl", again: game.Run.DiamondRefreshCtrl.Hide);

        void GoOnPressing(string button, string offer, Action again)
        {
            var diamonds = Purse.Diamonds;
            foreach (var place in (Vector2[])[new(.5f), new(.1f), new(.1f, .7f), new(.9f, .1f), new(.9f, .7f)])
            {
                again();
                if (BWar.Instance.BattleRoundHome == null) game.CloseWindowsAtHome();
                var (target, area) = (game.Advance(1).Find(button).Transform, game.Find(button).Transform.Rect);
                var point = Camera.Main!.WorldToScreenPoint(target.TransformPoint(new Vector3(area.Min + area.Size * place, 0)));
                game.Click(point, times: 9);
                Assert.True(game.Advance(1).IsShown(offer), $"{button} doesn't lead to {offer}.");
                for (var press = 0; press < 4; press++) game.TapAt(point).Advance(1);
                Assert.True(diamonds == Purse.Diamonds, $"{diamonds - Purse.Diamonds} diamonds went by pressing {button}.");
            }
        }
    }

    [Fact]
    public void Who_goes_on_clicking_keeps_the_window_that_he_has_opened_and_buys_nothing_in_it()
    {
        using var game = HeadlessGame.AtHome().Give(ItemConf.AdvPoint, 1000).ReachStage(8).CloseWindowsAtHome();
        List<string> closed = [];
        EventManager.AddListener(ZolmEvent.UICloseEvent, window => closed.Add($"{window.Param1}"));
        foreach (var button in game.Find<UIGameHome>().GetComponentsInChildren<Button>().Select(button => button.SceneObject).ToList())
        {
            if (button.Name == "pveButton" || !game.CloseWindowsAtHome().Advance(1).CanTap(button)) continue;
            closed.Clear();
            game.Tap(button).Click(Pointer.Position, times: 12);
            Assert.True(closed is [], $"{button.Path} opens and closes {string.Join(", ", closed)}.");
        }
    }

    [Fact]
    public void Who_insists_closes_a_window_where_he_has_opened_it()
    {
        using var game = HeadlessGame.AtHome().Advance(1).Tap("ButtonProfile").Advance(.4);
        Assert.True(game.IsShown<UIPlayerProfile>());
        Assert.False(game.Click(Pointer.Position, times: 18).IsShown<UIPlayerProfile>());
    }

    [Fact]
    public void Who_taps_one_thing_after_the_other_or_one_once_a_second_is_always_heard()
    {
        using var game = HeadlessGame.AtHome();
        Assert.True(game.Advance(.5).CanTapNow(game.Find("pveButton")));
        game.ReachStage(8).CloseWindowsAtHome().Advance(1);
        foreach (var tab in new[] { "Shop", "Hero", "Train", "Home" }) TapAtOnce($"ButtonMenu{tab}", secondsLater: .1);
        foreach (var button in new[] { "ButtonSetting", "ButtonProfile", "ButtonZuFu", "ButtonTuJian", "ButtonJourney" })
        {
            TapAtOnce(button, secondsLater: .3);
            TapAtOnce("ButtonClose", secondsLater: .55);
            HearsNextTap();
            TapAtOnce(button, secondsLater: .97);
            HearsNextTap();
            game.CloseWindowsAtHome().Advance(1);
        }

        void HearsNextTap() =>
            Assert.True(Pointer.WouldCount(Pointer.Position), $"{HitTest.At(Pointer.Position).Control?.SceneObject.Path} is deaf.");

        void TapAtOnce(string path, double secondsLater)
        {
            Assert.True(game.FindAll(path).Exists(game.CanTapNow), $"{path} is deaf.");
            game.Tap(path).Advance(secondsLater);
        }
    }

    static Vector2 PlaceAt(float x, float y) => Screen.Size * new Vector2(x / 1080, 1 - y / 1920);
}
