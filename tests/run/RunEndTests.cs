using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

/// <summary>The panels of a win, a defeat, a revival and giving up.</summary>
public sealed class RunEndTests : RunPanelTest
{
    readonly (long Coins, long Stones, long Diamonds) before;

    public RunEndTests() => before = Goods;

    static (long Coins, long Stones, long Diamonds) Goods =>
        (Purse.CountOf(ItemConf.Coin), Purse.CountOf(ItemConf.SoulStone), Diamonds);

    (long, long, long) Gained => (Goods.Coins - before.Coins, Goods.Stones - before.Stones, Goods.Diamonds - before.Diamonds);

    static BWarSceneCtrl Battle => BWarSceneCtrl.Instance;

    [Theory]
    [InlineData(false, "ButtonGotNormal", 1)]
    [InlineData(false, "ButtonGotAdv", 2)]
    [InlineData(true, "ButtonGotAdv", 1)]
    public void A_win_pays_the_claim_that_is_pressed_and_passes_the_stage(bool hasNoAdvert, string button, int times)
    {
        Run.BattleResultWinCtrl.ShowRewards(hasNoAdvert, true, true, 3, 3, 100, 200, 4, 8, 30, 60);
        Game.Advance(1);
        Assert.Equal(!hasNoAdvert, Game.IsShown("ButtonGotNormal"));
        Assert.False(Game.IsShown("Feast"));
        Assert.Equal(hasNoAdvert ? "100" : "200", Game.TextOf("TextCapsNum"));
        Assert.Equal(SoundNames.Victory, GameSoundManager.Instance.AudioSourceSfx!.Clip!.Name);

        Game.Tap(button);
        ComeHome();
        Assert.Equal((100L * times, 4L * times, 30L * times), Gained);
        Assert.Contains(1, MockDb.getPlayerBackpackData().StageBeansDict.Keys);
    }

    [Fact]
    public void The_last_stage_ends_in_a_feast_under_the_head_of_every_boss()
    {
        BackpackStageConfTable.Instance.ReplaceWith([.. BackpackStageConfTable.Instance.List.Take(1)]);
        Run.BattleResultWinCtrl.ShowRewards(false, true, true, 3, 3, 100, 200, 4, 8, 30, 60);
        Game.Advance(2);
        Assert.Equal((true, false), (Game.IsShown("Feast"), Game.IsShown("Sunrise")));
        Assert.NotNull(Assert.Single(Game.Find<BeatenBosses>().GetComponentsInChildren<Image>()).Sprite);
    }

    [Fact]
    public void A_defeat_shows_how_far_it_got_and_a_late_advert_does_not_pay_it_again()
    {
        var panel = Run.BattleResultFailCtrl;
        panel.ShowRewards(false, days: 6, totalDays: 6, maxDay: 6, 0, 0);
        Assert.Equal(("99%", false), (panel.TextSliderProgress.Text, Game.IsShown("ByAdvert")));
        panel.ShowRewards(false, days: 2, totalDays: 6, maxDay: 2, 100, 200);
        Game.Advance(1);
        Assert.Equal(("2/6", "33%"), (panel.TextSliderHint.Text, panel.TextSliderProgress.Text));
        Assert.Equal(SoundNames.Defeat, GameSoundManager.Instance.AudioSourceSfx!.Clip!.Name);
        Assert.Equal(-panel.SliderDays.Transform.Width / 6, panel.TransformJueSe.AnchoredPosition.X, .5f);

        Game.Tap("ButtonGotAdv").Advance(.5);
        panel.ClaimNormalReward();
        Assert.True(Game.Advance(.5).IsShown("BattleResultFailCtrl"), "The battlefield shows again before the fade.");
        ComeHome();
        Assert.Equal((100, 0, 0), Gained);
        Assert.Equal(2, MockDb.getPlayerBackpackData().pveCurrentStageMaxRound);
    }

    [Fact]
    public void A_stage_without_a_last_day_shows_only_the_day_reached()
    {
        var panel = Run.BattleResultFailCtrl;
        panel.ShowRewards(false, days: 12, totalDays: 0, maxDay: 12, 100, 200);
        Assert.False(Game.Advance(1).IsShown("TextSliderProgress"));
        Assert.Equal(("12", 1), (panel.TextSliderHint.Text, panel.SliderDays.Value));
    }

    [Fact]
    public void The_pause_holds_the_time_and_giving_up_pays_once_and_leaves_home_at_its_own_speed()
    {
        Run.SetCurrentTimeSpeedUp(add: true, save: false);
        Battle.AddCapsRewardTempVal(40);
        Game.Tap("topAreaGroupGo/ButtonGiveup");
        Assert.Equal((0, "40"), (Time.Scale, Game.TextOf("TextCapsNum")));
        Game.TapAt(Game.PlaceOf("ButtonContinue"));
        Assert.Equal(1.5f, Time.Scale);

        Game.Tap("topAreaGroupGo/ButtonGiveup").Tap("BattleGiveupCtrl/ButtonGiveup");
        Run.BattleGiveupCtrl.DoGiveUp();
        ComeHome();
        Assert.Equal((40, 0, 0), Gained);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_battle_stands_for_as_long_as_the_pause_is_open_though_the_stats_came_and_went_under_its_press()
    {
        Game.Tap("ButtonBattle").WaitUntil(Battle.IsWorking).Tap("ButtonPlayerProfile").Press("topAreaGroupGo/ButtonGiveup");
        Game.WaitFor<UIPlayerProfileBattle>();
        var begun = Time.GameTime;
        Game.Release().Advance(1);
        Assert.Equal((true, 0), (Game.IsShown("BattleGiveupCtrl"), Time.GameTime - begun));
        Game.Tap("BattleGiveupCtrl/ButtonContinue").Advance(1);
        Assert.Equal(1, Time.GameTime - begun, .1f);
    }

    [Fact]
    public void The_first_revival_is_free_and_a_later_one_waits_for_its_advert()
    {
        Fall().Tap("ButtonRevive").Step(2);
        var hero = Game.Hero.GetUnitData();
        Assert.Equal((true, Revival.ShareOfLife(BackpackDataService.ChosenHero)), (Battle.IsWorking(), hero.GetHp() / hero.GetHpMax()));
        Fall(until: "BattleResultFailCtrl").Tap("ButtonGotAdv");
        ComeHome().StartRun();

        Fall().Advance(3.4);
        Assert.False(Game.IsShown("ButtonRevive"));
        Game.Tap("ButtonReviveAdv").Advance(Advert);
        Assert.True(Battle.IsWorking());
        Assert.Empty(Game.FindAll<RunSubPanel>());
    }

    [Fact]
    public void A_revival_that_is_left_alone_runs_out_as_quickly_in_a_fast_battle()
    {
        Run.SetCurrentTimeSpeedUp(add: true, save: false);
        Fall().Advance(3.3);
        Assert.Contains("1", Game.TextOf("TextLeftTime"));
        Game.Advance(.4);
        Assert.IsType<PanelBattleResultFailCtrl>(Assert.Single(Game.FindAll<RunSubPanel>()));
    }

    [Fact]
    public void A_tap_that_was_meant_for_what_is_gone_answers_nothing_that_has_just_opened()
    {
        Game.Tap("ButtonBattle").WaitUntil(Battle.IsWorking).Advance(.5);
        Fall(secondsAfter: .8);
        var revival = Game.PlaceOf("ButtonRevive");
        Game.TapAt(Game.PlaceOf("BattleReviveCtrl/ButtonClose")).Advance(.5);
        Assert.True(Game.IsShown("BattleReviveCtrl"));
        Game.WaitUntil(Game.IsShown<PanelBattleResultFailCtrl>).Advance(.8).TapAt(revival).Advance(.1);
        Assert.False(Game.Run.Course.IsClosed);

        Game.Tap("ButtonGotAdv");
        ComeHome().StartRun();
        Fall();
        Game.Tap("BattleReviveCtrl/ButtonClose").Advance(.3).TapAt(Game.PlaceOf("BattleResultFailCtrl/ButtonGotAdv")).Advance(1);
        Assert.False(Game.Run.Course.IsClosed);
        Game.Tap("BattleResultFailCtrl/ButtonGotAdv");
        ComeHome();
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(0, .05)]
    [InlineData(0, 1)]
    public void Taps_from_before_or_after_his_fall_refuse_neither_a_revival_nor_the_larger_prize(int tapsBefore, double secondsAfter)
    {
        ShowPrizes();
        var plainClaim = Game.Advance(1).PlaceOf("ButtonGotNormal");
        Run.BattleResultFailCtrl.Hide();
        Game.Tap("ButtonBattle").Click(plainClaim, tapsBefore);
        ShowPrizes();
        Game.Advance(secondsAfter).Click(plainClaim, times: 20);
        Assert.False(Run.Course.IsClosed);

        Run.BattleResultFailCtrl.Hide();
        var refusal = Fall().PlaceOf("BattleReviveCtrl/ButtonClose");
        Game.Tap("ButtonRevive").Click(refusal, tapsBefore);
        Battle.BattlePlayerCtrl.UsedRevival = false;
        Fall(secondsAfter: secondsAfter).Click(refusal, times: 20);
        Assert.True(Game.IsShown("BattleReviveCtrl"));

        // Only who has begun with something else must pause for longer.
        Game.Advance(.9).TapAt(refusal).Step();
        Assert.Equal(tapsBefore > 0, Game.IsShown("BattleReviveCtrl"));

        void ShowPrizes() => Run.BattleResultFailCtrl.ShowRewards(false, days: 2, totalDays: 6, maxDay: 2, 100, 200);
    }

    [Theory]
    [InlineData(500)]
    [InlineData(700)]
    public void Slow_taps_that_begin_just_after_his_fall_refuse_no_revival(int pace)
    {
        Game.Tap("ButtonBattle").WaitUntil(Battle.IsWorking).Advance(1.5);
        var refusal = Fall(secondsAfter: .2).PlaceOf("BattleReviveCtrl/ButtonClose");
        Assert.True(Game.ClickOn(refusal, pace, seconds: 2.4).IsShown("BattleReviveCtrl"));
    }

    [Fact]
    public void Giving_up_during_the_offer_of_a_revival_is_the_runs_only_end()
    {
        Fall().Advance(3.3);
        Run.ShowGiveUpUI();
        Game.Step().Tap("BattleGiveupCtrl/ButtonGiveup").Advance(.8);
        Assert.IsType<PanelBattleGiveupCtrl>(Assert.Single(Game.FindAll<RunSubPanel>()));
        ComeHome();
    }

    [Fact]
    public void The_offer_of_a_revival_waits_for_a_player_who_cannot_answer_it()
    {
        Game.Tap("ButtonBattle").WaitUntil(Battle.IsWorking).Tap("ButtonPlayerProfile").WaitFor<UIPlayerProfileBattle>();
        Assert.Equal(0, Time.Scale);
        Fall().Advance(2.2);
        Assert.Equal(1, Time.Scale);
        Assert.Contains("2", Game.TextOf("TextLeftTime"));
        Assert.False(UIManager.HasUIOpen<UIPlayerProfileBattle>());

        Game.IsUnseen = true;
        Game.Advance(60).IsUnseen = false;
        Game.Hang(3600);
        Run.ShowGiveUpUI();
        Game.Advance(60).Tap("ButtonContinue").Step().Tap("ButtonRevive");
        Assert.True(Battle.IsWorking());
    }

    [Fact]
    public void Without_the_focus_the_battle_goes_on_but_nobody_falls_and_no_offer_runs_out()
    {
        Game.Tap("ButtonBattle").WaitUntil(Battle.IsWorking).HasFocus = false;
        var begun = Time.GameTime;
        Game.Advance(2);
        Assert.Equal(2, Time.GameTime - begun, .1f);

        Battle.BattlePlayerCtrl.UnitCtrl.GetUnitData().SetAttrVal(BattleAttr.BattleAttrHp, 0);
        Game.Advance(60);
        Assert.True(Battle.IsWorking() && Time.GameTime - begun < 2.2f);

        Game.HasFocus = true;
        Fall().HasFocus = false;
        Game.Advance(60).HasFocus = true;
        Game.Step().Tap("ButtonRevive").Step(2);
        Assert.True(Battle.IsWorking());
    }

    [Fact]
    public void A_run_that_the_server_ends_in_a_pause_or_under_a_window_leaves_neither_at_home()
    {
        Run.SetCurrentTimeSpeedUp(add: true, save: false);
        Game.Tap("ButtonPlayerProfile").WaitFor<UIPlayerProfileBattle>();
        Run.ShowGiveUpUI();
        NetClientManager.Instance.FireMockServerMessage(new ProtoBackpackGiveUpOngoingBattleRes { BackpackData = new() });
        ComeHome();
        Assert.Equal((1, false), (Time.Scale, UIManager.HasUIOpen<UIPlayerProfileBattle>()));
    }

    [Fact]
    public void The_next_runs_vanguard_carries_nothing_of_this_runs_last_battle()
    {
        Game.Tap("ButtonBattle").Advance(1).Tap("topAreaGroupGo/ButtonGiveup").Tap("BattleGiveupCtrl/ButtonGiveup");
        Assert.Empty(ComeHome().StartRun().FindAll<MonsterHeadDropItemCtrl>());
    }

    HeadlessGame Fall(string until = "BattleReviveCtrl", double secondsAfter = 1)
    {
        Run.BattleReviveCtrl.TotalLimitSeconds = 5;
        if (Game.Run.Phase == RunPhase.Arranging) Game.Tap("ButtonBattle").WaitUntil(Battle.IsWorking);
        Battle.BattlePlayerCtrl.UnitCtrl.GetUnitData().SetAttrVal(BattleAttr.BattleAttrHp, 0);
        return Game.WaitUntil(() => Game.IsShown(until)).Advance(secondsAfter);
    }

    HeadlessGame ComeHome() => Game.WaitUntil(() => Game.IsShown<UIGameHome>() && BWar.Instance.BattleRoundHome == null).Advance(Advert);
}
