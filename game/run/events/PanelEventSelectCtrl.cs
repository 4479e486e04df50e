namespace Zolm.Logic.Ui.Battle;

/// <summary>Keeps the level of a run, draws its skills and events, and sends the vanguard that opens it.</summary>
public sealed class PanelEventSelectCtrl : Component
{
    const float ThirdRowOdds = .7f;

    static readonly WaitForSeconds RowPause = new(.5f);
    static readonly PerWorld<PanelEventSelectCtrl?> instance = new();

    public PlayerLevelExpAnimationCtrl LevelExpAnimationCtrl = null!;
    public BUpgradeMaxLevelHint UpgradeExpLevelHintCtrl = null!;

    readonly BattleLevel level = new();

    /// <summary>There is one for as long as a run's screen is open, also while it is hidden.</summary>
    public static PanelEventSelectCtrl? Instance
    {
        get => instance.Value.OrNull();
        private set => instance.Value = value;
    }

    static WarMonsterManagersCtrl Monsters => BWarSceneCtrl.Instance.MonsterManagersCtrl;

    /// <summary>Ends after a frame, when all of the run's screen has started.</summary>
    public IEnumerator Init()
    {
        yield return null;
    }

    /// <summary>Two or three rows of the stage's monsters march in between two banners.</summary>
    public IEnumerator ShowBattleBeginSendArmyEnemy(BackpackStageConf stageConf)
    {
        ShowBanner(LanguageKeysConst.ui_text_run_vanguard_arrives, DangerHintCtrl.Red);
        var sizes = stageConf.WaveBatchDefaultRandomMonsterCount;
        for (var row = 1; row < 3 || (row == 3 && GameUtil.odds(ThirdRowOdds)); row++)
        {
            Monsters.DoSendOneRowArmyForEnemy(stageConf.MainMonsterId, row, Chance.OneOf(sizes));
            yield return RowPause;
        }
        yield return new WaitForSeconds(1);
        ShowBanner(LanguageKeysConst.ui_text_run_get_ready, DangerHintCtrl.White);
        yield return new WaitForSeconds(1.5f);
    }

    /// <summary>Three rows march in on the player's side. No stage does this.</summary>
    [Offered]
    public IEnumerator ShowBattleBeginSendArmyOurSelf()
    {
        foreach (var (unitId, row, halfCount) in new[] { (2011, 1, 5), (2031, 2, 6), (2041, 3, 4) })
        {
            Monsters.DoSendOneRowArmyForOurself(unitId, row, halfCount);
            yield return RowPause;
        }
    }

    public void OnBattleRoundEnd() => SceneObject.SetActive(true);

    [Offered] public void RefreshNextDayEvents() => BWarBattleUnitPosManager.Instance?.ClearLastOperBuildingTransform();

    /// <summary>Adds experience. Each level gained brings a choice of skills, once the event that is showing is over.</summary>
    public void OnExpRewardGot(int exp)
    {
        if (exp <= 0) return;
        var gained = AddExp(exp);
        LevelExpAnimationCtrl.RefreshPlayerLevel();
        if (BWar.Instance.BattleRoundHome is not { } home) return;
        for (var reached = level.Level - gained + 1; reached <= level.Level; reached++) OfferReward(home, reached);
    }

    /// <inheritdoc cref="BattleLevel.Add"/>
    public int AddExp(long exp)
    {
        LogUtil.Info("AddExp: {0}", exp);
        return level.Add(exp);
    }

    public int GetBattleExp() => (int)level.Exp;

    public int GetBattleExpLevel() => level.Level;

    /// <summary>Experience brings nothing any more.</summary>
    public bool IsOnLastLevel => level.IsLast;

    [Offered] public int GetPhase() => 1;

    /// <summary>Up to so many different skills of a category, which is given as a text; without one, of the foods.</summary>
    [Offered]
    public List<int> DoSelectOutEventSkills(
        EventSkillSelectActionType eventSkillActionType, int needCount, bool matchQuality, int quality, string? skillCategoryFilter) =>
        SkillDraw.Of(needCount, (BattleSkillCategory)StringUtils.ToInt32(skillCategoryFilter), matchQuality ? quality : null);

    public List<int> GetRandomExpSelectSkills() => SkillDraw.Of(3);

    [Offered] public bool IsEventCategoryAbleToTakeEffect(int eventCategory) => EventDraw.IsPossible(eventCategory);

    [Offered] public bool IsEventAbleToTakeEffect(BattleEventConf eventConf) => EventDraw.IsPossible(eventConf);

    /// <summary>The last day of a phase always brings monsters.</summary>
    [Offered] public int DoSelectEventCategory(BattleEventPhaseConf phaseConf, int nowRound) => EventDraw.Category(phaseConf, nowRound);

    /// <summary>An event with that luck or, failing that, with any.</summary>
    [Offered]
    public string? DoSelectOutEvent(BattleEventCategoryConf eventCategoryConf, int lucky)
    {
        if (GenerateOneEvent(eventCategoryConf, checkLucky: true, lucky) is { } eventId) return eventId;
        LogUtil.Error("DoSelectOutEvent not found, change to not check lucky {0} lucky {1}", eventCategoryConf.Id, lucky);
        return GenerateOneEvent(eventCategoryConf, checkLucky: false, 0);
    }

    public string? GenerateOneEvent(BattleEventCategoryConf eventCategoryConf, bool checkLucky, int lucky) =>
        EventDraw.Event(eventCategoryConf.Id, checkLucky ? lucky : null);

    [Offered] public int GenerateLuckyValue() => EventDraw.Luck();

    protected override void OnWake() => Instance = this;

    void OfferReward(UIBackPackBattleRoundHome home, int reached) => home.Course.ShowBetweenEvents(() =>
    {
        var purpose = LanguageTextManager.GetText(LanguageKeysConst.ui_text_run_level_reached, reached);
        home.Events.OfferChoices(GetRandomExpSelectSkills(), 1, purpose);
        UpgradeExpLevelHintCtrl.ShowHintMaxLevel(LevelExpAnimationCtrl.SliderExp.Transform.Position);
    });

    static void ShowBanner(string key, int colour) =>
        BWar.Instance.DangerHintCtrl.ShowHintAnimation(LanguageTextManager.GetText(key), colour);
}
