namespace Pip.Tools;

/// <summary>Playing as someone who knows nothing but what the guide shows.</summary>
public static class GuidePlay
{
    const string From = "UIGuide/TargetArea";
    const string To = "UIGuide/HintDragToTargetGeZiGo";

    extension(HeadlessGame game)
    {
        /// <summary>Starts a new player's first run, reads how to play, and waits for the finger.</summary>
        public HeadlessGame BeginGuide()
        {
            var hint = game.StartRun(withEvents: true, withGuide: true).WaitFor<PanelHowToPlayHintCtrl>();
            return game.WaitUntil(() => game.CanTap(hint.ButtonClose.SceneObject)).Tap(hint.ButtonClose).WaitForFinger();
        }

        public HeadlessGame WaitForFinger() => game.WaitUntil(() => game.IsShown(To), what: "the guide's finger");

        /// <summary>Drags from the one ring to the other.</summary>
        public HeadlessGame FollowFinger()
        {
            var (from, to) = (game.WaitForFinger().PlaceOf(From), game.PlaceOf(To));
            return game.PressAt(from).MoveTo(to).Release().SettleBoard();
        }
    }
}
