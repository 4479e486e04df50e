namespace Zolm.Logic.Ui.Battle;

public sealed partial class PanelEventSelectCtrl
{
    /// <summary>Three rows march in on the player's side. No stage does this.</summary>
    public IEnumerator ShowBattleBeginSendArmyOurSelf()
    {
        foreach (var (unitId, row, halfCount) in new[] { (2011, 1, 5), (2031, 2, 6), (2041, 3, 4) })
        {
            Monsters.DoSendOneRowArmyForOurself(unitId, row, halfCount);
            yield return RowPause;
        }
    }

    public void RefreshNextDayEvents() => BWarBattleUnitPosManager.Instance?.ClearLastOperBuildingTransform();

    public int GetPhase() => 1;

    /// <summary>Up to so many different skills of a category, which is given as a text; without one, of the foods.</summary>
    public List<int> DoSelectOutEventSkills(
        EventSkillSelectActionType eventSkillActionType, int needCount, bool matchQuality, int quality, string? skillCategoryFilter) =>
        SkillDraw.Of(needCount, (BattleSkillCategory)StringUtils.ToInt32(skillCategoryFilter), matchQuality ? quality : null);

    public bool IsEventCategoryAbleToTakeEffect(int eventCategory) => EventDraw.IsPossible(eventCategory);

    public bool IsEventAbleToTakeEffect(BattleEventConf eventConf) => EventDraw.IsPossible(eventConf);

    /// <summary>The last day of a phase always brings monsters.</summary>
    public int DoSelectEventCategory(BattleEventPhaseConf phaseConf, int nowRound) => EventDraw.Category(phaseConf, nowRound);

    /// <summary>An event with that luck or, failing that, with any.</summary>
    public string? DoSelectOutEvent(BattleEventCategoryConf eventCategoryConf, int lucky)
    {
        if (GenerateOneEvent(eventCategoryConf, checkLucky: true, lucky) is { } eventId) return eventId;
        LogUtil.Error("DoSelectOutEvent not found, change to not check lucky {0} lucky {1}", eventCategoryConf.Id, lucky);
        return GenerateOneEvent(eventCategoryConf, checkLucky: false, 0);
    }

    public string? GenerateOneEvent(BattleEventCategoryConf eventCategoryConf, bool checkLucky, int lucky) =>
        EventDraw.Event(eventCategoryConf.Id, checkLucky ? lucky : null);

    public int GenerateLuckyValue() => EventDraw.Luck();
}
