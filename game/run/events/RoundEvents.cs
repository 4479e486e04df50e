using static zolm.confapi.BattleRoundEventType;

namespace Zolm.Logic.Ui;

/// <summary>What each event of a night draws, and the panel that shows it.</summary>
public sealed class RoundEvents
{
    const float BuildingSeconds = 2;
    const int BuildingCards = 2;

    readonly UIBackPackBattleRoundHome home;
    int crates;
    TaskHandle? wait;

    public RoundEvents(UIBackPackBattleRoundHome home)
    {
        this.home = home;
        Chain = new EventChain(Begin, home.Course.EndEvents);
    }

    public EventChain Chain { get; }

    public void Show(BattleRoundEventType code)
    {
        switch (code)
        {
            case DayEnd:
            case SupplyBoxDrop when home.Guide.IsDue: Chain.Next(); break;
            case SupplyBoxDrop: ShowSupply(); break;
            case SuperSupply: ShowSuperSupply(); break;
            case SelectFood: home.FoodSelectCtrl.ShowUI(home); break;
            case BigTurnTable: home.BigTurnTableCtrl.Show(hasPunish: false); break;
            case ChestFindTreasureBlue: ShowChest(1, 8); break;
            case ChestFindTreasurePurple: ShowChest(2, 10); break;
            case ChestFindTreasureGolden: ShowChest(3, 9); break;
            case MeetAngel: home.SkillSelectCtrlMeet.ShowUIChooseSkillByMeet(SkillDraw.Of(3)); break;
            case MeetEvil: OfferDeal(); break;
            case ChestFindTreasureNormalBox1: OpenChest(0, SkillDraw.Of(1, quality: 1)); break;
            case ChestFindTreasureNormalBox2: OpenChest(1, SkillDraw.Of(2, quality: 1)); break;
            case ChestFindTreasureNormalBox3: OpenChest(3, SkillDraw.Of(1, quality: 2)); break;
            case SelectBuildingSkillQualityLow: OfferBuildings(quality: 1); break;
            case SelectBuildingSkillQualityMiddle: OfferBuildings(quality: 2); break;
            case SelectBuildingSkillQualityHigh: OfferBuildings(quality: 3); break;
            case SelectBuildingSkillQualityRandom: OfferBuildings(quality: null); break;
            case SelectManualSkill:
                OfferChoices(Spells(), 1, LanguageTextManager.GetText(LanguageKeysConst.ui_text_run_choose_spell));
                break;
            default: Skip($"TODO: implement me {(int)code}"); break;
        }
    }

    public void ShowSupply()
    {
        home.Layout.ShowSupply();
        var isArmed = home.BuJuCtrl.Items.Any(item => item.Row is { } row && BackpackItemConfUtil.IsWeapon(row));
        var offers = SupplyOffers.Draw(++crates, home.playerInitItems, BackpackDataService.GetCurrentStageConf(), isArmed);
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

    /// <summary>So many choices in a row, the first among these skills.</summary>
    public void OfferChoices(IEnumerable<int> skills, int count, string? purpose = null)
    {
        home.SkillSelectCtrlZhuJue.SetLeftChooseOneInThreeCounter(count);
        home.SkillSelectCtrlZhuJue.ShowUIChooseSkillByMeet(skills, purpose);
    }

    /// <summary>Gives all that is in a chest, or one of them.</summary>
    public void OpenChest(int chest, IEnumerable<int> skills, bool givesAll = true) =>
        home.SkillSelectCtrlChest.ShowUIGetSkillsByChest(chest, skills, givesAll);

    /// <summary>Opens a panel that ends as an event does, before the next event.</summary>
    public void Interpose(Action open) => Chain.Interpose(() => Begin(open));

    // The money has landed by the time that the crate has, or that the trader has come.
    void Begin(BattleRoundEventType code) => Begin(() => Show(code), takesItsTime: code is SupplyBoxDrop or SelectFood);

    // The income of a night, and what an event has brought, are still on their way to the bar, and would cover what opens.
    void Begin(Action open, bool takesItsTime = false)
    {
        wait?.Stop();
        if (!takesItsTime && UISystemNotify.Instance is { AreGainsInTheAir: true }) wait = home.StartTask(OpenLater());
        else open();

        IEnumerator OpenLater()
        {
            while (UISystemNotify.Instance is { AreGainsInTheAir: true }) yield return null;
            if (home.Phase == RunPhase.Events) open();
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
        OfferChoices(cards, 1, purpose);
    }

    void OfferDeal()
    {
        var gains = SkillDraw.Of(1);
        var prices = ConstConfTable.GetStrings(ConstConf.MeetEvilRandomPunishSkills)
            .Where(price => SkillConfTable.Instance.GetRecord(price) is { } skill
                && !gains.Exists(gain => SkillPromise.IsUndoneBy(SkillConfTable.Instance.Dict[gain], skill)))
            .ToList();
        home.SkillSelectCtrlMeetCost.ShowUIChooseSkillByMeetCost(prices.Count > 0 ? Chance.OneOf(prices) : "", gains);
    }

    void ShowChest(int glow, int chest) => home.ChestFindTreasureCtrl.ShowUI(home, glow, chest, Spells(), gotDirectly: false);

    IEnumerator WatchBuilding()
    {
        yield return new WaitForSeconds(BuildingSeconds);
        Chain.Next();
    }

    void Skip(string reason)
    {
        LogUtil.Error(reason);
        home.Course.EndEvent();
    }

    static List<int> Spells() => SkillDraw.Of(3, BattleSkillCategory.ManuallyOper);
}
