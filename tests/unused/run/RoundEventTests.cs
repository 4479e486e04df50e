namespace Pip.Tests;

public sealed partial class RoundEventTests
{
    [Fact]
    public void The_own_army_lines_up_in_three_rows_and_wins_a_day_without_any_item()
    {
        var events = Game.TameMonsters().StartRun().EmptyBoard(openCells: 9).Run.EventSelectCtrl;
        events.StartTask(events.ShowBattleBeginSendArmyOurSelf());
        var army = Game.Advance(3).Field.Units.Where(unit => unit.Legion == UnitLegion.Own && unit != Game.Hero);
        Assert.Equal([11, 13, 9], army.GroupBy(unit => MathF.Round(unit.Transform.Position.Z)).Select(row => row.Count()));

        Game.Tap("ButtonBattle").WaitUntil(() => Game.Field.IsWorking());
        Assert.True(Game.FightOn(seconds: 60));
    }

    [Fact]
    public void A_shop_in_an_event_is_stocked_anew_and_left_by_its_button()
    {
        WithoutAdvertOffers();
        Game.StartRun().Run.ShowBuZhenUIShop(enterShop: true, enterShopAndRefreshItems: true);
        Assert.Equal(3, Game.Advance(1).SettleBoard().BoxItems.Count);
        Assert.False(Game.Tap("ButtonFightClose").CanTap("ButtonPlayerProfile"));
        Assert.True(Game.Advance(.5).CanTap("ButtonPlayerProfile"));
        Assert.False(Game.IsShown("ButtonForge"));
    }

    [Fact]
    public void Adverts_are_forced_on_the_listed_days_unless_the_player_is_free_of_them()
    {
        Game.StartRun();
        NewFunctionOpenConfTable.Instance.GetRecord(NewFunctionOpenConf.f_battle_force_watch_adv)!.MainStageCode = 1;
        Constant(ConstConf.BackpackBattleForceWatchAdvRounds).StringArrayValue = ["2"];
        Assert.False(Run.IsNeedToShowForceAdvBeforeBattling());
        SkipToNight();
        Assert.True(Run.IsNeedToShowForceAdvBeforeBattling());
        Player.EnableNoForcedAds = true;
        Assert.False(Run.IsNeedToShowForceAdvBeforeBattling());
    }
}
