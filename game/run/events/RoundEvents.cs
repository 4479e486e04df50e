using static zolm.confapi.BattleRoundEventType;

namespace Zolm.Logic.Ui;

/// <summary>What each event of a night draws, and the panel that shows it.</summary>
sealed class RoundEvents
{
    const float BuildingSeconds = 2;
    const int BuildingCards = 2;

    readonly UIBackPackBattleRoundHome home;
    int crates;
    TaskHandle? wait;

    public RoundEvents(UIBackPackBattleRoundHome home, Action end)
    {
        this.home = home;
        Chain = new EventChain(ShowOnceClear, end);
    }

    public EventChain Chain { get; }

    public void Show(BattleRoundEventType code)
    {
        switch (code)
        {
            case DayEnd:
            case SupplyBoxDrop when home.IsNeedToGuideNewUserBattle(): Chain.Next(); break;
            case SupplyBoxDrop: home.ShowSupplyUI(); break;
            case SuperSupply: ShowSuperSupply(); break;
            case SelectFood: home.ShowFoodSelectPanel(); break;
            case BigTurnTable: home.ShowBigTurnTableUI(hasPunish: false); break;
            case ChestFindTreasureBlue: home.ShowChestFindTreasurePanel(1, 8, Spells(), gotDirectly: false); break;
            case ChestFindTreasurePurple: home.ShowChestFindTreasurePanel(2, 10, Spells(), gotDirectly: false); break;
            case ChestFindTreasureGolden: home.ShowChestFindTreasurePanel(3, 9, Spells(), gotDirectly: false); break;
            case MeetAngel: home.ShowUIChooseSkillByMeet(SkillDraw.Of(3)); break;
            case MeetEvil: OfferDeal(); break;
            case ChestFindTreasureNormalBox1: home.ShowUIGetSkillsByChest(0, SkillDraw.Of(1, quality: 1), gotDirectly: true); break;
            case ChestFindTreasureNormalBox2: home.ShowUIGetSkillsByChest(1, SkillDraw.Of(2, quality: 1), gotDirectly: true); break;
            case ChestFindTreasureNormalBox3: home.ShowUIGetSkillsByChest(3, SkillDraw.Of(1, quality: 2), gotDirectly: true); break;
            case SelectBuildingSkillQualityLow: OfferBuildings(quality: 1); break;
            case SelectBuildingSkillQualityMiddle: OfferBuildings(quality: 2); break;
            case SelectBuildingSkillQualityHigh: OfferBuildings(quality: 3); break;
            case SelectBuildingSkillQualityRandom: OfferBuildings(quality: null); break;
            case SelectManualSkill:
                home.ShowUIChooseSkillByZhuJue(Spells(), 1, LanguageTextManager.GetText(LanguageKeysConst.ui_text_run_choose_spell));
                break;
            default: Skip($"TODO: implement me {(int)code}"); break;
        }
    }

    public void ShowSupply()
    {
        var offers = SupplyOffers.Draw(++crates, home.playerInitItems, BackpackDataService.GetCurrentStageConf());
        if (offers.First == 0) Skip("There is no item for a supply crate");
        else home.BattleSupplyCtrl.ShowSupply(home, offers.First, offers.Second, offers.ForAdvert);
    }

    public void ShowSuperSupply()
    {
        var skills = SkillDraw.WorkingOf(BattleSkillCategory.SuperSupply).Select(skill => skill.Code).ToList();
        GameUtil.RandomList(skills);
        if (skills.Count < 3) Skip("There are too few skills for a super supply");
        else home.SuperSupplySelectCtrl.ShowSupply(home, skills[0], skills[1], skills[2]);
    }

    // The income of a night, and what an event has brought, are still on their way to the bar.
    void ShowOnceClear(BattleRoundEventType code)
    {
        wait?.Stop();
        if (UISystemNotify.Instance is { AreGainsInTheAir: true }) wait = home.StartTask(ShowLater());
        else Show(code);

        IEnumerator ShowLater()
        {
            while (UISystemNotify.Instance is { AreGainsInTheAir: true }) yield return null;
            if (home.Phase == RunPhase.Events) Show(code);
        }
    }

    void OfferBuildings(int? quality)
    {
        // Set first: a panel with nothing to offer is done inside the call.
        Chain.Continuation = () => home.StartTask(WatchBuilding());
        var cards = SkillDraw.Of(BuildingCards, BattleSkillCategory.SummonBuilding, quality);

        // A building that is nearly at the top takes only a smaller card. When all are there, dishes fill the row.
        for (var smaller = quality - 1; smaller > 0; smaller--)
            SkillDraw.Fill(cards, BuildingCards, BattleSkillCategory.SummonBuilding, smaller);
        var purpose = cards.Count > 0 ? LanguageTextManager.GetText(LanguageKeysConst.ui_text_run_fortify) : null;
        SkillDraw.Fill(cards, BuildingCards, BattleSkillCategory.Food, quality);
        home.ShowUIChooseSkillByZhuJue(cards, 1, purpose);
    }

    void OfferDeal()
    {
        var gains = SkillDraw.Of(1);
        var prices = ConstConfTable.GetStrings(ConstConf.MeetEvilRandomPunishSkills)
            .Where(price => SkillConfTable.Instance.GetRecord(price) is { } skill
                && !gains.Exists(gain => SkillPromise.IsUndoneBy(SkillConfTable.Instance.Dict[gain], skill)))
            .ToList();
        home.ShowUIChooseSkillByMeetCost(prices.Count > 0 ? Chance.OneOf(prices) : "", gains);
    }

    IEnumerator WatchBuilding()
    {
        yield return new WaitForSeconds(BuildingSeconds);
        Chain.Next();
    }

    void Skip(string reason)
    {
        LogUtil.Error(reason);
        home.OnBattleEventDone();
    }

    static List<int> Spells() => SkillDraw.Of(3, BattleSkillCategory.ManuallyOper);
}
