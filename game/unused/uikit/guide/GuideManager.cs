/*
 * Starts and ends guides with fixed group ids for trials, and tells the drag target of the shown
 * step, or "" without one.
 */
namespace Zolm.Logic.Ui;

public sealed partial class GuideManager
{
    public static string GetDragToTargetGeZiIndex() => Instance.shown?.DragToTargetGeZiIndex ?? "";

    public void StartNewUserGuideTest1() => StartGuideGroup("1001");

    public void EndTestGuide() => ForceEndGuiding();

    public void EndTest2() => ExecuteGuideGroupStep("1000", 1);

    public void OnGuideGroupEnd(bool normal) => EndGroup();
}
