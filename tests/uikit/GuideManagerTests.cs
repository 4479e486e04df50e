/*
 * Runs groups of guide steps and checks which taps get through, how a group ends and which step is
 * stored. Start numbers the steps, replaces the guide table's rows with them, starts the group and
 * gives it half a second to appear. The constructor's listeners write the events to ends in order:
 * a completed group gives "done" and then "ended", one that fails or is cut off only "ended".
 */
namespace Pip.Tests;

/// <summary>The guide's steps, with rows of the tests' own on the home screen.</summary>
public sealed class GuideManagerTests : IDisposable
{
    const string Group = "77";

    readonly HeadlessGame game = HeadlessGame.AtHome().Advance(1);
    readonly List<string> ends = [];

    public GuideManagerTests()
    {
        EventManager.AddListener(ZolmEvent.GuideGroupDone, data => ends.Add($"done {data.Param1}"));
        EventManager.AddListener(ZolmEvent.GuideGroupEnded, data => ends.Add($"ended {data.Param1}"));
    }

    string Settings => game.Find("TopButtonsRect/ButtonSetting").Path;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Only_the_target_can_be_pressed_and_its_tap_arrives_though_the_hole_goes_with_the_press()
    {
        Start(TapOn(Settings, step => step.ResetClickTargetAreaOnFinishedStep = 1), Waiting());
        Assert.False(game.CanTap("ButtonProfile"));
        Assert.True(game.IsShown("FingerTransform"));

        game.Tap("TopButtonsRect/ButtonSetting").WaitFor<UIGameSetting>();
        // The waiting step still blocks the screen 2 seconds after the window has come, and has
        // let go 1.5 seconds later.
        Assert.False(game.Advance(2).CanTap("UIGameSetting/ButtonClose"));
        game.Advance(1.5).Tap("UIGameSetting/ButtonClose");
        Assert.Equal(["done 77", "ended 77"], ends);
        // Neither step sets SaveStepState, so nothing is stored even though the group was
        // completed.
        Assert.Equal(0, StoredStep());
    }

    [Theory]
    [InlineData("Canvas/UIGameSetting", true)]
    [InlineData("Canvas/Nowhere", false)]
    public void A_tap_with_a_condition_counts_once_that_holds_and_is_given_up_after_a_minute(string condition, bool holds)
    {
        // The tap opens UIGameSetting, so the first condition soon holds, while Nowhere never
        // exists. That step is still waiting after 59 seconds and is given up within the next two.
        Start(TapOn(Settings, step => step.OperFinishSuccessCondActiveSceneObjectPath = condition));
        game.Tap("TopButtonsRect/ButtonSetting").Advance(59);
        Assert.Equal(!holds, GuideManager.IsGuideRunning());
        game.Advance(2);
        Assert.Equal(holds, ends.Contains("done 77"));
        Assert.True(game.CanTap("UIGameSetting/ButtonClose"));
        // An error that is logged but not expected would make Dispose fail.
        if (!holds) game.Log.ExpectError("Exceed post action ready check timeout!!! to 77-1");
    }

    /// <summary>
    /// The first row never meets its precondition. The others do, as Canvas exists, and then fail
    /// on the missing target or on a type the guide does not know.
    /// </summary>
    [Theory]
    [InlineData("Canvas/Nowhere", 0, "pre cond wait timeout")]
    [InlineData("Canvas", 0, "Failed to find game object Canvas/Missing")]
    [InlineData("Canvas", 1, "Failed to find game object Canvas/Missing")]
    [InlineData("Canvas", 2, "not implemented guide type: 2 to guide 77-1")]
    public void A_step_that_cannot_be_shown_ends_the_group_and_frees_the_screen(string precondition, int type, string error)
    {
        Start(TapOn("Canvas/Missing", step => (step.PreCondActiveSceneObjectPath, step.GuideTargetType) = (precondition, type)));
        game.Advance(10).Log.ExpectError(error);
        Assert.Equal(["ended 77"], ends);
        Assert.True(game.CanTap("ButtonProfile") && DraggingUtil.EnableDragging);
    }

    [Fact]
    public void A_group_that_is_cut_off_at_a_saving_step_never_starts_again()
    {
        // The step's number, 1, is stored although nobody has tapped. The second start therefore
        // finds no step left and reports "done" and "ended" at once, after the "ended" of the cut.
        Start(TapOn(Settings, step => step.SaveStepState = 1));
        GuideManager.Instance.ForceEndGuiding();
        game.Advance(1);
        Assert.Equal(1, StoredStep());
        GuideManager.Instance.StartGuideGroup(Group);
        Assert.False(GuideManager.IsGuideRunning());
        Assert.Equal(["ended 77", "done 77", "ended 77"], ends);
    }

    [Fact]
    public void A_step_that_was_being_prepared_when_its_group_ended_never_appears()
    {
        // This step would appear after 2 seconds and the next one after 9. The look comes about
        // 3.5 seconds after the second start, so a finger on the screen could only belong to the
        // ended group.
        Start(TapOn(Settings, step => step.PreTimeMs = 2000));
        GuideManager.Instance.ForceEndGuiding();
        Start(TapOn(Settings, step => step.PreTimeMs = 9000));
        Assert.False(game.Advance(3).IsShown("FingerTransform"));
    }

    static int StoredStep() => PlayerClientSetting.GetNewUserGuideStep(PlayerClientSetting.NewUserGuideGroup + Group);

    /// <summary>
    /// Canvas always exists, so the precondition holds at once and the step simply waits.
    /// </summary>
    static GuideConf Waiting() => TapOn("Canvas", step => step.GuideTargetType = -1);

    /// <summary>
    /// The path serves as both precondition and target; change runs last and can override either.
    /// </summary>
    static GuideConf TapOn(string path, Action<GuideConf> change)
    {
        var step = new GuideConf { GroupCode = Group, PreCondActiveSceneObjectPath = path, ClickTargetSceneObjectId = path };
        change(step);
        return step;
    }

    void Start(params GuideConf[] steps)
    {
        // Steps count from 1, which leaves a stored 0 to mean that none was saved.
        foreach (var (index, step) in steps.Index()) step.GroupStep = index + 1;
        GuideConfTable.Instance.ReplaceWith(steps);
        GuideManager.Instance.StartGuideGroup(Group);
        game.Advance(.5);
    }
}
