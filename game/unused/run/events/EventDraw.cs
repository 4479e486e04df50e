namespace Zolm.Logic.Ui.Battle;

/// <summary>Draws from the tables of events: a category, an event of it, and the luck that the event shall have.</summary>
static class EventDraw
{
    const int AnyPhase = 0;

    static BWarBattleUnitPosManager Slots => BWarBattleUnitPosManager.Instance;

    public static bool IsPossible(int category) => category switch
    {
        BattleEventCategoryConf.SummonActiveSkill => PanelOperSkillCtrl.Instance != null,
        BattleEventCategoryConf.Building => Slots.FindEmptySlotForBuilding() != null || Slots.HasBuildingCategoryAbleToUpgrade(),
        _ => true,
    };

    public static bool IsPossible(BattleEventConf row) => row switch
    {
        { EventCategory: not BattleEventCategoryConf.Building } => true,
        { CheckBuildUpgradable: not "" and var kind } =>
            Slots.FindEmptySlotForBuilding() != null || Slots.IsBuildingCategoryAbleToUpgrade(Building(kind)),
        { CheckBuildReplacable: not "" and var kind } => Slots.HasOtherBuildingExceptCategory(Building(kind)),
        _ => true,
    };

    public static int Category(BattleEventPhaseConf phase, int round)
    {
        var weights = WeightsOf(phase.PhaseId) is { Count: > 0 } own ? own : WeightsOf(AnyPhase);
        return round == phase.TotalRounds || weights.Count == 0
            ? BattleEventCategoryConf.MonsterComing
            : BackPackForgeUtil.SelectOneRandomWeightedItemIntValue(weights);

        Dictionary<int, int> WeightsOf(int phaseId) => BattleEventCategoryPhaseWeightConfTable.Instance.List
            .Where(row => row.PhaseId == phaseId && row.MinRoundCond <= round && row.Weight >= 1 && IsPossible(row.EventCategory))
            .ToDictionary(row => row.EventCategory, row => row.Weight);
    }

    /// <summary>The id of a possible event with that luck, or with any; null if there is none.</summary>
    public static string? Event(int category, int? luck) => BackPackForgeUtil.SelectOneRandomWeightedItemStringValue(
        BattleEventConfTable.Instance.List
            .Where(row => row.EventCategory == category && row.Weight >= 1 && (luck == null || (int)row.EventLuckyVal == luck))
            .Where(IsPossible)
            .ToDictionary(row => row.Id, row => row.Weight));

    public static int Luck()
    {
        var rates = ConstConfTable.GetInts(ConstConf.EventLuckyTypeRates);
        var weights = rates.Index().Where(rate => rate.Item > 0).ToDictionary(rate => rate.Index, rate => rate.Item);
        return rates.Length < 2 ? 0 : BackPackForgeUtil.SelectOneRandomWeightedItemIntValue(weights, RandomUtilWithSeed.EventLuckyRandom);
    }

    static BuildingCategory Building(string code) => (BuildingCategory)StringUtils.ToInt32(code);
}
