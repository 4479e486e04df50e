namespace Pip.Tests;

/// <summary>From the home screen through a run and home again, by taps and drags.</summary>
public sealed class WholeRunTests : RunTest
{
    const int Slingshot = 107;

    public WholeRunTests() => Game.TameMonsters();

    public enum End
    {
        WhileTheBossFalls,
        BeforeTheClaim,
        AfterTheClaim,
    }

    static int NightsPay => ConstConfTable.GetInt(ConstConf.BattleRoundRewardCoinNum);

    static (long Coins, long Diamonds, long SoulStones) Goods =>
        (Purse.CountOf(ItemConf.Coin), Purse.Diamonds, Purse.CountOf(ItemConf.SoulStone));

    [Theory]
    [InlineData(End.WhileTheBossFalls)]
    [InlineData(End.BeforeTheClaim)]
    [InlineData(End.AfterTheClaim)]
    public void A_first_win_pays_once_and_opens_the_next_stage_for_good_whenever_the_game_ends(End end)
    {
        var (coins, diamonds, soulStones) = Goods;
        foreach (var skill in SkillConfTable.Instance.List) skill.GetBattleCoin = 0;
        var player = new RunPlayer(Game.StartRun(withEvents: true));
        player.PlayUntil(_ => Game.Field.HasWon);
        Assert.Equal((3, false), (Run.GetCurrentRound(), Game.IsShown<PanelBattleResultWinCtrl>()));
        Run.ShowGiveUpUI();
        if (end != End.WhileTheBossFalls) Game.WaitFor<PanelBattleResultWinCtrl>();
        if (end == End.AfterTheClaim) player.PlayToEnd();
        else Game.Restart().WaitUntilHome();

        // Two nights and the win, doubled for the first time.
        var stage = BackpackStageConfTable.Instance.Dict[1];
        var pay = 2 * NightsPay + ConstConfTable.GetInt(ConstConf.BattlePassRewardCoinNum);
        var paid = (coins + 2 * pay, diamonds + stage.RewardDiamond, soulStones + stage.RewardBangBangTang);
        Assert.Equal((paid, 2), (Goods, Home.ChallengeCtrl.currentStageCode));
        Assert.Equal(paid.Item1, ItemDataService.Instance.GetItemCount(ItemConf.Coin));

        Game.Restart().WaitUntilHome();
        Assert.Equal((paid, 2), (Goods, Home.ChallengeCtrl.currentStageCode));
        Assert.True(Player.HasUnlockedBackpackItem(Slingshot));
    }

    [Fact]
    public void Each_of_three_runs_can_fall_be_revived_and_be_lost_with_nothing_left_from_the_one_before()
    {
        var coins = Goods.Coins;
        foreach (var dish in SkillConfTable.Instance.List) dish.GetBattleCoin = 0;
        for (var runs = 1; runs <= 3; runs++)
        {
            Game.StartRun();
            Assert.Equal(["1/3", "0", "0", "1"], ((string[])["TextDay", "CoinGo", "CapsGo", "TextPlayerLevel"]).Select(Game.TextOf));
            Assert.Equal((1, 0), (Game.Board.Items.Count, Run.Skills.Codes.Count));
            Assert.Equal(HeroConfTable.Instance.Dict[Stored.heroConfId].InitHp, Game.Hero.GetUnitData().GetHp());

            Run.Money.Add(50);
            Run.EventSelectCtrl.OnExpRewardGot(10);
            new RunPlayer(Game).PlayUntilDay(2).Advance(1).EmptyBoard(openCells: 9).Tap("ButtonBattle");

            // Only the very first revival is free.
            Game.WaitFor<PanelBattleReviveCtrl>(seconds: 200);
            TapSoon(runs == 1 ? "ButtonRevive" : "ButtonReviveAdv").WaitUntil(Game.Field.IsWorking);
            Game.WaitFor<PanelBattleResultFailCtrl>(seconds: 200);
            Assert.Equal("2/3", Game.TextOf("TextSliderHint"));
            Assert.Equal(new RunOutcome(IsWon: false, Day: 2, Life: 0), new RunPlayer(Game).PlayToEnd());
            Assert.Equal((coins + NightsPay * runs, 1), (Goods.Coins, Home.ChallengeCtrl.currentStageCode));
        }
        Assert.Contains("2/3", Game.TextOf("TextStageSurviveRecord"));
    }

    [Fact]
    public void Three_wins_in_a_row_leave_no_objects_and_no_screens_behind()
    {
        List<WeakReference> screens = [];
        List<List<string>> objects = [];
        for (var runs = 0; runs < 3; runs++)
        {
            Win();
            objects.Add(Census.ObjectsInUse(Game.Advance(5).CloseWindowsAtHome()));
        }
        Assert.Equal(objects[0], objects[2]);

        GC.Collect();
        Assert.DoesNotContain(screens[..2], screen => screen.IsAlive);

        void Win()
        {
            screens.Add(new WeakReference(Game.StartRun(stage: 2, withEvents: true).Run));
            Assert.True(new RunPlayer(Game).PlayToEnd().IsWon);
        }
    }

    [Theory]
    [InlineData(RunPhase.Opening, 1, 0)]
    [InlineData(RunPhase.Events, 1, 0)]
    [InlineData(RunPhase.Battle, 2, 1)]
    [InlineData(RunPhase.Arranging, 2, 1)]
    public void A_run_can_be_given_up_at_any_time_for_what_it_has_gathered(RunPhase phase, int day, int nights)
    {
        var coins = Goods.Coins;
        Game.SkipGuide().Tap("pveButton").WaitFor<UIBackPackBattleRoundHome>();
        new RunPlayer(Game).PlayUntil(
            run => run.Phase == phase && run.GetCurrentRound() == day && Game.CanTap(run.ButtonGiveup.SceneObject));
        Game.Tap(Run.ButtonGiveup);
        Assert.Equal(($"Day {day}", "Goal: day 3"), (Game.TextOf("BattleGiveupCtrl/TextDay"), Game.TextOf("TextDayRecord")));
        TapSoon("BattleGiveupCtrl/ButtonGiveup").WaitUntilHome().Advance(10);
        Assert.Equal((coins + nights * NightsPay, 0, ""), (Goods.Coins, Stored.coin, Stored.battleMode ?? ""));

        Game.StartRun();
        Assert.Equal(("0", 1), (Game.TextOf("CapsGo"), Run.GetCurrentRound()));
        Assert.True(Game.CanTap("ButtonBattle"));
    }

    [Fact]
    public void A_run_that_is_quit_pays_like_one_given_up_and_says_so_once()
    {
        var coins = Goods.Coins;
        new RunPlayer(Game.StartRun()).PlayUntil(run => run is { Phase: RunPhase.Battle } && run.GetCurrentRound() == 2);

        // The first start is closed before it can say so.
        var paid = coins + NightsPay;
        Game.Advance(2).Restart().WaitUntil(() => ConfApiManager.hasInit && Goods.Coins == paid).Restart().WaitUntilHome().Advance(1);
        Assert.Equal($"{NightsPay}", Game.TextOf("UILastRun/TextNum"));
        for (var starts = 0; starts < 2; starts++)
        {
            Assert.Equal((paid, ""), (Goods.Coins, Stored.battleMode ?? ""));
            Assert.Contains("2/3", Game.TextOf("TextStageSurviveRecord"));
            Assert.False(Game.Restart().WaitUntilHome().Advance(1).IsShown<UILastRun>());
        }
        Assert.Equal(("0", "1/3"), (Game.StartRun().TextOf("CoinGo"), Game.TextOf("TextDay")));
    }
}
