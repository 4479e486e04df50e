/*
 * Drives the fight scene without a server: Replay puts a prepared fight into CurrentRun and
 * BackpackDataService, opens a loading panel and hands back the scene once it can be paused. The
 * cases then press pause, speed, settings and result buttons and read what is shown and
 * Time.Scale. Changes to Push have to be made before Replay, which reads it.
 */
namespace Pip.Tests;

public sealed partial class UIBackPackFightSceneTests() : HomeScreenTest(AppSetting.DeveloperArgument)
{
    /// <summary>
    /// Made on first use and then kept, so a case and Replay work on the same object.
    /// </summary>
    ProtoBackpackBattleResultNotifyRes Push => field ??= ShortFight();

    [Fact]
    public void A_fight_loaded_again_plays_to_a_result_that_a_pause_holds_back()
    {
        var scene = Replay<UIBattleMatching>();
        scene.MockBattle();
        Game.WaitUntil(scene.IsBattlingDone).Tap("ButtonPause").Advance(3);
        // Loading the fight a second time must replace the items; if they were added, there would
        // be 16.
        Assert.Equal(8, scene.PlayerCtrlDown.BuJuCtrl.Items.Count);
        Assert.False(Game.IsShown("ButtonLog"));

        // The speed button also ends the pause, and the result that was held back can appear.
        Game.Tap("ButtonSpeedUp").WaitUntil(() => Game.CanTap("ButtonLog")).Tap("ButtonLog").Advance(1);
        Assert.NotEmpty(Game.FindAll<BackPackBattleLogItemCtrl>());
    }

    [Fact]
    public void The_settings_leave_a_pause_as_it_was_and_items_explain_themselves_only_after_the_fight()
    {
        var scene = Replay<UIBattleMatching>();
        var axe = scene.PlayerCtrlUp.BuJuCtrl.ItemOf($"{SampleFight.BoardIdOf(SampleFight.Axe)}")!;
        // Items stay silent during a fight, even a paused one.
        Game.Tap("ButtonPause").TapItem(axe).Advance(.5);
        Assert.False(Game.IsShown<UIBackPackItemDescription>());

        var clock = scene.TextTime.Text;
        Game.Tap("UIBackPackFightScene/ButtonSetting").Advance(1).Tap("UIGameSetting/ButtonClose").Advance(1);
        // Closing the settings must not start a fight that the player had paused himself.
        Assert.Equal((0, clock), (Time.Scale, scene.TextTime.Text));
        Game.Tap("ButtonGoOn");
        // The result covers the board, so it is hidden before the item is tapped and brought back
        // afterwards.
        Game.WaitUntil(() => Game.CanTap("ButtonHideBattleResult")).Tap("ButtonHideBattleResult").TapItem(axe).Advance(1);
        Assert.Contains(BackPackItemDescCtrl.GetItemIconName(axe.ItemId), Game.Texts("UIBackPackItemDescription"));

        Game.Tap("UIBackPackItemDescription/closeButton").Advance(1).Tap("ButtonShowBattleResult").Advance(1);
        Assert.True(Game.CanTap("ButtonContinue"));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_fight_waits_for_the_settings_and_a_change_of_language_does_not_wait_for_the_fight(bool isPaused)
    {
        Replay<UIBattleMatching>();
        if (isPaused) Game.Tap("ButtonPause");
        var speed = Time.Scale;
        // A hundred seconds is far more than the two that ShortFight needs, so only the open
        // settings can keep it from ending.
        Game.Tap("UIBackPackFightScene/ButtonSetting").Advance(100);
        Assert.False(Game.Find<UIBackPackFightScene>().IsBattlingDone());

        UISystemNotify.Instance!.DoSwitchLanguageToLocale(LanguageTextManager.LOCALE_ZH_TW);
        Game.Step();
        UIManager.CloseUI<UIGameSetting>();
        Assert.False(Game.Advance(2.5).IsShown("ImageDayNightBlackMask"));
        // The speed from before the settings comes back: 0 if the player had paused, else the
        // running speed.
        Assert.Equal(speed, Time.Scale);
    }

    /// <summary>
    /// Mode and wins must both fit: Expedition makes an offer at 10 and at 18, while the same wins
    /// in other modes leave the plain label for the next round.
    /// </summary>
    [Theory]
    [InlineData(BackpackBattleMode.Expedition, 18, "Go endless")]
    [InlineData(BackpackBattleMode.Expedition, 10, "Start survival mode")]
    [InlineData(BackpackBattleMode.Ranked, 18, null)]
    [InlineData(BackpackBattleMode.PVEStory, 10, null)]
    public void Only_the_wins_that_open_a_further_mode_offer_to_end_the_run(BackpackBattleMode mode, int wins, string? offer)
    {
        (Push.Result.BattleMode, Push.WinsOfBattle) = ((int)mode, wins);
        Replay<UIBattleMatching>();
        Game.WaitUntil(() => Game.CanTap("ButtonContinue"));

        Assert.Equal(offer != null, Game.IsShown("ButtonEndNow"));
        Assert.StartsWith(offer ?? Text(LanguageKeysConst.ui_text_fight_next_round), Game.TextOf("ButtonContinueText"));
    }

    [Fact]
    public void A_fight_of_heroes_whose_figures_cannot_be_loaded_still_reaches_its_result()
    {
        HeroConfTable.Instance.Add(new HeroConf { Code = 9001, Appearance = "nobody" });
        Push.Result.FightPlayerInfoA.HeroConfId = Push.Result.FightPlayerInfoB.HeroConfId = 9001;
        // This only tolerates the error; the last assertion makes sure that loading did fail, so
        // the case cannot pass with ordinary figures.
        Game.Log.AllowErrors("nobody");
        Replay<UIBattleMatching>();

        Game.WaitUntil(() => Game.CanTap("ButtonContinue"));
        Assert.True(Game.Log.Contains(HeroAvatar.LoadFailure));
    }

    /// <summary>
    /// Cuts the sample fight after frame 40, from the end backwards, to keep replays short. At
    /// least one event must lie at or before that frame, or the loop would index an empty list.
    /// </summary>
    static ProtoBackpackBattleResultNotifyRes ShortFight()
    {
        var fight = SampleFight.Push();
        var events = fight.Result.BackpackFightEvent;
        while (events[^1].FrameLogicId > 40) events.RemoveAt(events.Count - 1);
        return fight;
    }

    UIBackPackFightScene Replay<TLoader>() where TLoader : FightLoadingPanel
    {
        CurrentRun.Instance.Take(Push);
        BackpackDataService.BattleResultNotifyRes = Push;
        UIManager.HideUI<UIGameHome>();
        UIManager.OpenUIAsync<TLoader>();
        return Game.WaitUntil(() => Game.CanTap("ButtonPause")).Find<UIBackPackFightScene>();
    }
}
