namespace Pip.Tools;

/// <summary>
/// Plays without a window what .ci/play-in-window then plays in the real one, and prints where the finger went, so that the script
/// knows no place on the screen. Each step is a shell array of gestures, and a gesture is "x y" or "x y x y" on the canvas, y down.
/// </summary>
sealed class RehearsalCommand(HeadlessGame game)
{
    const double SlideSeconds = 1;

    readonly List<string> gestures = [];
    string pressedAt = "";

    public static int Run()
    {
        using var game = HeadlessGame.AsDeveloper();
        new RehearsalCommand(game).Play();
        return 0;
    }

    void Play()
    {
        game.FrameEnded += NoteGesture;
        Step("open_settings", () => game.Tap("TopButtonsRect/ButtonSetting"));
        Step("close_settings", () => game.Tap("UIGameSetting/ButtonClose"));
        Step("set_out", () => game.Tap("pveButton").WaitFor<PanelHowToPlayHintCtrl>());
        Step("close_hint", () => game.Tap("HowToPlayHintCtrl/ButtonClose").WaitForFinger());
        Step("guide_drags", () =>
        {
            while (GuideManager.IsGuideRunning()) game.FollowFinger().Advance(SlideSeconds);
        });
        Step("begin_battle", () => game.Tap("ButtonBattle").WaitUntil(() => game.Run.GetCurrentRound() == 2, seconds: 120));
        Step("go_home", () => new RunPlayer(game).GiveUp().CloseWindowsAtHome());
        Step("open_developer_tool", () => game.Tap("ButtonGmTool"));
        Step("add_diamonds", () => game.Tap("ButtonAddDiamond"));
    }

    void Step(string name, Action play)
    {
        game.Advance(SlideSeconds);
        gestures.Clear();
        play();
        Console.WriteLine($"{name}=({string.Join(' ', gestures)})");
    }

    void NoteGesture()
    {
        var onCanvas = Pointer.Position / Screen.PixelsPerCanvasUnit;
        var place = $"{onCanvas.X:F0} {Screen.CanvasSize.Y - onCanvas.Y:F0}";
        if (Pointer.WentDown) pressedAt = place;
        if (Pointer.WentUp) gestures.Add(place == pressedAt ? $"'{place}'" : $"'{pressedAt} {place}'");
    }
}
