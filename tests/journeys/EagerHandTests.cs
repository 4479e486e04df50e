using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tests;

/// <summary>A player who goes on clicking in one place until something happens, slowly or fast.</summary>
public sealed class EagerHandTests
{
    /// <summary>What has been in view for so long hears every click.</summary>
    const float MostSecondsDeaf = 1.2f;

    [Theory]
    [InlineData(.1)]
    [InlineData(.25)]
    [InlineData(.4)]
    [InlineData(.7)]
    public void All_that_he_waits_for_hears_him_soon_and_leaving_the_cart_begins_no_battle(double secondsApart)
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
        for (var click = 0; click < 8; click++) game.TapAt(leave).Advance(secondsApart);
        Assert.Equal(RunPhase.Arranging, game.Run.Phase);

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
                Assert.False(Pointer.IsPressSpent && clickTime > since + MostSecondsDeaf, $"{inView?.SceneObject.Path} is deaf.");
                game.Release();
            }
        }
    }

    static Vector2 PlaceAt(float x, float y) => Screen.Size * new Vector2(x / 1080, 1 - y / 1920);
}
