namespace Pip.Tools;

// Into a run and through its days.
public sealed partial class HeadlessGame
{
    const float SlideSeconds = .5f;

    /// <summary>The screen of the run that is under way.</summary>
    public UIBackPackBattleRoundHome Run => BWar.Instance.BattleRoundHome ?? throw Log.Failure("No run is under way.");

    /// <summary>Presses the start button on a stage, and waits until the backpack can be packed for the first day.</summary>
    /// <param name="stage">The player is moved there unless it is shown already.</param>
    /// <param name="withEvents">Stops at the stage's first event instead of leaving those out.</param>
    /// <param name="withGuide">Lets a new player be taught; it then stops at the hint of how to play.</param>
    public HeadlessGame StartRun(int stage = 1, bool withEvents = false, bool withGuide = false)
    {
        if (!withGuide) SkipGuide();
        if (CloseWindowsAtHome().Find<PanelChallengeCtrl>().currentStageCode != stage) this.ReachStage(stage).CloseWindowsAtHome();

        var row = BackpackStageConfTable.Instance.GetRecord(stage)!;
        var events = row.BattleStartEvent;
        if (!withEvents) row.BattleStartEvent = [];
        Tap("pveButton").WaitFor<UIBackPackBattleRoundHome>();
        WaitUntil(() => Run.Phase != RunPhase.Opening);
        row.BattleStartEvent = events;
        return Advance(SlideSeconds);
    }

    /// <summary>The player counts as one who has been shown how to play.</summary>
    public HeadlessGame SkipGuide()
    {
        PlayerClientSetting.SetNewUserGuideStepInServer(
            PlayerClientSetting.NewUserGuideStepCategoryTrainingBattle, PlayerClientSetting.NewUserGuideStepDoneTrainingBattle);
        return this;
    }

    /// <summary>Lets events of a night happen now, one after another.</summary>
    public HeadlessGame ShowEvents(params BattleRoundEventType[] events)
    {
        Run.BeginEvents(events);
        return Step();
    }

    /// <summary>Closes whatever has popped up over the home screen: announcements and offers.</summary>
    public HeadlessGame CloseWindowsAtHome()
    {
        UIManager.CloseAllOver(Advance(SlideSeconds).Find<UIGameHome>());
        return Step();
    }
}
