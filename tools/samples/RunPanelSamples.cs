using Zolm.Logic.Ui.MockServer;
using static zolm.confapi.BattleRoundEventType;

namespace Pip.Tools;

/// <summary>The panels that open inside a run.</summary>
sealed class RunPanelSamples : SampleSet
{
    /// <summary>So many rows of three show every card once. A fourth in a row would be cut off, and so be found.</summary>
    const int RowsOfCards = 14;

    public override IEnumerable<Sample> Samples =>
    [
        Event("BattleSupplyCtrl", SupplyBoxDrop, "ButtonGet") with { Seconds = 3 },
        Sample.Once("BattleSupplyCtrl.boss", MeetBossSoon).LeftByGivingUp("ButtonGet") with { Seconds = 3 },
        InRun("SuperSupplySelectCtrl", run => run.SuperSupplySelectCtrl.ShowSupply(run, 30001, 30004, 30005), "ButtonClose"),
        Event("FoodSelectCtrl.poor", SelectFood, "ButtonClose") with { Seconds = 3 },
        Played("FoodSelectCtrl.rich", BuyADish, "ButtonClose"),
        Played("FoodSelectCtrl.useless", BuyCritChance, "ButtonClose"),
        .. Enumerable.Range(0, RowsOfCards).Select(row => InRun($"SkillSelectCtrlZhuJue.{row}", run => OfferRow(run, row), "ButtonGet")),
        InRun("SkillSelectCtrlZhuJue.upgrade", run => Offer(run, EventSkillSelectActionType.UpgradeOne), "ButtonGet"),
        InRun("SkillSelectCtrlZhuJue.combine", run => Offer(run, EventSkillSelectActionType.CompositeOne), "ButtonComposite"),
        Event("SkillSelectCtrlMeet", MeetAngel, "ButtonGet"),
        Event("SkillSelectCtrlMeetCost.any", MeetEvil, "ButtonNo"),
        InRun("SkillSelectCtrlMeetCost.wordy",
            run => run.SkillSelectCtrlMeetCost.ShowUIChooseSkillByMeetCost("91003", [20003]), "ButtonNo"),
        Event("SkillSelectCtrlChest.found", ChestFindTreasureNormalBox2, "ButtonGetAll"),
        InRun("SkillSelectCtrlChest.choice", run => run.Events.OpenChest(9, [60003, 60004, 60007], givesAll: false), "ButtonGet"),
        Event("ChestFindTreasureCtrl.blue", ChestFindTreasureBlue, "ButtonOpen", "ButtonGet"),
        Event("ChestFindTreasureCtrl.purple", ChestFindTreasurePurple, "ButtonOpen", "ButtonGet"),
        Event("ChestFindTreasureCtrl.gold", ChestFindTreasureGolden, "ButtonOpen", "ButtonGet"),
        Event("BigTurnTableCtrl.ready", BigTurnTable, "ButtonClose"),
        Played("BigTurnTableCtrl.spun", game => game.ShowEvents(BigTurnTable).Advance(1).Tap("ButtonStart")) with
        {
            Seconds = 1.9f,
        },
        InRun("LuckyResultHintCtrl.plain", run => run.LuckyResultHintCtrl.ShowUI(0, [80001, 80003, 80005]), "ButtonClose"),
        InRun("LuckyResultHintCtrl.punished", run => run.LuckyResultHintCtrl.ShowUI(1, [80001, 91003, 80004]), "ButtonClose"),
        InRun("LuckyResultHintCtrl.jackpot", run => run.LuckyResultHintCtrl.ShowUI(2, [81002, 80002, 80002, 80002]), "ButtonClose"),
        InRun("WatchAdvToGetBagItemCtrl",
            run => run.BuJuCtrl.WatchAdvToGetBagItemCtrl!.RefreshContent(run.BuJuCtrl, 9, 205), "ButtonClose"),
        InRun("EnlargeBagSpaceCtrl", run => run.EnlargeBagSpaceCtrl.Show(() => { }), "ButtonClose"),
        InRun("DiamondRefreshCtrl", run => run.DiamondRefreshCtrl.ShowCostHint(2, run), "ButtonClose"),
        InRun("HowToPlayHintCtrl", run => run.HowToPlayHintCtrl.Show()),
        Played("BattleReviveCtrl", Fall) with { Leave = ["BattleReviveCtrl/ButtonClose", "ButtonGotAdv"] },
        Ending("BattleGiveupCtrl", run => run.BattleGiveupCtrl.Show(7, 15, 240), "BattleGiveupCtrl/ButtonGiveup"),
        Ending("BattleResultWinCtrl.first",
            run => run.BattleResultWinCtrl.ShowRewards(false, true, true, 15, 15, 1480, 2960, 20, 40, 50, 100)),
        Ending("BattleResultWinCtrl.plain", run => run.BattleResultWinCtrl.ShowRewards(true, false, false, 5, 5, 180, 360, 0, 0, 0, 0)),
        new("BattleResultWinCtrl.last", WinTheLastStage) { Leave = ["ButtonGotAdv"], OpensAgain = false, Seconds = 3 },
        Played("BattleResultFailCtrl.pip", FallForGood) with { Leave = ["ButtonGotAdv"] },
        Played("BattleResultFailCtrl.endless", LoseAsAnotherHero) with { Leave = ["ButtonGotNormal"] },
        Played("UIPlayerProfileBattle.attributes", game => game.Tap("ButtonPlayerProfile"), "ButtonClose"),
        Played("UIPlayerProfileBattle.new", game => ShowSkills(game), "ButtonClose"),
        Played("UIPlayerProfileBattle.skills", DescribeASkill, "ButtonClose"),
    ];

    static Sample Event(string name, BattleRoundEventType code, params string[] close) =>
        Played(name, game => game.ShowEvents(code), close);

    static Sample InRun(string name, Action<UIBackPackBattleRoundHome> open, params string[] close) =>
        Played(name, game => open(game.Run), close);

    static Sample Ending(string name, Action<UIBackPackBattleRoundHome> open, string leave = "ButtonGotAdv") =>
        InRun(name, open) with { Leave = [leave] };

    static Sample Played(string name, Action<HeadlessGame> open, params string[] close)
    {
        var sample = Sample.Once(name, game => open(game.StartRun()));
        return close is [] ? sample : sample.LeftByGivingUp(close);
    }

    static void OfferRow(UIBackPackBattleRoundHome run, int row)
    {
        var cards = new[] { BattleSkillCategory.Food, BattleSkillCategory.SummonBuilding, BattleSkillCategory.ManuallyOper }
            .SelectMany(SkillDraw.RowsOf).Select(skill => skill.Code);
        run.Events.OfferChoices(cards.Where((_, index) => index % RowsOfCards == row), 1);
    }

    static void Offer(UIBackPackBattleRoundHome run, EventSkillSelectActionType action) =>
        run.SkillSelectCtrlZhuJue.Offer([20002, 21007, 21002], action);

    static void Fall(HeadlessGame game)
    {
        game.Tap("ButtonBattle").WaitUntil(game.Field.IsWorking).Hero.GetUnitData().SetAttrVal(BattleAttr.BattleAttrHp, 0);
        game.WaitUntil(() => game.IsShown("BattleReviveCtrl"));
    }

    static void FallForGood(HeadlessGame game)
    {
        game.Tap("ButtonBattle").WaitUntil(game.Field.IsWorking).Field.AddCapsRewardTempVal(240);
        game.Field.BattlePlayerCtrl.UsedRevival = true;
        game.Hero.OnDamage(game.Field.MonsterManagersCtrl.GenerateOneMonster(2054, false, 0, 0)!, 1130, crit: false, reflectable: false);
        game.WaitUntil(() => game.IsShown("BattleResultFailCtrl"));
    }

    // The boss of that stage is the one of whom most is said.
    static void MeetBossSoon(HeadlessGame game)
    {
        game.StartRun(stage: 3).Run.Course.StoreDay(4);
        game.ShowEvents(SupplyBoxDrop);
    }

    static void WinTheLastStage(HeadlessGame game) => game.StartRun(stage: BackpackStageUtil.GetConfigPVEMaxStageCode())
        .Run.BattleResultWinCtrl.ShowRewards(false, true, true, 15, 15, 4480, 8960, 60, 120, 150, 300);

    static void LoseAsAnotherHero(HeadlessGame game)
    {
        game.GiveHero(1002, copies: 1);
        BackpackDataService.LatestBackpackData!.HeroObjectId = MockDb.getPlayerItem(ItemCategoryConf.Hero, 1002)!.id;
        game.Run.BattleResultFailCtrl.ShowRewards(false, 23, totalDays: 0, 23, 940, 1880);
    }

    static void BuyADish(HeadlessGame game)
    {
        game.Give(ItemConf.Money, 500).Run.Money.Add(120);
        game.Hero.GetUnitData().SetAttrVal(BattleAttr.BattleAttrHp, 82);
        game.ShowEvents(SelectFood).Advance(3).Tap("Dish1/ButtonGet");
    }

    static void BuyCritChance(HeadlessGame game)
    {
        const int carrot = 20003, tea = 21006;
        game.Run.unitDataPlayer.SetAttrVal(BattleAttr.BattleAttrCriticalChanceRate, 90);
        foreach (var dish in SkillDraw.RowsOf(BattleSkillCategory.Food))
            (dish.Quality, dish.GetBattleExp) = (dish.Code switch { carrot => 2, tea => 3, _ => 1 }, 0);
        BuyADish(game);
        game.Tap("Dish3/ButtonGet");
    }

    static HeadlessGame ShowSkills(HeadlessGame game)
    {
        game.Tap("ButtonPlayerProfile").WaitFor<UIPlayerProfileBattle>();
        return game.Advance(1).Tap("ButtonSkill").Advance(1);
    }

    static void DescribeASkill(HeadlessGame game)
    {
        game.Run.Skills.Codes.AddRange([20002, 20004, 60008, 21002, 30005, 41001, 22001, 60001, 20007, 21003, 60005, 81001]);
        ShowSkills(game).Tap(game.FindAll<PlayerProfileSkillIconCtrl>()[10]);
    }
}
