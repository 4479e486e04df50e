namespace Pip.Tools;

/// <summary>From the home screen into a run, and to the events of its nights.</summary>
public static class RunPlay
{
    const float SlideSeconds = .5f;

    extension(HeadlessGame game)
    {
        /// <summary>The screen of the run that is under way.</summary>
        public UIBackPackBattleRoundHome Run => BWar.Instance.BattleRoundHome ?? throw game.Log.Failure("No run is under way.");

        /// <summary>Presses the start button on a stage, and waits until the backpack can be packed for the first day.</summary>
        /// <param name="stage">The player is moved there unless it is shown already.</param>
        /// <param name="withEvents">Stops at the stage's first event instead of leaving those out.</param>
        /// <param name="withGuide">Lets a new player be taught; it then stops at the hint of how to play.</param>
        public HeadlessGame StartRun(int stage = 1, bool withEvents = false, bool withGuide = false)
        {
            if (!withGuide) game.SkipGuide();
            if (game.CloseWindowsAtHome().Find<PanelChallengeCtrl>().currentStageCode != stage) game.ReachStage(stage).CloseWindowsAtHome();

            var row = BackpackStageConfTable.Instance.GetRecord(stage)!;
            var events = row.BattleStartEvent;
            if (!withEvents) row.BattleStartEvent = [];
            game.Tap("pveButton").WaitFor<UIBackPackBattleRoundHome>();
            game.WaitUntil(() => game.Run.Phase != RunPhase.Opening);
            row.BattleStartEvent = events;
            return game.Advance(SlideSeconds);
        }

        /// <summary>The player counts as one who has been shown how to play.</summary>
        public HeadlessGame SkipGuide()
        {
            PlayerClientSetting.SetNewUserGuideStepInServer(
                PlayerClientSetting.NewUserGuideStepCategoryTrainingBattle, PlayerClientSetting.NewUserGuideStepDoneTrainingBattle);
            return game;
        }

        /// <summary>Lets events of a night happen now, one after another.</summary>
        public HeadlessGame ShowEvents(params BattleRoundEventType[] events)
        {
            game.Run.Course.BeginEvents(events);
            return game.Step();
        }

        /// <summary>Closes whatever has popped up over the home screen: announcements and offers.</summary>
        public HeadlessGame CloseWindowsAtHome()
        {
            UIManager.CloseAllOver(game.Advance(SlideSeconds).Find<UIGameHome>());
            return game.Step();
        }
    }
}
