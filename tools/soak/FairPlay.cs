namespace Pip.Tools;

/// <summary>
/// Watches runs, and fails one that costs the player something behind his back. No life is lost while the window can't be seen. A run is
/// lost only in a window with the focus: by a fight, by an offer that was in full view for its whole time, or by a press on something that
/// had stood there for half a second. For money and items, see <see cref="FairTrade"/>.
/// </summary>
public sealed class FairPlay
{
    const float GlanceSeconds = .5f;

    /// <summary>No frame shows the player more than this, however long it hangs.</summary>
    const float LongestFrameSeconds = 1 / 3f;

    readonly HeadlessGame game;
    readonly Dictionary<Button, float> secondsInView = [];

    /// <summary>The buttons that end a run, as far as they have been pressed at leisure.</summary>
    readonly HashSet<Button> meant = [];

    UIBackPackBattleRoundHome? run;
    float secondsOfOffer;
    bool wasOffered;
    bool wasOver;
    float life;

    public FairPlay(HeadlessGame game)
    {
        this.game = game;
        _ = new FairTrade(game);
        game.FrameBegins += () => life = Life;
        game.FrameEnded += Judge;
    }

    bool IsAway => game.IsUnseen || !game.HasFocus;

    static float Life => BWar.Instance.OrNull()?.BattlePlayerCtrl.OrNull()?.UnitCtrl.GetUnitData().GetHp() ?? 0;

    void Judge()
    {
        if (BWar.Instance.OrNull()?.BattleRoundHome is not { } current)
        {
            if (run is not null && !meant.Overlaps(WaysHome(run))) Fail("The run was left without a press that was meant for it");
            (run, wasOver, wasOffered) = (null, false, false);
            return;
        }
        if (current != run) Begin(current);
        if (game.IsUnseen && Life < life && !wasOver) Fail($"The hero lost {life - Life} of his life out of sight");

        NotePress();
        var isOver = current.Course.IsOver;
        if (isOver && !wasOver) JudgeEnd(current);
        NoteViews();
        (wasOver, wasOffered) = (isOver, current.BattleReviveCtrl.IsOpen);
    }

    void Begin(UIBackPackBattleRoundHome current)
    {
        (run, secondsOfOffer) = (current, 0);
        meant.Clear();
        secondsInView.Clear();
        foreach (var button in WaysHome(current).Append(current.BattleReviveCtrl.ButtonClose)) secondsInView[button] = 0;
    }

    static IEnumerable<Button> WaysHome(UIBackPackBattleRoundHome run) =>
    [
        run.BattleGiveupCtrl.ButtonGiveup,
        run.BattleResultWinCtrl.ButtonGotNormal, run.BattleResultWinCtrl.ButtonGotAdv,
        run.BattleResultFailCtrl.ButtonGotNormal, run.BattleResultFailCtrl.ButtonGotAdv,
    ];

    void JudgeEnd(UIBackPackBattleRoundHome current)
    {
        var offer = current.BattleReviveCtrl;
        if (meant.Contains(current.BattleGiveupCtrl.ButtonGiveup) || meant.Contains(offer.ButtonClose)) return;
        if (BWarSceneCtrl.Instance.HasWon) return;
        if (IsAway) Fail("The run was lost behind the player's back");
        var leastSeconds = offer.TotalLimitSeconds - GlanceSeconds - .1f;
        if (wasOffered && secondsOfOffer < leastSeconds) Fail($"The offer of a revival ended after {secondsOfOffer:F1} s in view");
    }

    // The views are still those of the frame before, in which the player aimed.
    void NotePress()
    {
        if (!Pointer.WentDown) return;
        foreach (var (button, seconds) in secondsInView)
            if (seconds >= GlanceSeconds - .02f && Camera.Main!.RectContains(button.Transform, Pointer.Position)) meant.Add(button);
    }

    void NoteViews()
    {
        var seen = IsAway ? 0 : Math.Min(Time.RealDeltaTime, LongestFrameSeconds);
        foreach (var button in secondsInView.Keys)
        {
            var isInReach = button.IsRunning && Aiming.MiddleInReach(button) != null;
            secondsInView[button] = isInReach ? secondsInView[button] + seen : 0;
            if (isInReach && button == run!.BattleReviveCtrl.ButtonClose) secondsOfOffer += seen;
        }
    }

    void Fail(string what) => throw game.Log.Failure($"{what}.");
}
