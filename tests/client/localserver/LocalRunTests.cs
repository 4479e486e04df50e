/*
 * Checks a run on the local server from its start to its end: stages, stamina, shop, synced items,
 * results, rewards and the player's attributes. The constructor sends the first request for the
 * run, so the first hero is granted before a test begins. The server fights no battles, so Play
 * starts a stage and hands the result to Runs directly. What the client was told is then read from
 * Heard or BackpackDataService, and Restart shows what was stored.
 */
using Zolm.Logic.Ui.MockServer;

namespace Pip.Tests;

public sealed class LocalRunTests : LocalServerTest
{
    readonly ProtoBackpackData first;

    public LocalRunTests() => first = Current();

    [Fact]
    public void The_first_look_at_the_run_brings_the_first_hero_once()
    {
        // Heard still holds what the constructor's request brought; another request before this
        // line would clear it.
        var hero = Assert.Single(Assert.IsType<ProtoPlayerItemChangedNotifyRes>(Heard[0]).ChangedEvent);
        Assert.Equal((FirstHero, first.HeroObjectId), (hero.ItemId, hero.ItemUniqueId));
        // An empty battle mode means that no run is under way.
        Assert.Equal(("", 200, "5", 1, 3), (first.BattleMode, first.Health, first.Stamina, first.Round, first.Tries));

        Restart();
        Assert.Equal(first, Current());
        // The reply alone comes this time, without a push that grants the hero again.
        Assert.Single(Heard);
    }

    [Fact]
    public void A_stage_costs_stamina_and_becomes_the_highest_unless_it_is_replayed()
    {
        var run = Start(3, "3");
        Assert.Equal(("3", "3", "3", 1), (run.BattleMode, run.PveUsingStageCode, run.PveMaxStageCode, run.PveCurrentStageMaxRound));
        // A new player has 60 stamina, and the stage takes 5.
        Assert.Equal(55, Owned(ItemConf.Hp));

        // The start replaces the run under way and gets a new battle id, but the lower stage
        // leaves the highest at 3.
        var replay = Start(3, "2");
        Assert.Equal(("2", "3"), (replay.PveUsingStageCode, replay.PveMaxStageCode));
        Assert.NotEqual(run.BattleId, replay.BattleId);
    }

    [Theory]
    [InlineData(false, 4, "", 10285)]
    [InlineData(false, 9, "", 10285)]
    [InlineData(true, 1, "", Refused)]
    [InlineData(true, 3, "", Refused)]
    [InlineData(true, 3, "404", Refused)]
    [InlineData(true, 3, "meadow", Refused)]
    public void A_refused_start_changes_nothing(bool isUnderWay, int mode, string stage, int code)
    {
        // Gives the refused start something to spoil: RefusalOf compares the documents before and
        // after, so the run must stay as it was.
        if (isUnderWay) Start(2);
        Assert.Equal(code, RefusalOf(new ProtoBackpackStartNewBattleReq { BattleMode = mode, PveStageCode = stage }));
    }

    [Fact]
    public void Without_stamina_the_run_under_way_goes_on_and_only_the_training_can_replace_it()
    {
        BackpackBattleModeConfTable.Instance.Dict[5].CostTiLi = 5;
        var run = Start(2);
        // Start(2) took no stamina, so 60 - 56 leaves 4, one less than a stage or the training
        // costs.
        Give(ItemConf.Hp, -56);

        Assert.Empty(Send(new ProtoBackpackStartNewBattleReq { BattleMode = 3, PveStageCode = "1" }));
        Assert.Equal(run, Current());
        // The training starts although its price of 5 is not covered, and the 4 stamina stay
        // untouched.
        Assert.Equal(("5", 4), (Start(5).BattleMode, Owned(ItemConf.Hp)));
    }

    [Fact]
    public void The_shop_is_entered_once_a_run()
    {
        Start(2);
        Assert.True(Ask<ProtoBackpackEnterShopRes>(new ProtoBackpackEnterShopReq()).BackpackData.EnteredShopFlag);
        Assert.Equal(Refused, RefusalOf(new ProtoBackpackEnterShopReq()));
        // The flag belongs to the run, so a new start clears it.
        Assert.False(Start(5).EnteredShopFlag);
    }

    [Fact]
    public void Synced_items_survive_a_restart_and_go_when_the_run_is_given_up()
    {
        // The fields set here differ from their defaults, so one that is not stored shows up in
        // the comparison after the restart.
        var knife = new ProtoBackpackItem
        {
            ObjectId = 1,
            ItemId = 101,
            InBag = true,
            SpaceIndex = 6,
            Rotation = 90,
            GotRound = 2,
            ComposeLocked = true,
            TriggerByObjectId = 9,
            QianRuToObjectId = "4",
            QianRuToKongIndex = 3,
            TakeUpGeZi = { 6, 7 },
        };
        ProtoBackpackItem[] items = [knife, new() { ObjectId = 2 }];
        var sync = new ProtoBackpackSyncBackpackItemsReq { BackpackItems = new() { Item = { items } } };
        // Without a run under way there is nothing to sync the items to.
        Assert.Equal(Refused, RefusalOf(sync));
        Start(2);
        Ask<ProtoBackpackSyncBackpackItemsRes>(sync);
        Restart();
        // The second item came without a round and got 1, the round a run starts in, while the
        // knife keeps its 2.
        Assert.Equal([knife, new() { ObjectId = 2, GotRound = 1 }], Current().BackpackItems.Item.ToList());

        // The client's claim of a won last battle has no effect: the reply says that the run was
        // not won.
        var end = Ask<ProtoBackpackGiveUpOngoingBattleRes>(new ProtoBackpackGiveUpOngoingBattleReq { LastBattleWin = true });
        Assert.Equal((2, 3, false), (end.BattleMode, end.TriesOfBattle, end.Win));
        Assert.Equal(("", null), (end.BackpackData.BattleMode, end.BackpackData.BackpackItems));
        // Giving up without a run is answered too, with mode 0, and is no error.
        Assert.Equal(0, Ask<ProtoBackpackGiveUpOngoingBattleRes>(new ProtoBackpackGiveUpOngoingBattleReq()).BattleMode);
    }

    [Fact]
    public void The_server_fights_no_battle()
    {
        Assert.Equal(Refused, RefusalOf(new ProtoBackpackStartToBattleReq()));
        Start(2);
        // With a run under way the request gets past the first check and ends in a logged failure,
        // hence the other code.
        Assert.Equal(Failed, RefusalOf(new ProtoBackpackStartToBattleReq()));
        Game.Log.ExpectError("Func disabled!");
    }

    [Fact]
    public void Losses_keep_the_best_round_and_wins_the_quickest()
    {
        Play("2", win: false, rounds: 3);
        var lost = Play("2", win: false, rounds: 2);
        // The second loss came after 2 rounds, so the 3 of the first one stays the best.
        Assert.Equal(("", false, 3), (lost.BattleMode, lost.PveMaxStagePassed, lost.PveCurrentStageMaxRound));
        Assert.Empty(Heard);

        // Stage 2 is the highest by now, so winning stage 1 does not mark the highest as passed.
        Assert.False(Play("1", win: true, rounds: 3).PveMaxStagePassed);
        var won = Play("2", win: true, rounds: 6);
        // The first win of the highest stage sets the count of its losing rounds back to 0.
        Assert.Equal((true, 0), (won.PveMaxStagePassed, won.PveCurrentStageMaxRound));
        Play("2", win: true, rounds: 4);
        // 4 rounds beat the 6 of the first win, so the new record is pushed; the 5 rounds that
        // follow beat nothing and push nothing.
        Assert.Equal(4, Assert.IsType<ProtoNotifyPVEStageRewardInfoUpdatedReq>(Assert.Single(Heard)).StageRewardInfo.PassedMinRound);
        Play("2", win: true, rounds: 5);
        Assert.Empty(Heard);

        Restart();
        var stages = Ask<ProtoGetAllPVEStageRewardInfoRes>(new ProtoGetAllPVEStageRewardInfoReq()).StageRewardInfo;
        Assert.Equal([(1, 3), (2, 4)], stages.Select(stage => (stage.StageCode, stage.PassedMinRound)));
    }

    [Fact]
    public void A_won_training_is_remembered_and_opens_the_first_stage()
    {
        Start(5);
        Runs.OnPlayerBattleFinalResult(MockDb.getPlayerBackpackData(), win: true, round: 3);
        Restart();

        // The win is kept in the player's settings as well as in the run's document.
        Assert.Equal("100", Player.PlayerSettingDataDict["NewUserGuideStep-TrainingBattle"]);
        Assert.Equal((true, "1"), (Current().FinishedTrainingMode, Current().PveMaxStageCode));
    }

    [Theory]
    [InlineData(0, ItemConf.Coin, 300)]
    [InlineData(1, ItemConf.Money, 65)]
    [InlineData(2, ItemConf.SoulStone, 20)]
    public void Each_reward_of_a_won_stage_is_claimed_once(int type, int itemId, long owned)
    {
        // A reward reads category:item:count, so 101:1:100 is 100 coins. With what a new player
        // has, that makes 200 + 100 coins or 50 + 15 diamonds.
        var stage = BackpackStageConfTable.Instance.Dict[1];
        (stage.PassRewards, stage.PassBigWinRewards, stage.PassPerfectWinRewards) = (["101:1:100"], ["101:2:15"], ["101:9:10"]);
        var claim = new ProtoClaimPVEStageRewardReq { StageCode = 1, RewardType = type };
        // Nothing can be claimed before the stage is won.
        Assert.Equal(Refused, RefusalOf(claim));
        // 15 rounds are still quick enough for all three rewards; the next test shows that 16 earn
        // the first alone.
        Play("1", win: true, rounds: 15);

        var info = Ask<ProtoClaimPVEStageRewardRes>(claim).StageRewardInfo;
        bool[] claimed = [info.ClaimedRewardPass, info.ClaimedRewardPassBigWin, info.ClaimedRewardPassPerfect];
        Assert.Equal([type == 0, type == 1, type == 2], claimed);
        Restart();
        // The claim is stored, so it is refused after a restart too, and the amount below shows a
        // single payment.
        Assert.Equal(Refused, RefusalOf(claim));
        Assert.Equal(owned, Owned(itemId));
    }

    [Fact]
    public void A_reward_that_is_not_earned_or_cannot_be_granted_stays_unclaimed()
    {
        Play("1", win: true, rounds: 16);
        // Records a win of a stage that the table does not have, so that its claim gets past the
        // check for a win.
        Hear(() => MockDb.getPlayerBackpackData().onPlayerPassStage(404, 1));
        // The first reward could be granted and the second can't. RefusalOf compares the
        // documents, so handing out the 5 coins before failing would show.
        BackpackStageConfTable.Instance.Dict[1].PassRewards = ["101:1:5", "77:1:1"];

        int Claim(int stage, int type) => RefusalOf(new ProtoClaimPVEStageRewardReq { StageCode = stage, RewardType = type });
        // In order: a reward that can't be granted, two that 16 rounds did not earn, an unknown
        // reward type, and a stage missing from the table.
        Assert.Equal([Failed, Refused, Refused, Refused, Failed], [Claim(1, 0), Claim(1, 1), Claim(1, 2), Claim(1, 3), Claim(404, 0)]);
    }

    [Fact]
    public void A_developer_can_jump_to_a_stage_that_exists()
    {
        Start(2);
        Runs.SetStageToStageIdForGmTool(5);
        // An unknown stage changes nothing: the jump to 5 still stands below, and the run under
        // way has ended.
        Runs.SetStageToStageIdForGmTool(404);
        var shown = BackpackDataService.LatestBackpackData!;
        Assert.Equal(("", "5", 0), (shown.BattleMode, shown.PveMaxStageCode, shown.PveCurrentStageMaxRound));
        Restart();
        Assert.Equal(shown, Current());
    }

    [Fact]
    public void The_players_attributes_are_the_heros_with_placed_cards_and_all_levels_of_training()
    {
        var hero = HeroConfTable.Instance.Dict[FirstHero];
        (hero.InitHp, hero.AttackRange, hero.InitPlayerAttrs) = (200, 12, ["18:10"]);
        // The value tells the level: 45 = 15 * (1 + 2) is a card at level 2, which the three cards
        // below reach.
        foreach (var row in BattleAttrCardLevelConfTable.Instance.List) row.AttrValOfThisLevel = 15 * (1 + row.Level);
        foreach (var row in BattleAttrCardQualityLevelConfTable.Instance.List) row.NeedCardsNum = row.Level;

        Player.AddAttrCardOwnNum(BattleAttr.BattleAttrMaxHP, 3);
        Player.SetAttrCardUseSlot(BattleAttr.BattleAttrMaxHP, 0);
        // This card is owned but has no slot, so it adds nothing to the damage rate.
        Player.AddAttrCardOwnNum(BattleAttr.BattleAttrPowerFactor, 1);
        Player.SetBattleAttrTrainLevel(BattleAttr.BattleAttrPowerFactor, 2);
        // Each level adds another power of two, so the sum shows which levels counted: 1 + 2 + 4
        // are levels 0 to 2, and the 8 of level 3 stays out.
        var steps = Enumerable.Range(0, 4)
            .Select(level => new BattleAttrTrainConf { TrainAttrId = 1, Level = level, AttrAddDeltaVal = 1 << level });
        ConfTableRegistry.RegisterTableData(typeof(BattleAttrTrainConfTable), BattleAttrTrainConfTable.Of(steps));

        var attributes = Runs.calculatePlayerAttrs(Player, Runs.getPlayerBackpackData(), new());

        // The hero's 200 health plus the placed card, and a damage rate of 1 plus the training.
        Assert.Equal((200 + 45, 1 + 1 + 2 + 4), (attributes.GetHpMax(), attributes.GetSingleDamageRate()));
        Assert.Equal((10, 12), (attributes.GetCoinDayNightIncome(), attributes.GetAttackRange()));
    }

    [Fact]
    public void A_lost_replay_of_a_won_stage_sets_no_record_for_the_next()
    {
        Play("1", win: true, rounds: 3);
        // The highest stage is already won, so the 2 rounds of the lost replay are not kept as a
        // best try.
        Assert.Equal(0, Play("1", win: false, rounds: 2).PveCurrentStageMaxRound);
    }

    ProtoBackpackData Current() => Ask<ProtoBackpackDataRes>(new ProtoBackpackDataReq()).BackpackData;

    ProtoBackpackData Start(int mode, string stage = "") =>
        Ask<ProtoBackpackStartNewBattleRes>(new ProtoBackpackStartNewBattleReq { BattleMode = mode, PveStageCode = stage }).BackpackData;

    /// <summary>
    /// Returns the run as the client was last told it. Start and Hear each clear Heard, so
    /// afterwards it holds just what the result sent.
    /// </summary>
    ProtoBackpackData Play(string stage, bool win, int rounds)
    {
        Start(3, stage);
        Hear(() => Runs.OnPlayerBattleFinalResult(MockDb.getPlayerBackpackData(), win, rounds));
        return BackpackDataService.LatestBackpackData!;
    }
}
