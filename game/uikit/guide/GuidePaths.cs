namespace Zolm.Logic.Ui;

/// <summary>Finds what a step of the guide names on the screen. Only active objects are found.</summary>
static class GuidePaths
{
    public const string RoundHome = "Canvas/UIBackPackBattleRoundHome";

    const string Cells = RoundHome + "/PanelBackPackBattleRoundBuZhen/ImageBg/DragRangeBg/ScrollViewGeZi/Viewport/Content";

    static IGuidedBoard? Run => Find(RoundHome)?.GetComponent<IGuidedBoard>();

    public static SceneObject? Find(string path) => path == "" ? null : SceneObject.Find(path);

    public static bool HasActiveSceneObjectPath(string path) => Find(path) != null;

    public static SceneObject? DragSource(GuideConf step) => step.DragFromOneOfGeZiIndexList is []
        ? Find(step.ClickTargetSceneObjectId)
        : Cell($"{Run?.FindOneGeZiWithNotBagItem(step.DragFromOneOfGeZiIndexList)}");

    public static SceneObject? DropTarget(GuideConf step) =>
        step.DragToTargetSceneObjectId == "" ? Cell(step.DragToTargetGeZiIndex) : Find(step.DragToTargetSceneObjectId);

    /// <summary>Moves the item that the step wants in a certain place, if any. Fails where no run is open for that.</summary>
    public static bool ForcePlacement(GuideConf step)
    {
        if (step.PreForceOperItemGeZiList is [] || step.PreForceOperGeZiItemPosAndJiaoDu is []) return true;
        Run?.ForceGeZiItemToSpaceIndexAndJiaoDu(step.PreForceOperItemGeZiList, step.PreForceOperGeZiItemPosAndJiaoDu);
        return Run != null;
    }

    public static bool HasSuccessCondition(GuideConf step) => step is not
    {
        OperFinishSuccessCondActiveSceneObjectPath: "",
        OperFinishSuccessCondHasChildOfSceneObjectPath: "",
        OperFinishSuccessNotExistSceneObjectPath: "",
    };

    /// <summary>Whether the tap has had one of the effects that the step waits for.</summary>
    public static bool IsPostClickOperationActionSuccess(GuideConf step) =>
        Holds(step.OperFinishSuccessCondActiveSceneObjectPath, static found => found != null)
        || Holds(step.OperFinishSuccessCondHasChildOfSceneObjectPath, static found => found?.Transform.ChildCount > 0)
        || Holds(step.OperFinishSuccessNotExistSceneObjectPath, static found => found == null);

    static bool Holds(string path, Func<SceneObject?, bool> condition)
    {
        if (path == "" || !condition(Find(path))) return false;
        EngineLog.Info($"==========> post oper check success: {path}");
        return true;
    }

    static SceneObject? Cell(string index) => Find($"{Cells}/gezi_{index}/DragHintArea");
}
