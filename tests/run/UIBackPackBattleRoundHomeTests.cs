namespace Pip.Tests;

public sealed partial class UIBackPackBattleRoundHomeTests : RunTest
{
    const int Sword = 101, Knife = 104, Knife2 = 105;

    [Fact]
    public void A_run_begins_on_the_first_day_with_the_starting_items_as_they_were_upgraded()
    {
        Constant(ConstConf.BackpackInitGeZiCount).IntValue = 8;
        HeroConfTable.Instance.GetRecord(Stored.heroConfId)!.InitPlayerAttrs = [$"{(int)BattleAttr.BattleAttrBagExpansion}:1.9"];
        Player.AbleToUseInitItems = [Sword, Knife];
        Player.SetBackpackItemUpgradeToLevelItem(Knife, Knife2);
        Game.StartRun();

        Assert.Equal(10, Run.backPackGeZiManager.Cells.Count(cell => cell.IsOpen));
        Assert.Equal([Sword, Knife2], Game.Board.Items.In(ItemPlace.Board).Select(item => item.ItemId));
        Assert.Equal(("1/3", "3 days to go!"), (Game.TextOf("TextDay"), Run.playerTalkDialogCtrl.TextPlayerTalkLeftDays.Text));
        Assert.Contains(Game.Field.Units, unit => unit.Legion == UnitLegion.Enemy);

        SkipToNight();
        SkipToNight();
        Assert.Equal(("3/3", "The boss is coming!"), (Game.TextOf("TextDay"), Run.playerTalkDialogCtrl.TextPlayerTalkLeftDays.Text));
    }

    [Fact]
    public void The_battle_button_is_deaf_for_a_second_after_each_press()
    {
        Game.StartRun().Tap("ButtonBattle");
        Run.Course.BeginArranging(); // as after a day that is won in no time
        foreach (var (seconds, phase) in new[] { (.8, RunPhase.Arranging), (.3, RunPhase.Battle) })
        {
            Game.Advance(seconds);
            Run.ButtonBattle.Clicked.Invoke();
            Assert.Equal(phase, Run.Phase);
        }
    }

    [Fact]
    public void Monsters_carry_the_items_that_lie_in_the_next_box()
    {
        WithoutAdvertOffers();
        BackpackRoundParametersConfTable.Instance.ReplaceWith();
        Game.TameMonsters().StartRun().Tap("ButtonBattle").WaitUntil(() => Game.Field.IsWorking());
        Game.FightOn();
        var fallen = Game.Advance(.6).FindAll<MonsterHeadDropItemCtrl>().ConvertAll(drop => drop.itemId);

        Game.WaitUntil(() => Run.Phase == RunPhase.Arranging).SettleBoard();
        Assert.Equal(3, fallen.Count);
        Assert.Equal(fallen.Order(), Game.BoxItems.Select(item => item.ItemId).Order());
        Assert.False(Game.IsShown<MonsterHeadDropItemCtrl>());
    }

    [Fact]
    public void Fast_battles_open_with_the_second_stage_and_the_choice_holds_for_the_next_run()
    {
        Assert.False(Game.StartRun().Tap("ButtonBattle").Step().IsShown("ButtonSpeedUpAdd"));
        new RunPlayer(Game).GiveUp();

        Game.StartRun(stage: 2).Tap("ButtonBattle").Step().Tap("ButtonSpeedUpAdd");
        Assert.Equal((1.5f, "x1.50"), (Time.Scale, Game.TextOf("TextSpeedUp")));
        var slower = Game.PlaceOf("ButtonSpeedUpSub");
        new RunPlayer(Game).GiveUp();
        Assert.Equal(1, Time.Scale);

        Game.StartRun(stage: 2);
        Assert.Equal(1.5f, Time.Scale);
        Assert.True(UiUtil.IsImageGray(Run.ButtonSpeedUpAdd.TargetImage) && !UiUtil.IsImageGray(Run.ButtonSpeedUpSub.TargetImage));
        Game.TapAt(slower).Advance(.6).TapAt(slower).Step();
        Assert.Equal((RunPhase.Battle, 1.5f), (Run.Phase, Time.Scale));
        Game.Advance(1).Tap("ButtonSpeedUpSub");
        Assert.Equal((1f, false), (Time.Scale, Player.BattleTimeSpeedUp));
    }

    [Fact]
    public void A_run_that_the_server_ends_leaves_nothing_on_the_field()
    {
        Game.StartRun(stage: 2).Tap("ButtonBattle").Advance(2).Tap("ButtonSpeedUpAdd");
        SocketManager.SendReq(new ProtoBackpackGiveUpOngoingBattleReq());
        Game.WaitUntilHome().Advance(1);
        Assert.Equal((1f, 0), (Time.Scale, Game.Field.Units.Count));
        Assert.False(Game.IsShown<UIBackPackBattleRoundHome>() || Game.Field.IsRunning);
    }

    [Fact]
    public void A_window_opened_just_after_the_start_does_not_stay_over_the_battlefield()
    {
        Game.Tap("pveButton");
        UIManager.OpenUIAsync<UIGameSetting>();
        Game.WaitFor<UIBackPackBattleRoundHome>();
        Assert.False(Game.Step().IsShown<UIGameSetting>());
    }

    [Fact]
    public void A_guide_that_is_cut_short_gives_the_battle_button_back()
    {
        Game.StartRun(withEvents: true, withGuide: true);
        TapSoon("HowToPlayHintCtrl/ButtonClose");
        Assert.False(Game.Advance(1).IsShown("ButtonBattle"));
        GuideManager.Instance.ForceEndGuiding();
        Assert.True(Game.Advance(1).CanTap("ButtonBattle"));
    }

    [Fact]
    public void A_guide_that_was_cut_short_for_good_leaves_the_battle_button_and_does_not_come_again()
    {
        PlayerClientSetting.SetNewUserGuideStepInServer(PlayerClientSetting.NewUserGuideGroup + "1001", 1);
        Game.StartRun(withEvents: true, withGuide: true);
        TapSoon("HowToPlayHintCtrl/ButtonClose");
        Assert.True(Game.Advance(1).CanTap("ButtonBattle"));
        Assert.False(Game.Run.Guide.IsDue);
    }
}
