using Google.Protobuf;

namespace Pip.Tests;

/// <summary>Runs that a remote server begins, reports and ends, while they are played here.</summary>
public sealed class OnlineRunTests : OnlineTest
{
    [Fact]
    public void A_run_is_fought_with_the_servers_hero_and_leaves_the_servers_progress_standing()
    {
        var hero = new ProtoItemInfo { Id = HeroObjectId, ItemType = ItemCategoryConf.Hero, ItemId = Bruna, HeroAttrInfo = new() };
        hero.HeroAttrInfo.GeneralLevel = 10;
        Receive(new ProtoPlayerWarehouseRes { Items = { hero } });
        Game.TameMonsters();
        StartRun();
        var untrained = new UnitData();
        BWar.SinkHeroBaseAttrs(untrained, Bruna);
        Assert.True(Game.Hero.GetUnitData().GetHp() > untrained.GetAttrVal(BattleAttr.BattleAttrMaxHP));

        Assert.True(new RunPlayer(Game).PlayToEnd().IsWon);
        Assert.Equal((Bruna, 4), (BackpackDataService.ChosenHero.Code, Game.Find<PanelChallengeCtrl>().currentStageCode));
        Await(() => Count<ProtoBackpackGiveUpOngoingBattleReq>() == 1);
    }

    [Theory, InlineData("2", 1), InlineData("1", 2)]
    public void After_a_lost_link_the_run_that_was_asked_for_begins_and_only_the_one_before_is_given_up(string heldRun, int givenUp)
    {
        ProtoBackpackDataRes Held(string battleId) =>
            new() { BackpackData = new() { BattleMode = "3", BattleId = battleId, PveUsingStageCode = "1" } };
        Receive(Held("1"));
        Tap("pveButton");
        Await(() => Count<ProtoBackpackStartNewBattleReq>() == 1 && Count<ProtoBackpackGiveUpOngoingBattleReq>() == 1);

        Server.Rules = request => request is ProtoBackpackDataReq ? [] : null;
        Server.HangUp();
        Await(() => Logins == 2 && Count<ProtoBackpackDataReq>() == 2);
        Game.CloseWindowsAtHome().Tap("pveButton");
        Receive(Held(heldRun));
        AwaitSent();
        Assert.Equal(1, Count<ProtoBackpackStartNewBattleReq>());
        Assert.Equal(givenUp, Count<ProtoBackpackGiveUpOngoingBattleReq>());
        Assert.Equal(heldRun == "2", Game.Advance(5).IsShown<UIBackPackBattleRoundHome>());
    }

    [Fact]
    public void What_comes_late_about_an_earlier_run_leaves_the_next_one_alone()
    {
        static ProtoBackpackData Run(string battleId, string mode, string stage) =>
            new() { BattleId = battleId, BattleMode = mode, PveUsingStageCode = stage, PveMaxStageCode = "3" };
        Receive(new ProtoBackpackDataRes { BackpackData = Run("old", "3", "1") });
        Tap("pveButton");
        Receive(
            new ProtoBackpackDataRes { BackpackData = Run("new", "3", "3") },
            new ProtoBackpackStartNewBattleRes { BackpackData = Run("new", "3", "3") });
        Game.WaitFor<UIBackPackBattleRoundHome>();
        Receive(
            new ProtoBackpackGiveUpOngoingBattleRes { BackpackData = Run("none", "", "1") },
            new ProtoSwitchBackpackClassRes { BackpackData = Run("none", "", "1") },
            new ProtoBackpackStartNewBattleRes { BackpackData = Run("old", "3", "1") });
        Assert.True(Game.Advance(3).IsShown<UIBackPackBattleRoundHome>());
        Assert.Equal(3, BackpackDataService.GetCurrentStageConf().StageCode);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void After_a_farewell_that_was_refused_or_never_left_the_next_run_begins_and_the_server_can_end_it(bool isRefused)
    {
        StartRun("1");
        if (!isRefused)
        {
            Server.IsGameServerDown = true;
            Server.HangUp();
            Await(() => ShowsNetworkHint);
        }
        Game.Tap("topAreaGroupGo/ButtonGiveup").Tap("BattleGiveupCtrl/ButtonGiveup").WaitUntilHome();
        if (!isRefused) AwaitServersReturn();
        var refusal = new ProtoServerErrorNotifyRes
        {
            Code = GameExceptionCode.INVALID_OPERATION,
            ReqMessageType = nameof(ProtoBackpackGiveUpOngoingBattleReq),
        };
        Answer<ProtoBackpackGiveUpOngoingBattleReq>(isRefused ? refusal : EndOf("1"));
        Game.CloseWindowsAtHome();

        // What the server has refused to end, it begins anew.
        StartRun(isRefused ? "1" : "2");
        Receive(EndOf("3"));
        Game.WaitUntilHome();
    }

    [Fact]
    public void An_end_that_is_told_twice_answers_only_one_of_two_farewells()
    {
        StartRun("1");
        Game.Tap("topAreaGroupGo/ButtonGiveup").Tap("BattleGiveupCtrl/ButtonGiveup").WaitUntilHome().CloseWindowsAtHome();
        UISystemNotify.Instance!.DoSwitchLanguageToLocale("zh_cn");
        Game.Advance(3);
        Await(() => Count<ProtoBackpackGiveUpOngoingBattleReq>() == 2);
        Receive(EndOf("3"), EndOf("3"));
        StartRun("4");
        Receive(EndOf("2"));
        Assert.True(Game.Advance(3).IsShown<UIBackPackBattleRoundHome>());
    }

    [Fact]
    public void A_server_that_uses_the_id_of_a_run_again_is_heard_at_the_second_press()
    {
        var run = new ProtoBackpackData { BattleId = "1", BattleMode = "3", PveUsingStageCode = "1" };
        var again = new ProtoBackpackStartNewBattleRes { BackpackData = run };
        StartRun("1");
        Receive(EndOf("1"));
        Game.WaitUntilHome().CloseWindowsAtHome();
        Receive(again, again);
        Game.Advance(20).Tap("pveButton"); // Sooner after the last press, it would ask for nothing.
        Receive(again);
        Game.Advance(2).CloseWindowsAtHome();
        StartRun("1");

        // The farewell to it has its answer, so the next end is the server's own.
        Game.Tap("topAreaGroupGo/ButtonGiveup").Tap("BattleGiveupCtrl/ButtonGiveup").WaitUntilHome();
        Receive(EndOf("1"));
        Game.CloseWindowsAtHome().Advance(20);
        StartRun("2");
        Receive(EndOf("3"));
        Game.WaitUntilHome();
    }

    [Fact]
    public void A_link_that_returns_while_the_dusk_falls_costs_no_run()
    {
        Server.Rules = new RemoteCareer().AnswerTo;
        Tap("pveButton");
        Await(() => CurrentRun.Instance.State == RunState.Begun);
        Server.HangUp();
        Await(() => Logins == 2);
        AwaitSent();
        Assert.Equal(0, Count<ProtoBackpackGiveUpOngoingBattleReq>());
        Assert.True(Game.Advance(5).IsShown<UIBackPackBattleRoundHome>());
    }

    [Fact]
    public void A_chest_that_the_server_has_opened_stays_open_when_its_stage_is_won_here_again()
    {
        var stage = new ProtoPVEStageRewardInfo { StageCode = 1, Passed = true, PassedMinRound = 40, ClaimedRewardPass = true };
        Receive(new ProtoGetAllPVEStageRewardInfoRes { StageRewardInfo = { stage } });
        StartRun();
        Game.Run.unitDataPlayer.AddAttrVal(BattleAttr.BattleAttrPowerFactor, 10);
        Assert.True(new RunPlayer(Game).PlayToEnd().IsWon);
        Game.Advance(2);
        Assert.True(BackpackDataService.GetProtoPVEStageRewardInfo(1)!.ClaimedRewardPass);
    }

    [Theory, InlineData(0), InlineData(.7), InlineData(2.5)]
    public void A_change_of_language_costs_no_run_that_was_asked_for(double secondsUntilItsAnswer)
    {
        Game.Tap("pveButton");
        UISystemNotify.Instance!.DoSwitchLanguageToLocale("zh_cn");
        Game.Advance(secondsUntilItsAnswer);
        BeginRun();
        Assert.Equal((1, 0), (Count<ProtoBackpackStartNewBattleReq>(), Count<ProtoBackpackGiveUpOngoingBattleReq>()));
        Assert.False(Game.Advance(3).IsShown<UIGameHome>());
    }

    [Fact]
    public void A_run_that_the_server_reports_and_then_resumes_after_a_login_by_hand_has_its_hints_though_it_is_told_twice()
    {
        StartRun();
        Receive(new ProtoBackpackGiveUpOngoingBattleRes { BackpackData = new() });
        Game.WaitUntilHome();
        LoseLogin();
        Server.Rules = request => request is ProtoBackpackDataReq ? [] : null;

        Game.Advance(1).Tap("UIManuallyReLoginCtrl/ButtonLogin");
        var asked = Count<ProtoBackpackDataReq>();
        Await(() => Count<ProtoBackpackDataReq>() > asked);
        var run = new ProtoBackpackData { BattleId = "resumed", BattleMode = "3", PveUsingStageCode = "1" };
        var start = new ProtoBackpackStartNewBattleRes { BackpackData = run };
        foreach (var message in new IMessage[] { new ProtoBackpackDataRes { BackpackData = run }, start, start })
            NetClientManager.Instance.FireMockServerMessage(message);
        Game.WaitFor<UIBackPackBattleRoundHome>();
        Game.WaitUntil(() => Game.Run.Phase != RunPhase.Opening);
        Assert.True(Game.IsShown<UISystemNotify>() && Game.IsShown<UICommon>());
    }

    [Fact]
    public void Replies_without_their_run_strand_nobody()
    {
        Receive(new ProtoBackpackStartNewBattleRes(), new ProtoBackpackDataRes());
        Assert.True(Game.Advance(3).CanTap("pveButton"));

        StartRun();
        Receive(new ProtoBackpackDataRes(), new ProtoBackpackStartNewBattleRes());
        Receive(new ProtoBackpackBattleResultNotifyRes { BackpackData = new() });
        new RunPlayer(Game).PlayUntilDay(2);
        Receive(new ProtoBackpackGiveUpOngoingBattleRes());
        Assert.True(Game.IsShown<UIBackPackBattleRoundHome>());
        Receive(new ProtoBackpackGiveUpOngoingBattleRes { BackpackData = new() });
        Game.WaitUntilHome().CloseWindowsAtHome();
        Receive(new ProtoBackpackGiveUpOngoingBattleRes());
        Assert.True(Game.CanTap("pveButton"));
        Assert.Equal(PanelChallengeCtrl.StageOpen, PanelChallengeCtrl.GetStagePassStateInfo(4));
    }

    [Fact]
    public void A_slow_server_is_asked_for_a_run_once_and_a_repeated_answer_leaves_its_notes_alone()
    {
        Tap("pveButton");
        Assert.True(Game.Advance(5).CloseWindowsAtHome().IsShown("pveButton/AwaitedGo"));
        StartRun();
        Assert.Equal(1, Count<ProtoBackpackStartNewBattleReq>());

        CurrentRun.Instance.AddNotes(30);
        var repeated = BackpackDataService.LatestBackpackData!.Clone();
        (repeated.Coin, repeated.Round) = (0, 0);
        Receive(new ProtoBackpackStartNewBattleRes { BackpackData = repeated }, new ProtoBackpackDataRes { BackpackData = new() });
        Assert.Equal((30, true), (CurrentRun.Instance.Notes, Game.Advance(3).IsShown<UIBackPackBattleRoundHome>()));
        Assert.Equal(0, Count<ProtoBackpackGiveUpOngoingBattleReq>());
    }

    [Fact]
    public void Prizes_that_were_on_show_when_the_program_was_closed_are_paid_at_the_next_login()
    {
        StartRun();
        Game.Run.unitDataPlayer.AddAttrVal(BattleAttr.BattleAttrPowerFactor, 10);
        new RunPlayer(Game).PlayUntil(run => run.Course.IsOver);
        Game.WaitFor<PanelBattleResultWinCtrl>();
        var coins = ItemDataService.Instance.GetItemCount(ItemConf.Coin);

        Game.Restart();
        AwaitHome();
        Assert.True(ItemDataService.Instance.GetItemCount(ItemConf.Coin) > coins);
        Assert.Equal(PanelChallengeCtrl.StagePassed, PanelChallengeCtrl.GetStagePassStateInfo(1));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_run_that_the_server_ends_pays_what_it_had_earned_and_pays_it_once(bool byFight)
    {
        StartRun();
        Game.Field.AddCapsRewardTempVal(40);
        var coins = ItemDataService.Instance.GetItemCount(ItemConf.Coin);
        var fight = SampleFight.Push();
        fight.BackpackData.BackpackData.BattleMode = "";
        IMessage end = byFight ? fight : new ProtoBackpackGiveUpOngoingBattleRes { BackpackData = new() };
        Receive(end, end);
        if (!byFight) Game.WaitUntilHome();
        Game.Advance(2);
        Assert.Equal(coins + 40, ItemDataService.Instance.GetItemCount(ItemConf.Coin));

        Game.Restart();
        AwaitHome();
        Assert.Equal((coins + 40, false), (ItemDataService.Instance.GetItemCount(ItemConf.Coin), Game.Advance(1).IsShown<UILastRun>()));
    }

    static ProtoBackpackGiveUpOngoingBattleRes EndOf(string battleId) => new() { BackpackData = new() { BattleId = battleId } };
}
